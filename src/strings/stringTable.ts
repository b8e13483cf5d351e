import { createContext, createElement, type ReactNode, use } from 'react';
import { setPageLanguage } from '@/platform/views/pageLanguage';

export type Language = 'en' | 'vi';

/** Texts by code, such as a status code. Some codes have no text. */
type TextsByCode = Readonly<Record<string, string | undefined>>;

/** A sentence with placeholders for names or numbers. */
type Sentence = (...parts: (string | number)[]) => string;

type Entry =
  | readonly [en: string, vi: string]
  | readonly [en: Sentence, vi: Sentence]
  | readonly [en: readonly string[], vi: readonly string[]]
  | readonly [en: TextsByCode, vi: TextsByCode];

type TextOf<E> = E extends readonly [string, ...unknown[]]
  ? string
  : E extends readonly [infer S extends Sentence, Sentence]
    ? S
    : E extends readonly [readonly string[], readonly string[]]
      ? readonly string[]
      : E extends readonly [TextsByCode, TextsByCode]
        ? TextsByCode
        : // Only reached if another entry is invalid. TypeScript then reports that entry, not all uses of sentences.
          Sentence;

let languageIndex = 0;

/** Sets the language of all tables. `LanguageProvider` updates the texts on screen. */
export function setStringsLanguage(language: Language) {
  languageIndex = language === 'vi' ? 1 : 0;
  setPageLanguage(language);
}

const LanguageContext = createContext<Language>('en');
let hasProvider = false;

/**
 * When the language changes, re-renders exactly those components that read a text, at any depth and even inside `memo`.
 * A text inside a `useMemo` isn't updated, but React warns about it.
 */
export function LanguageProvider({ language, children }: { language: Language; children: ReactNode }) {
  hasProvider = true;
  return createElement(LanguageContext, { value: language }, children);
}

/** Subscribes the component that is rendering to the language, by reading the context. */
function subscribeToLanguage() {
  try {
    use(LanguageContext);
  } catch {
    // No component is rendering, so the text is for an event handler or a workflow.
  }
}

/**
 * Makes a table of texts from pairs of English and Vietnamese. Reading a key returns the text in the current language.
 * TypeScript checks each entry on its own: if a translation is missing, the error is reported at that entry.
 */
export function createStringTable<T>(entries: { readonly [K in keyof T]: T[K] & Entry }) {
  const table = {};
  for (const [key, entry] of Object.entries<Entry>(entries)) {
    const get = () => {
      if (hasProvider) subscribeToLanguage();
      return entry[languageIndex];
    };
    Object.defineProperty(table, key, { enumerable: true, get });
  }
  return table as { readonly [K in keyof T]: TextOf<T[K]> };
}
