import type { HubMqttLink } from '@/handles/global';
import { device } from '@/platform/device';
import { configProject } from '@/platform/environment/brand';
import { receivedNotificationAct } from '@/store/actions/statusActions';
import { actionTypes } from '@/store/actionTypes';
import { API_STATUS, API_TYPES } from '@/store/protocol/endpoints';
import type { ApiResult, HomeEnvelope, Id } from '@/store/types';
import type { Manager, PostOptions, RequestOptions } from '../manager.types';
import { httpClient, TIMEOUT_SECOND, timeoutResult } from './httpClient';

const UNREACHABLE: ApiResult = { success: false, statusCode: 597 };

const API_KEYS = { android: 'API_KEY_ANDROID', ios: 'API_KEY_IOS', web: 'API_KEY_WEB' } as const;
const platformApiKey = (): string => configProject.sever.product[API_KEYS[device.platform]];

type Verb = 'POST' | 'GET' | 'PUT';

/** One request, and what the sign-in and the links were when it was asked for. */
interface Call {
  road: 'demo' | 'mqtt' | 'https';
  url: string;
  token: string | undefined;
  hasCloudToken: boolean;
  userid: Id | null;
  /** The open home; before any is open, the one that the request is about. */
  homeid: Id | undefined;
  signOuts: number;
  reqid: string;
}

