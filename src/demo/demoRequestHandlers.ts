/*
 * Answers the app's requests from the simulated database instead of a server.
 * `demoRequestHandlers` maps each path to a handler, which gets the request body, a callback for
 * the result and the `BotServer` that holds the database. Handlers that change accounts, homes or
 * hubs edit `backend.db` in place and then call `backend.save()`. Messages for a hub are passed on
 * to `botPushConfig` or `botDevices`, which emit their outcome as events, apart from the direct
 * response. Records from the database are copied before they go into a response, so the app can't
 * change the database through them.
 */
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
type Handler = (body: any, respond: (result: ApiResult) => void, backend: BotServer) => void;

const createSuccessResult = (data: unknown = {}): ApiResult => ({ success: true, statusCode: 200, data });

/**
 * Leaves out the `data` key when no data is given, instead of sending it as undefined. `login`
 * passes an empty object, so its refusals for an account do have the key.
 */
export const createErrorResult = (message: string, data?: unknown): ApiResult => ({
  success: false,
  statusCode: 309,
  message,
  ...(data !== undefined && { data }),
});

export const notSupported: Handler = (_, respond) => respond(createErrorResult(demoStrings.notSupported));

/** Whether a field of the request is given and equals the record's field. */
const matches = (requested: unknown, stored: unknown) => Boolean(requested) && requested === stored;

/**
 * One matching field is enough. A field that is missing or empty in the request never matches, so
 * a login by email doesn't find an account just because both lack a phone number.
 */
const findAccount = ({ users }: BotServer['db'], { phonenumber, email }: DemoAccount) =>
  users.find((user) => matches(phonenumber, user.phonenumber) || matches(email, user.email));

const login: Handler = (body, respond, { db }) => {
  if (!body) return respond(createErrorResult('Error login with email or password'));
  const account = findAccount(db, body);
  // An account that still has a `verify_code` field gets the same answer as an unknown one,
  // whatever the field's value.
  if (!account || 'verify_code' in account) return respond(createErrorResult(demoStrings.noAccount, {}));
  if (account.password !== body.password) return respond(createErrorResult(demoStrings.wrongPassword, {}));
  respond(createSuccessResult({ access_token: demoSettings.token }));
};

const updateProfile: Handler = (body, respond, backend) => {
  if (!body) return respond(createErrorResult('Lỗi không truyền payload'));
  const account = findAccount(backend.db, body);
  // Fields that the body doesn't mention keep their values. As the account is found by phone
  // number or email, a request can change one of them while the other still matches.
  if (account) Object.assign(account, body);
  else backend.db.users.push(body);
  backend.save();
  respond(createSuccessResult());
};

const addHome: Handler = (body, respond, backend) => {
  const { homes, home_config, home_status } = backend.db;
  // Comes before `nextKey`, so a refused request uses up no key and changes nothing.
  if (homes.some(({ domain }) => domain === body.domain))
    return respond({ success: false, statusCode: 309, data: 'Domain already exists' });
  const id = String(backend.nextKey());
  // The fixed fields come after the body, so they win over fields of the same name in the request.
  const home: HomeRecord = { ...body, is_admin: 1, id, hcs: [] };
  homes.push(home);
  // A new home starts with the default devices and lists but without hubs. The copy keeps later
  // edits of this home out of the seed data, which `readDatabase` also uses.
  home_config[id] = { ...copyObject(demoData.defaultHomeConfig), hcs: [] };
  // Needs the configuration from the line above. Each device must have an entry here, because
  // `botDevices` ignores commands for devices without a status.
  home_status[id] = { devices: initStatusDevice(home_config[id].devices), rules: [] };
  backend.save();
  respond(createSuccessResult(copyObject(home)));
};

const listHomes: Handler = (_, respond, { db }) => {
  // Has an effect on the screen besides the response: hides the loading overlay, if there is one,
  // before the homes are sent.
  overlays.customLoading?.hide();
  respond(createSuccessResult(copyObject(db.homes)));
};

const editHome: Handler = (body, respond, backend) => {
  const home = backend.db.homes.find(({ id }) => id === body.id);
  if (!home) return respond(createErrorResult(demoStrings.noHome));
  // Merges the body into the stored home, so fields that it leaves out, such as the hubs, stay
  // unchanged.
  Object.assign(home, body);
  backend.save();
  respond(createSuccessResult(copyObject(home)));
};

