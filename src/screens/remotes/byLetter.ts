const ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

/** Names in the order of their first letters, and as they came within a letter. Others have no place in the list. */
export const byLetter = (names: readonly string[]): { letter: string; name: string }[] =>
  ALPHABET.flatMap((letter) =>
    names.filter((name) => String(name).charAt(0).toUpperCase() === letter).map((name) => ({ letter, name })),
  );
