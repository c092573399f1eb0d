import { processColor } from 'react-native';

/**
 * Takes any colour that a view takes, since documents of the server name some.
 * A colour that is translucent by itself becomes more so.
 */
export const colorWithOpacity = (color: string, opacity: number): string => {
  const argb = processColor(color);
  if (opacity === 1 || typeof argb !== 'number') return color;
  const alpha = ((argb >>> 24) / 255) * opacity;
  const [red, green, blue] = [(argb >>> 16) & 255, (argb >>> 8) & 255, argb & 255];
  return `rgba(${red}, ${green}, ${blue}, ${Number(alpha.toFixed(3))})`;
};
