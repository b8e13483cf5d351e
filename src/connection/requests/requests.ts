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
import { createTimeoutResult, httpClient, TIMEOUT_SECOND } from './httpClient';

const UNREACHABLE: ApiResult = { success: false, statusCode: NO_RESPONSE_STATUS };

/**
 * Returns the error text for an unreachable cloud while the home's hub is connected. "No connection" would be
 * misleading then.
 */
export const getCloudUnreachableText = ({ _isConnectedSocketLocal }: Manager): string | undefined =>
  _isConnectedSocketLocal ? commonStrings.statusCodes[API_STATUS.CONNECT_CLOUD_OFFLINE] : undefined;

const API_KEYS = { android: 'API_KEY_ANDROID', ios: 'API_KEY_IOS', web: 'API_KEY_WEB' } as const;
const getPlatformApiKey = (): string => configProject.sever.product[API_KEYS[device.platform]];

type Method = 'POST' | 'GET' | 'PUT';

/** A request, with the state of the sign-in and the connections at the time it was made. */
interface Call {
  route: 'demo' | 'mqtt' | 'https';
  url: string;
  token: string | undefined;
  /**
   * Whether the request goes to the cloud with the session's token. Only then can a refusal mean that the session has
   * ended.
   */
  isSessionRequest: boolean;
  userid: Id | null;
  /** Id of the current home or, if no home is open yet, the home id in the request's body. */
  homeid: Id | undefined;
  signOuts: number;
  /** When the request expires, in milliseconds since 1970. */
  expiresAt: number;
  reqid: string;
  /** Whether the user has already been told that the request failed. */
  isErrorShown?: boolean;
}

/**
 * Sends POST, GET and PUT requests over the connection that is available, and matches the hub's messages with the
 * requests that they answer.
 */
