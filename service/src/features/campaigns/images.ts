/*
 * Draws the gift pictures as strings of vector shapes, joined with `+`. Later shapes cover earlier
 * ones, so the order of the terms decides what lies in front. Small motifs such as the tulip,
 * carrot, heart and leaf are drawn large once, then placed in a picture with `put` at a smaller
 * scale.
 */
import { ball, box, ground, light, line, oval, path, put, shade } from '../../images/shapes';

const leafGreen = '#5FA33A';
const stemGreen = '#3F7D2B';
const cream = '#FFF8EA';

const heart = (fill: string) =>
  path('M60 98C14 68 16 30 40 28c10-1 17 5 20 13 3-8 10-14 20-13 24 2 26 40-20 70z', fill);

/**
 * The inner petal comes first, so that the two outer petals cover its sides.
 */
const tulip = (petal: string, inner: string) =>
  oval(60, 54, 17, 32, inner) +
  path('M30 26c20 6 36 30 34 68-26 2-40-24-34-68z', petal) +
  path('M90 26c6 44-8 70-32 68-4-30 10-60 32-68z', petal) +
  path('M90 26c6 44-8 70-32 68 18-12 28-38 32-68z', shade) +
  line('M38 42c-1 12 0 22 4 30', light, 5);

/**
 * Stems and leaves come before the flowers and the vase, which hide their ends. The outer flowers
 * mirror each other around x = 60: 28 and 92, 45 and 75.
 */
const tulips =
  ground(26, 112) +
  line(
    'M58 84C54 66 42 52 31 42M59 84C58 62 50 42 46 28M61 84c1-22 7-42 12-58M62 84c5-18 16-30 27-42M60 84V48',
    stemGreen,
    2.4,
  ) +
  path(
    'M56 80C40 76 28 68 20 56c18 2 30 10 36 24zM64 80c6-14 18-22 36-24-8 12-20 20-36 24z',
    leafGreen,
  ) +
  put(tulip('#F5B82E', '#DE9510'), 28, 37, 0.33, -34) +
  put(tulip('#EE7FA6', '#D2588A'), 92, 37, 0.33, 34) +
  put(tulip('#E5432F', '#B92A1E'), 45, 20, 0.35, -12) +
  put(tulip('#F5B82E', '#DE9510'), 75, 19, 0.35, 12) +
  put(tulip('#E5432F', '#B92A1E'), 60, 45, 0.35) +
  path('M48 72h24c-2 8 8 14 8 25 0 9-5 15-11 15H51c-6 0-11-6-11-15 0-11 10-17 8-25z', '#4F8FCB') +
  path('M66 72h6c-2 8 8 14 8 25 0 9-5 15-11 15h-6c12-12 4-28 3-40z', shade) +
  box(45, 69, 30, 6, 3, '#3B76B0') +
  line('M48 88c-2 4-3 8-2 12', light, 3);

const carrot =
  line('M60 34L46 10M60 34V4M60 34l14-24', leafGreen, 9) +
  path('M42 40c4-12 32-12 36 0 2 20-10 56-18 74-8-18-20-54-18-74z', '#F08A24') +
  line('M46 52h12M64 68h9M52 82h8', '#D06F10', 3);

/**
 * The darker handle is drawn before the bag and so hangs behind it; the brighter one comes after
 * and lies in front.
 */
const toteBag =
  ground(40, 110) +
  line('M48 44c0-38 32-38 32 0', '#B92A1E', 4) +
  path('M26 40h68l5 64c0 3-2 6-6 6H27c-4 0-6-3-6-6z', '#EBDDBF') +
  path('M82 40h12l5 64c0 3-2 6-6 6H78c5-22 6-46 4-70z', shade) +
  path('M26 40h68l.5 7h-69z', shade) +
  line('M41 51c-2-48 34-48 32 0', '#E5432F', 4) +
  ball(41, 51, 1.1, cream) +
  ball(73, 51, 1.1, cream) +
  put(carrot, 49, 81, 0.38, -14) +
  put(carrot, 66, 81, 0.38, 16);

/**
 * Only `x` varies; the height is fixed. The paper cup reaches 11 to each side, so a praline at 24
 * spans 13 to 35.
 */
