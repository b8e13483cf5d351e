import type { Id } from '@/store/types';
import { deviceTypeV1ToV2, getDeviceTypeV1ByTypeAndTraitsV2, traitsByDeviceTypeV1 } from './deviceTypes';
import { executionToVal, type Step } from './executionToVal';
import { devidV2ToV1, getDevid, isPresent, omit, pick, toInteger, type V1Record } from './frame';
import { valToStates } from './valToStates';

/** Swaps the codes for "greater" and "less or equal", which hubs use the other way round. */
const swapCondition = (cond: Id | undefined): number | undefined => {
  if (!isPresent(cond)) return undefined;
  const code = toInteger(cond);
  return code === 3 || code === 4 ? 7 - code : code;
};

/** Inverts the flag, because 0 means "enabled" to hubs. */
const enableReverse = (enable: unknown): 0 | 1 => (toInteger(enable) === 0 ? 1 : 0);

const timeV1ToV2 = (time: string): string => `${time.slice(0, 2)}:${time.slice(2, 4)}`;

/** Converts seven weekday flags: the app's run from Monday to Sunday, the hub's from Tuesday to Monday. */
export const repeatDateV2ToV1 = (days: string): string => days.slice(1) + days.slice(0, 1);
export const repeatDateV1ToV2 = (days: string): string => days.slice(-1) + days.slice(0, -1);

/** Whether the rule's output only lists ids of devices and groups, without commands for them. */
const hasOnlyReferences = ({ type }: V1Record): boolean => String(type) === '5';

const getTypeCode = ({ type, traits }: V1Record) => getDeviceTypeV1ByTypeAndTraitsV2(type, traits);

const getLastCommand = (states: V1Record = {}): Partial<Step> => {
  const [command, params] = Object.entries(states).at(-1) ?? [];
  return { command, params };
};

const inputToV1 = (input: V1Record): V1Record => ({
  ...devidV2ToV1(input.devid),
  cond: swapCondition(input.cond),
  type: getTypeCode(input),
  val: executionToVal(getLastCommand(input.states), input.type),
  ...pick(input, ['sequence']),
});

const inputToV2 = (input: V1Record): V1Record => ({
  devid: getDevid(input),
  cond: swapCondition(input.cond),
  states: valToStates(input.type, input.val),
  ...pick(input, ['sequence']),
});

/** Converts the command of a rule's action. Returns an empty object if the action has no command. */
function executionToV1(execution: Step | Step[] | '' | null | undefined, type: string): V1Record {
  if (!Array.isArray(execution)) return executionToVal(execution || undefined, type);
  // Flattens the list, because `executionToVal` returns a list for each speaker command.
  return { lst: execution.map((step) => executionToVal(step, type)).flatMap((val) => val.lst ?? val) };
}

const outputToV1 = (output: V1Record): V1Record => ({
  timer: output.delay,
  type: getTypeCode(output),
  ...pick(output, ['remoteid']),
  val: executionToV1(output.execution, output.type),
});

const stepToV2 = (code: Id, val: V1Record): V1Record => getLastCommand(valToStates(code, val));

function outputToV2({ timer, type, val, ...output }: V1Record): V1Record {
  const more = pick(val, ['arrIr', 'stateAcIr']);
  const toStep = (one: V1Record) => ({ ...stepToV2(type, one), ...more });
  const execution = Array.isArray(val.lst) ? val.lst.map(toStep) : toStep(val);
  return {
    delay: timer,
    ...pick(output, ['remoteid']),
    // Leaves out an empty command, because it would look as if the user had chosen one.
    ...((Array.isArray(execution) || execution.command) && { execution }),
  };
}

/** Converts the cycle of a light's colours over the day. */
function lightCycleToV1({ deviceType, traits, data, repeat }: V1Record): V1Record {
  const cycle = { data: {}, rp: repeat ?? {} };
  if (!data || !deviceType || !traits) return cycle;
  const steps = Object.entries(data as Record<string, Step[]>).map(([key, executions]) => [
    key,
    { lst: executions.map((step) => executionToVal(step, deviceType)) },
  ]);
  return {
    ...cycle,
    data: Object.fromEntries(steps),
    deviceType: getDeviceTypeV1ByTypeAndTraitsV2(deviceType, traits),
  };
}

function lightCycleToV2({ deviceType, data, rp }: V1Record): V1Record {
  const repeat = isPresent(rp) ? { repeat: rp } : {};
  if (!data || !isPresent(deviceType)) return repeat;
  const steps = Object.entries(data as Record<string, V1Record>).map(([key, { lst }]) => [
    key,
    lst.map((val: V1Record) => stepToV2(deviceType, val)),
  ]);
  return {
    deviceType: deviceTypeV1ToV2(deviceType),
    traits: traitsByDeviceTypeV1(deviceType),
    data: Object.fromEntries(steps),
    ...repeat,
  };
}

const triggerToV1 = ({ devices, HCL, ...trigger }: V1Record): V1Record => ({
  ...(devices && {
    dev: devices.map(inputToV1),
    mode: null,
    logic: trigger.logic,
    ...pick(trigger, ['sequenceType', 'delay']),
  }),
  ...(HCL && { HCL: lightCycleToV1(HCL) }),
});

