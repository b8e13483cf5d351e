export type Language = 'en' | 'vi';

/** Texts by a code, such as a status code. Not every code has one. */
type TextsByCode = Readonly<Record<string, string | undefined>>;

type Entry =
  | readonly [en: string, vi: string]
  | readonly [en: readonly string[], vi: readonly string[]]
  | readonly [en: TextsByCode, vi: TextsByCode];

type Read<E extends Entry> = E extends readonly [string, string]
  ? string
  : E extends readonly [readonly string[], readonly string[]]
    ? readonly string[]
    : TextsByCode;

let column = 0;

/** Sets the language of every table. What is on screen stays until it is drawn again. */
export function setStringsLanguage(language: Language) {
  column = language === 'vi' ? 1 : 0;
}

/** Takes each text in English and Vietnamese; reading a key gives it in the language of that moment. */
export function stringTable<T extends Record<string, Entry>>(entries: T) {
  const table = {};
  for (const [key, entry] of Object.entries(entries)) {
    Object.defineProperty(table, key, { enumerable: true, get: () => entry[column] });
  }
  return table as { readonly [K in keyof T]: Read<T[K]> };
}
