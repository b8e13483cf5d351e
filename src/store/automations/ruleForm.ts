import { getDefaultValueDevice, getStatesInputForRule } from '@/devices';
import { brandConfig } from '@/platform/environment/brand';
import type { DeviceRecord, RuleInput, RuleOutput, RuleRecord, RuleTrigger, States } from '../types';
import { type OutputAction, openOutputs, storeOutput } from './outputActions';

export const RULE_TYPE = { rule: 0, scene: 1, security: 2, schedule: 3 } as const;

/** A condition as the editor holds it: the device's record with the condition's own fields over it. */
export type InputCondition = DeviceRecord & RuleInput;

/** A record as its editor holds it, with or without an id. */
export type AutomationForm = Omit<Partial<RuleRecord>, 'in' | 'out'> & {
  in: Omit<RuleTrigger, 'devices'> & { devices?: InputCondition[] };
  out: Omit<RuleOutput, 'devices'> & { devices: OutputAction[] };
};

export const newAutomation = (type: number): AutomationForm => ({
  name: '',
  shortcut: 0,
  active: 0,
  iconkey: '-1',
  type,
  in: {},
  out: { devices: [] },
  enable: 1,
});

export const deepCopy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

/** A stored scene or schedule, or a copy of one, for its editor. What its home no longer has is left out. */
export function openAutomation(stored: Partial<RuleRecord>, devices: DeviceRecord[]): AutomationForm {
  const record = deepCopy(stored);
  return {
    ...record,
    in: { ...record.in, devices: record.in?.devices && openInputs(record.in.devices, devices) },
    out: { ...record.out, devices: openOutputs(record.out?.devices, devices) },
  };
}

function openInputs(stored: RuleInput[], devices: DeviceRecord[]): InputCondition[] {
  const found = new Map(devices.map((device) => [String(device.devid), device]));
  return stored.flatMap((input) => {
    const device = found.get(String(input.devid));
    return device ? [{ ...device, ...input }] : [];
  });
}

/** Fields without a value are left out; all others go back to the hub as they came. */
export const storeAutomation = (form: AutomationForm): Partial<RuleRecord> =>
  deepCopy({
    ...form,
    in: { ...form.in, devices: form.in.devices?.map(storeInput) },
    out: { ...form.out, devices: form.out.devices.map(storeOutput) },
  });

/** A stored record in the form in which its editor would store it, so that the two can be compared. */
export const plainAutomation = <Stored extends Partial<RuleRecord>>({ ...record }: Stored): Stored => {
  const { in: trigger, out } = record;
  if (trigger) record.in = { ...trigger, devices: trigger.devices?.map(storeInput) };
  if (out)
    record.out = { ...out, devices: out.devices?.map((output) => storeOutput(output as OutputAction)) };
  return deepCopy(record);
};

const storeInput = ({ devid, cond, states }: RuleInput): RuleInput => ({
  devid,
  cond: Number(cond) || 0,
  states,
});

/** What a condition takes of the states that its editor tells. Conditions that nobody touches stay as they came. */
export function comparedStates(device: DeviceRecord, states?: States): States | undefined {
  const compared = getStatesInputForRule({ ...device, states });
  return compared && Object.keys(compared).length > 0 ? compared : states;
}

export function openRule(
  stored: Partial<RuleRecord>,
  devices: DeviceRecord[],
  scenes: readonly RuleRecord[],
): AutomationForm {
  const rule = openAutomation(stored, devices);
  const sceneIds = new Set(scenes.map(({ ruleid }) => String(ruleid)));
  return {
    ...rule,
    in: { ...rule.in, logic: rule.in.logic ?? 0, devices: rule.in.devices ?? [] },
    out: {
      ...rule.out,
      scenes: (rule.out.scenes ?? []).filter(({ ruleid }) => sceneIds.has(String(ruleid))),
    },
  };
}

/** Silencing an alarm holds until its rule is saved. */
export function storeRule(rule: AutomationForm): Partial<RuleRecord> {
  const record = storeAutomation(rule);
  delete record.out?.notify?.notify_disabled;
  return record;
}

/** The condition that a device is newly put into a rule with. */
export function newInput(device: InputCondition): InputCondition {
  if (device.type === 'DAIKIN') {
    return { ...device, states: { OnOff: device.states?.OnOff ?? { on: false } } };
  }
  return { ...device, states: comparedStates(device, device.states ?? getDefaultValueDevice(device)) };
}

/** A rule needs something that sets it off, and something to do. */
export function checkCanSaveRule({
  in: { devices = [] },
  out,
}: {
  in: { devices?: unknown[] };
  out: Omit<RuleOutput, 'devices'> & { devices: unknown[] };
}): boolean {
  const { push, sms, email } = out.notify ?? {};
  const notifies = [push, sms, email].some((recipients) => recipients?.length);
  const runsScenes = brandConfig.isVesk && !!out.scenes?.length;
  return devices.length > 0 && (out.devices.length > 0 || notifies || runsScenes);
}
