/**
 * Narrow and wide letters of the app's font. `estimateWidth` estimates a text's width in multiples of the font size,
 * slightly too large to be safe.
 */
const NARROW = /[iljtfrI1.,:;'!| ]/;
const WIDE = /[mwMWQOG@%]/;
const estimateWidth = (text: string): number =>
  [...text].reduce((sum, letter) => sum + (NARROW.test(letter) ? 0.38 : WIDE.test(letter) ? 0.88 : 0.62), 0);

/** Line height in multiples of the font size. */
export const LINE_HEIGHT_RATIO = 1.2;
/** Smallest readable font size. */
export const MIN_FONT_SIZE = 11;
/** A name may shrink to this font size if one of its words would otherwise be broken. */
const MIN_UNBROKEN_FONT_SIZE = 10;
/** Largest font size, as a fraction of a tile's inner width. */
export const MAX_FONT_SIZE_RATIO = 0.16;

interface Box {
  width: number;
  height: number;
  /** Largest number of lines for the name. */
  maxLines: number;
}

/** Returns the largest font size for a name. In a small tile, a short name must not be much larger than a long one. */
export const getMaxNameFontSize = (innerWidth: number, size: number) =>
  Math.min(size, Math.max(innerWidth * MAX_FONT_SIZE_RATIO, MIN_FONT_SIZE));

/** Returns the number of lines that the words need, or infinity if one of them is longer than a line. */
function countLines(words: string[], lineWidth: number): number {
  let lines = 1;
  let usedWidth = 0;
  for (const word of words) {
    const length = estimateWidth(word);
    if (length > lineWidth) return Number.POSITIVE_INFINITY;
    const withSpace = usedWidth ? usedWidth + estimateWidth(' ') + length : length;
    if (withSpace > lineWidth) {
      lines += 1;
      usedWidth = length;
    } else usedWidth = withSpace;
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
  const roomLines = room ? 1 : 0;
  const createResult = (fontSize: number, lines: number) => ({
    fontSize,
    lines,
    roomSize: Math.min(fontSize, Math.max(Math.floor(box.width / estimateWidth(room ?? '')), MIN_FONT_SIZE)),
  });
  for (let fontSize = size; fontSize >= MIN_UNBROKEN_FONT_SIZE; fontSize -= 0.5) {
    const lines = Math.min(Math.floor(box.height / (fontSize * LINE_HEIGHT_RATIO)) - roomLines, box.maxLines);
    if (countLines(words, box.width / fontSize) <= lines) return createResult(fontSize, lines);
  }
  const fontSize = Math.min(size, MIN_FONT_SIZE);
  const lines = Math.floor(box.height / (fontSize * LINE_HEIGHT_RATIO)) - roomLines;
  return createResult(fontSize, Math.max(1, Math.min(lines, box.maxLines)));
}

/** Margin to the right of the state's text. */
const STATE_MARGIN = 4;
/** Smallest icon, as a fraction of a tile's inner width. */
const MIN_ICON_RATIO = 0.3;
/** Smallest font size of a state. It may be smaller than that of a name, because a state is only a word or two. */
const MIN_STATE_FONT_SIZE = 8;

/** Fits the icon and the state beside each other. Shrinks the icon first, and the text only if that isn't enough. */
export function fitStateText(parts: readonly string[], innerWidth: number, icon: number, size: number) {
  const longest = Math.max(...parts.map(estimateWidth));
  const iconSize = Math.max(
    Math.min(icon, innerWidth - STATE_MARGIN - longest * size),
    Math.min(icon, innerWidth * MIN_ICON_RATIO),
  );
  const fittingSize = Math.max((innerWidth - STATE_MARGIN - iconSize) / longest, MIN_STATE_FONT_SIZE);
  return { iconSize, fontSize: Math.min(size, fittingSize) };
}
