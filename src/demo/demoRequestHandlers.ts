import { overlays } from '@/handles/overlays';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { DataRecord } from '@/store/slices/mergeRecords';
import type { ApiResult, DeviceStatus, HcRecord, HomeEnvelope, HomeRecord, Id } from '@/store/types';
import type { BotServer } from './BotServer';
import { botDevices } from './botDevices';
import { botPushConfig } from './botPushConfig';
import { copyObject } from './copyObject';
import { initStatusDevice } from './demoKinds';
import { demoSettings } from './demoSettings';
import { demoStrings } from './demoStrings';
import { botMusic } from './music/botMusic';
import { type DemoAccount, demoData } from './seed/demoData';

// biome-ignore lint/suspicious/noExplicitAny: each path has a body of its own
type Handler = (body: any, answer: (result: ApiResult) => void, backend: BotServer) => void;

const success = (data: unknown = {}): ApiResult => ({ success: true, statusCode: 200, data });

export const createErrorResult = (message: string, data?: unknown): ApiResult => ({
  success: false,
  statusCode: 309,
  message,
  ...(data !== undefined && { data }),
});

export const notSupported: Handler = (_, answer) => answer(createErrorResult(demoStrings.notSupported));

/** Whether a field of the request is given and equals the record's field. */
const names = (given: unknown, held: unknown) => Boolean(given) && given === held;

const findAccount = ({ users }: BotServer['db'], { phonenumber, email }: DemoAccount) =>
  users.find((user) => names(phonenumber, user.phonenumber) || names(email, user.email));

const login: Handler = (body, answer, { db }) => {
  if (!body) return answer(createErrorResult('Error login with email or password'));
  const account = findAccount(db, body);
  if (!account || 'verify_code' in account) return answer(createErrorResult(demoStrings.noAccount, {}));
  if (account.password !== body.password) return answer(createErrorResult(demoStrings.wrongPassword, {}));
  answer(success({ access_token: demoSettings.token }));
};

const updateProfile: Handler = (body, answer, backend) => {
  if (!body) return answer(createErrorResult('Lỗi không truyền payload'));
  const account = findAccount(backend.db, body);
  if (account) Object.assign(account, body);
  else backend.db.users.push(body);
  backend.save();
  answer(success());
};

const addHome: Handler = (body, answer, backend) => {
  const { homes, home_config, home_status } = backend.db;
  if (homes.some(({ domain }) => domain === body.domain))
    return answer({ success: false, statusCode: 309, data: 'Domain already exists' });
  const id = String(backend.nextKey());
  const home: HomeRecord = { ...body, is_admin: 1, id, hcs: [] };
  homes.push(home);
  home_config[id] = { ...copyObject(demoData.defaultHomeConfig), hcs: [] };
  home_status[id] = { devices: initStatusDevice(home_config[id].devices), rules: [] };
  backend.save();
  answer(success(copyObject(home)));
};

const listHomes: Handler = (_, answer, { db }) => {
  overlays.customLoading?.hide();
  answer(success(copyObject(db.homes)));
};

const editHome: Handler = (body, answer, backend) => {
  const home = backend.db.homes.find(({ id }) => id === body.id);
  if (!home) return answer(createErrorResult(demoStrings.noHome));
  Object.assign(home, body);
  backend.save();
  answer(success(copyObject(home)));
};

/** Prepares the deletion of a home. The home is deleted only when the user confirms, by `confirmDeleteHome`. */
const deleteHome: Handler = ({ home_id }, answer, backend) => {
  const home = backend.db.homes.find(({ id }) => id === home_id);
  if (!home) return answer(createErrorResult(demoStrings.noHome));
  Object.assign(home, { verify_code: demoSettings.verifyCode });
  backend.save();
  answer(success());
};

const confirmDeleteHome: Handler = ({ home_id, verify_code }, answer, backend) => {
  const code = demoSettings.verifyCode;
  if (verify_code !== code) return answer(createErrorResult(demoStrings.wrongCode(code)));
  backend.db.homes = backend.db.homes.filter(({ id }) => id !== home_id);
  backend.save();
  answer(success());
};

const configOf = ({ db }: BotServer, { homeid }: HomeEnvelope) => db.home_config[String(homeid)];

const readConfig: Handler = (body: HomeEnvelope, answer, backend) => {
  const config = configOf(backend, body);
  if (!body.payload || !config) return answer(createErrorResult('Empty payload error'));
  const asked = body.payload.objects.map(({ type }) => type);
  const types = asked.length ? asked : Object.keys(config);
  answer(success(copyObject(types.map((type) => ({ type, data: config[type as keyof typeof config] })))));
};

const readStatuses: Handler = (body: HomeEnvelope, answer, backend) => {
  if (!body.payload || !configOf(backend, body))
    return answer(createErrorResult('Empty payload error / House does not exist'));
  const statuses: Record<Id, DeviceStatus> = backend.db.home_status[String(body.homeid)]?.devices ?? {};
  const asked: Id[] = body.payload.objects.find(({ type }) => type === 'devices')?.data ?? [];
  const devids = asked.length ? asked : Object.keys(statuses);
  answer(success(copyObject(devids.map((devid) => (statuses[devid] ? { ...statuses[devid], devid } : {})))));
};

const pushConfig: Handler = (body: HomeEnvelope, answer, backend) => {
  if (!body.payload || !configOf(backend, body)) return answer(createErrorResult('Empty payload error'));
  answer(success());
  botPushConfig(body.payload, backend, body.homeid);
};

