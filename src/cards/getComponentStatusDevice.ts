/*
 * Picks the component that edits a device's state in two steps: `chooseStateEditor` gives a name,
 * and the table turns it into a component. Several names share one editor, and a missing name
 * leads to a component that renders nothing.
 */
import type { ComponentType } from 'react';
import { chooseStateEditor, type DeviceLike, type StateEditorName } from '@/devices';
import { StatusColor } from './editors/StatusColor';
import { StatusCurtain } from './editors/StatusCurtain';
import { StatusOptions } from './editors/StatusOptions';
import { StatusSensorLevel } from './editors/StatusSensorLevel';
import { DimmerControlPanel } from './kinds/dimmer/DimmerControlPanel';
import { FanControlPanel } from './kinds/fan/FanControlPanel';
import type { StateEditorProps } from './StateEditorProps';

const NoEditor = () => null;

/**
 * `StatusDefault` is a valid name without an editor, so it ends in the same empty component as no
 * name at all.
 */
const editors: { [Name in StateEditorName]: ComponentType<StateEditorProps> } = {
  DimmerControlPanel,
  FanControlPanel,
  StatusCamera: StatusOptions,
  StatusColor,
  StatusCurtain,
  StatusDefault: NoEditor,
  StatusGestureRemote: StatusOptions,
  StatusOptions,
  StatusSensorLevel,
  StatusSwitch: StatusOptions,
};

/** Returns the editor for a device's state in a scene, a rule or a schedule. */
export function getComponentStatusDevice(device?: DeviceLike | null): ComponentType<StateEditorProps> {
  const name = chooseStateEditor(device);
  return name ? editors[name] : NoEditor;
}
