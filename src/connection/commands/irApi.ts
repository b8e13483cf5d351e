import { global } from '@/handles/global';
import type { ApiResult, Id } from '@/store/types';
import { connection } from '..';

const IR_ACTION = { learn: 'learn', stop: 'stop', delete: 'delete' } as const;

const REQID_PREFIX = { learn: 'irLearn', delete: 'irDelete' } as const;

const send = (devid: Id, command: string, params: Record<string, unknown>): Promise<ApiResult> =>
  connection.controlDevices(devid, { command, params });

/**
 * Sends a "learn" or "delete" command. Resolves when the blaster reports the key as learned or deleted, or when the
 * command fails. There is no timeout: the calling screen limits its own wait.
 */
const startStep = (
  action: keyof typeof REQID_PREFIX,
  devid: Id,
  buttonId: Id,
  irId?: Id,
): Promise<ApiResult> =>
  new Promise((resolve) => {
    const steps = connection._handlerLearnIR;
    const key = `${devid}-${action}`;
    const reqid = connection.generateReqid(REQID_PREFIX[action]);
    const replaced = steps[key];
    if (typeof replaced === 'object') delete steps[replaced.reqid];
    const step = { devid, buttonId, reqid, resolve };
    steps[key] = step;
    steps[reqid] = key;

    const fail = (answer: ApiResult) => {
      delete steps[reqid];
      if (steps[key] === step) delete steps[key];
      resolve(answer);
    };
    const command = { command: 'IrConfig', params: { irConfig: IR_ACTION[action], buttonId, irId } };
    void connection.controlDevices(devid, command, reqid).then((answer) => answer.success || fail(answer));
  });

/** Teaches keys to IR blasters and sends codes with them. `devid` is the blaster's id. */
export const irApi = {
  /** `data` holds the learned key's `irId`. */
  learn: (devid: Id, buttonId: Id, irId?: Id) => startStep('learn', devid, buttonId, irId),
  delete: (devid: Id, buttonId: Id, irId?: Id) => startStep('delete', devid, buttonId, irId),
  stopLearn: (devid: Id, buttonId: Id, irId?: Id) =>
    send(devid, 'IrConfig', { irConfig: IR_ACTION.stop, buttonId, irId }),
  /** Sends a learned code. */
  active: (devid: Id, irActive: Id) => send(devid, 'IrActive', { irActive }),
  /** Sends a frame of the code library. */
  activeV2: (devid: Id, irActiveV2: unknown) => send(devid, 'IrActiveV2', { irActiveV2 }),
};

global.irApi = irApi;
