interface LinePart {
  text: string;
  isMatch: boolean;
}

/** Returns a regular expression for the words of the search, or undefined for an empty search. */
export function toSearchPattern(search: string): RegExp | undefined {
  const words = search.trim().split(/\s+/).filter(Boolean);
  const escaped = words.map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return words.length ? new RegExp(`(${escaped.join('|')})`, 'i') : undefined;
}

/** Splits a line into the parts that match the search and the parts between them. */
export const splitByMatches = (line: string, pattern?: RegExp): LinePart[] =>
  (pattern ? line.split(new RegExp(pattern.source, 'gi')) : [line])
    .map((text, index) => ({ text, isMatch: index % 2 === 1 }))
    .filter(({ text }) => text);