const praline = (x: number, fill: string, drizzle: string) =>
  ball(x, 95, 10, fill) +
  line(`M${x - 6} 92q6-5 12 0M${x - 8} 96q8-5 16 0`, drizzle, 1.3) +
  path(`M${x - 11} 98h22l-3 10h-16z`, '#E8B04A') +
  line(`M${x - 5} 100l1 6M${x} 100v6M${x + 5} 100l-1 6`, '#C98B2B', 1);

/**
 * The pralines come last, to stand in front of the box.
 */
const pralines =
  ground(48, 107) +
  box(22, 48, 76, 54, 3, '#C9302A') +
  box(22, 54, 76, 5, 0, shade) +
  box(84, 48, 14, 54, 3, shade) +
  box(17, 38, 86, 17, 3, '#E5432F') +
  box(54, 38, 12, 64, 0, '#F5C84C') +
  path(
    'M60 38C44 42 30 34 35 22c7-10 20 2 25 16zM60 38c5-14 18-26 25-16 5 12-9 20-25 16z',
    '#F5C84C',
  ) +
  path('M58 36c-8 0-18-4-17-10 5-2 12 4 17 10zM62 36c5-6 12-12 17-10 1 6-9 10-17 10z', '#D9A12B') +
  ball(60, 36, 5, '#E8B04A') +
  line('M23 43h16', light, 3) +
  praline(24, '#5E3720', '#E8C9A0') +
  praline(48, '#F1DDB8', '#7A4B2A') +
  praline(94, '#8F5A33', cream);

/**
 * The handle is drawn before the body, which covers the ends where they join.
 */
const mug =
  ground(38, 107) +
  line('M42 32c-7-8 6-11 0-20M55 30c-7-9 6-13 0-23M68 32c-7-8 6-11 0-20', '#DDD6CF', 3) +
  line('M84 56c26-4 26 36-2 34', '#2A8492', 8) +
  path('M22 44h66v44c0 12-8 19-19 19H41c-11 0-19-7-19-19z', '#35A0AF') +
  path('M76 44h12v44c0 12-8 19-19 19h-5c12-12 13-38 12-63z', shade) +
  oval(55, 44, 33, 7, cream) +
  oval(55, 45, 28, 4.6, '#7A4B2A') +
  line('M29 58v26', light, 4) +
  put(heart(cream), 55, 77, 0.4);

const leaf = (fill: string) =>
  path('M60 104C22 86 26 40 60 12c34 28 38 74 0 92z', fill) +
  line('M60 98V34M60 78L46 62M60 78l14-16M60 58l-9-11M60 58l9-11', light, 3);

/**
 * The pot follows the stems to hide their lower ends, and its rim follows the pot. Leaves come in
 * mirrored pairs around x = 60, with opposite angles.
 */
const basil =
  ground(28, 112) +
  line('M60 76V30M58 76L40 46M62 76l18-30', stemGreen, 2.4) +
  put(leaf(stemGreen), 38, 33, 0.36, -30) +
  put(leaf(stemGreen), 82, 33, 0.36, 30) +
  put(leaf(leafGreen), 60, 20, 0.36) +
  put(leaf(leafGreen), 31, 57, 0.38, -74) +
  put(leaf(leafGreen), 89, 57, 0.38, 74) +
  put(leaf('#7DBB4C'), 49, 50, 0.34, -36) +
  put(leaf('#7DBB4C'), 71, 50, 0.34, 36) +
  path('M37 80h46l-5 28c0 2-2 4-5 4H47c-3 0-5-2-5-4z', '#CF6F3E') +
  path('M37 80h46l-5 28c0 2-2 4-5 4h-8c5-8 7-16 7-26H38z', shade) +
  box(33, 71, 54, 12, 3, '#E0834F') +
  line('M38 76h12', light, 2.5);

/**
 * The keys define `GiftId`, so a picture added here also needs an entry in the table of gift
 * texts.
 */
export const giftImages = {
  'gift-basil': basil,
  'gift-mug': mug,
  'gift-pralines': pralines,
  'gift-tote-bag': toteBag,
  'gift-tulips': tulips,
};