const scheduleToV1 = ({ starttime, endtime, repeat }: V1Record): V1Record => ({
  time: { starttime: starttime?.replace(':', ''), endtime: endtime?.replace(':', '') },
  rp: repeat ?? undefined,
});

function notifyToV1({ push, sms, email, content, before, ...notify }: V1Record): V1Record {
  const entry = (field: string, receivers: unknown) =>
    receivers && content
      ? [{ content, [field]: receivers, ...(isPresent(before) && { before }) }]
      : undefined;
  return {
    push: entry('user', push),
    msm: entry('phonenumber', sms),
    email: entry('email', email),
    ...pick(notify, ['notifyTimes', 'notifyCycle']),
  };
}

function outToV1(rule: V1Record): V1Record {
  const { devices, scenes, groups } = rule.out;
  const isReferenceOnly = hasOnlyReferences(rule);
  const targets = devices?.map((device: V1Record) => ({
    ...devidV2ToV1(device.devid),
    ...(!isReferenceOnly && outputToV1(device)),
  }));
  return {
    [isReferenceOnly ? 'devices' : 'dev']: targets,
    scenes: scenes?.map(({ ruleid, delay }: V1Record) => ({ ruleid, timer: delay })),
    groups: isReferenceOnly
      ? groups
      : groups?.map((group: V1Record) => ({ groupid: group.groupid, ...outputToV1(group) })),
  };
}

/** Converts a rule for the hub. Its devices and groups must include their `type` and `traits`. */
export function rulesRowV2ToV1(rule: V1Record): V1Record {
  const { in: trigger, out, active, ...rest } = rule;
  return {
    ...omit(rest, ['is_run', 'time_send_notify', 'time_retry_notify', 'checkOneTime']),
    ...(isPresent(rule.enable) && { enable: enableReverse(rule.enable) }),
    in: triggerToV1(trigger ?? {}),
    out: out ? outToV1(rule) : {},
    timeschedule: trigger?.schedule ? scheduleToV1(trigger.schedule) : {},
    notify: out?.notify ? notifyToV1(out.notify) : {},
    isactiverule: active,
  };
}

function scheduleToV2({ time, rp }: V1Record = {}): V1Record | undefined {
  const schedule = {
    ...(isPresent(time?.starttime) && { starttime: timeV1ToV2(time.starttime) }),
    ...(isPresent(time?.endtime) && { endtime: timeV1ToV2(time.endtime) }),
    ...(isPresent(rp) && { repeat: rp }),
  };
  return Object.keys(schedule).length ? schedule : undefined;
}

const triggerToV2 = ({ dev, HCL, ...trigger }: V1Record, timeschedule: V1Record | undefined): V1Record => {
  const schedule = scheduleToV2(timeschedule ?? undefined);
  return {
    ...(dev && { devices: dev.map(inputToV2), ...pick(trigger, ['logic', 'sequenceType', 'delay']) }),
    ...(HCL && { HCL: lightCycleToV2(HCL) }),
    ...(schedule && { schedule }),
  };
};

function notifyToV2(notify: V1Record | undefined): V1Record | undefined {
  const getFirst = (list: unknown): V1Record => (Array.isArray(list) ? list[0] : undefined) ?? {};
  const [push, sms, email] = [notify?.push, notify?.msm, notify?.email].map(getFirst);
  // Push, SMS and email notifications have the same text, so it is taken from the first that has one. Without a text,
  // `notifyToV1` would drop the notifications when the rule is saved.
  const entryWithText = [push, sms, email].find(({ content }) => isPresent(content));
  const result = {
    ...(isPresent(push.user) && { push: push.user }),
    ...(isPresent(sms.phonenumber) && { sms: sms.phonenumber }),
    ...(isPresent(email.email) && { email: email.email }),
    ...(entryWithText && pick(entryWithText, ['content', 'before'])),
    ...pick(notify ?? {}, ['notifyTimes', 'notifyCycle']),
  };
  return Object.keys(result).length ? result : undefined;
}

function outToV2(record: V1Record): V1Record {
  const { dev, devices, scenes, groups } = record.out;
  if (hasOnlyReferences(record))
    return { devices: devices?.map((device: V1Record) => ({ devid: getDevid(device) })), groups };
  return {
    ...(dev && {
      devices: dev.map((device: V1Record) => ({ devid: getDevid(device), ...outputToV2(device) })),
    }),
    ...(Array.isArray(scenes) && {
      scenes: scenes.map(({ ruleid, timer }) => ({ ruleid, delay: timer })),
    }),
    ...(Array.isArray(groups) && {
      groups: groups.map((group) => ({ groupid: group.groupid, ...outputToV2(group) })),
    }),
  };
}

export function rulesRowV1ToV2(record: V1Record): V1Record {
  const { in: trigger, out, timeschedule, notify, isactiverule, ...rest } = record;
  const appNotify = notifyToV2(notify ?? undefined);
  return {
    ...omit(rest, ['checkOneTime']),
    in: triggerToV2(trigger ?? {}, timeschedule),
    out: { ...(out && outToV2(record)), ...(appNotify && { notify: appNotify }) },
    active: isactiverule,
    enable: enableReverse(record.enable),
  };
}
