import { type KeySpec, POWER_RED } from './KeyRow';
import type { TvLayout } from './TvPad';

/** Returns rows of number keys as on a phone, with another key on either side of the zero. */
const createNumberRows = (prefix: string, beforeZero: string, afterZero: string): KeySpec[][] => {
  const createDigitKey = (value: number): KeySpec => [`${prefix}${value}`, 70];
  return [
    ...[1, 4, 7].map((first) => [first, first + 1, first + 2].map(createDigitKey)),
    [[beforeZero, 64], createDigitKey(0), [afterZero, 64]],
  ];
};

/** Layout of a learning TV remote. */
export const learnedTv: TvLayout = {
  top: [
    ['tv_power', undefined, POWER_RED],
    ['tv_mute', 32],
    ['tv_input', 32],
  ],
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
  numbers: createNumberRows('tv_ch', 'tv_list', 'tv_edit'),
};

const libraryKeys = {
  volume: ['volume_up', 'volume_down'],
  channel: ['channel_up', 'channel_down'],
  arrows: { up: 'up', down: 'down', left: 'left', right: 'right', ok: 'enter' },
} as const;

/** Whether the key enters a digit. These keys accept quick presses, so that the user can enter channel 11. */
export const isNumberKey = (id: string): boolean => /^(tv_ch|number_)\d$/.test(id);

export const libraryTv: TvLayout = {
  ...libraryKeys,
  top: [
    ['power', undefined, POWER_RED],
    ['mute', 32],
    ['source', 32],
  ],
  rows: [
    [
      ['return', 36],
      ['menu', 36],
    ],
    [],
  ],
  numbers: createNumberRows('number_', 'chn_list', 'exit'),
};

export const librarySetTopBox: TvLayout = {
  ...libraryKeys,
  top: [
    ['power', undefined, POWER_RED],
    ['mute', 32],
    ['info', 36],
  ],
  rows: [
    [
      ['back', 36],
      ['home', 36],
      ['menu', 36],
    ],
    [
      ['page_down', 36],
      ['page_up', 36],
    ],
  ],
  numbers: createNumberRows('number_', 'delete', 'exit'),
};
