// Builds Lottie documents from SVG-like shapes. Later children are drawn on top, as in SVG.

const round = (value) => (Array.isArray(value) ? value.map(round) : Math.round(value * 100) / 100);

/**
 * Control points of a cubic Bézier curve, as [out x, out y, in x, in y]. The linear ones lie on
 * the diagonal.
 */
const easings = {
  inOut: [0.42, 0, 0.58, 1],
  in: [0.5, 0, 1, 1],
  out: [0, 0, 0.4, 1],
  linear: [0.33, 0.33, 0.67, 0.67],
};

/** An animated value. Each keyframe is [frame, value, easing towards the next one]. */
export const keys = (...frames) => ({ frames });

/** Moves between two values `times` times, and ends where it began. */
export const swing = (from, to, times, duration, start = 0) =>
  keys(
    ...Array.from({ length: times * 2 + 1 }, (_, index) => [
      start + (index * duration) / (times * 2),
      index % 2 ? to : from,
    ]),
  );

/**
 * Turns a plain value or the result of `keys` into a Lottie property, where `a` says whether it is
 * animated. With a conversion to percent, 0.5 becomes `{ a: 0, k: 50 }`.
 */
function property(value, convert = (same) => same) {
  if (!value.frames) return { a: 0, k: round(convert(value)) };
  const k = value.frames.map(([frame, frameValue, easing = 'inOut']) => {
    const [ox, oy, ix, iy] = easings[easing];
    // Keyframe values are arrays even for a single number: 50 becomes [50], while [1, 2] stays as
    // it is.
    const s = [round(convert(frameValue))].flat();
    return { t: round(frame), s, o: { x: [ox], y: [oy] }, i: { x: [ix], y: [iy] } };
  });
  return { a: 1, k };
}

/**
 * Needs six-digit hex with the leading hash: `#ff0000` gives [1, 0, 0]. A three-digit colour would
 * yield wrong numbers.
 */
const rgb = (hex) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255);

/** A radial gradient, usable as a fill. Stops are [offset, colour]. */
export const radial = (x, y, radius, ...stops) => ({ x, y, radius, stops });

/**
 * A stroke wins over a fill if both are given. `opacity` is multiplied before `property` sees it,
 * so here it must be a plain number, unlike the opacity of a group.
 */
function paint({ fill, opacity = 1, stroke, width = 2 }) {
  const o = property(opacity * 100);
  if (stroke) {
    return { ty: 'st', c: property([...rgb(stroke), 1]), o, w: property(width), lc: 2, lj: 2 };
  }
  if (!fill.stops) return { ty: 'fl', c: property([...rgb(fill), 1]), o, r: 1 };
  const { radius, stops, x, y } = fill;
  // Lottie wants one flat list of offset, red, green and blue per stop, so two stops give eight
  // numbers, and `p` below tells how many stops to read.
  const colors = stops.flatMap(([offset, color]) => [offset, ...rgb(color)]);
  return {
    ty: 'gf',
    t: 2,
    o,
    r: 1,
    s: property([x, y]),
    e: property([x + radius, y]),
    h: property(0),
    a: property(0),
    g: { p: stops.length, k: property(colors) },
  };
}

/**
 * Lottie puts the pivot at the position `p`, so the pivot is added to the move: a pivot of [10, 0]
 * without a move gives `p` [10, 0], and the shape stays put while turning around that point. A
 * single scale counts for both axes.
 */
function transform({ move = [0, 0], opacity = 1, pivot = [0, 0], rotate = 0, scale = 1 } = {}) {
  return {
    a: property(pivot),
    p: property(move, ([x, y]) => [x + pivot[0], y + pivot[1]]),
    s: property(scale, (s) => (Array.isArray(s) ? s : [s, s]).map((axis) => axis * 100)),
    r: property(rotate),
    o: property(opacity, (value) => value * 100),
  };
}

/** `move`, `rotate`, `scale` and `opacity` may be animated. Falsy children are skipped. */
export const group = (options, ...children) => ({
  ty: 'gr',
  it: [...children.flat(2).filter(Boolean).reverse(), { ty: 'tr', ...transform(options) }],
});

/**
 * The paint is passed first because `group` reverses its children, and in Lottie a paint applies
 * to the shapes listed before it.
 */
const painted = (shapes, style) => group({}, paint(style), shapes);

/**
 * How many numbers one segment of each command takes; a letter that isn't listed is rejected.
 */
