/** Widths of the app's font in parts of its size, a little on the safe side. */
const NARROW = /[iljtfrI1.,:;'!| ]/;
const WIDE = /[mwMWQOG@%]/;
const widthOf = (text: string): number =>
  [...text].reduce((sum, letter) => sum + (NARROW.test(letter) ? 0.38 : WIDE.test(letter) ? 0.88 : 0.62), 0);

/** Height of a line in parts of its letters' size. */
export const LINE = 1.2;
/** Nobody reads smaller letters. */
export const SMALLEST = 11;
/** Except for a word that would be broken otherwise. */
const SMALLEST_WHOLE = 10;
/** In parts of the width inside a tile. */
export const LARGEST_TEXT = 0.16;

interface Box {
  width: number;
  height: number;
  /** How many the name may take. */
  maxLines: number;
}

/** Where a name's letters begin, so that small tiles side by side look alike though some names are longer. */
export const largestName = (inside: number, size: number) =>
  Math.min(size, Math.max(inside * LARGEST_TEXT, SMALLEST));

/** The lines that the words need, or none when one of them is longer than a line. */
function linesOf(words: string[], lineWidth: number): number {
  let lines = 1;
  let used = 0;
  for (const word of words) {
    const length = widthOf(word);
    if (length > lineWidth) return Number.POSITIVE_INFINITY;
    const withSpace = used ? used + widthOf(' ') + length : length;
    if (withSpace > lineWidth) {
      lines += 1;
      used = length;
    } else used = withSpace;
  }
  return lines;
}

/**
 * The largest letters up to `size` in which a name fits into a tile without a word being broken, the lines that there
 * are for it, and the letters of the room below, which may be smaller to fit into its line.
 */
export function fitTexts(name: string, room: string | undefined, box: Box, size: number) {
  const words = name.split(/\s+/);
  const below = room ? 1 : 0;
  const fitted = (fontSize: number, lines: number) => ({
    fontSize,
    lines,
    roomSize: Math.min(fontSize, Math.max(Math.floor(box.width / widthOf(room ?? '')), SMALLEST)),
  });
  for (let fontSize = size; fontSize >= SMALLEST_WHOLE; fontSize -= 0.5) {
    const lines = Math.min(Math.floor(box.height / (fontSize * LINE)) - below, box.maxLines);
    if (linesOf(words, box.width / fontSize) <= lines) return fitted(fontSize, lines);
  }
  const fontSize = Math.min(size, SMALLEST);
  const lines = Math.floor(box.height / (fontSize * LINE)) - below;
  return fitted(fontSize, Math.max(1, Math.min(lines, box.maxLines)));
}

/** Kept free beside the state. */
const EDGE = 4;
/** In parts of the width inside a tile. */
const SMALLEST_ICON = 0.3;
/** A word or two may be smaller than a name. */
const SMALLEST_STATE = 8;

/** The icon gives way to a part of the state that has no room beside it, and only then the letters do. */
export function fitState(parts: readonly string[], inside: number, icon: number, size: number) {
  const longest = Math.max(...parts.map(widthOf));
  const iconSize = Math.max(
    Math.min(icon, inside - EDGE - longest * size),
    Math.min(icon, inside * SMALLEST_ICON),
  );
  const fitting = Math.max((inside - EDGE - iconSize) / longest, SMALLEST_STATE);
  return { iconSize, fontSize: Math.min(size, fitting) };
}
