import type { DeviceLike, StatusChoice } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution, States } from '@/store/types';

/** Props of the editors for a device's target or trigger state in a scene, a rule or a schedule. */
export interface StateEditorProps {
  device?: DeviceLike;
  /** Initial states. Most editors copy them and ignore later changes of this prop. */
  states?: States;
  /** Text for the chosen states. `iconName` is the icon that goes with it. */
  statusTitle?: string;
  iconName?: string;
  /** States that `StatusOptions` lists. Other editors ignore this prop. */
  arrayStatus?: readonly StatusChoice[];
  minLevel?: number;
  maxLevel?: number;
  levelTitle?: string;
  inputTitle?: string;
  maxLengthInput?: number;
  /** Number of speeds including off. Only meant for fans: for other devices it is always 3. */
  numberOffSpeed?: number;
  /** Called with all states after each change. */
  onChange?: (states: States) => void;
  /**
   * Called with true when a drag starts inside the editor and with false when it ends, so that the screen can disable
   * scrolling during the drag.
   */
  onPan?: (active: boolean) => void;
}

/** Props of the editors that return commands instead of states, for example for speakers. */
export interface StepEditorProps {
  /** The device with its current execution. Without an execution, the editor shows nothing as chosen. */
  device: OutputAction;
  /** Whether to leave out the editor's heading, because the schedule's screen already shows one. */
  isSchedule?: boolean;
  /** Called with the whole execution after each choice. */
  onChange: (execution: Execution) => void;
}
