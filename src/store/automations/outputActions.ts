import {
  CURTAIN_MAX_LEVEL,
  type EditorStates,
  getArrayStatusDevice,
  getBrightnessRange,
  getDefaultExecutionDevice,
  getDefaultValueDevice,
  getExecutionFromState,
  getNumberOffSpeed,
  getStatesFromExecution,
  isIr,
} from '@/devices';
import type { DeviceCommand, DeviceRecord, Execution, Id, OutputDevice } from '../types';

/**
 * A timed action of a scene, rule or schedule as its editor holds it: the device's record with the action's own
 * fields over it. `execution` is what the device is told to do; a new action may have none as long as its `states`
 * say it.
 */
export type OutputAction = DeviceRecord & {
  /** Seconds. */
  delay?: number;
  states?: EditorStates;
  execution?: Execution | '';
};

type Target = { type?: unknown; devid?: Id; remoteid?: Id };

/** Devices whose editor chooses steps, not states. */
const STEPPED: unknown[] = ['SPEAKER', 'DAIKIN', 'COOKER', 'IR', 'IRV2'];
export const hasOwnSteps = ({ type }: Pick<Target, 'type'>): boolean => STEPPED.includes(type);

/** Remotes share the id of the blaster that sends their codes. */
export const deviceKey = ({ devid, remoteid }: Omit<Target, 'type'>): string => `${devid} ${remoteid ?? ''}`;

const targetOf = (target: Target): string =>
  isIr(target) ? `remote ${target.remoteid}` : String(target.devid);
const isSameTarget = (a: Target, b: Target): boolean => targetOf(a) === targetOf(b);

/** Actions of devices that the home no longer has are left out. */
export function openOutputs(stored: OutputDevice[] | undefined, devices: DeviceRecord[]): OutputAction[] {
  const found = new Map(devices.map((device) => [deviceKey(device), device]));
  return (stored ?? []).flatMap((output) => {
    const device = found.get(deviceKey(output));
    return device ? [{ ...device, ...output, states: targetStates(device, output.execution) }] : [];
  });
}

export function targetStates(device: DeviceRecord, execution?: Execution | ''): EditorStates | undefined {
  const plain = statesOfPlainStep(device, [execution].flat()[0]);
  if (plain) return plain;
  const states = getStatesFromExecution(device, execution);
  if (states || hasOwnSteps(device)) return states;
  return execution && !Array.isArray(execution)
    ? { [execution.command]: execution.params }
    : getDefaultValueDevice(device);
}

/** Hubs and other phones may store "on", "open" or "close" without a level. It has to look like that, not like "off". */
function statesOfPlainStep(device: DeviceRecord, step?: DeviceCommand | ''): EditorStates | undefined {
  const { command, params } = step || {};
  if (command === 'OnOff' && params?.on) {
    const OnOff = { on: true };
    if (device.type === 'FAN') return { OnOff, Speed: { speed: getNumberOffSpeed(device) - 1 } };
    if (device.type === 'LIGHT' && !device.traits?.some(({ name }) => name === 'ColorSpectrum')) {
      return { OnOff, Brightness: { brightness: getBrightnessRange(device).maxLevel } };
    }
  }
  if (command === 'OpenClose' && device.type === 'CURTAIN') {
    const level = params?.open ? 0 : CURTAIN_MAX_LEVEL;
    return { StartStop: { start: true }, OpenClose: { open: !!params?.open }, Level: { level } };
  }
}

export function storeOutput(output: OutputAction): OutputDevice {
  const { devid, remoteid, delay } = output;
  return {
    devid,
    ...(isIr(output) && { remoteid }),
    delay: Number(delay) || 0,
    execution: (output.execution || executionOf(output)) as Execution | undefined,
  };
}

/**
 * The action with other target states. Only then is its execution made anew: states tell less than an execution, so
 * what the user didn't touch is kept as it came.
 */
export function withStates(output: OutputAction, states: EditorStates): OutputAction {
  const edited = { ...output, states };
  return { ...edited, execution: executionOf(edited) ?? output.execution };
}

function executionOf(output: OutputAction): Execution | '' | undefined {
  if (hasOwnSteps(output)) return output.execution;
  return getExecutionFromState(output) ?? chosenRow(output);
}

/** Some kinds have no other target than the rows that their editor offers. */
function chosenRow(output: OutputAction): Execution | undefined {
  const rows = getArrayStatusDevice(output).map(({ execution }) => execution);
  return rows.find(({ command, params }) => {
    const state = output.states?.[command];
    return !!state && Object.entries(params).every(([field, value]) => state[field] === value);
  });
}

/** A door mustn't open because somebody forgot to choose. */
const LOCKED: Record<string, EditorStates | undefined> = {
  DOORLOCK: { LockUnlock: { lock: true } },
  QXYALELOCK: { LockUnlock: { act: 'locked' } },
};

/** What a device does at first when it is put into a scene, rule or schedule. */
export function newOutput(device: OutputAction): OutputAction {
  if (device.type === 'SPEAKER') {
    const play = [{ command: 'PlayController', params: { controller: 'resume' } }];
    return { ...device, execution: device.execution || play };
  }
  if (hasOwnSteps(device)) return { ...device, execution: getDefaultExecutionDevice(device) };
  if (device.states) return device;
  return { ...device, execution: undefined, states: LOCKED[device.type] ?? getDefaultValueDevice(device) };
}

const compare = (a: unknown, b: unknown) => {
  const [first, second] = [String(a ?? ''), String(b ?? '')];
  return first < second ? -1 : Number(first > second);
};

/** By device. A device's own actions keep their order. */
export const sortOutputs = (outputs: OutputAction[]): OutputAction[] =>
  [...outputs].sort((a, b) => compare(a.devid, b.devid) || compare(a.remoteid, b.remoteid));

/** One tile for each device and remote, with the longest of its delays. */
export function getDeviceRenderOut(outputs: OutputAction[]): OutputAction[] {
  const tiles = new Map<string, OutputAction>();
  for (const output of sortOutputs(outputs)) {
    const key = targetOf(output);
    const tile = tiles.get(key) ?? output;
    tiles.set(key, { ...tile, delay: Math.max(Number(tile.delay) || 0, Number(output.delay) || 0) });
  }
  return [...tiles.values()];
}

export const outputsOf = (outputs: OutputAction[], tile: Target): OutputAction[] =>
  outputs.filter((output) => isSameTarget(output, tile));

/** With other actions for the tile's device; without any, the device is out. */
export const replaceOutputs = (
  outputs: OutputAction[],
  tile: Target,
  edited: OutputAction[] = [],
): OutputAction[] => [...outputs.filter((output) => !isSameTarget(output, tile)), ...edited];
