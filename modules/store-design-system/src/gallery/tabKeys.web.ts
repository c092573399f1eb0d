import type { KeyboardEvent } from 'react';
import type { tabFocus as FocusOnPhones, tabKeys as KeysOnPhones } from './tabKeys';

/** Arrow keys go from tab to tab and select it on the way. */
export const tabKeys: typeof KeysOnPhones = (selectedIndex, onSelect) => ({
  onKeyDown(event: KeyboardEvent) {
    const tabs = event.currentTarget.querySelectorAll<HTMLElement>('[role="tab"]');
    const next: Record<string, number> = {
      ArrowLeft: selectedIndex - 1,
      ArrowRight: selectedIndex + 1,
      End: tabs.length - 1,
      Home: 0,
    };
    const index = next[event.key];
    const tab = index === undefined ? undefined : tabs[index];
    if (index === undefined || !tab) return;
    event.preventDefault();
    onSelect(index);
    tab.focus({ preventScroll: true });
  },
});

/** The keyboard stops once at the whole row. */
export const tabFocus: typeof FocusOnPhones = (isSelected) => ({ tabIndex: isSelected ? 0 : -1 });
