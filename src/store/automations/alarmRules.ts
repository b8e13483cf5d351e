import { getContentDeviceSecuritySensor, getDeviceName, getStateSecurityDeviceSensor } from '@/devices';
import { deviceStrings } from '@/strings/deviceStrings';
import type { UserInfo } from '../slices/config';
import type { DeviceRecord, Id, RuleRecord } from '../types';
import { RULE_TYPE } from './ruleForm';

/** Whether the user has turned off the rule's notifications, which is possible while its alarm is shown. */
export const isSilenced = ({ out }: Partial<RuleRecord>): boolean =>
  Number(out?.notify?.notify_disabled ?? 0) !== 0;

/** Whether an alarm rule sends notifications. */
const isNotifying = (rule: Partial<RuleRecord>): boolean =>
  Number(rule.enable ?? 1) !== 0 && !isSilenced(rule);

/**
 * Whether lists show a rule or scene as enabled. A rule whose notifications are off is shown as disabled only if it does
 * nothing else. Otherwise users could think that its siren is off, too.
 */
export const isSwitchedOn = (rule: RuleRecord): boolean =>
  Number(rule.enable) === 1 && (!isSilenced(rule) || hasActions(rule));

const hasActions = ({ out }: RuleRecord): boolean => !!(out?.devices?.length || out?.scenes?.length);

/**
 * Returns the fields that change when the user enables or disables a rule. Enabling it also turns its notifications on
 * again.
 */
export function getSwitchedFields(rule: RuleRecord): Partial<RuleRecord> {
  const { ruleid, out } = rule;
  if (isSwitchedOn(rule)) return { ruleid, enable: 0 };
  const fields = { ruleid, enable: 1 } as const;
  if (!isSilenced(rule)) return fields;
  const { notify_disabled: _, ...notify } = out?.notify ?? {};
  return { ...fields, out: { ...out, notify } };
}

/**
 * Returns the ids of the armed devices. A device is armed if it's an input of an alarm rule that is enabled and not
 * silenced. Lists of rules don't show alarm rules.
 */
export const getArmedDevids = (alarmRules: readonly Partial<RuleRecord>[]): Set<string> =>
  new Set(
    alarmRules
      .filter(isNotifying)
      .flatMap((rule) => rule.in?.devices?.map(({ devid }) => String(devid)) ?? []),
  );

/**
 * Returns how the alarm rules have to change so that the given devices are disarmed and all others stay armed.
 * `changed` contains the changed rules, without the given devices. `deletedIds` contains the ids of the rules to
 * delete, because their other devices, if any, no longer exist.
 */
export function getDisarmingChanges(
  alarmRules: readonly RuleRecord[],
  devids: readonly Id[],
  exists: (devid: Id) => boolean = () => true,
) {
  const disarmed = new Set(devids.map(String));
  const deletedIds: Id[] = [];
  const changed: RuleRecord[] = [];
  for (const rule of alarmRules) {
    const devices = rule.in?.devices ?? [];
    const remaining = devices.filter(({ devid }) => !disarmed.has(String(devid)));
    if (remaining.length === devices.length) continue;
    if (!remaining.some(({ devid }) => exists(devid))) deletedIds.push(rule.ruleid);
    else changed.push({ ...rule, in: { ...rule.in, devices: remaining } });
  }
  return { deletedIds, changed };
}

export type AlarmLevel = 'home' | 'floor' | 'room' | 'device';

export interface Alarm {
  level: AlarmLevel;
  devices: readonly DeviceRecord[];
  homeName?: string;
  /** The member who arms the devices, and whom the alarm notifies. */
  user: Pick<UserInfo, 'email' | 'phone'>;
}

/** Returns the name of the place or device that an alarm rule arms, taken from the rule's name. */
export const getArmedPlaceName = (name: string): string =>
  name.replace(/^Alarm-(home|floor|room|device)-/, '');

/** Creates the rule that arms these devices. */
export function createAlarmRule({ level, devices, homeName = '', user }: Alarm): Omit<RuleRecord, 'ruleid'> {
  const recipient = user.email || user.phone;
  return {
    name: `Alarm-${level}-${getSourceName(level, devices[0], homeName)}`,
    shortcut: 0,
    active: 0,
    iconkey: '-1',
    type: RULE_TYPE.security,
    security: true,
    in: {
      devices: devices.map((device) => ({
        cond: 0,
        devid: device.devid,
        states: getStateSecurityDeviceSensor(device),
      })),
      logic: level === 'device' ? 0 : 1,
    },
    out: {
      devices: [],
      notify: {
        before: '00',
        content: formatContent(level, devices[0], homeName),
        email: [],
        push: recipient ? [recipient] : [],
        sms: [],
        notifyTimes: 1,
        notifyCycle: 1,
      },
    },
    enable: 1,
  };
}

function getSourceName(level: AlarmLevel, device: DeviceRecord, homeName: string): string | undefined {
  const names = {
    home: homeName,
    floor: device.floorName,
    room: device.roomName,
    device: getDeviceName(device),
  };
  return names[level];
}

/**
 * The notification's text: "Villa: smoke detected – Sensor (Hall, Ground floor)" for a single device, "Villa: alarm –
 * Hall" for a place.
 */
function formatContent(level: AlarmLevel, device: DeviceRecord, homeName: string): string {
  const { roomName, floorName } = device;
  const place = [roomName, floorName].filter(Boolean).join(', ');
  const sources = {
    home: '',
    floor: floorName,
    room: roomName,
    device: `${getDeviceName(device)}${place && ` (${place})`}`,
  };
  const event = level === 'device' ? getContentDeviceSecuritySensor(device) : deviceStrings.hadAlarm;
  const message = [event, sources[level]].filter(Boolean).join(' – ');
  return [homeName, message].filter(Boolean).join(': ');
}
