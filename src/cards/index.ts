export type { DeviceCardProps } from './DeviceCardProps';
export * from './deviceCards';
export { getComponentDevice } from './getComponentDevice';
export { getComponentStatusDevice } from './getComponentStatusDevice';
export { PIN_PROMPT_WIDTH, PinCodeConfirm } from './pin/PinCodeConfirm';
export type { StateEditorProps, StepEditorProps } from './StateEditorProps';
