import type { DeviceLike, StatusChoice } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution, States } from '@/store/types';

/** What a scene, a rule or a schedule gives the editor of a device's target or trigger state. */
export interface StateEditorProps {
  device?: DeviceLike;
  /** What the editor starts with. It keeps its own copy and doesn't follow later ones. */
  states?: States;
  /** How the chosen states read, and the picture that goes with them. */
  statusTitle?: string;
  iconName?: string;
  /** The states to choose from. */
  arrayStatus?: readonly StatusChoice[];
  minLevel?: number;
  maxLevel?: number;
  levelTitle?: string;
  inputTitle?: string;
  maxLengthInput?: number;
  numberOffSpeed?: number;
  /** Gets all states after each change. */
  onChange?: (states: States) => void;
  /** True while a finger drags inside the editor, so that its host doesn't scroll. */
  onPan?: (active: boolean) => void;
}

/** What the editor of a device gets that is told steps, not states. */
export interface StepEditorProps {
  /** With the execution as it is now. Without one nothing has been chosen yet, and nothing looks chosen. */
  device: OutputAction;
  /** A schedule has a heading of its own over the editor. */
  isSchedule?: boolean;
  /** Gets the whole execution after each choice. */
  onChange: (execution: Execution) => void;
}
