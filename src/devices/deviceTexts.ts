import { deviceStrings } from '@/strings';

type Texts = typeof deviceStrings;

/** Keys of single texts. A few other keys hold lists. */
export type TextKey = { [Key in keyof Texts]: Texts[Key] extends string ? Key : never }[keyof Texts];

/** Tables store text keys and look the text up when it is shown, so that it is in the current language. */
export const deviceText = (key: TextKey): string => deviceStrings[key];
