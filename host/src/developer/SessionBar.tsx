import type { Host } from '../host';
import { type Locale, locales } from '../sessions';
import { useStore } from '../state';
import controls from './controls.module.css';
import styles from './SessionBar.module.css';

const languages: Record<Locale, string> = {
  de: 'Deutsch',
  en: 'English',
  fr: 'Français',
  nl: 'Nederlands',
};

export const SessionBar = ({ host }: { host: Host }) => {
  const { network, user, locale } = useStore(host.sessions);
  const customer = network.token ? user?.userId || 'Signed in' : undefined;

  return (
    <header className={styles.bar}>
      <h1 className={styles.name}>Lumtor</h1>
      <dl className={styles.facts}>
        <div>
          <dt>Service</dt>
          <dd>{network.baseUrl}</dd>
        </div>
        <div>
          <dt>Customer</dt>
          <dd className={customer ? styles.signedIn : undefined}>{customer ?? 'Nobody'}</dd>
        </div>
      </dl>
      {customer ? (
        <button type="button" className={controls.button} onClick={host.signOut}>
          Sign out
        </button>
      ) : null}
      <select
        className={controls.field}
        aria-label="Language"
        value={locale}
        onChange={({ target }) => {
          const chosen = locales.find((known) => known === target.value);
          if (chosen) host.changeLocale(chosen);
        }}
      >
        {locales.map((known) => (
          <option key={known} value={known}>
            {languages[known]}
          </option>
        ))}
      </select>
    </header>
  );
};
