import type { DeviceLike, StatusChoice } from '@/devices';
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

/** The editors of speakers and air conditioners build what the device shall do themselves. */
export interface ActionEditorHandle {
  getExecution(): Execution | '' | undefined;
}
