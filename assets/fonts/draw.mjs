import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** Drawing functions for icons. All use a square of 960 units with y pointing down, as Material symbols do. */
const require = createRequire(import.meta.url);
const pathKit = await require('pathkit-wasm')({
  wasmBinary: readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm')),
});

const LINE_WIDTH = 45;

/** Returns the shape of a Material symbol. */
export function symbol(name) {
  const svg = readFileSync(require.resolve(`@material-symbols/svg-300/rounded/${name}.svg`), 'utf8');
  const outline = svg.match(/<path d="([^"]+)"/)[1];
  return move(area(outline), 0, 960);
}

/** Draws a line along an SVG path, as wide as the lines of the symbols. Scaling doesn't change its width. */
export function line(path, { scale = 1, x = 0, y = 0 } = {}) {
  return place(pathKit.FromSVGString(path), scale, x, y).stroke({
    width: LINE_WIDTH,
    cap: pathKit.StrokeCap.ROUND,
    join: pathKit.StrokeJoin.ROUND,
  });
}

export const area = (path) => pathKit.FromSVGString(path);

export const join = (...shapes) => combine(shapes, pathKit.PathOp.UNION);
export const cut = (...shapes) => combine(shapes, pathKit.PathOp.DIFFERENCE);

export const place = (shape, scale, x, y) => shape.copy().transform(scale, 0, x, 0, scale, y, 0, 0, 1);
export const move = (shape, x, y) => place(shape, 1, x, y);

export const circle = (x, y, r) => `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0z`;

export const box = (x, y, width, height, r = 30) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}z`;

function combine([first, ...others], operation) {
  const result = first.copy();
  for (const other of others) result.op(other, operation);
  return result;
}