/** Prepares the deletion of a home. The home is deleted only when the user confirms, by `confirmDeleteHome`. */
const deleteHome: Handler = ({ home_id }, respond, backend) => {
  const home = backend.db.homes.find(({ id }) => id === home_id);
  if (!home) return respond(createErrorResult(demoStrings.noHome));
  Object.assign(home, { verify_code: demoSettings.verifyCode });
  backend.save();
  respond(createSuccessResult());
};

/**
 * Checks the code before it looks at the homes. An id that matches no home removes nothing and
 * still succeeds.
 */
const confirmDeleteHome: Handler = ({ home_id, verify_code }, respond, backend) => {
  const code = demoSettings.verifyCode;
  if (verify_code !== code) return respond(createErrorResult(demoStrings.wrongCode(code)));
  // Puts a new array in place of the old one, so handlers have to read `homes` from `backend.db`
  // on each request and not keep it.
  backend.db.homes = backend.db.homes.filter(({ id }) => id !== home_id);
  backend.save();
  respond(createSuccessResult());
};

/**
 * The keys are strings, so a numeric id is converted. A missing id becomes the key "undefined" and
 * normally finds nothing, which the callers answer with an error.
 */
const getHomeConfig = ({ db }: BotServer, { homeid }: HomeEnvelope) => db.home_config[String(homeid)];

const readConfig: Handler = (body: HomeEnvelope, respond, backend) => {
  const config = getHomeConfig(backend, body);
  if (!body.payload || !config) return respond(createErrorResult('Empty payload error'));
  const requested = body.payload.objects.map(({ type }) => type);
  // An empty list of objects asks for the whole configuration. A requested type that the home
  // doesn't have comes back without `data`, because the JSON copy drops undefined values.
  const types = requested.length ? requested : Object.keys(config);
  respond(
    createSuccessResult(
      copyObject(types.map((type) => ({ type, data: config[type as keyof typeof config] }))),
    ),
  );
};

const readStatuses: Handler = (body: HomeEnvelope, respond, backend) => {
  if (!body.payload || !getHomeConfig(backend, body))
    return respond(createErrorResult('Empty payload error / House does not exist'));
  const statuses: Record<Id, DeviceStatus> = backend.db.home_status[String(body.homeid)]?.devices ?? {};
  const requested: Id[] = body.payload.objects.find(({ type }) => type === 'devices')?.data ?? [];
  const devids = requested.length ? requested : Object.keys(statuses);
  // An unknown device yields an empty object, so the result keeps the length and order of the
  // request: for the ids a and x, of which only a is known, it is a's status and then `{}`. In
  // contrast, `botDevices` leaves unknown devices out.
  respond(
    createSuccessResult(
      copyObject(devids.map((devid) => (statuses[devid] ? { ...statuses[devid], devid } : {}))),
    ),
  );
};

const pushConfig: Handler = (body: HomeEnvelope, respond, backend) => {
  // `botPushConfig` uses the home's lists without a check, so an unknown home has to be refused
  // here.
  if (!body.payload || !getHomeConfig(backend, body))
    return respond(createErrorResult('Empty payload error'));
  // Only acknowledges the request. The changed lists follow as `config` events, so `respond` is
  // called before they are emitted.
  respond(createSuccessResult());
  botPushConfig(body.payload, backend, body.homeid);
};

/**
 * Acknowledges first, like `pushConfig`, and the new states follow as `status` events. Nothing is
 * saved, and `readDatabase` puts devices back into their initial state anyway.
 */
const pushControl: Handler = (body: HomeEnvelope, respond, backend) => {
  if (!body.payload || !getHomeConfig(backend, body))
    return respond({ success: false, statusCode: 309, data: {} });
  respond(createSuccessResult());
  botDevices(body.payload, backend, body.homeid);
};

/** Logs and notifications are always empty in demo mode. */
const sendEmptyPage: Handler = (_, respond) =>
  respond(createSuccessResult({ data: [], totalPage: 1, content: [], totalPages: 1 }));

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

/**
 * Adds a sample hub to a home. The number of hubs so far decides its details: the first is the
 * master and uses LAN, the second WIFI, the third 3G, and the fourth LAN again, as 3 % 3 is 0.
 */
