import { deviceStrings } from '@/strings';

type Texts = typeof deviceStrings;

/** Keys of the single texts in `deviceStrings`. A few other keys hold lists of texts. */
export type TextKey = { [Key in keyof Texts]: Texts[Key] extends string ? Key : never }[keyof Texts];

/** Returns a text in the current language. Tables store its key, because the language can change later. */
export const getDeviceText = (key: TextKey): string => deviceStrings[key];
