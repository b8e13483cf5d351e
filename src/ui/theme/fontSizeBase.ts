import { DISPLAY_SETTING, type DisplayType } from '@/store/displaySizes';

export const DEFAULT_FONT_SIZE = 16;

let typeDisplay: DisplayType | undefined;

/** Sets the display sizes. Call it before a palette is first used, because a palette keeps its font sizes. */
export const setTypeDisplay = (chosen: DisplayType | undefined): void => {
  typeDisplay = chosen;
};

/** The size from which the palettes derive all their font sizes. */
export const fontSizeBase = (): number =>
  DISPLAY_SETTING.find(({ key }) => key === typeDisplay?.fontSizeType)?.fontSizeBase ?? DEFAULT_FONT_SIZE;
