/** Makes the styles of each look once: a wall of tiles has hundreds of views in two or three looks. */
export const sharedLooks = <Look extends readonly (number | string)[], Styles>(
  create: (...look: Look) => Styles,
) => {
  const made = new Map<string, Styles>();
  return (...look: Look): Styles => {
    const key = look.join(' ');
    let styles = made.get(key);
    if (!styles) {
      styles = create(...look);
      made.set(key, styles);
    }
    return styles;
  };
};