const pushControl: Handler = (body: HomeEnvelope, answer, backend) => {
  if (!body.payload || !configOf(backend, body)) return answer({ success: false, statusCode: 309, data: {} });
  answer(success());
  botDevices(body.payload, backend, body.homeid);
};

/** Logs and notifications are always empty in demo mode. */
const emptyPage: Handler = (_, answer) =>
  answer(success({ data: [], totalPage: 1, content: [], totalPages: 1 }));

const SAMPLE_HUBS: DataRecord[] = [
  { typeConnection: 'LAN', ip_mode: 0, gateway: '192.168.12.1' },
  { typeConnection: 'WIFI', ip_mode: 0, gateway: '192.168.12.1', wifi_name: 'PASK_5G' },
  {
    typeConnection: '3G',
    apn: 'v-internet',
    pin: demoSettings.mobilePin,
    user: 'admin',
    pass: demoSettings.mobilePassword,
    dial_number: '#99*',
  },
];

const addHub: Handler = ({ home_id }, answer, backend) => {
  answer({ success: true });
  const { homes, home_config } = backend.db;
  const home = homes.find(({ id }) => id === home_id);
  if (!home) return;
  const held = home.hcs ?? [];
  const hub: HcRecord & DataRecord = {
    mac: '00:99:99:kk:ds:we',
    timezone: 'ASIS/Bankok',
    version: '1.0',
    lastupdate: '11/11/2019',
    is_master: held.length === 0,
    is_connect: 1,
    ...SAMPLE_HUBS[held.length % SAMPLE_HUBS.length],
  };
  home.hcs = [...held, hub];
  const config = home_config[String(home_id)];
  if (config) config.hcs = home.hcs;
  backend.save();
};

const NETWORK_CHECK_MS = 5000;

const checkNetwork: Handler = (_, answer) => {
  setTimeout(answer, NETWORK_CHECK_MS, { success: true, data: { connected_internet: true } });
};

const WIFI_LIST = [
  { name: 'ALL VESK', bssid: '70:3a:e:1f:1:70' },
  { name: 'PASK_5G', bssid: '70:3a:e:1f:1:71' },
  { name: 'PASK', bssid: '70:3a:e:1f:1:72' },
].map((network) => ({
  ...network,
  frequency: 5745,
  signal: -45,
  encryption: 'WPA2',
  mode: 'none',
  password: 0,
}));

const HUB_LOGIN = {
  token: demoSettings.setupToken,
  timezone: 'US/Samoa',
  mac: '00:11:dd:fe:qd',
  gateway: '192.168.11.1',
  ip: '192.168.11.3',
};

/** Responses of a hub in set-up mode have no status code. */
const setUp =
  (data: unknown, message?: string): Handler =>
  (_, answer) =>
    answer(copyObject({ success: true, message, data }));

const acceptNetwork = setUp({ authorized_code: demoSettings.authorizedCode });

/** Handlers by path. All other paths aren't supported. */
export const demoRequestHandlers = new Map<string, Handler>([
  [API_TYPES.LOGIN, login],
  [API_TYPES.UPDATE_PROFILE, updateProfile],
  [API_TYPES.GET_USER_INFOR, (_, answer) => answer(success(copyObject(demoData.userInfoDefault)))],
  [API_TYPES.ADD_HOME, addHome],
  [API_TYPES.GET_LIST_HOME, listHomes],
  [API_TYPES.EDIT_HOME, editHome],
  [API_TYPES.DELETE_HOME, deleteHome],
  [API_TYPES.DELETE_HOME_CONFIRM, confirmDeleteHome],
  [API_TYPES.GET_CONFIG_BY_HOME, readConfig],
  [API_TYPES.GET_STATUS_DEVICES, readStatuses],
  [API_TYPES.PUSH_CONFIG, pushConfig],
  [API_TYPES.PUSH_CONFTROL, pushControl],
  [API_TYPES.GET_LOG_ACCOUNT, emptyPage],
  [API_TYPES.GET_LOG_RULE, emptyPage],
  [API_TYPES.GET_LOG_DEVICES, emptyPage],
  [API_TYPES.GET_LIST_NOTIFI, emptyPage],
  ...[
    API_TYPES.TESSO_GET_LIST,
    API_TYPES.TESSO_GET_LIST_VOICE,
    API_TYPES.TESSO_GET_LIST_BUTTON,
    API_TYPES.GET_LIST_MUSIC_FROM_HC,
  ].map((path): [string, Handler] => [path, (_, answer) => answer(success([]))]),
  [API_TYPES.READ_NOTIFI, (_, answer) => answer(success())],
  [API_TYPES.CONFIG_LOGIN_LOCAL, setUp(HUB_LOGIN)],
  [API_TYPES.CONFIG_GET_WIFI_LIST, setUp(WIFI_LIST, 'Successfully')],
  [API_TYPES.CONFIG_SETUP_WIFI, acceptNetwork],
  [API_TYPES.CONFIG_SETUP_3G, acceptNetwork],
  [API_TYPES.CONFIG_SETUP_LAN, acceptNetwork],
  [API_TYPES.CONFIG_ADD_MAC_TO_HOME, addHub],
  [API_TYPES.CONFIG_CHECK_WIFI_CODE, checkNetwork],
  ...Object.entries(botMusic).map(([path, respond]): [string, Handler] => [
    path,
    (body, answer, backend) => answer(respond(body, backend)),
  ]),
]);
