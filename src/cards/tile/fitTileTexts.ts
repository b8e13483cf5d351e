/**
 * Narrow and wide letters of the app's font. `widthOf` estimates a text's width in multiples of the font size, slightly
 * too large to be safe.
 */
const NARROW = /[iljtfrI1.,:;'!| ]/;
const WIDE = /[mwMWQOG@%]/;
const widthOf = (text: string): number =>
  [...text].reduce((sum, letter) => sum + (NARROW.test(letter) ? 0.38 : WIDE.test(letter) ? 0.88 : 0.62), 0);

/** Line height in multiples of the font size. */
export const LINE_HEIGHT_RATIO = 1.2;
/** Smallest readable font size. */
export const MIN_FONT_SIZE = 11;
/** Smallest font size for a name with a word that would otherwise be broken. */
const SMALLEST_WHOLE = 10;
/** Largest font size, as a fraction of a tile's inner width. */
export const MAX_FONT_SIZE_RATIO = 0.16;

interface Box {
  width: number;
  height: number;
  /** Largest number of lines for the name. */
  maxLines: number;
}

/** Returns the largest font size for a name. It is limited in small tiles, so that short and long names look alike. */
export const maxNameFontSize = (inside: number, size: number) =>
  Math.min(size, Math.max(inside * MAX_FONT_SIZE_RATIO, MIN_FONT_SIZE));

/** Returns the number of lines that the words need, or infinity if one of them is longer than a line. */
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
 * Returns the largest font size, up to `size`, at which a name fits into a tile without a broken word, and the number
 * of lines for the name. `roomSize` is the font size of the room below, which may be smaller so that the room fits on
 * one line.
 */
export function fitTileTexts(name: string, room: string | undefined, box: Box, size: number) {
  const words = name.split(/\s+/);
  const below = room ? 1 : 0;
  const fitted = (fontSize: number, lines: number) => ({
    fontSize,
    lines,
    roomSize: Math.min(fontSize, Math.max(Math.floor(box.width / widthOf(room ?? '')), MIN_FONT_SIZE)),
  });
  for (let fontSize = size; fontSize >= SMALLEST_WHOLE; fontSize -= 0.5) {
    const lines = Math.min(Math.floor(box.height / (fontSize * LINE_HEIGHT_RATIO)) - below, box.maxLines);
    if (linesOf(words, box.width / fontSize) <= lines) return fitted(fontSize, lines);
  }
  const fontSize = Math.min(size, MIN_FONT_SIZE);
  const lines = Math.floor(box.height / (fontSize * LINE_HEIGHT_RATIO)) - below;
  return fitted(fontSize, Math.max(1, Math.min(lines, box.maxLines)));
}

/** Margin on the right of the state. */
const EDGE = 4;
/** Smallest icon, as a fraction of a tile's inner width. */
const SMALLEST_ICON = 0.3;
/** Smallest font size of a state. It may be smaller than that of a name, because a state is only a word or two. */
const SMALLEST_STATE = 8;

/** Fits the icon and the state beside each other. Shrinks the icon first, and the text only if that isn't enough. */
export function fitStateText(parts: readonly string[], inside: number, icon: number, size: number) {
  const longest = Math.max(...parts.map(widthOf));
  const iconSize = Math.max(
    Math.min(icon, inside - EDGE - longest * size),
    Math.min(icon, inside * SMALLEST_ICON),
  );
  const fitting = Math.max((inside - EDGE - iconSize) / longest, SMALLEST_STATE);
  return { iconSize, fontSize: Math.min(size, fitting) };
}
