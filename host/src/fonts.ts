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
 * Loads the font families that a native host bundles. Each face covers all weights: components
 * also set `fontWeight`, and the browser would otherwise synthesize bold on top of a bold face.
 * Without a font, the browser shows its default one, so this never rejects.
 */
export const loadInter = async (): Promise<void> => {
  const faces = Object.entries(families).map(
    ([family, url]) => new FontFace(family, `url("${url}")`, { weight: '100 900' }),
  );
  for (const face of faces) document.fonts.add(face);
  await Promise.allSettled(faces.map((face) => face.load()));
};
