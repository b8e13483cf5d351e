import { deviceStrings } from '@/strings';

type Texts = typeof deviceStrings;

/** The keys that hold one text (a few hold a list). */
export type TextKey = { [Key in keyof Texts]: Texts[Key] extends string ? Key : never }[keyof Texts];

/** Tables keep keys, and read the text when it is needed, in the language of that moment. */
export const deviceText = (key: TextKey): string => deviceStrings[key];
