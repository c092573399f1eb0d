import regular from '@fontsource/inter/files/inter-latin-400-normal.woff2';
import medium from '@fontsource/inter/files/inter-latin-500-normal.woff2';
import semiBold from '@fontsource/inter/files/inter-latin-600-normal.woff2';
import bold from '@fontsource/inter/files/inter-latin-700-normal.woff2';

const families = {
  'Inter-Regular': regular,
  'Inter-Medium': medium,
  'Inter-SemiBold': semiBold,
  'Inter-Bold': bold,
};

/**
 * The families that the views name, as the native host has them. Each covers every weight:
 * the views ask for a weight as well, and the browser would embolden a bold face once more.
 */
export const loadInter = (): void => {
  const style = document.createElement('style');
  style.textContent = Object.entries(families)
    .map(
      ([family, address]) =>
        `@font-face { font-family: "${family}"; font-weight: 100 900; src: url("${address}"); }`,
    )
    .join('\n');
  document.head.append(style);
};
