/*
 * Holds the key ids and icon sizes that TvPad places, one layout for taught keys and two for
 * library remotes. The ids are passed on to renderKey, so they have to be ones that the renderer
 * knows.
 */
import type { TvLayout } from './TvPad';

/**
 * The prefix 'tv_ch' gives 'tv_ch0' to 'tv_ch9'. Each id's index is its digit, which TvPad's
 * slices rely on.
 */
const digits = (prefix: string) => Array.from({ length: 10 }, (_, digit) => `${prefix}${digit}`);

/** Keys that the user teaches. */
export const learnedTv: TvLayout = {
  top: [['tv_power'], ['tv_mute', 32], ['tv_input', 32]],
  volume: ['tv_vol_up', 'tv_vol_dow'],
  channel: ['tv_channel_up', 'tv_channel_dow'],
  arrows: {
    up: 'tv_menu_up',
    down: 'tv_menu_down',
    left: 'tv_menu_left',
    right: 'tv_menu_right',
    ok: 'tv_menu_ok',
  },
  rows: [
    [
      ['tv_enter', 36],
      ['tv_smart_hub', 36],
      ['tv_menu', 36],
    ],
    [],
  ],
  digits: digits('tv_ch'),
  besideZero: [
    ['tv_list', 64],
    ['tv_edit', 64],
  ],
};

/**
 * The keys that both library layouts have in common; each adds its own top, rows and neighbours of
 * 0.
 */
const ofLibrary = {
  volume: ['volume_up', 'volume_down'],
  channel: ['channel_up', 'channel_down'],
  arrows: { up: 'up', down: 'down', left: 'left', right: 'right', ok: 'enter' },
  digits: digits('number_'),
} as const;

/**
 * Its empty last row gives the button to the numbers a line to itself.
 */
export const libraryTv: TvLayout = {
  ...ofLibrary,
  top: [['power'], ['mute', 32], ['source', 32]],
  rows: [
    [
      ['return', 36],
      ['menu', 36],
    ],
    [],
  ],
  besideZero: [
    ['chn_list', 64],
    ['exit', 64],
  ],
};

/**
 * Here the last row has keys, so the button to the numbers stands after 'page_up'.
 */
export const librarySetTopBox: TvLayout = {
  ...ofLibrary,
  top: [['power'], ['mute', 32], ['info', 64]],
  rows: [
    [
      ['back', 36],
      ['home', 64],
      ['menu', 36],
    ],
    [
      ['page_down', 36],
      ['page_up', 36],
    ],
  ],
  besideZero: [
    ['delete', 64],
    ['exit', 64],
  ],
};
