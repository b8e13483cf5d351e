import { getFailureReason, NO_RESPONSE_STATUS } from '@/handles/feedback';
import type { HubMqttLink } from '@/handles/global';
import { device } from '@/platform/device';
import { configProject } from '@/platform/environment/brand';
import { receivedNotificationAct } from '@/store/actions/statusActions';
import { actionTypes } from '@/store/actionTypes';
import { API_STATUS, API_TYPES } from '@/store/protocol/endpoints';
import type { ApiResult, HomeEnvelope, Id } from '@/store/types';
import { commonStrings } from '@/strings';
import type { Manager, PostOptions, RequestOptions } from '../manager.types';
import { httpClient, TIMEOUT_SECOND, timeoutResult } from './httpClient';

const UNREACHABLE: ApiResult = { success: false, statusCode: NO_RESPONSE_STATUS };

/**
 * Returns the error text for an unreachable cloud while the home's hub is connected. "No connection" would be
 * misleading then.
 */
export const cloudUnreachableText = ({ _isConnectedSocketLocal }: Manager): string | undefined =>
  _isConnectedSocketLocal ? commonStrings.statusCodes[API_STATUS.CONNECT_CLOUD_OFFLINE] : undefined;

const API_KEYS = { android: 'API_KEY_ANDROID', ios: 'API_KEY_IOS', web: 'API_KEY_WEB' } as const;
const platformApiKey = (): string => configProject.sever.product[API_KEYS[device.platform]];

type Verb = 'POST' | 'GET' | 'PUT';

/** A request, with the state of the sign-in and the connections at the time it was made. */
interface Call {
  route: 'demo' | 'mqtt' | 'https';
  url: string;
  token: string | undefined;
  /** Whether it goes to the cloud with the session's token. Only then can a refusal mean that the session has ended. */
  isOfSession: boolean;
  userid: Id | null;
  /** The open home or, if none is open yet, the one that the request is about. */
  homeid: Id | undefined;
  signOuts: number;
  reqid: string;
  /** Whether the user has already been told that it failed. */
  isErrorShown?: boolean;
}

/**
 * Sends POST, GET and PUT requests over the connection that is available, and assigns the hub's messages to their
 * requests.
 */
