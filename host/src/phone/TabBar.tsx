import { formatPrice } from '../formatPrice';
import { type TabId, tabIds } from '../navigation';
import type { Locale } from '../sessions';
import { texts } from '../texts';
import { Icon } from './Icon';
import styles from './TabBar.module.css';

interface TabBarProps {
  selected: TabId;
  /** A screen or its backdrop lies above the tab bar. */
  isCovered: boolean;
  /** That screen is opaque. A sheet that closes below it would make the tabs usable again. */
  isHidden: boolean;
  locale: Locale;
  /** In cents. There is no badge for 0. */
  badgeTotal?: number;
  onSelect: (tab: TabId) => void;
}

export const TabBar = ({
  selected,
  isCovered,
  isHidden,
  locale,
  badgeTotal,
  onSelect,
}: TabBarProps) => (
  <div className={styles.bar} role="tablist" hidden={isHidden} inert={isCovered}>
    {tabIds.map((id) => (
      <button
        key={id}
        type="button"
        role="tab"
        aria-selected={id === selected}
        className={styles.tab}
        onClick={({ detail }) => {
          // The second tap of a double tap would take the tab that has just come back to its start.
          if (detail < 2) onSelect(id);
        }}
      >
        <Icon name={id} />
        {texts[locale].tabs[id]}
        {id === 'basket' && badgeTotal ? (
          <span className={styles.badge} data-testid="Host.Badge">
            {formatPrice(badgeTotal, locale)}
          </span>
        ) : null}
      </button>
    ))}
  </div>
);
