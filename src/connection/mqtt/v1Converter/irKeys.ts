import { IR_ID_AIR, IR_ID_FAN, IR_ID_TV, IR_PREFIX_KEY } from '@/devices';
import type { Id } from '@/store/types';
import { isPresent, toInteger, toText, type V1Record } from './frame';

const digits = [...'0123456789'];

/** The `irid` that means "no button". For a remote without buttons, hubs send a single row with this `irid`. */
const NO_CODE = -1;

const PRESETS: string[] = digits.slice(1, 7).map((digit) => `air_btn${digit}`);

/**
 * Kinds of remotes with learned buttons, by the name that hubs use for the kind. `irtype` is the app's number for the
 * kind. `hubKeys` maps the hub's button names to the app's.
 */
const REMOTES = new Map([
  [
    'IR TV',
    {
      irtype: 0,
      appKeys: IR_ID_TV,
      hubKeys: new Map([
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
        ['Mute', 'tv_mute'],
      ]),
    },
  ],
  [
    'IR Fan',
    {
      irtype: 1,
      appKeys: IR_ID_FAN,
      hubKeys: new Map([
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
      appKeys: IR_ID_AIR,
      hubKeys: new Map([
        ['lgirpoweron', 'air_on'],
        ['lgirpoweroff', 'air_off'],
        ...digits.slice(1, 7).map((digit) => [`lgirbutton${digit}`, `air_btn${digit}`] as const),
      ]),
    },
  ],
]);

/** Finds a kind of remote by its name in `REMOTES` or by the app's number, because hubs may send either. */
const findRemoteKind = (irtype: Id) =>
  REMOTES.get(String(irtype)) ??
  [...REMOTES.values()].find((remote) => String(remote.irtype) === String(irtype));

/** Parses the settings of an air conditioner's preset button, for example "cool/24/high/auto". */
function readPreset(view: unknown): V1Record | undefined {
  const [mode, temp, fan, swing, ...more] = String(view).split('/');
  return isPresent(swing) && more.length === 0 ? { mode, temp: toInteger(temp), fan, swing } : undefined;
}

/**
 * Returns the app's id of a remote's button, or undefined if the app has no such button. Looks for the id that the app
 * has sent to the hub, then for the hub's own name of the button.
 */
function findButtonId(irtype: string, { componentcode, irview }: V1Record): string | undefined {
  const remote = findRemoteKind(irtype);
  if (!remote) return toText(irview);
  const names = [String(componentcode).split(IR_PREFIX_KEY)[1], irview];
  return names.find((name) => Object.hasOwn(remote.appKeys, String(name))) ?? remote.hubKeys.get(irview);
}

/** Converts the learned buttons of a remote. `known` are its buttons as the app has last sent or stored them. */
export function convertKeysToV2(irtype: string, rows: V1Record[] = [], known: V1Record[] = []): V1Record[] {
  const learned = rows.filter(({ irid }) => toInteger(irid) !== NO_CODE);
  // A hub may return a preset without its button id. The id is then taken from the known button with the same IR code.
  const presets = known.filter(({ buttonId }) => PRESETS.includes(buttonId));
  const findPresetId = ({ irid }: V1Record): string | undefined =>
    presets.find(({ commandId }) => String(commandId) === String(irid))?.buttonId;
  const buttons = learned.map((row) => findButtonId(irtype, row) ?? findPresetId(row));
  const freePresets = PRESETS.filter((button) => !buttons.includes(button));
  return learned.map((row, index) => {
    const { irview, irid, arrIr } = row;
    const preset = arrIr
      ? { temp: toInteger(arrIr.Temp), mode: arrIr.Mode, fan: arrIr.Fan, swing: arrIr.Swing }
      : readPreset(irview);
    const buttonId = buttons[index] ?? (preset && freePresets.shift());
    return {
      buttonId: buttonId ?? toText(irview),
      commandId: toInteger(irid),
      ...(preset && { arrIr: preset }),
      ...(!buttonId && { unknown: row }),
    };
  });
}

export const convertKeyToV1 = (
  remoteid: Id,
  { buttonId, commandId, arrIr, unknown }: V1Record,
): V1Record => ({
  componentcode: `${remoteid}${IR_PREFIX_KEY}${buttonId}`,
  irid: toText(commandId),
  devkey: toText(remoteid),
  irview: arrIr ? [arrIr.mode, arrIr.temp, arrIr.fan, arrIr.swing].join('/') : buttonId,
  // Buttons that the app doesn't support are sent back as the hub has sent them.
  ...unknown,
});

export const irTypeV1toV2 = (irtype: string): Id => findRemoteKind(irtype)?.irtype ?? irtype;

export const irTypeV2toV1 = (irtype: Id): Id =>
  [...REMOTES].find(([, remote]) => String(remote.irtype) === String(irtype))?.[0] ?? irtype;

export const remoteTypeV1toV2 = (kind: string): 'IR' | 'IRV2' | undefined =>
  kind === 'remote' ? 'IR' : kind === 'remoteV2' ? 'IRV2' : undefined;
