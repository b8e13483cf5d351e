import { global } from '@/handles/global';
import type { ApiResult, Id } from '@/store/types';
import { connection } from '..';

const IR_ACTION = { learn: 'learn', stop: 'stop', delete: 'delete' } as const;

const REQID_PREFIX = { learn: 'irLearn', delete: 'irDelete' } as const;

const send = (devid: Id, command: string, params: Record<string, unknown>): Promise<ApiResult> =>
  connection.controlDevices(devid, { command, params });

/**
 * Sends a "learn" or "delete" command for a remote's button. Resolves when the blaster reports that it has learned or
 * deleted the button, or when the command fails. There is no timeout: the calling screen limits its own wait.
 */
const startHandshake = (
  action: keyof typeof REQID_PREFIX,
  devid: Id,
  buttonId: Id,
  irId?: Id,
): Promise<ApiResult> =>
  new Promise((resolve) => {
    const handshakes = connection._handlerLearnIR;
    const key = `${devid}-${action}`;
    const reqid = connection.generateReqid(REQID_PREFIX[action]);
    const replaced = handshakes[key];
    if (typeof replaced === 'object') delete handshakes[replaced.reqid];
    const handshake = { devid, buttonId, reqid, resolve };
    handshakes[key] = handshake;
    handshakes[reqid] = key;

    const fail = (response: ApiResult) => {
      delete handshakes[reqid];
      if (handshakes[key] === handshake) delete handshakes[key];
      resolve(response);
    };
    const command = { command: 'IrConfig', params: { irConfig: IR_ACTION[action], buttonId, irId } };
    void connection
      .controlDevices(devid, command, reqid)
      .then((response) => response.success || fail(response));
  });

/** Makes IR blasters learn the buttons of remotes and send IR codes. `devid` is the blaster's id. */
export const irApi = {
  /** Resolves with the learned button's `irId` in `data`. */
  learn: (devid: Id, buttonId: Id, irId?: Id) => startHandshake('learn', devid, buttonId, irId),
  delete: (devid: Id, buttonId: Id, irId?: Id) => startHandshake('delete', devid, buttonId, irId),
  stopLearn: (devid: Id, buttonId: Id, irId?: Id) =>
    send(devid, 'IrConfig', { irConfig: IR_ACTION.stop, buttonId, irId }),
  /** Sends a learned code. */
  active: (devid: Id, irActive: Id) => send(devid, 'IrActive', { irActive }),
  /** Sends a code from the cloud's library of IR codes. */
  activeV2: (devid: Id, irActiveV2: unknown) => send(devid, 'IrActiveV2', { irActiveV2 }),
};

global.irApi = irApi;
