import { Body1 } from '../theme';
import type { EmojiFlagProps } from './EmojiFlag';

const [black, blue, green, navy, red, sky, white, yellow] =
  '#222 #1c57b0 #1a8a4a #14337d #d7222d #45a5e0 #fff #fccb1d'.split(' ');

const path = (d: string, fill?: string) => `<path d="${d}" fill="${fill}"/>`;
const line = (d: string, stroke: string | undefined, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;

type Colors = (string | undefined)[];
// Each stripe runs on under the following ones, so that no seams show.
const rows = (...colors: Colors) =>
  colors.map((color, index) => path(`M0 ${(18 * index) / colors.length}H24V18H0z`, color)).join('');
const columns = (...colors: Colors) =>
  colors
    .map((color, index) => path(`M${(24 * index) / colors.length} 0h24v18h-24z`, color))
    .join('');
const nordicCross = (...[field, cross, inner]: Colors) =>
  rows(field) +
  line('M9 0v18M0 9h24', cross, inner ? 4.6 : 3.4) +
  (inner ? line('M9 0v18M0 9h24', inner, 2.4) : '');
const shield = (x: number, y: number, color?: string) =>
  `<path d="M${x - 2.5} ${y}h5v3.5a2.5 2.8 0 0 1-5 0z" fill="${color}" stroke="#fff" stroke-width=".6"/>`;

/** SVG content, 24 × 18, by ISO code. */
const drawings: Record<string, string> = {
  AT: rows(red, white, red),
  BE: columns(black, yellow, red),
  BG: rows(white, green, red),
  CH: rows(red) + line('M12 3.5v11M6.5 9h11', white, 3.2),
  CY:
    rows(white) +
    path('M6 8l3-2 4 .3L19 4l-4 4-4 2.5-3.5-.5z', '#d57800') +
    line('M8 12q4 3.5 8 0', green, 1.2),
  CZ: rows(white, red) + path('M0 0l12 9-12 9z', navy),
  DE: rows(black, red, yellow),
  DK: nordicCross(red, white),
  EE: rows(blue, black, white),
  ES: rows(red, yellow, yellow, red) + shield(7.5, 6, red),
  FI: nordicCross(white, navy),
  FR: columns(navy, white, red),
  GB:
    rows(navy) +
    line('M0 0l24 18M24 0L0 18', white, 3.6) +
    line('M0 0l24 18M24 0L0 18', red, 1.2) +
    line('M12 0v18M0 9h24', white, 5.6) +
    line('M12 0v18M0 9h24', red, 3.2),
  GR:
    rows(blue) +
    line('M0 3h24M0 7h24M0 11h24M0 15h24', white, 2) +
    path('M0 0h10v10H0z', blue) +
    line('M5 0v10M0 5h10', white, 2),
  HR:
    rows(red, white, navy) +
    shield(12, 5.8, red) +
    path('M11.2 6h1.6v1.7h1.6v1.7h-1.6V11h-1.6V9.4H9.6V7.7h1.6zm0 1.7v1.7h1.6V7.7z', white),
  HU: rows(red, white, green),
  IE: columns(green, white, '#ff883e'),
  IS: nordicCross(blue, white, red),
  IT: columns(green, white, red),
  LI: rows(navy, red) + path('M3.5 6.5L3 3l1.8 1.2L6 2.2l1.2 2L9 3l-.5 3.5z', yellow),
  LT: rows(yellow, green, red),
  LU: rows(red, white, sky),
  LV: rows('#9e3039', '#9e3039', white, '#9e3039', '#9e3039'),
  MT: columns(white, red) + line('M4 1.5v5M1.5 4h5', '#aaa', 1.6),
  NL: rows(red, white, blue),
  NO: nordicCross(red, white, navy),
  PL: rows(white, red),
  PT: `${columns(green, green, red, red, red)}<circle cx="9.6" cy="9" r="4.2" fill="${yellow}"/>${shield(9.6, 6, red)}`,
  RO: columns(navy, yellow, red),
  SE: nordicCross(blue, yellow),
  SI: rows(white, blue, red) + shield(6.5, 3, blue) + path('M4.5 7.5l2-3 2 3z', white),
  SK:
    rows(white, blue, red) + shield(8, 5.8, red) + line('M8 6.8v4.2M7 7.8h2M6.5 9.2h3', white, 0.7),
  UA: rows(blue, yellow),
};

const REGIONAL_INDICATOR_OFFSET = 0x1f1e6 - 'A'.charCodeAt(0);

const toIsoCode = (emoji: string) =>
  String.fromCharCode(
    ...[...emoji].map((symbol) => (symbol.codePointAt(0) ?? 0) - REGIONAL_INDICATOR_OFFSET),
  );

/** Windows and many Linux systems have no flag emoji, so European flags are drawn as SVG. */
export const EmojiFlag = ({ emoji }: EmojiFlagProps) => {
  const drawing = drawings[toIsoCode(emoji)];
  if (!drawing) return <Body1>{emoji}</Body1>;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 18">${drawing}</svg>`;
  return <img alt={emoji} src={`data:image/svg+xml,${encodeURIComponent(svg)}`} style={style} />;
};

const style = { borderRadius: 2, boxShadow: '0 0 0 0.5px #0003', height: 15, width: 20 };
