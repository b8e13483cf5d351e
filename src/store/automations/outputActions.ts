import {
  type EditorStates,
  getDefaultExecutionDevice,
  getDeviceKind,
  getExecutionFromState,
  getStatesFromExecution,
  isIr,
} from '@/devices';
import type { DeviceRecord, Execution, Id, OutputDevice } from '../types';

/**
 * An action of a scene, rule or schedule in the form that its editor uses: the device's record merged with the action's
 * own fields. `execution` is the command for the device. A new action may have only `states`, from which the command is
 * derived when the action is stored.
 */
export type OutputAction = DeviceRecord & {
  /** Seconds. */
  delay?: number;
  states?: EditorStates;
  execution?: Execution | '';
};

type Target = { type?: unknown; devid?: Id; remoteid?: Id };

/** Whether the user chooses commands for this device, instead of target states. */
export const hasStepEditor = (device: Pick<Target, 'type'>): boolean =>
  getDeviceKind(device).target === 'steps';

/** Identifies a device or remote. `devid` isn't enough, because remotes share the id of their IR blaster. */
export const getDeviceKey = ({ devid, remoteid }: Omit<Target, 'type'>): string =>
  `${devid} ${remoteid ?? ''}`;

const getTargetKey = (target: Target): string =>
  isIr(target) ? `remote ${target.remoteid}` : String(target.devid);
const isSameTarget = (a: Target, b: Target): boolean => getTargetKey(a) === getTargetKey(b);

/** Converts stored actions to the editor's form. Leaves out actions of devices that no longer exist. */
export function toOutputActions(stored: OutputDevice[] | undefined, devices: DeviceRecord[]): OutputAction[] {
  const found = new Map(devices.map((device) => [getDeviceKey(device), device]));
  return (stored ?? []).flatMap((output) => {
    const device = found.get(getDeviceKey(output));
    return device ? [toOutputAction(device, output)] : [];
  });
}

/**
 * Converts a stored action to the editor's form. An action without a command gets no `states`, so its tile shows no
 * target state.
 */
export const toOutputAction = (device: DeviceRecord, output: OutputDevice): OutputAction => ({
  ...device,
  ...output,
  states: getStatesFromExecution(device, output.execution),
});

export function toStoredOutput(output: OutputAction): OutputDevice {
  const { devid, remoteid, delay, execution, states } = output;
  return {
    devid,
    ...(remoteid && { remoteid }),
    delay: Number(delay) || 0,
    // Only a new action has `states` but no command, so its command is derived from them. A stored command is sent
    // unchanged. Otherwise, just renaming a scene could change its commands, and for example make it open a door.
    execution: (execution || !states || hasStepEditor(output) ? execution : getExecutionFromState(output)) as
      | Execution
      | undefined,
  };
}

/**
 * Returns the action with new target states and the command for them. Call this only when the user edits the action,
 * because the stored command may have parameters that can't be derived from `states`.
 */
export function withTargetStates(output: OutputAction, states: EditorStates): OutputAction {
  const edited = { ...output, states };
  return { ...edited, execution: getExecutionFromState(edited) ?? output.execution };
}

/** Returns the action with a new command, for devices whose commands the user chooses (see `hasStepEditor`). */
export const withExecution = (output: OutputAction, execution?: Execution | ''): OutputAction => ({
  ...output,
  execution,
  states: getStatesFromExecution(output, execution),
});

/** Returns the initial action for a device that is added to a scene, rule or schedule. */
export function createOutputAction(device: OutputAction): OutputAction {
  const kind = getDeviceKind(device);
  if (kind.target === 'steps') return withExecution(device, getDefaultExecutionDevice(device));
  return device.execution || device.states ? device : { ...device, states: kind.initialTarget?.(device) };
}

const compare = (a: unknown, b: unknown) => {
  const [first, second] = [String(a ?? ''), String(b ?? '')];
  return first < second ? -1 : Number(first > second);
};

/** Sorts actions by device. Actions of the same device keep their order. */
export const sortOutputs = (outputs: OutputAction[]): OutputAction[] =>
  [...outputs].sort((a, b) => compare(a.devid, b.devid) || compare(a.remoteid, b.remoteid));

/** Returns one action for each device and remote, with the longest of its delays, to be shown as a tile. */
export function getDeviceRenderOut(outputs: OutputAction[]): OutputAction[] {
  const tiles = new Map<string, OutputAction>();
  for (const output of sortOutputs(outputs)) {
    const key = getTargetKey(output);
    const tile = tiles.get(key) ?? output;
    tiles.set(key, { ...tile, delay: Math.max(Number(tile.delay) || 0, Number(output.delay) || 0) });
  }
  return [...tiles.values()];
}

export const getDeviceOutputs = (outputs: OutputAction[], tile: Target): OutputAction[] =>
  outputs.filter((output) => isSameTarget(output, tile));

/** Replaces all actions of the tile's device with `edited`. Without `edited`, only removes them. */
export const replaceDeviceOutputs = (
  outputs: OutputAction[],
  tile: Target,
  edited: OutputAction[] = [],
): OutputAction[] => [...outputs.filter((output) => !isSameTarget(output, tile)), ...edited];
