import {
  getIrAcDataCommand,
  getIrDataCommand,
  getStatusDeviceIR,
  IRV2_ALL_TYPE,
  IRV2_ID_FAN,
  IRV2_ID_STB,
  IRV2_ID_TV,
  type IrCodeSet,
  type IrV2Command,
  irv2GetIconAndNameFan,
  irv2GetIconAndNameSTB,
  irv2GetIconAndNameTV,
} from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution } from '@/store/types';
import { deviceStrings } from '@/strings';

type Remote = OutputAction & { irData?: IrCodeSet };

const settingOf = (execution?: Execution | ''): Partial<IrV2Command['arrIr']> =>
  (execution as IrV2Command | undefined)?.arrIr ?? {};

/** What an action of a code-library remote does; a blank when there is nothing to tell. */
export function irV2Title(device: OutputAction, execution?: Execution | ''): string {
  if (device.irtype === IRV2_ALL_TYPE.IR_AC && settingOf(execution).power === 0) return deviceStrings.off;
  return getStatusDeviceIR({ ...device, execution }) || ' ';
}

/** Any action carries the command, also one that starts from nothing. */
const sending = (arrIr: IrV2Command['arrIr'], irActiveV2: string): IrV2Command => ({
  command: 'IrActiveV2',
  params: { irActiveV2 },
  arrIr,
});

const keysOfKind = {
  [IRV2_ALL_TYPE.IR_TV]: [IRV2_ID_TV, irv2GetIconAndNameTV],
  [IRV2_ALL_TYPE.IR_STB]: [IRV2_ID_STB, irv2GetIconAndNameSTB],
  [IRV2_ALL_TYPE.IR_FAN]: [IRV2_ID_FAN, irv2GetIconAndNameFan],
} as const;

export interface RemoteKey {
  id: string;
  icon: string;
  title: string;
  execution: IrV2Command;
}

/** The keys that the remote has a code for. */
export function keysOf({ irtype, irData }: Remote): RemoteKey[] {
  const kind = keysOfKind[irtype as keyof typeof keysOfKind];
  if (!kind) return [];
  const [ids, describe] = kind;
  return Object.keys(ids).flatMap((id) => {
    const frame = getIrDataCommand(irtype, irData, irData?.ir_code?.[id]);
    const { icon, displayName } = describe(id);
    return frame ? [{ id, icon, title: displayName, execution: sending({ buttonid: id }, frame) }] : [];
  });
}

const MODES = [0, 2, 3, 4, 6];
const FANS = [3, 5, 7, 10];
const [COLDEST, WARMEST] = [18, 30];

const after = (steps: number[], value: number) => steps[(steps.indexOf(value) + 1) % steps.length];

/** The keys of an air conditioner's remote. A frame tells the whole setting and, in `power`, which key made it. */
const airKeys = {
  power: (air: AirSetting) => ({ ...air, power: air.power === 0 ? 1 : 0 }),
  mode: (air: AirSetting) => ({ ...air, power: 2, mode: after(MODES, air.mode) }),
  warmer: (air: AirSetting) => ({ ...air, power: 3, temp: air.temp < WARMEST ? air.temp + 1 : COLDEST }),
  colder: (air: AirSetting) => ({ ...air, power: 3, temp: air.temp > COLDEST ? air.temp - 1 : WARMEST }),
  fan: (air: AirSetting) => ({ ...air, power: 4, fan: after(FANS, air.fan) }),
  swing: (air: AirSetting) => ({ ...air, power: 5, swing: air.swing === 1 ? 0 : 1 }),
};

interface AirSetting {
  temp: number;
  mode: number;
  fan: number;
  swing: number;
  power: number;
}

export type AirKey = keyof typeof airKeys;

export function pressAirKey(key: AirKey, device: Remote, execution?: Execution | ''): IrV2Command {
  const before: AirSetting = {
    temp: 24,
    mode: 3,
    fan: 10,
    swing: 0,
    power: 0,
    ...settingOf(execution),
  } as AirSetting;
  const { power, mode, fan, temp, swing } = airKeys[key](before);
  const frame = getIrAcDataCommand(device.irData?.cmd_rule, power, mode, fan, temp, swing);
  return sending({ temp, mode, fan, swing, power }, frame);
}
