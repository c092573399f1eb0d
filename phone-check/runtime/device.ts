export const platforms = ['android', 'ios'] as const;
export type Platform = (typeof platforms)[number];

export const screen = { width: 390, height: 844, scale: 3, fontScale: 1 };
export const safeAreaInsets = { top: 40, right: 0, bottom: 30, left: 0 };
