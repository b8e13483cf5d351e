interface Stretch {
  text: string;
  isFound: boolean;
}

/** The words that a search consists of, in one expression; nothing for an empty search. */
export function wordsOf(search: string): RegExp | undefined {
  const words = search.trim().split(/\s+/).filter(Boolean);
  const escaped = words.map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return words.length ? new RegExp(`(${escaped.join('|')})`, 'i') : undefined;
}

/** A line in parts: those that were searched for, and those between them. */
export const stretchesOf = (line: string, words?: RegExp): Stretch[] =>
  (words ? line.split(new RegExp(words.source, 'gi')) : [line])
    .map((text, index) => ({ text, isFound: index % 2 === 1 }))
    .filter(({ text }) => text);
