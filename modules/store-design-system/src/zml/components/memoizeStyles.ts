/** Caches a style factory by its arguments: hundreds of tiles share two or three variants. */
export const memoizeStyles = <Args extends readonly (number | string)[], Styles>(
  create: (...args: Args) => Styles,
) => {
  const cache = new Map<string, Styles>();
  return (...args: Args): Styles => {
    const key = args.join(' ');
    let styles = cache.get(key);
    if (!styles) {
      styles = create(...args);
      cache.set(key, styles);
    }
    return styles;
  };
};
