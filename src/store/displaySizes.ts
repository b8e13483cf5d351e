import { device } from '@/platform/device';

export type DisplaySizeKey = 'Medium' | 'Normal' | 'Large';

/** The text size and icon size that the user has chosen. */
export interface DisplayType {
  fontSizeType: DisplaySizeKey;
  iconSizeType: DisplaySizeKey;
}

export interface DisplaySize {
  id: number;
  key: DisplaySizeKey;
  name: string;
  fontSizeBase: number;
  iconDeviceSizeBase: number;
  iconSceneSizeBase: number;
}

const TABLET_SCALE = 1.02;
const scale = device.isTablet ? TABLET_SCALE : 1;

const preset = (id: number, key: DisplaySizeKey, fontFactor: number, iconFactor: number): DisplaySize => ({
  id,
  key,
  name: key,
  fontSizeBase: fontFactor * (16 * scale),
  iconDeviceSizeBase: iconFactor * (36 * scale),
  iconSceneSizeBase: iconFactor * (24 * scale),
});

/** The available sizes, smallest first. The settings show them in this order. */
export const DISPLAY_SETTING: readonly DisplaySize[] = [
  preset(0, 'Medium', 0.85, 0.9),
  preset(1, 'Normal', 1, 1),
  preset(2, 'Large', 1.25, 1.2),
];

export const DISPLAY_TYPE_DEFAULT = DISPLAY_SETTING[1];
