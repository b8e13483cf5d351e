import {
  type EditorStates,
  getDefaultExecutionDevice,
  getExecutionFromState,
  getStatesFromExecution,
  isIr,
  kindOf,
} from '@/devices';
import type { DeviceRecord, Execution, Id, OutputDevice } from '../types';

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
export const hasOwnSteps = (device: Pick<Target, 'type'>): boolean => kindOf(device).target === 'steps';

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
    return device ? [openOutput(device, output)] : [];
  });
}

/** Without a command there are no states either: its tile claims nothing. */
export const openOutput = (device: DeviceRecord, output: OutputDevice): OutputAction => ({
  ...device,
  ...output,
  states: getStatesFromExecution(device, output.execution),
});

export function storeOutput(output: OutputAction): OutputDevice {
  const { devid, remoteid, delay, execution, states } = output;
  return {
    devid,
    ...(remoteid && { remoteid }),
    delay: Number(delay) || 0,
    // A scene must not open a door because somebody has changed its name: only a new action has states alone.
    execution: (execution || !states || hasOwnSteps(output) ? execution : getExecutionFromState(output)) as
      | Execution
      | undefined,
  };
}

/**
 * The action with other target states. Only then is its execution made anew: states tell less than an execution, so
 * what the user didn't touch is kept as it came.
 */
export function withStates(output: OutputAction, states: EditorStates): OutputAction {
  const edited = { ...output, states };
  return { ...edited, execution: getExecutionFromState(edited) ?? output.execution };
}

/** The action with other steps, for devices whose editor chooses these. */
export const withExecution = (output: OutputAction, execution?: Execution | ''): OutputAction => ({
  ...output,
  execution,
  states: getStatesFromExecution(output, execution),
});

/** What a device does at first when it is put into a scene, rule or schedule. */
export function newOutput(device: OutputAction): OutputAction {
  const kind = kindOf(device);
  if (kind.target === 'steps') return withExecution(device, getDefaultExecutionDevice(device));
  return device.execution || device.states ? device : { ...device, states: kind.firstTarget?.(device) };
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
