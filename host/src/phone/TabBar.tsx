import type { Locale } from '../sessions';
import { Icon } from './Icon';
import styles from './TabBar.module.css';
import { tabs } from './tabs';

interface TabBarProps {
  chosen: string;
  /** A screen lies over it. */
  isCovered: boolean;
  locale: Locale;
  /** In cents; the basket shows no badge for an empty cart. */
  badgeTotal?: number;
  onChoose: (tab: string) => void;
}

const amount = (cents: number, locale: Locale) =>
  new Intl.NumberFormat(locale, { style: 'currency', currency: 'EUR' }).format(cents / 100);

export const TabBar = ({ chosen, isCovered, locale, badgeTotal, onChoose }: TabBarProps) => (
  <div className={styles.bar} role="tablist" inert={isCovered}>
    {tabs.map(({ id, icon, titles }) => (
      <button
        key={id}
        type="button"
        role="tab"
        aria-selected={id === chosen}
        className={styles.tab}
        onClick={() => onChoose(id)}
      >
        <Icon name={icon} />
        {titles[locale]}
        {id === 'basket' && badgeTotal ? (
          <span className={styles.badge} data-testid="Host.Badge">
            {amount(badgeTotal, locale)}
          </span>
        ) : null}
      </button>
    ))}
  </div>
);
