import type { ComponentType } from 'react';
import { chooseStateEditor, type DeviceLike, type StateEditorName } from '@/devices';
import { DimmerControlPanel } from './kinds/dimmer/DimmerControlPanel';
import { FanControlPanel } from './kinds/fan/FanControlPanel';
import type { StateEditorProps } from './StateEditorProps';

const editors: { [Name in StateEditorName]?: ComponentType<StateEditorProps> } = {
  DimmerControlPanel,
  FanControlPanel,
};

const NoEditor = () => null;

/** The editor of the state that a scene, a rule or a schedule names. */
export function getComponentStatusDevice(device?: DeviceLike | null): ComponentType<StateEditorProps> {
  const name = chooseStateEditor(device);
  return (name && editors[name]) ?? NoEditor;
}
