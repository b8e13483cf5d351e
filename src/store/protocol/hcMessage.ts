import { device } from '@/platform/device';
import type { HcMessage, HcObject } from '@/store/types';

/** Creates a message in the format that the app, the cloud and the hubs use for a home's data. */
export function createMessage(cmd: string, objects: HcObject | HcObject[], reqid?: string): HcMessage {
  const message: HcMessage = { cmd, objects: Array.isArray(objects) ? objects : [objects] };
  return reqid ? { ...message, reqid } : message;
}

/** Creates a request id for G1 hubs. Its parts are joined with "-", so no part may contain a "-". */
export const createReqid = (count = 0): string =>
  [device.platform, device.phoneName.replaceAll('-', ' '), Date.now(), count].join('-');