export const requests = (manager: Manager) => {
  const routeFor = (path: string, viaCloud = false): Call['route'] => {
    if (manager._isBotSever) return 'demo';
    return !viaCloud && manager.checkHcv1Local(path) ? 'mqtt' : 'https';
  };

  /**
   * Chooses the connection before an expired token is renewed, because the token belongs to it and another connection
   * may open meanwhile.
   */
  async function prepare(
    path: string,
    token: string | undefined,
    options: PostOptions,
    body?: unknown,
  ): Promise<Call> {
    const { _currentUserid: userid, _signOuts: signOuts } = manager;
    const homeid = manager._curentHomeId ?? (body as Partial<HomeEnvelope> | undefined)?.homeid;
    const route = routeFor(path, options.viaCloud);
    const url = options.isFullUrl ? path : manager.getFullUrl(path, options.viaCloud);
    const valid = await manager.processTokenExpired(token);
    const isToCloud = route !== 'mqtt' && url.startsWith(manager.getUrlSever());
    return {
      route,
      url,
      token: valid,
      isOfSession: isToCloud && valid !== undefined && valid === manager._currentTokenServer,
      userid,
      homeid,
      signOuts,
      reqid: (body as Partial<HomeEnvelope> | undefined)?.payload?.reqid ?? manager.generateReqid(),
    };
  }

  /** Async, so that errors thrown while sending become rejections. */
  async function transmit(
    verb: Verb,
    path: string,
    data: unknown,
    { route, url, token }: Call,
    { apiKey = platformApiKey(), timeoutMs }: PostOptions,
  ): Promise<ApiResult> {
    if (route === 'demo') return manager._currentBot[verb](path, data);
    if (route === 'mqtt') {
      const link = manager._socketLocal as HubMqttLink;
      return link.sendData(path, data as HomeEnvelope, token, apiKey) as Promise<ApiResult>;
    }
    const language = manager._language;
    const isHub = !url.startsWith(manager.getUrlSever());
    if (verb === 'PUT') return httpClient.PUT(url, data, token, apiKey, language, isHub);
    return httpClient[verb](url, data as Record<string, unknown>, token, apiKey, language, timeoutMs, isHub);
  }

  /**
   * Prepares a refused request for a retry: with a newer token of the same sign-in, or over the cloud if a hub has
   * refused it. Resolves to whether a retry is possible.
   */
  async function findAccess(path: string, call: Call, code: number, options: PostOptions): Promise<boolean> {
    const { isOfSession, signOuts } = call;
    const isFinal = isOfSession ? code === API_STATUS.USER_EXPIRE_SHARE : options.isFullUrl || !call.token;
    if (isFinal) return false;
    const latest = manager._getToken(path, true);
    const token = await manager.processTokenExpired(latest, latest === call.token);
    if (signOuts !== manager._signOuts || (isOfSession && token === call.token)) return false;
    call.token = token;
    if (!isOfSession)
      Object.assign(call, { route: 'https', url: manager.getFullUrl(path, true), isOfSession: true });
    return true;
  }

  async function transmitWithAccess(
    verb: Verb,
    path: string,
    data: unknown,
    call: Call,
    options: PostOptions,
  ): Promise<ApiResult> {
    let result = await transmit(verb, path, data, call, options);
    // Two retries are enough: one over the cloud after a hub's refusal, and one with a newer token. If the cloud
    // refuses that token too, the refusal is final.
    for (let tries = 0; tries < 2; tries += 1) {
      const code = Number(result.statusCode);
      const isRefused =
        code === API_STATUS.VALID_TOKEN ||
        code === API_STATUS.USER_EXPIRE_SHARE ||
        (code === API_STATUS.UNSUPPORTED_COMMAND && call.route === 'mqtt');
      if (!isRefused || !(await findAccess(path, call, code, options))) break;
      result = await transmit(verb, path, data, call, options);
    }
    return result;
  }

  /** Whether the user has left the home or signed out since the request. Its failure is no longer shown then. */
  const isLeft = ({ homeid, signOuts }: Call): boolean =>
    signOuts !== manager._signOuts || ![undefined, homeid].includes(manager._curentHomeId);

  /**
   * Whether the response means that the session or the access to the home has ended. If so, the user sees a dialog
   * about it.
   */
  function hasEndedAccess({ success, statusCode }: ApiResult, call: Call): boolean {
    if (success || !call.isOfSession) return false;
    const { dispatch } = manager.getStore();
    if (Number(statusCode) === API_STATUS.VALID_TOKEN) {
      const isOld = call.token !== manager._currentTokenServer || call.signOuts !== manager._signOuts;
      if (!isOld) dispatch({ type: actionTypes.TOKEN_EXPIRED, payload: dispatch });
      return !isOld;
    }
    if (Number(statusCode) !== API_STATUS.USER_EXPIRE_SHARE) return false;
    const isOpen = !isLeft(call);
    if (isOpen) dispatch({ type: 'user-change-permission', payload: { hasEnded: true } });
    manager._localData.deleteHomeStore(call.userid, call.homeid);
    return isOpen;
  }

  /** The app's own text for a failure, if there is a better one than the default. */
  function ownReason(result: ApiResult, { url }: Call, failed?: string): string | undefined {
    if (result.statusCode !== NO_RESPONSE_STATUS) return failed;
    const isOfCloud = result === UNREACHABLE && url.startsWith(manager.getUrlSever());
    return isOfCloud ? cloudUnreachableText(manager) : undefined;
  }

  /** Shows a failure to the user, but only once. */
  function tell(result: ApiResult, call: Call, { silent, failed }: PostOptions): ApiResult {
    if (result.success || result.isErrorShown) return result;
    const isKnown = hasEndedAccess(result, call) || call.isErrorShown;
    if (silent && !isKnown) return result;
    if (!isKnown && !isLeft(call)) {
      const content = getFailureReason(result, ownReason(result, call, failed));
      manager.getStore().dispatch(receivedNotificationAct([{ content, type: 'error' }]));
    }
    call.isErrorShown = true;
    return { ...result, isErrorShown: true };
  }

  /** Resolves through `completeRequest` or, after the timeout, to the timeout result. */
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

  /**
   * Sends a change of the hub's configuration. Resolves with the HTTP response or the hub's message, whichever arrives
   * first.
   */
  async function pushConfig(
    call: Call,
    send: () => Promise<ApiResult>,
    options: PostOptions,
  ): Promise<ApiResult> {
    const answer = waitForAnswer(call.reqid, options.timeoutMs);
    void send().then((result) => {
      const isAcknowledgement = call.route === 'demo' && result.success;
      if (!isAcknowledgement) manager.completeRequest(call.reqid, result);
    });
    return tell(await answer, call, options);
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
      const { route, reqid } = call;
      const isHubOnMqtt = routeFor(path) === 'mqtt';
      const send = () =>
        transmitWithAccess('POST', path, withReqid(body, reqid), call, options).catch(() => UNREACHABLE);

      if (path === API_TYPES.PUSH_CONFIG) return pushConfig(call, send, options);

      const isAnsweredByHub = path === API_TYPES.PUSH_CONFTROL && route !== 'demo' && !options.resolveOnHttp;
      const answer = isAnsweredByHub ? waitForAnswer(reqid, options.timeoutMs) : undefined;
      const sent = send().then((answered) => {
        const result = tell(answered, call, options);
        // A first-generation hub reports only commands that it has received itself.
        const isReported = !isHubOnMqtt || (call.route === 'mqtt' && result.success);
        if (answered === UNREACHABLE || !isReported) manager.completeRequest(reqid, result);
        return result;
      });
      return answer ? tell(await answer, call, options) : sent;
    },

    async GET(
      path: string,
      query?: Record<string, unknown>,
      token?: string,
      options: RequestOptions = {},
    ): Promise<ApiResult> {
      const call = await prepare(path, token, options);
      const result = await transmitWithAccess('GET', path, query, call, options);
      return hasEndedAccess(result, call) ? { ...result, isErrorShown: true } : result;
    },

    async PUT(path: string, body: unknown, token?: string, options: RequestOptions = {}): Promise<ApiResult> {
      return transmit('PUT', path, body, await prepare(path, token, options), options);
    },
  };
};

/** Adds the request id to the message, because the hub copies it from there into its response. */
function withReqid(body: unknown, reqid: string): unknown {
  const payload = (body as Partial<HomeEnvelope> | undefined)?.payload;
  return payload ? { ...(body as HomeEnvelope), payload: { ...payload, reqid } } : body;
}
