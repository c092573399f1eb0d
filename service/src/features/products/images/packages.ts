/*
 * Draws the packaged products as strings of SVG shapes, keyed by product id. Container helpers
 * stack a shadow, a body, shading and a small motif, and the table at the end combines them with
 * motifs from here and from the produce drawings. Shapes are joined in paint order, so a later one
 * covers an earlier one and reordering the terms changes the picture. Everything is built while
 * the module loads, so the produce motifs must be ready by then, and an import cycle back to this
 * module could break that.
 */
import { ball, box, ground, light, line, oval, path, put, shade } from '../../../images/shapes';
import { motifs } from './produce';

const cream = '#FFF8EA';

/**
 * The sloped top runs from 34, 38 up to 44, 22 and down to 86, 38, so its foot meets the body box,
 * which starts at x 34 and is 52 wide. Change one and the other has to follow. The band comes
 * after the shade and therefore keeps its flat colour.
 */
const carton = (body: string, band: string, motif: string) =>
  ground(30, 110) +
  path('M34 38l10-16h32l10 16z', body) +
  box(42, 12, 36, 12, 2, band) +
  box(34, 38, 52, 70, 3, body) +
  path('M70 22h6l10 16v67c0 2-1 3-3 3H70z', shade) +
  box(34, 84, 52, 14, 0, band) +
  put(motif, 60, 61, 0.34);

/**
 * The glass is widest between x 26 and 94, and the cream label has exactly that width of 68, so it
 * reaches both edges. The shade is drawn over the label, which makes the label look curved with
 * the jar, and the motif goes on top unshaded.
 */
const jar = (content: string, lid: string, motif: string) =>
  ground(34, 110) +
  box(32, 12, 56, 16, 4, lid) +
  path('M34 28h52c6 6 8 12 8 20v48c0 8-4 12-12 12H38c-8 0-12-4-12-12V48c0-8 2-14 8-20z', content) +
  box(26, 52, 68, 38, 0, cream) +
  path('M78 28h8c6 6 8 12 8 20v48c0 8-4 12-12 12h-8c4-24 6-54 4-80z', shade) +
  box(32, 36, 5, 12, 2.5, light) +
  put(motif, 58, 71, 0.32);

/**
 * The band spans x 37 to 83, the full width of the bottle below its shoulders. It runs from y 60
 * to 92, so the motif at y 76 sits in its middle. A larger scale than 0.27 may spill over the
 * band.
 */
const bottle = (content: string, cap: string, band: string, motif: string) =>
  ground(24, 112) +
  box(50, 4, 20, 12, 3, cap) +
  path(
    'M51 16h18c0 14 1 18 9 26 4 4 5 8 5 14v46c0 6-3 9-9 9H46c-6 0-9-3-9-9V56c0-6 1-10 5-14 8-8 9-12 9-26z',
    content,
  ) +
  box(37, 60, 46, 32, 0, band) +
  path('M64 16h5c0 14 1 18 9 26 4 4 5 8 5 14v46c0 6-3 9-9 9h-6c5-30 6-64-4-95z', shade) +
  line('M44 52c1-5 4-7 7-11', light, 4) +
  put(motif, 60, 76, 0.27);

/**
 * The top band reaches down to y 26 and hides the upper edge of the body at y 20. The cream disc
 * follows the shade, so the motif gets an even background.
 */
const bag = (body: string, band: string, motif: string) =>
  ground(34, 110) +
  path('M30 20c20-3 40-3 60 0l4 84c0 3-2 5-5 5H31c-3 0-5-2-5-5z', body) +
  path('M29 12c20 3 42 3 62 0l-1 14c-20-3-40-3-60 0z', band) +
  path('M76 19l14 1 4 84c0 3-2 5-5 5H72c6-30 7-62 4-90z', shade) +
  ball(58, 66, 24, cream) +
  put(motif, 58, 66, 0.36);

/**
 * The lid is drawn after the body and overlaps its rim by 2 units, from y 40 to 42, which leaves
 * no gap. It also sticks out by 6 units on each side.
 */
