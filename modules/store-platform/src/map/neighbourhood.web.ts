/** A square of the map, in metres east and south of the origin. */
interface Area {
  left: number;
  top: number;
  size: number;
}

type Context = CanvasRenderingContext2D;

// All lengths are in metres. A block's cell reaches to the middle of the streets around it.
const BLOCK_WIDTH = 98;
const BLOCK_HEIGHT = 62;
const KERB = 3.5;
const PLOT_INSET = 5.5;
const HOUSES_PER_ROW = 12;
const HOUSE_WIDTH = (BLOCK_WIDTH - 2 * PLOT_INSET) / HOUSES_PER_ROW;
const FRONT_GARDEN = 2.5;
const STREET_ANGLE = -0.3;
/** Where in block (0, 0) the origin lies: at the front door of the fourth house. */
const ORIGIN = { x: PLOT_INSET + 3.5 * HOUSE_WIDTH, y: BLOCK_HEIGHT - PLOT_INSET - FRONT_GARDEN };

const colors = {
  garden: '#e3ecd0',
  hedge: '#cfdcb4',
  park: '#cde4ac',
  path: '#f3edda',
  pavement: '#e9e5de',
  roofs: ['#e0c9b8', '#dbd0c5', '#e5d3bf', '#d6c3b8'],
  shadow: '#5b534e22',
  street: '#ffffff',
  trees: ['#b2d28c', '#a3c97f', '#bdd999'],
  water: '#b3d9ee',
};

/** A repeatable sequence of numbers from 0 to 1, so that a block looks the same on every tile. */
const createRandom = (column: number, row: number) => {
  let state = Math.imul(column, 73_856_093) ^ Math.imul(row, 19_349_663) ^ 0x2545f491;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
};
type Random = ReturnType<typeof createRandom>;

const pick = (options: string[], random: Random) =>
  options[Math.floor(random() * options.length)] ?? '';

const fillRect = (
  context: Context,
  color: string,
  box: [number, number, number, number],
  radius = 0,
) => {
  context.fillStyle = color;
  context.beginPath();
  context.roundRect(...box, radius);
  context.fill();
};

const fillBlock = (context: Context, color: string, inset: number, radius: number) =>
  fillRect(
    context,
    color,
    [inset, inset, BLOCK_WIDTH - 2 * inset, BLOCK_HEIGHT - 2 * inset],
    radius,
  );

const drawTree = (context: Context, random: Random, x: number, y: number) => {
  const radius = 1.5 + random() * 1.5;
  const size = 2 * radius;
  fillRect(context, colors.shadow, [x - radius + 0.4, y - radius + 0.5, size, size], radius);
  fillRect(context, pick(colors.trees, random), [x - radius, y - radius, size, size], radius);
};

const drawHouses = (context: Context, random: Random) => {
  fillBlock(context, colors.garden, PLOT_INSET, 1.5);
  const plotDepth = BLOCK_HEIGHT - 2 * PLOT_INSET;
  fillRect(context, colors.pavement, [
    PLOT_INSET,
    BLOCK_HEIGHT / 2 - 0.6,
    BLOCK_WIDTH - 2 * PLOT_INSET,
    1.2,
  ]);
  for (let index = 0; index < HOUSES_PER_ROW; index++) {
    const x = PLOT_INSET + index * HOUSE_WIDTH;
    if (index > 0) fillRect(context, colors.hedge, [x - 0.15, PLOT_INSET, 0.3, plotDepth]);
    for (const facesNorth of [true, false]) {
      const depth = 8.5 + Math.floor(random() * 3) * 1.3;
      const width = HOUSE_WIDTH - 0.5;
      const y = facesNorth ? PLOT_INSET + FRONT_GARDEN : ORIGIN.y - depth;
      const pathY = facesNorth ? PLOT_INSET : ORIGIN.y;
      fillRect(context, colors.pavement, [x + HOUSE_WIDTH / 2 - 0.6, pathY, 1.2, FRONT_GARDEN]);
      fillRect(context, colors.shadow, [x + 0.6, y + 0.5, width, depth], 0.3);
      fillRect(context, pick(colors.roofs, random), [x + 0.25, y, width, depth], 0.3);
      fillRect(context, '#ffffff40', [x + 0.25, y, width, depth / 2], 0.3);
    }
  }
  for (let tree = 0; tree < 9; tree++) {
    drawTree(
      context,
      random,
      10 + random() * (BLOCK_WIDTH - 20),
      BLOCK_HEIGHT / 2 - 8 + random() * 16,
    );
  }
};

const drawPark = (context: Context, random: Random) => {
  fillBlock(context, colors.park, PLOT_INSET, 3);
  fillBlock(context, colors.path, 16, 15);
  fillBlock(context, colors.park, 18, 13);
  fillRect(context, colors.water, [26 + random() * 14, 22, 32, 18], 9);
  for (let x = 11; x < BLOCK_WIDTH - 8; x += 7.5) {
    drawTree(context, random, x, 9.5 + random() * 3);
    drawTree(context, random, x, BLOCK_HEIGHT - 9.5 - random() * 3);
  }
};

const drawCanal = (context: Context, random: Random) => {
  fillBlock(context, colors.park, PLOT_INSET, 3);
  // It runs on under the streets on both sides.
  fillRect(context, colors.water, [KERB, 20, BLOCK_WIDTH - 2 * KERB, BLOCK_HEIGHT - 40]);
  for (let x = 11; x < BLOCK_WIDTH - 8; x += 9.5) {
    drawTree(context, random, x, 13);
    drawTree(context, random, x, BLOCK_HEIGHT - 13);
  }
};

const drawBlock = (context: Context, column: number, row: number) => {
  const random = createRandom(column, row);
  fillBlock(context, colors.pavement, KERB, 4);
  if ((row + 2) % 7 === 0) drawCanal(context, random);
  else if ((column + 3 * row - 2) % 8 === 0) drawPark(context, random);
  else drawHouses(context, random);
};

/** Fills the canvas with its part of an endless, made-up town whose origin is a front door. */
export const drawNeighbourhood = (context: Context, { left, size, top }: Area): void => {
  const pixels = context.canvas.width;
  fillRect(context, colors.street, [0, 0, pixels, pixels]);
  context.scale(pixels / size, pixels / size);
  context.translate(-left, -top);
  context.rotate(STREET_ANGLE);
  context.translate(-ORIGIN.x, -ORIGIN.y);

  const center = context
    .getTransform()
    .inverse()
    .transformPoint({ x: pixels / 2, y: pixels / 2 });
  const reach = size * Math.SQRT1_2;
  for (
    let row = Math.floor((center.y - reach) / BLOCK_HEIGHT);
    row * BLOCK_HEIGHT < center.y + reach;
    row++
  ) {
    for (
      let column = Math.floor((center.x - reach) / BLOCK_WIDTH);
      column * BLOCK_WIDTH < center.x + reach;
      column++
    ) {
      context.save();
      context.translate(column * BLOCK_WIDTH, row * BLOCK_HEIGHT);
      drawBlock(context, column, row);
      context.restore();
    }
  }
};