const addHub: Handler = ({ home_id }, respond, backend) => {
  respond({ success: true });
  const { homes, home_config } = backend.db;
  const home = homes.find(({ id }) => id === home_id);
  if (!home) return;
  const hubs = home.hcs ?? [];
  const hub: HcRecord & DataRecord = {
    mac: '00:99:99:kk:ds:we',
    timezone: 'ASIS/Bankok',
    version: '1.0',
    lastupdate: '11/11/2019',
    is_master: hubs.length === 0,
    is_connect: 1,
    ...SAMPLE_HUBS[hubs.length % SAMPLE_HUBS.length],
  };
  home.hcs = [...hubs, hub];
  const config = home_config[String(home_id)];
  // The hubs are kept in two places: `listHomes` sends those of the home, while `readConfig` and
  // `botPushConfig` use those of the configuration. Both must be set, or the two would disagree.
  if (config) config.hcs = home.hcs;
  backend.save();
};

const NETWORK_CHECK_MS = 5000;

const checkNetwork: Handler = (_, respond) => {
  // `setTimeout` passes its third argument to `respond`, so the result arrives after 5 seconds.
  setTimeout(respond, NETWORK_CHECK_MS, { success: true, data: { connected_internet: true } });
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

/** Makes a handler that responds like a hub in set-up mode, which sends no status code. */
const createSetupHandler =
  (data: unknown, message?: string): Handler =>
  (_, respond) =>
    respond(copyObject({ success: true, message, data }));

/**
 * One handler can serve all three connection types, because it ignores the body and copies its
 * data for each response. Without a message, the copy has no `message` key.
 */
const acceptNetwork = createSetupHandler({ authorized_code: demoSettings.authorizedCode });

/** Handlers by path. All other paths aren't supported. */
export const demoRequestHandlers = new Map<string, Handler>([
  [API_TYPES.LOGIN, login],
  [API_TYPES.UPDATE_PROFILE, updateProfile],
  [
    API_TYPES.GET_USER_INFOR,
    (_, respond) => respond(createSuccessResult(copyObject(demoData.userInfoDefault))),
  ],
  [API_TYPES.ADD_HOME, addHome],
  [API_TYPES.GET_LIST_HOME, listHomes],
  [API_TYPES.EDIT_HOME, editHome],
  [API_TYPES.DELETE_HOME, deleteHome],
  [API_TYPES.DELETE_HOME_CONFIRM, confirmDeleteHome],
  [API_TYPES.GET_CONFIG_BY_HOME, readConfig],
  [API_TYPES.GET_STATUS_DEVICES, readStatuses],
  [API_TYPES.PUSH_CONFIG, pushConfig],
  [API_TYPES.PUSH_CONFTROL, pushControl],
  [API_TYPES.GET_LOG_ACCOUNT, sendEmptyPage],
  [API_TYPES.GET_LOG_RULE, sendEmptyPage],
  [API_TYPES.GET_LOG_DEVICES, sendEmptyPage],
  [API_TYPES.GET_LIST_NOTIFI, sendEmptyPage],
  ...[
    API_TYPES.TESSO_GET_LIST,
    API_TYPES.TESSO_GET_LIST_VOICE,
    API_TYPES.TESSO_GET_LIST_BUTTON,
    API_TYPES.GET_LIST_MUSIC_FROM_HC,
  ].map((path): [string, Handler] => [path, (_, respond) => respond(createSuccessResult([]))]),
  [API_TYPES.READ_NOTIFI, (_, respond) => respond(createSuccessResult())],
  [API_TYPES.CONFIG_LOGIN_LOCAL, createSetupHandler(HUB_LOGIN)],
  [API_TYPES.CONFIG_GET_WIFI_LIST, createSetupHandler(WIFI_LIST, 'Successfully')],
  [API_TYPES.CONFIG_SETUP_WIFI, acceptNetwork],
  [API_TYPES.CONFIG_SETUP_3G, acceptNetwork],
  [API_TYPES.CONFIG_SETUP_LAN, acceptNetwork],
  [API_TYPES.CONFIG_ADD_MAC_TO_HOME, addHub],
  [API_TYPES.CONFIG_CHECK_WIFI_CODE, checkNetwork],
  ...Object.entries(botMusic).map(([path, handle]): [string, Handler] => [
    path,
    (body, respond, backend) => respond(handle(body, backend)),
  ]),
]);