const tub = (body: string, lid: string, motif: string) =>
  ground(36, 104) +
  path('M26 40h68l-8 58c-1 4-3 6-7 6H41c-4 0-6-2-7-6z', body) +
  path('M80 40h14l-8 58c-1 4-3 6-7 6H68c8-20 12-44 12-64z', shade) +
  box(20, 28, 80, 14, 6, lid) +
  put(motif, 58, 70, 0.4);

/**
 * The grains sit in pairs 14 units left and right of the stem at x 60. Joining with an empty
 * separator matters, because adding the array to a string directly would put commas into the
 * markup.
 */
const wheat =
  line('M60 104V30', '#C98B2B', 5) +
  [34, 50, 66].map((y) => oval(46, y, 7, 12, '#E8B04A') + oval(74, y, 7, 12, '#E8B04A')).join('') +
  oval(60, 20, 7, 13, '#E8B04A');
const drop =
  path('M60 14c14 26 28 40 28 58a28 28 0 0 1-56 0c0-18 14-32 28-58z', '#4FA3D9') +
  oval(48, 74, 6, 10, light);
/**
 * Takes the fill as a parameter so that the two beans below can differ in shade and stand apart
 * where they overlap.
 */
const bean = (fill: string) =>
  oval(60, 60, 24, 36, fill) + line('M60 28c-12 20 12 44 0 64', 'rgba(255,240,220,.55)', 6);
const beans = put(bean('#7A4B2A'), 38, 66, 0.85, -24) + put(bean('#8F5A33'), 82, 56, 0.85, 20);
/**
 * One petal above the centre is repeated in steps of 60 degrees. The yellow middle comes last to
 * cover the inner petal ends; the honey label paints another ball of the same radius over it to
 * change the colour.
 */
const flower =
  [0, 60, 120, 180, 240, 300]
    .map((turn) => put(oval(60, 30, 13, 20, '#FFFFFF'), 60, 60, 1, turn))
    .join('') + ball(60, 60, 14, '#F4B942');
const olives =
  oval(40, 66, 18, 26, '#6E8B2F') +
  oval(80, 70, 18, 26, '#86A33C') +
  line('M40 40c4-14 16-20 34-22M80 44c0-10-2-18-6-26', '#5C6B2A', 5);
const peanut =
  path(
    'M44 16c16-6 30 6 28 22-2 10 2 14 10 22 14 16 4 44-18 44-20 0-32-20-24-38 4-10 0-14-6-24-4-10 0-22 10-26z',
    '#D9A45B',
  ) + line('M48 34l14 4M56 74l16-6M54 88l18-2', '#B98240', 4);
/**
 * Each tube is joined with its two grooves before it is placed, so that they turn together.
 */
const penne =
  put(box(48, 14, 24, 92, 6, '#F2C766') + line('M56 26v68M64 26v68', '#D9A63E', 3), 44, 60, 1, 24) +
  put(
    box(48, 14, 24, 92, 6, '#F7D681') + line('M56 26v68M64 26v68', '#D9A63E', 3),
    78,
    62,
    0.9,
    -20,
  );
/**
 * Each row is x, y and turn. All rows have three numbers, so the zero defaults never apply at run
 * time.
 */
const grains = [
  [40, 40, 20],
  [70, 34, -30],
  [86, 62, 40],
  [54, 66, -10],
  [34, 84, 50],
  [72, 92, 10],
]
  .map(([x = 0, y = 0, turn = 0]) => put(oval(60, 60, 7, 18, '#D8C9A0'), x, y, 1, turn))
  .join('');
const mint = put(motifs.leaf, 34, 74, 1.7, -30) + put(motifs.leaf, 60, 92, 1.6, -78);

/**
 * Rows of three, two and one, with neighbours 24 units apart and a radius of 13, so the grapes
 * overlap slightly. The leaf is drawn first and ends up behind them.
 */
const grapes =
  put(motifs.leaf, 74, 44, 1, -20) +
  [
    [36, 46],
    [60, 46],
    [84, 46],
    [48, 68],
    [72, 68],
    [60, 90],
  ]
    .map(([x = 0, y = 0]) => ball(x, y, 13, '#8A2B4F') + ball(x - 4, y - 4, 3.5, light))
    .join('');

