import { getDefaultValueDevice, getStatesInputForRule } from '@/devices';
import { brandConfig } from '@/platform/environment/brand';
import type { DeviceRecord, RuleInput, RuleOutput, RuleRecord, RuleTrigger, States } from '../types';
import { type OutputAction, toOutputActions, toStoredOutput } from './outputActions';

export const RULE_TYPE = { rule: 0, scene: 1, security: 2, schedule: 3 } as const;

/** A condition in the form that the editor uses: the device's record merged with the condition's own fields. */
export type InputCondition = DeviceRecord & RuleInput;

/** A rule, scene or schedule in the form that its editor uses. A new one has no id. */
export type AutomationForm = Omit<Partial<RuleRecord>, 'in' | 'out'> & {
  in: Omit<RuleTrigger, 'devices'> & { devices?: InputCondition[] };
  out: Omit<RuleOutput, 'devices'> & { devices: OutputAction[] };
};

export const createAutomation = (type: number): AutomationForm => ({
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

/** Converts a copy of a stored scene or schedule to the editor's form. Leaves out devices that no longer exist. */
export function toAutomationForm(stored: Partial<RuleRecord>, devices: DeviceRecord[]): AutomationForm {
  const record = deepCopy(stored);
  return {
    ...record,
    in: { ...record.in, devices: record.in?.devices && toInputConditions(record.in.devices, devices) },
    out: { ...record.out, devices: toOutputActions(record.out?.devices, devices) },
  };
}

function toInputConditions(stored: RuleInput[], devices: DeviceRecord[]): InputCondition[] {
  const found = new Map(devices.map((device) => [String(device.devid), device]));
  return stored.flatMap((input) => {
    const device = found.get(String(input.devid));
    return device ? [{ ...device, ...input }] : [];
  });
}

/**
 * Converts the editor's form to the record that is sent. Undefined fields are left out. Fields that the editor doesn't
 * show are sent unchanged.
 */
export const toStoredAutomation = (form: AutomationForm): Partial<RuleRecord> =>
  deepCopy({
    ...form,
    in: { ...form.in, devices: form.in.devices?.map(toStoredInput) },
    out: { ...form.out, devices: form.out.devices.map(toStoredOutput) },
  });

/**
 * Converts a stored record to the format in which the editor saves it, for example with `delay: 0` instead of no delay.
 * Otherwise fields that the user hasn't changed could count as edited.
 */
export const normaliseAutomation = <Stored extends Partial<RuleRecord>>({ ...record }: Stored): Stored => {
  const { in: trigger, out } = record;
  if (trigger) record.in = { ...trigger, devices: trigger.devices?.map(toStoredInput) };
  if (out)
    record.out = { ...out, devices: out.devices?.map((output) => toStoredOutput(output as OutputAction)) };
  return deepCopy(record);
};

const toStoredInput = ({ devid, cond, states }: RuleInput): RuleInput => ({
  devid,
  cond: Number(cond) || 0,
  states,
});

/**
 * Returns only the states that the condition compares, such as the level of a curtain. Call this only for conditions
 * that the user edits, because all other conditions have to stay unchanged.
 */
export function toConditionStates(device: DeviceRecord, states?: States): States | undefined {
  const compared = getStatesInputForRule({ ...device, states });
  return compared && Object.keys(compared).length > 0 ? compared : states;
}

export function toRuleForm(
  stored: Partial<RuleRecord>,
  devices: DeviceRecord[],
  scenes: readonly RuleRecord[],
): AutomationForm {
  const rule = toAutomationForm(stored, devices);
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

/**
 * Converts a rule to the record that is sent. Saving a rule also turns its notifications on again if the user has
 * silenced them.
 */
export function toStoredRule(rule: AutomationForm): Partial<RuleRecord> {
  const record = toStoredAutomation(rule);
  delete record.out?.notify?.notify_disabled;
  return record;
}

/** Returns the initial condition for a device that is added to a rule. */
export function createInputCondition(device: InputCondition): InputCondition {
  if (device.type === 'DAIKIN') {
    return { ...device, states: { OnOff: device.states?.OnOff ?? { on: false } } };
  }
  return { ...device, states: toConditionStates(device, device.states ?? getDefaultValueDevice(device)) };
}

/** Whether a rule is complete. It needs a condition, and something to do when the condition is met. */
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
