/** For the row around the tabs. Phones need no keys. */
export const tabKeys = (_selectedIndex: number, _onSelect: (index: number) => void): object => ({});

/** For each tab. */
export const tabFocus = (_isSelected: boolean): object => ({});
