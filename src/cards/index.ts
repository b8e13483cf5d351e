export type { DeviceCardProps } from './DeviceCardProps';
export * from './deviceCards';
export { getComponentDevice } from './getComponentDevice';
export { getComponentStatusDevice } from './getComponentStatusDevice';
export { PinCodeConfirm } from './pin/PinCodeConfirm';
export type { StateEditorProps, StepEditorProps } from './StateEditorProps';
