import type { Id } from '@/store/types';

const digits = [...'0123456789'];

/** What hubs call the kinds of learned remotes, our number for each, and their keys: the hub's name and ours. */
const REMOTES = new Map([
  [
    'IR TV',
    {
      irtype: 0,
      keys: new Map([
        ...digits.map((digit) => [digit, `tv_ch${digit}`] as const),
        ['On/off', 'tv_power'],
        ['Vol Up', 'tv_vol_up'],
        ['Vol Down', 'tv_vol_dow'],
        ['CH Up', 'tv_channel_up'],
        ['CH Down', 'tv_channel_dow'],
        ['OK Up', 'tv_menu_up'],
        ['OK Down', 'tv_menu_down'],
        ['OK Back', 'tv_menu_left'],
        ['OK Next', 'tv_menu_right'],
        ['OK', 'tv_menu_ok'],
        ['Menu', 'tv_menu'],
        ['Input', 'tv_input'],
        ['Exit', 'tv_enter'],
        ['List', 'tv_list'],
        ['Info', 'tv_info'],
      ]),
    },
  ],
  [
    'IR Fan',
    {
      irtype: 1,
      keys: new Map([
        ['On/off', 'fan_onOff'],
        ['Timer', 'fan_timer'],
        ['Swing', 'fan_swing'],
        ['Auto', 'fan_auto'],
        ['Speed', 'fan_speed'],
      ]),
    },
  ],
  [
    'Air Conditioning',
    {
      irtype: 3,
      keys: new Map([
        ['lgirpoweron', 'air_on'],
        ['lgirpoweroff', 'air_off'],
        ...digits.slice(1, 7).map((digit) => [`lgirbutton${digit}`, `air_btn${digit}`] as const),
      ]),
    },
  ],
]);

/** Undefined for a key that we don't have; of an unknown remote the key keeps its name. */
export function irViewV1toButtonIdV2(irtype: string, view: string): string | undefined {
  const remote = REMOTES.get(irtype);
  return remote ? remote.keys.get(view) : view;
}

export const irTypeV1toV2 = (irtype: string): Id => REMOTES.get(irtype)?.irtype ?? irtype;

export const remoteTypeV1toV2 = (kind: string): 'IR' | 'IRV2' | undefined =>
  kind === 'remote' ? 'IR' : kind === 'remoteV2' ? 'IRV2' : undefined;
