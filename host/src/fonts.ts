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
 * Registers the font families that a native host bundles. Each face covers all weights: components
 * also set `fontWeight`, and the browser would otherwise synthesize bold on top of a bold face.
 */
export const loadInter = (): void => {
  const style = document.createElement('style');
  style.textContent = Object.entries(families)
    .map(
      ([family, url]) =>
        `@font-face { font-family: "${family}"; font-weight: 100 900; src: url("${url}"); }`,
    )
    .join('\n');
  document.head.append(style);
};
