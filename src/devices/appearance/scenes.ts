import { deviceStrings } from '@/strings';
import { getColdWarmColor } from '../colours/whiteTone';
import { getOwnValue } from '../keyTable';
import { DEVICE_TRAIT } from '../vocabulary';

interface SceneIcon {
  icon: string;
  name: () => string;
}

/** Icons and names of scenes, by `iconkey`. */
export const IconScene: Readonly<Record<string, SceneIcon>> = {
  '-1': { icon: 'ic-scene-default', name: () => deviceStrings.namecanh1 },
  '0': { icon: 'ic-scene-afternoon', name: () => deviceStrings.namecanh2 },
  '1': { icon: 'ic-scene-clock', name: () => deviceStrings.namecanh3 },
  '2': { icon: 'ic-scene-go-home', name: () => deviceStrings.namecanh4 },
  '3': { icon: 'ic-scene-go-out', name: () => deviceStrings.namecanh5 },
  '4': { icon: 'ic-scene-home', name: () => deviceStrings.namecanh6 },
  '5': { icon: 'ic-scene-morning', name: () => deviceStrings.namecanh7 },
  '6': { icon: 'ic-scene-good-night', name: () => deviceStrings.namecanh8 },
  '7': { icon: 'ic-scene-noon', name: () => deviceStrings.namecanh9 },
  '8': { icon: 'ic-scene-security', name: () => deviceStrings.namecanh10 },
  '9': { icon: 'ic-scene-safe', name: () => deviceStrings.namecanh11 },
  '10': { icon: 'ic-scene-sleep', name: () => deviceStrings.namecanh12 },
  '11': { icon: 'ic-scene-travel', name: () => deviceStrings.namecanh13 },
  '12': { icon: 'ic-scene-warning', name: () => deviceStrings.namecanh14 },
  '13': { icon: 'ic-scene-movie', name: () => deviceStrings.namecanh15 },
  '14': { icon: 'ic-scene-welcome', name: () => deviceStrings.namecanh16 },
  '15': { icon: 'ic-scene-worktrip', name: () => deviceStrings.namecanh17 },
};

/** Returns the icon of a scene. The number 0 stands for no icon, whereas the text "0" is the afternoon icon. */
export function getIconScene(iconkey?: string | number | null): SceneIcon {
  return (iconkey && getOwnValue(IconScene, iconkey)) || IconScene['-1'];
}

const createWhiteLightSteps = (brightness: number, kelvin: number) => [
  { command: DEVICE_TRAIT.Brightness, params: { brightness } },
  { command: DEVICE_TRAIT.ColdWarmColor, params: { coldWarmColor: getColdWarmColor(kelvin) } },
];

/** Presets for white-tone lights. */
export const sceneDefaultRgbww = {
  readingBooks: createWhiteLightSteps(100, 3700),
  dinner: createWhiteLightSteps(100, 4000),
  watchMovie: createWhiteLightSteps(20, 5000),
  meeting: createWhiteLightSteps(100, 6500),
};
