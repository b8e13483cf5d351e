import { createContext, createElement, type ReactNode, use } from 'react';
import { setPageLanguage } from '@/platform/views/pageLanguage';

export type Language = 'en' | 'vi';

/** Texts by a code, such as a status code. Not every code has one. */
type TextsByCode = Readonly<Record<string, string | undefined>>;

/** A sentence with places for names or numbers. */
type Sentence = (...parts: (string | number)[]) => string;

type Entry =
  | readonly [en: string, vi: string]
  | readonly [en: Sentence, vi: Sentence]
  | readonly [en: readonly string[], vi: readonly string[]]
  | readonly [en: TextsByCode, vi: TextsByCode];

type Read<E> = E extends readonly [string, ...unknown[]]
  ? string
  : E extends readonly [infer S extends Sentence, Sentence]
    ? S
    : E extends readonly [readonly string[], readonly string[]]
      ? readonly string[]
      : E extends readonly [TextsByCode, TextsByCode]
        ? TextsByCode
        : // Only where another text of the table is wrong: that one is told, and not every use of a sentence.
          Sentence;

let column = 0;

/** Sets the language of every table. `ShownLanguage` brings it on screen. */
export function setStringsLanguage(language: Language) {
  column = language === 'vi' ? 1 : 0;
  setPageLanguage(language);
}

const SpokenLanguage = createContext<Language>('en');
let isShown = false;

/**
 * Draws its content again when the language changes: every component that reads a text, wherever it stands and
 * whatever `memo` says, and no other. A text that a `useMemo` keeps stays as it was, as React then warns.
 */
export function ShownLanguage({ language, children }: { language: Language; children: ReactNode }) {
  isShown = true;
  return createElement(SpokenLanguage, { value: language }, children);
}

/** Reading the context is what subscribes the component that is being drawn. */
function followLanguage() {
  try {
    use(SpokenLanguage);
  } catch {
    // Nothing is being drawn: the text is for a handler or a workflow.
  }
}

/**
 * Takes each text in English and Vietnamese; reading a key gives it in the language of that moment. Each entry is
 * checked by itself, so that a missing language is told there and nowhere else.
 */
export function stringTable<T>(entries: { readonly [K in keyof T]: T[K] & Entry }) {
  const table = {};
  for (const [key, entry] of Object.entries<Entry>(entries)) {
    const get = () => {
      if (isShown) followLanguage();
      return entry[column];
    };
    Object.defineProperty(table, key, { enumerable: true, get });
  }
  return table as { readonly [K in keyof T]: Read<T[K]> };
}