/** The three verbs: each request takes the road that is open for it, and hub answers find their request. */
export const requests = (manager: Manager) => {
  const roadTo = (path: string, viaCloud = false): Call['road'] => {
    if (manager._isBotSever) return 'demo';
    return !viaCloud && manager.checkHcv1Local(path) ? 'mqtt' : 'https';
  };

  /** The token was chosen for the road that is open now: while an expired one is renewed, another may open. */
  async function prepare(
    path: string,
    token: string | undefined,
    options: PostOptions,
    body?: unknown,
  ): Promise<Call> {
    const { _currentUserid: userid, _signOuts: signOuts } = manager;
    const homeid = manager._curentHomeId ?? (body as Partial<HomeEnvelope> | undefined)?.homeid;
    const road = roadTo(path, options.viaCloud);
    const url = options.isFullUrl ? path : manager.getFullUrl(path, options.viaCloud);
    const valid = await manager.processTokenExpired(token);
    const hasCloudToken = valid !== undefined && valid === manager._currentTokenServer;
    return {
      road,
      url,
      token: valid,
      hasCloudToken,
      userid,
      homeid,
      signOuts,
      reqid: manager.generateReqid(),
    };
  }

  /** Async, so that whatever goes wrong in sending becomes a rejection. */
  async function transmit(
    verb: Verb,
    path: string,
    data: unknown,
    { road, url, token }: Call,
    { apiKey = platformApiKey(), timeoutMs }: PostOptions,
  ): Promise<ApiResult> {
    if (road === 'demo') return manager._currentBot[verb](path, data);
    if (road === 'mqtt') {
      const link = manager._socketLocal as HubMqttLink;
      return link.sendData(path, data as HomeEnvelope, token, apiKey) as Promise<ApiResult>;
    }
    const language = manager._language;
    const isHub = !url.startsWith(manager.getUrlSever());
    if (verb === 'PUT') return httpClient.PUT(url, data, token, apiKey, language, isHub);
    return httpClient[verb](url, data as Record<string, unknown>, token, apiKey, language, timeoutMs, isHub);
  }

  /** The sign-in that gave no new token may only have been lost, and the cloud can be reached again now. */
  async function transmitRenewed(
    verb: Verb,
    path: string,
    data: unknown,
    call: Call,
    options: PostOptions,
  ): Promise<ApiResult> {
    const result = await transmit(verb, path, data, call, options);
    if (!call.hasCloudToken || Number(result.statusCode) !== API_STATUS.VALID_TOKEN) return result;
    const token = await manager.processTokenExpired(call.token);
    if (token === call.token) return result;
    call.token = token;
    return transmit(verb, path, data, call, options);
  }

  /** The home or the account that asked has been left since: nobody waits for what comes of it. */
  const isLeft = ({ homeid, signOuts }: Call): boolean =>
    signOuts !== manager._signOuts || ![undefined, homeid].includes(manager._curentHomeId);

  function reportRefusal({ success, statusCode }: ApiResult, call: Call): void {
    const { dispatch } = manager.getStore();
    if (success) return;
    const isReplaced = call.hasCloudToken && call.token !== manager._currentTokenServer;
    const isOld = isReplaced || call.signOuts !== manager._signOuts;
    if (Number(statusCode) === API_STATUS.VALID_TOKEN && !isOld)
      dispatch({ type: actionTypes.TOKEN_EXPIRED, payload: dispatch });
    if (Number(statusCode) === API_STATUS.USER_EXPIRE_SHARE) {
      if (!isLeft(call)) dispatch({ type: 'user-change-permission' });
      manager._localData.deleteHomeStore(call.userid, call.homeid);
    }
  }

  function reportFailure(result: ApiResult, call: Call, silent = false): void {
    reportRefusal(result, call);
    if (!result.success && result.message && !silent && !isLeft(call))
      manager.getStore().dispatch(receivedNotificationAct([{ content: result.message, type: 'error' }]));
  }

  /** Completes through `completeRequest` or, when no answer comes in time, with the time-out result. */
  function waitForAnswer(reqid: string, timeoutMs: number | undefined): Promise<ApiResult> {
    return new Promise((resolve) => {
      const expire = () => manager.completeRequest(reqid, timeoutResult(manager._language));
      const timer = setTimeout(expire, timeoutMs || TIMEOUT_SECOND);
      manager._callbackRequest.set(reqid, (result) => {
        clearTimeout(timer);
        resolve(result);
      });
    });
  }

  /** A change of the hub's configuration: the request's own answer counts as well as the hub's. */
  async function pushConfig(call: Call, send: () => Promise<ApiResult>, options: PostOptions) {
    const answer = waitForAnswer(call.reqid, options.timeoutMs);
    void send().then((result) => {
      const isAcknowledgement = call.road === 'demo' && result.success;
      if (!isAcknowledgement) manager.completeRequest(call.reqid, result);
    });
    const result = await answer;
    reportFailure(result, call, options.silent);
    return result;
  }

  return {
    generateReqid: (prefix = ''): string =>
      `${prefix}${device.platform}-${device.phoneName}-${Date.now()}-${manager._countReq++}`,

    completeRequest(reqid: string | undefined, result: ApiResult): void {
      const complete = manager._callbackRequest.get(reqid ?? '');
      manager._callbackRequest.delete(reqid ?? '');
      complete?.(result);
    },

    async POST(path: string, body: unknown, token?: string, options: PostOptions = {}): Promise<ApiResult> {
      const call = await prepare(path, token, options, body);
      const { road, reqid } = call;
      const send = () =>
        transmitRenewed('POST', path, withReqid(body, reqid), call, options).catch(() => UNREACHABLE);

      if (path === API_TYPES.PUSH_CONFIG) return pushConfig(call, send, options);

      const isAnsweredByHub = path === API_TYPES.PUSH_CONFTROL && road !== 'demo' && !options.resolveOnHttp;
      const answer = isAnsweredByHub ? waitForAnswer(reqid, options.timeoutMs) : undefined;
      const sent = send().then((result) => {
        if (road === 'https') reportFailure(result, call, options.silent);
        const isLost = result === UNREACHABLE || (road === 'mqtt' && !result.success);
        if (isLost) manager.completeRequest(reqid, result);
        return result;
      });
      return answer ?? sent;
    },

    async GET(
      path: string,
      query?: Record<string, unknown>,
      token?: string,
      options: RequestOptions = {},
    ): Promise<ApiResult> {
      const call = await prepare(path, token, options);
      const result = await transmitRenewed('GET', path, query, call, options);
      if (call.road === 'https') reportRefusal(result, call);
      return result;
    },

    async PUT(path: string, body: unknown, token?: string, options: RequestOptions = {}): Promise<ApiResult> {
      return transmitRenewed('PUT', path, body, await prepare(path, token, options), options);
    },
  };
};

/** A hub's answer carries the id that it finds in the message. */
function withReqid(body: unknown, reqid: string): unknown {
  const payload = (body as Partial<HomeEnvelope> | undefined)?.payload;
  return payload ? { ...(body as HomeEnvelope), payload: { ...payload, reqid } } : body;
}
