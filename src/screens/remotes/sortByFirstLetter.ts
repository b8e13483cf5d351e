const ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

/** Sorts names by first letter only, and leaves out those that don't start with A to Z. */
export const sortByFirstLetter = (names: readonly string[]): { letter: string; name: string }[] =>
  ALPHABET.flatMap((letter) =>
    names.filter((name) => String(name).charAt(0).toUpperCase() === letter).map((name) => ({ letter, name })),
  );