export const requests = (manager: Manager) => {
  const chooseRoute = (path: string, viaCloud = false): Call['route'] => {
    if (manager._isBotSever) return 'demo';
    return !viaCloud && manager.checkHcv1Local(path) ? 'mqtt' : 'https';
  };

  /**
   * Chooses the URL before it renews an expired token. Otherwise, if a hub connects during the renewal, the hub would
   * receive the cloud's token.
   */
  async function prepare(
    path: string,
    token: string | undefined,
    options: PostOptions,
    body?: unknown,
  ): Promise<Call> {
    const { _currentUserid: userid, _signOuts: signOuts } = manager;
    const expiresAt = Date.now() + (options.timeoutMs || TIMEOUT_SECOND);
    const homeid = manager._curentHomeId ?? (body as Partial<HomeEnvelope> | undefined)?.homeid;
    const route = chooseRoute(path, options.viaCloud);
    const url = options.isFullUrl ? path : manager.getFullUrl(path, options.viaCloud);
    const validToken = await manager.processTokenExpired(token);
    const isToCloud = route !== 'mqtt' && url.startsWith(manager.getUrlSever());
    return {
      route,
      url,
      token: validToken,
      isSessionRequest: isToCloud && validToken !== undefined && validToken === manager._currentTokenServer,
      userid,
      homeid,
      signOuts,
      expiresAt,
      reqid: (body as Partial<HomeEnvelope> | undefined)?.payload?.reqid ?? manager.generateReqid(),
    };
  }

  /**
   * Async, so that errors thrown while sending become rejections. A command isn't sent if it has expired while the token
   * was renewed, for example because the phone slept. Otherwise a gate could open minutes after the tap.
   */
  async function transmit(
    method: Method,
    path: string,
    data: unknown,
    { route, url, token, expiresAt }: Call,
    { apiKey = getPlatformApiKey(), timeoutMs }: PostOptions,
  ): Promise<ApiResult> {
    if (method !== 'GET' && Date.now() >= expiresAt) return createTimeoutResult(manager._language);
    if (route === 'demo') return manager._currentBot[method](path, data);
    if (route === 'mqtt') {
      const link = manager._socketLocal as HubMqttLink;
      return link.sendData(path, data as HomeEnvelope, token, apiKey) as Promise<ApiResult>;
    }
    const language = manager._language;
    const isHub = !url.startsWith(manager.getUrlSever());
    if (method === 'PUT') return httpClient.PUT(url, data, token, apiKey, language, isHub);
    return httpClient[method](
      url,
      data as Record<string, unknown>,
      token,
      apiKey,
      language,
      timeoutMs,
      isHub,
    );
  }

  /**
   * Prepares a refused request for a retry: with a newer token of the same sign-in, or over the cloud if a hub has
   * refused it. Resolves to whether a retry is possible.
   */
  async function prepareRetry(
    path: string,
    call: Call,
    code: number,
    options: PostOptions,
  ): Promise<boolean> {
    const { isSessionRequest, signOuts } = call;
    const isFinal = isSessionRequest
      ? code === API_STATUS.USER_EXPIRE_SHARE
      : options.isFullUrl || !call.token;
    if (isFinal) return false;
    const latestToken = manager._getToken(path, true);
    const token = await manager.processTokenExpired(latestToken, latestToken === call.token);
    if (signOuts !== manager._signOuts || (isSessionRequest && token === call.token)) return false;
    call.token = token;
    if (!isSessionRequest)
      Object.assign(call, { route: 'https', url: manager.getFullUrl(path, true), isSessionRequest: true });
    return true;
  }

  async function transmitWithRetries(
    method: Method,
    path: string,
    data: unknown,
    call: Call,
    options: PostOptions,
  ): Promise<ApiResult> {
    let result = await transmit(method, path, data, call, options);
    // Two retries are enough: one over the cloud after a hub's refusal, and one with a newer token. If the cloud
    // refuses that token too, the refusal is final.
    for (let tries = 0; tries < 2; tries += 1) {
      const code = Number(result.statusCode);
      const isRefused =
        code === API_STATUS.VALID_TOKEN ||
        code === API_STATUS.USER_EXPIRE_SHARE ||
        (code === API_STATUS.UNSUPPORTED_COMMAND && call.route === 'mqtt');
      if (!isRefused || !(await prepareRetry(path, call, code, options))) break;
      result = await transmit(method, path, data, call, options);
    }
    return result;
  }

  /** Whether the user has opened another home or signed out since the request. If so, no error is shown. */
  const isAbandoned = ({ homeid, signOuts }: Call): boolean =>
    signOuts !== manager._signOuts || ![undefined, homeid].includes(manager._curentHomeId);

  /**
   * Shows a dialog if the response means that the session or the access to the home has ended. If the access has ended,
   * also deletes the cached home. Returns whether the dialog is shown.
   */
  function handleEndedAccess({ success, statusCode }: ApiResult, call: Call): boolean {
    if (success || !call.isSessionRequest) return false;
    const { dispatch } = manager.getStore();
    if (Number(statusCode) === API_STATUS.VALID_TOKEN) {
      const isOld = call.token !== manager._currentTokenServer || call.signOuts !== manager._signOuts;
      if (!isOld) dispatch({ type: actionTypes.TOKEN_EXPIRED, payload: dispatch });
      return !isOld;
    }
    if (Number(statusCode) !== API_STATUS.USER_EXPIRE_SHARE) return false;
    const isOpen = !isAbandoned(call);
    if (isOpen) dispatch({ type: 'user-change-permission', payload: { hasEnded: true } });
    manager._localData.deleteHomeStore(call.userid, call.homeid);
    return isOpen;
  }

  /** Returns the error text for a response without a message, or undefined for the default text. */
  function getOwnFailureText(result: ApiResult, { url }: Call, failureText?: string): string | undefined {
    if (result.statusCode !== NO_RESPONSE_STATUS) return failureText;
    const isCloudUnreachable = result === UNREACHABLE && url.startsWith(manager.getUrlSever());
    return isCloudUnreachable ? getCloudUnreachableText(manager) : undefined;
  }

  /** Shows a failure to the user, but only once. */
  function showFailureOnce(result: ApiResult, call: Call, { silent, failureText }: PostOptions): ApiResult {
    if (result.success || result.isErrorShown) return result;
    const isAlreadyShown = handleEndedAccess(result, call) || call.isErrorShown;
    if (silent && !isAlreadyShown) return result;
    if (!isAlreadyShown && !isAbandoned(call)) {
      const content = getFailureReason(result, getOwnFailureText(result, call, failureText));
      manager.getStore().dispatch(receivedNotificationAct([{ content, type: 'error' }]));
    }
    call.isErrorShown = true;
    return { ...result, isErrorShown: true };
  }

  /** Resolves through `completeRequest` or, after the timeout, to the timeout result. */
  function waitForResponse(reqid: string, timeoutMs: number | undefined): Promise<ApiResult> {
    return new Promise((resolve) => {
      const expire = () => manager.completeRequest(reqid, createTimeoutResult(manager._language));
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
    const response = waitForResponse(call.reqid, options.timeoutMs);
    void send().then((result) => {
      const isAcknowledgement = call.route === 'demo' && result.success;
      if (!isAcknowledgement) manager.completeRequest(call.reqid, result);
    });
    return showFailureOnce(await response, call, options);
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
      const isHubOnMqtt = chooseRoute(path) === 'mqtt';
      const send = () =>
        transmitWithRetries('POST', path, withReqid(body, reqid), call, options).catch(() => UNREACHABLE);

      if (path === API_TYPES.PUSH_CONFIG) return pushConfig(call, send, options);

      const isAnsweredByHub = path === API_TYPES.PUSH_CONFTROL && route !== 'demo' && !options.resolveOnHttp;
      const hubResponse = isAnsweredByHub ? waitForResponse(reqid, options.timeoutMs) : undefined;
      const sent = send().then((response) => {
        const result = showFailureOnce(response, call, options);
        // Whether the hub's report can be expected. While a hub is connected over MQTT, the app ignores most messages
        // from the cloud, so the report of a command that was sent through the cloud may not arrive.
        const isReported = !isHubOnMqtt || (call.route === 'mqtt' && result.success);
        if (response.statusCode === NO_RESPONSE_STATUS || !isReported) manager.completeRequest(reqid, result);
        return result;
      });
      if (!hubResponse) return sent;
      const result = await hubResponse;
      // Without a report it is unknown whether the command has failed, so no error is shown.
      return result.statusCode === NO_RESPONSE_STATUS ? result : showFailureOnce(result, call, options);
    },

    async GET(
      path: string,
      query?: Record<string, unknown>,
      token?: string,
      options: RequestOptions = {},
    ): Promise<ApiResult> {
      const call = await prepare(path, token, options);
      const result = await transmitWithRetries('GET', path, query, call, options);
      return handleEndedAccess(result, call) ? { ...result, isErrorShown: true } : result;
    },

    async PUT(path: string, body: unknown, token?: string, options: RequestOptions = {}): Promise<ApiResult> {
      return transmit('PUT', path, body, await prepare(path, token, options), options);
    },
  };
};

/** Adds the request id to the message's payload, so that the hub's response contains the same id. */
function withReqid(body: unknown, reqid: string): unknown {
  const payload = (body as Partial<HomeEnvelope> | undefined)?.payload;
  return payload ? { ...(body as HomeEnvelope), payload: { ...payload, reqid } } : body;
}
