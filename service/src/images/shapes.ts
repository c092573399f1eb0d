// SVG helpers for the sample images, which share a 120 × 120 view box.

export const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

export const line = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const ball = (x: number, y: number, radius: number, fill: string) =>
  oval(x, y, radius, radius, fill);

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  corner: number,
  fill: string,
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;

/** Moves a drawing's centre (60, 60) to (x, y), scaled and rotated. */
export const put = (drawing: string, x: number, y: number, scale = 1, degrees = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${scale}) translate(-60 -60)">${drawing}</g>`;

export const light = 'rgba(255,255,255,.35)';
export const shade = 'rgba(60,30,10,.12)';

/** The shadow under an object. */
export const ground = (width: number, y = 106) => oval(60, y, width, 5, 'rgba(60,40,20,.10)');
