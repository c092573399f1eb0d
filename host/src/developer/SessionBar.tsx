/*
 * Renders the bar with the service's address, the customer and the language, all read from the
 * `host.sessions` store. Its controls only call the host; the bar changes when the store does.
 * While nobody is signed in, it also shows the demo accounts, which sign in through the host and
 * then enter the shop.
 */
import { useEffect, useState } from 'react';
import type { Host } from '../host';
import { enterShop } from '../miniApps/entry';
import type { DemoAccount } from '../serviceClient';
import { type Locale, locales } from '../sessions';
import { useStore } from '../useStore';
import controls from './controls.module.css';
import styles from './SessionBar.module.css';

/**
 * Typed by `Locale`, so a new locale doesn't compile until it has a label here.
 */
const languages: Record<Locale, string> = {
  de: 'Deutsch',
  en: 'English',
  fr: 'Français',
  nl: 'Nederlands',
};

const SignInHint = ({ host }: { host: Host }) => {
  const [accounts, setAccounts] = useState<DemoAccount[]>([]);

  // A failed request leaves the list empty, so the hint about logging in on the phone still shows,
  // without buttons.
  useEffect(() => {
    // Only the local service has demo accounts.
    host.service.fetchDemoAccounts().then(setAccounts, () => setAccounts([]));
  }, [host]);

  return (
    <section className={styles.hint} aria-label="Demo accounts">
      <p>Log in on the phone, or pick a demo account to skip the form.</p>
      {accounts.map(({ email, note, password }) => (
        <span key={email} className={styles.account}>
          <button
            type="button"
            className={controls.button}
            onClick={() => host.signIn(email).then(() => enterShop(host))}
          >
            {email}
          </button>
          <span>
            password <code>{password}</code>
            {note ? ` (${note})` : null}
          </span>
        </span>
      ))}
    </section>
  );
};

export const SessionBar = ({ host }: { host: Host }) => {
  const { network, user, locale } = useStore(host.sessions);
  // The token decides who counts as signed in. `||` also replaces an empty user id, so a session
  // with a token always has a label, and undefined means signed out.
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
          // The select yields a plain string. Looking it up turns it into a `Locale`, and an
          // unknown value is ignored.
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
      {customer ? null : <SignInHint host={host} />}
    </header>
  );
};
