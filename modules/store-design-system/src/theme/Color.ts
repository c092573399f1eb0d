/*
 * Holds the palette as literal strings and derives translucent variants from any colour string.
 */
import { processColor } from 'react-native';

export const Color = {
  BasicGreen: '#308807',
  Black: '#000000',
  Blue1: '#1977D5',
  Blue2: '#3d589d',
  Blue3: '#04829A',
  Blue4: '#2378C8',
  Green1: '#4B8505',
  Green2: '#a1c826',
  Green3: '#709489',
  Green4: '#6b7a3b',
  Green5: '#f3f6e9',
  Green8: '#295813',
  Grey0: '#fcfaf9',
  Grey1: '#f8f5f2',
  Grey2: '#c9c6c3',
  Grey3: '#787570',
  Grey4: '#5b534e',
  Grey5: '#333333',
  Orange1: '#CE4A00',
  Orange2: '#D54407',
  Pink1: '#CC3C8A',
  Purple1: '#7864DA',
  Red1: '#e1171e',
  Red2: '#b40117',
  White: '#ffffff',
  Yellow1: '#f5a60c',
  Yellow2: '#fbd92b',
  Yellow3: '#F57F17',
  Yellow4: '#efc408',
  Yellow5: '#d9a700',
} as const;

/** Accepts any React Native colour string. Multiplies an existing alpha by `opacity`. */
export const colorWithOpacity = (color: string, opacity: number): string => {
  // A number here packs alpha, red, green and blue into 8 bits each; `>>>` keeps the alpha
  // positive even if the number is signed.
  const argb = processColor(color);
  if (opacity === 1 || typeof argb !== 'number') return color;
  // For '#00000080' at 0.5 this is 128 / 255 * 0.5, which ends up as 0.251.
  const alpha = ((argb >>> 24) / 255) * opacity;
  const [red, green, blue] = [(argb >>> 16) & 255, (argb >>> 8) & 255, argb & 255];
  return `rgba(${red}, ${green}, ${blue}, ${Number(alpha.toFixed(3))})`;
};