const croissant =
  path(
    'M14 78c2-30 22-48 46-48s44 18 46 48c0 8-10 10-14 4-6-12-16-20-32-20s-26 8-32 20c-4 6-14 4-14-4z',
    '#E0A04A',
  ) +
  line('M34 46l10 20M50 34l4 28M70 34l-4 28M86 46L76 66', '#B97428', 3.5) +
  path('M22 58c8-18 22-26 38-26-14 4-26 12-32 26z', light);

const egg =
  path('M60 20c14 0 24 20 24 34a24 24 0 0 1-48 0c0-14 10-34 24-34z', '#E9B98C') +
  oval(51, 44, 4, 8, light);

/**
 * The baguette passes this straight to map, which also hands over the index. A second parameter
 * added here would silently receive that index.
 */
const sliced = (x: number) => line(`M${x} 42l8 10`, '#F0C98A', 4);

/**
 * Keys must equal the product ids, and a missing one is no compile error. In the eggs entry the
 * order gives the depth: four eggs at the back, three in front, then the box front over their
 * lower parts.
 */
export const packages: Record<string, string> = {
  milk: carton('#F4F8FC', '#3E7CB1', drop),
  'oat-drink': carton('#F5E9D3', '#B9814A', wheat),
  yoghurt: tub('#FDFDFB', '#3E7CB1', ball(60, 60, 54, '#3E7CB1') + put(flower, 60, 60, 0.8)),
  'ice-cream': tub('#F7E3B0', '#8C5A3C', flower),
  butter:
    ground(46, 96) +
    path('M14 56l18-16h76l-14 16z', '#FFF1B8') +
    box(14, 56, 80, 36, 2, '#FBE08A') +
    path('M94 56l14-16v34L94 92z', '#E9C65E') +
    path('M14 56l18-16h34L50 56v36H16c-1 0-2-1-2-2z', '#F4F8FC') +
    box(14, 68, 36, 10, 0, '#3E7CB1') +
    line('M62 62v24M74 62v24', '#F0CF70', 2.5),
  eggs:
    ground(48, 100) +
    [26, 49, 72, 95].map((x) => put(egg, x, 54, 0.56)).join('') +
    [38, 61, 84].map((x) => put(egg, x, 58, 0.6)).join('') +
    path('M8 62h104l-6 32c-1 4-3 6-7 6H21c-4 0-6-2-7-6z', '#9DB0A3') +
    path('M20 62c4 12 16 12 20 0 4 12 16 12 20 0 4 12 16 12 20 0 4 12 16 12 20 0z', '#86998D'),
  cheese:
    ground(46, 100) +
    path('M12 66L76 30c16 4 28 16 32 30z', '#FFDB70') +
    path('M12 66l96-6v34l-96 4z', '#F7C443') +
    ball(38, 82, 6, '#E0A92C') +
    ball(70, 76, 8, '#E0A92C') +
    ball(92, 86, 4.5, '#E0A92C') +
    oval(70, 48, 7, 3.5, '#F0BE45') +
    path('M108 60v34l-6 0V60z', '#D9482F') +
    path('M76 30c16 4 28 16 32 30l-6 .4C98 48 88 38 72 32z', '#E8603F'),
  mozzarella:
    ground(42, 102) +
    ball(54, 64, 36, '#FDFBF5') +
    path('M78 38a36 36 0 0 1-48 54c30 4 52-24 48-54z', shade) +
    oval(40, 48, 9, 6, '#FFFFFF') +
    put(motifs.leaf, 70, 88, 1.3, 4) +
    put(motifs.leaf, 74, 92, 1, -62) +
    put(motifs.tomato, 94, 88, 0.3),
  bread:
    ground(48, 100) +
    path(
      'M12 62c-2-20 14-28 48-28s50 8 48 28c-1 8-4 10-4 16v12c0 6-3 8-8 8H24c-5 0-8-2-8-8V78c0-6-3-8-4-16z',
      '#C98544',
    ) +
    path('M96 42c8 4 13 10 12 20-1 8-4 10-4 16v12c0 6-3 8-8 8H84c10-16 14-38 12-56z', shade) +
    line('M34 42c-4 8-4 14 0 22M54 40c-4 8-4 14 0 22M74 41c-4 8-4 14 0 22', '#F0CB96', 5),
  croissants: ground(46, 100) + put(croissant, 72, 44, 0.72, 10) + put(croissant, 54, 74, 0.92, -6),
  baguette:
    ground(46, 98) +
    put(
      box(2, 44, 116, 30, 15, '#D99A4E') +
        box(2, 60, 116, 14, 7, shade) +
        [14, 34, 54, 74, 94].map(sliced).join(''),
      60,
      60,
      0.98,
      -28,
    ),
  pasta: bag('#2F6B8A', '#24566F', penne),
  rice: bag('#E9DCC0', '#B5483F', grains),
  'tomato-sauce': jar('#C8382A', '#3F6B33', motifs.tomato),
  'olive-oil': bottle('#A9B23C', '#3F4A22', cream, olives),
  'peanut-butter': jar('#C58A46', '#D9482F', peanut),
  jam: jar('#B3202E', '#F4F1EA', motifs.strawberry),
  honey: jar('#EBA52B', '#5B4636', put(flower, 60, 60, 1) + ball(60, 60, 14, '#E58E1A')),
  muesli: bag('#F0B94B', '#D98E2B', wheat),
  chocolate:
    ground(36, 110) +
    box(30, 10, 60, 60, 4, '#5A3423') +
    [
      [34, 14],
      [62, 14],
      [34, 36],
      [62, 36],
    ]
      .map(
        ([x = 0, y = 0]) => box(x, y, 24, 18, 3, '#74462F') + box(x + 3, y + 3, 18, 3, 1.5, light),
      )
      .join('') +
    path('M26 56l8-5 8 5 9-5 9 5 9-5 9 5 8-5 8 5v48c0 3-2 5-5 5H31c-3 0-5-2-5-5z', '#C65D7B') +
    path('M78 51l8 5 8-5v53c0 3-2 5-5 5H76c3-18 4-38 2-58z', shade) +
    put(beans, 58, 82, 0.34),
  coffee: bag('#4A3428', '#2F2019', beans),
  tea:
    ground(42, 104) +
    box(22, 34, 66, 70, 3, '#7DB38A') +
    path('M88 36l12 6v54l-12 8z', '#5E946C') +
    path('M22 36l10-8h68l-12 8z', '#9CCBA7') +
    ball(55, 70, 22, cream) +
    put(mint, 52, 70, 0.32) +
    line('M88 60c10 0 16 6 16 14', '#F4F1EA', 2) +
    box(97, 74, 14, 16, 2, '#FFFFFF') +
    put(motifs.leaf, 102, 84, 0.3),
  water: bottle('#BFE3F2', '#2F7FB5', '#E9F6FB', drop),
  'orange-juice': bottle('#F9A73A', '#3F6B33', cream, motifs.orange),
  wine:
    ground(22, 114) +
    path(
      'M54 6h12v26c0 8 12 10 12 24v52c0 4-2 6-6 6H48c-4 0-6-2-6-6V56c0-14 12-16 12-24z',
      '#4A1C2E',
    ) +
    box(53, 3, 14, 20, 2, '#B3202E') +
    box(53, 19, 14, 3, 0, '#E8B04A') +
    box(42, 64, 36, 36, 0, cream) +
    box(42, 94, 36, 2, 0, '#E8B04A') +
    path('M63 23h3v9c0 8 12 10 12 24v52c0 4-2 6-6 6h-4c4-30 4-62-5-91z', shade) +
    line('M47 58c0-7 3-11 7-15', light, 3) +
    put(grapes, 59, 79, 0.27),
  lemonade: bottle('#DDEBAE', '#C9A23A', '#6E9A55', put(flower, 60, 60, 1.2)),
};
