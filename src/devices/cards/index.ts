export type { DeviceCardProps } from './DeviceCardProps';
export * from './deviceCards';
export { getComponentDevice } from './getComponentDevice';
export { PIN_PROMPT_WIDTH, PinCodeConfirm } from './pin/PinCodeConfirm';
