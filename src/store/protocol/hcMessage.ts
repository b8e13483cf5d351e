import { device } from '@/platform/device';
import type { HcMessage, HcObject } from '@/store/types';

/** The one form in which the app, the cloud and the hubs talk about a home. */
export function createMessage(cmd: string, objects: HcObject | HcObject[], reqid?: string): HcMessage {
  const message: HcMessage = { cmd, objects: Array.isArray(objects) ? objects : [objects] };
  return reqid ? { ...message, reqid } : message;
}

/** A request id of the first-generation links, whose parts must not hold a "-" of their own. */
export const createReqid = (count = 0): string =>
  [device.platform, device.phoneName.replaceAll('-', ' '), Date.now(), count].join('-');
