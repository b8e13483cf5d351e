import { createMessage } from '@/store/protocol/hcMessage';
import type { HcMessage, HcObject } from '@/store/types';
import { deviceTypeV1ToV2 } from './deviceTypes';
import {
  bridgeKeyV1ToV2,
  devidV1ToV2,
  getDevid,
  getFormat,
  isPresent,
  toInteger,
  toText,
  type V1Message,
  type V1Record,
} from './frame';
import { tryTranslate } from './tryTranslate';
import { valToStates } from './valToStates';

const createListReader =
  (type: string) =>
  ({ lst }: V1Record): HcObject => ({ type, data: lst });

/** Readers of status messages, by the hub's command. */
const READERS = new Map<string, (body: V1Record) => HcObject>([
  [
    'ir=addres',
    (body) => {
      const [{ componentcode, irid }] = body.lst;
      const learned = { irConfig: 'learn', buttonId: toText(componentcode), irId: toInteger(irid) };
      const states = { IrStatus: { irStatus: 'idle' }, IrConfig: learned };
      return { type: 'devices', data: [{ devid: getDevid(body), states, status: 1 }] };
    },
  ],
  [
    'dev=stt',
    ({ dev = [] }) => ({
      type: 'devices',
      data: dev.map((device: V1Record) => ({
        devid: getDevid(device),
        status: 1,
        type: deviceTypeV1ToV2(device.type),
        states: valToStates(device.type, device.val),
      })),
    }),
  ],
  [
    'dev=off',
    ({ dev = [] }) => ({
      type: 'devices_off',
      data: dev.map(({ hc, devid, net, ord }: V1Record) => devidV1ToV2(hc, devid, net, ord)),
    }),
  ],
  [
    'dev=resetres',
    ({ net, mac, ret }) => {
      const bridge = { brigde_key: bridgeKeyV1ToV2(net), machc: mac };
      const isDone = isPresent(ret) && Number(ret) === 0;
      const result = isDone ? { status: 'SUCCESS' } : { status: 'ERROR', errorCode: '', errorMessage: '' };
      // Unlike all other objects, this one has no `type` and `data`.
      return { ...bridge, ...result } as unknown as HcObject;
    },
  ],
  [
    'dev=addres',
    ({ net, mac, status, duration }) => {
      const bridge = bridgeKeyV1ToV2(net);
      const bridgeKey = bridge === 'zigbee' ? {} : { bridgeKey: bridge };
      return { type: 'devices_join', data: [{ status, duration, machc: mac, ...bridgeKey }] };
    },
  ],
  [
    'dev=delres',
    ({ net, mac, status, duration }) => ({
      type: 'devices_left',
      data: [{ status, duration, machc: mac, bridgeKey: bridgeKeyV1ToV2(net) }],
    }),
  ],
  ['dev=wakeup', ({ dev }) => ({ type: 'devices_wakeup', data: dev.map(getDevid) })],
  [
    'dev=learnmode',
    ({ net, mac, status, value }) => ({
      type: 'learn_mode',
      data: [{ brigde_key: bridgeKeyV1ToV2(net), machc: mac, status, value }],
    }),
  ],
  [
    'dev=addinfor',
    ({ net, mac, value, status }) => ({
      type: 'devices_join',
      data: [{ bridgeKey: bridgeKeyV1ToV2(net), machc: mac, value, status }],
    }),
  ],
  [
    'group=stt',
    ({ lst = [] }) => ({
      type: 'groups',
      data: lst.map(({ groupid, type, val }: V1Record) => ({
        groupid,
        status: 1,
        states: valToStates(type, val),
      })),
    }),
  ],
  [
    'rule=actvres',
    ({ ret, lst = [] }) => ({
      type: 'rules',
      data: lst.map(({ ruleid }: V1Record) => ({ ruleid, status: toInteger(ret) === 1 ? 0 : 1 })),
    }),
  ],
  [
    'notify=push',
    (body) => ({
      type: 'notify',
      data: [{ ...body, ...(body.devid && { devid: body.devid.map(getDevid) }) }],
    }),
  ],
  ['hc=systemres', createListReader('reset_factory')],
  ['hc=connect', createListReader('hcs_connect')],
  [
    'image=getres',
    ({ image }) => ({
      type: 'camera_image',
      data: image.map((picture: V1Record) => ({
        devid: getDevid(picture),
        time: picture.time,
        url: picture.url,
      })),
    }),
  ],
  ['db=backupV2Res', ({ machc, status }) => ({ type: 'backup', data: [{ machc, status }] })],
  [
    'db=restoreV2Res',
    ({ machc, brigde_key, status }) => ({ type: 'restore', data: [{ machc, brigde_key, status }] }),
  ],
  ['camera=adderr', createListReader('cameras_add_error')],
]);

/** Translates a status message of the hub. Returns undefined if it is malformed or the app doesn't need it. */
export const statusV1ToV2 = ({ reqid, str_cmd, control_source }: V1Message): HcMessage | undefined =>
  tryTranslate(() => {
    const { type, cmd, obj_data: body } = getFormat(str_cmd);
    const read = READERS.get(`${type}=${cmd}`);
    const object =
      type === 'msg' ? { type: 'msg', data: [{ type: cmd, content: body.content }] } : read?.(body);
    if (!object) return undefined;
    const message = createMessage(type === 'notify' ? 'post' : 'status', object, reqid);
    return isPresent(control_source) ? ({ ...message, control_source } as HcMessage) : message;
  });