const argumentCounts = { c: 6, h: 1, l: 2, m: 2, s: 4, v: 1, z: 0 };

/** Supports the commands M, L, H, V, C, S and Z, absolute and relative. */
function parsePath(data) {
  // Each contour holds three lists of equal length: vertices `v`, and incoming and outgoing
  // tangents `i` and `o`, which are relative to their vertex.
  const contours = [];
  let point = [0, 0];
  // The outgoing tangent starts at zero, which means a straight line, and is overwritten only if a
  // curve follows. A contour must already exist, so a path has to begin with M.
  const add = (vertex, tangentIn = [0, 0]) => {
    const contour = contours.at(-1);
    contour.v.push(round(vertex));
    contour.i.push(round(tangentIn));
    contour.o.push([0, 0]);
    point = vertex;
  };
  const minus = ([ax, ay], [bx, by]) => [ax - bx, ay - by];

  for (const [, letter, text] of data.matchAll(/([a-z])([^a-z]*)/gi)) {
    const command = letter.toLowerCase();
    const count = argumentCounts[command];
    if (count === undefined) throw new Error(`Unsupported path command "${letter}"`);
    if (command === 'z') {
      // Later relative commands continue from the contour's first vertex, as in SVG.
      contours.at(-1).c = true;
      point = contours.at(-1).v[0];
    }
    const numbers = (text.match(/-?(?:\d*\.\d+|\d+)/g) ?? []).map(Number);
    // Takes one segment at a time, so a command may carry several: `L1 1 2 2` adds two lines.
    while (numbers.length > 0) {
      const args = numbers.splice(0, count);
      // A lowercase letter equals its command and means relative, so the current point is added to
      // the coordinates.
      const [dx, dy] = letter === command ? point : [0, 0];
      const pair = (index) => [args[index] + dx, args[index + 1] + dy];
      if (command === 'm') contours.push({ c: false, v: [], i: [], o: [] });
      if (command === 'm' || command === 'l') add(pair(0));
      else if (command === 'h') add([args[0] + dx, point[1]]);
      else if (command === 'v') add([point[0], args[0] + dy]);
      else {
        const { i, o } = contours.at(-1);
        // Sets the tangent leaving the previous vertex, then adds the new one. From [0, 0], `C1 2
        // 3 4 5 6` gives the outgoing tangent [1, 2], the vertex [5, 6] and the incoming tangent
        // [-2, -2]. S has no first control point and mirrors the last incoming tangent, so [-2,
        // -2] becomes [2, 2].
        o[o.length - 1] = round(command === 'c' ? minus(pair(0), point) : minus([0, 0], i.at(-1)));
        add(pair(count - 2), minus(pair(count - 4), pair(count - 2)));
      }
    }
  }
  return contours;
}

/**
 * The contours become separate shapes in one group under a single paint, so they are filled
 * together.
 */
export const path = (data, style) =>
  painted(
    parsePath(data).map((contour) => ({ ty: 'sh', ks: { a: 0, k: contour } })),
    style,
  );

/**
 * Takes radii, while Lottie stores the full width and height, hence the doubling.
 */
export const ellipse = (x, y, rx, ry, style) =>
  painted({ ty: 'el', d: 1, p: property([x, y]), s: property([rx * 2, ry * 2]) }, style);

export const circle = (x, y, radius, style) => ellipse(x, y, radius, radius, style);

/**
 * `x` and `y` are the top left corner, as in SVG, but Lottie wants the centre: `rect(-5, -2.5, 10,
 * 5, …)` is centred on [0, 0].
 */
export const rect = (x, y, width, height, radius, style) =>
  painted(
    {
      ty: 'rc',
      d: 1,
      p: property([x + width / 2, y + height / 2]),
      s: property([width, height]),
      r: property(radius),
    },
    style,
  );

/** A document at 30 frames per second. */
export function animation({ frames, height, width }, ...children) {
  // The document and its only layer share this range, so the layer lasts to the end; 75 frames at
  // 30 per second run for 2.5 seconds.
  const range = { ip: 0, op: frames };
  const layer = { ty: 4, ind: 1, ddd: 0, sr: 1, st: 0, ...range, ks: transform() };
  return {
    v: '5.7.0',
    nm: '',
    fr: 30,
    ...range,
    w: width,
    h: height,
    ddd: 0,
    assets: [],
    layers: [{ ...layer, shapes: [group({}, ...children)] }],
  };
}
