/** Translates between the app's messages and the commands of HC v1 hubs. */
export { configV2ToV1 } from './configToV1';
export { configV1ToV2 } from './configToV2';
export { controlV2ToV1, convertV2ToV2 } from './control';
export type { V1Message } from './frame';
export { writeFrame } from './frame';
export { statusV1ToV2 } from './status';
