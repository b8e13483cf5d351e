/** Between the messages of the app and the commands of HC v1 hubs, in both directions. */
export { configV2ToV1 } from './configToV1';
export { configV1ToV2 } from './configToV2';
export { controlV2ToV1, convertV2ToV2 } from './control';
export type { V1Message } from './frame';
export { writeFrame } from './frame';
export { statusV1ToV2 } from './status';
