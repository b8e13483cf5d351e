/*
 * Imitates the cloud's HTTP endpoints, push streams and socket sign-in for tests, with all data in
 * memory. A request first tries the routes that need no token, then has its token resolved to an
 * account, then tries the routes for signed-in users, and finally goes to the home named in its
 * body. The route handlers read and change the same accounts, homes and notifications that a test
 * sees on the instance, so a test can prepare data directly and check the results there. Start an
 * instance with `start`, because its address is unknown before it listens.
 */
import type { ServerResponse } from 'node:http';
import { IRV2_ID_FAN, IRV2_ID_STB, IRV2_ID_TV } from '@/devices/ir/vocabulary';
import type { HomeRecord } from '@/store/types';
import { FakeHome } from './fakeHome';
import { FakeHubMaintenance, hubMaintenanceRoutes } from './fakeHubMaintenance';
import { type Answer, createRefusal, ok, Peer, type ReceivedRequest } from './peer';

/**
 * An account registered with only an email address has an empty phone, and the other way round.
 */
export interface Account {
  id: number;
  name: string;
  email: string;
  phone: string;
  password: string;
}

export interface Notification {
  id: number;
  name: string;
  body: string;
  created_at: number;
  is_read: 0 | 1;
}

/**
 * Default lifetime of a token in seconds, the unit of its `exp` claim: 86,400, or one day.
 */
const SESSION_S = 24 * 3600;
/** Code that the cloud sends to verify an email address or a phone number. */
export const VERIFY_CODE = '123456';

/**
 * Local fake of the cloud, with its HTTP requests and its sockets. Anna is the administrator of the sample home and Ben
 * a member who may use two of its devices. Cleo has an account but isn't a member.
 */
export class FakeCloud extends Peer {
  /**
   * The order matters: `anna` and `ben` read positions 0 and 1. Confirmed registrations are added
   * at the end.
   */
  readonly accounts: Account[] = [
    { id: 7, name: 'Anna', email: 'anna@example.com', phone: '+15550007', password: 'anna-secret' },
    { id: 8, name: 'Ben', email: 'ben@example.com', phone: '+15550008', password: 'ben-secret' },
    { id: 9, name: 'Cleo', email: 'cleo@example.com', phone: '+15550009', password: 'cleo-secret' },
  ];
  readonly homes: FakeHome[] = [];
  /**
   * Field initialisers run from top to bottom, so `homes` must be declared above this line, where
   * `addHome` already pushes into it.
   */
  readonly home = this.addHome(new FakeHome());
  readonly notifications: Notification[] = [
    { id: 2, name: 'Door', body: 'The front door is open', created_at: 1_700_003_600, is_read: 0 },
    { id: 1, name: 'Welcome', body: 'Your home is ready', created_at: 1_700_000_000, is_read: 1 },
  ];
  /** Passwords of accounts that aren't confirmed yet, by email address or phone number. */
  readonly unconfirmedAccounts = new Map<string, string>();
  /** Push ids of the phones that have registered for notifications. */
  readonly pushIds = new Set<string>();
  private readonly maintenanceByHome = new Map<FakeHome, FakeHubMaintenance>();
  /**
   * Open push responses by push id. A phone that connects again with the same id replaces its
   * earlier stream.
   */
  private readonly pushStreams = new Map<string, ServerResponse>();
  /**
   * Maps each issued token to its account. Signing in again adds a token and leaves older ones
   * valid.
   */
  private readonly sessions = new Map<string, Account>();
  /** Number of sign-ins. Each token contains it, so that all tokens differ. */
  private signIns = 0;
  port = 0;

  /** Starts a cloud at the given port, or at a free one. */
  static async start(port = 0): Promise<FakeCloud> {
    const cloud = new FakeCloud();
    // The requested port may be 0, so the one that `listen` returns is kept. `url` is usable only
    // from here on.
    cloud.port = await cloud.listen(port, { hasSockets: true });
    return cloud;
  }

  addHome(home: FakeHome): FakeHome {
    this.homes.push(home);
    home.addPeer(this);
    return home;
  }

  /** Returns the backups and the firmware of a home's hubs. */
  getHubMaintenance(home: FakeHome): FakeHubMaintenance {
    // Created on first use and then kept, so repeated calls for one home return the same object
    // with its state.
    const maintenance = this.maintenanceByHome.get(home) ?? new FakeHubMaintenance(this, home);
    this.maintenanceByHome.set(home, maintenance);
    return maintenance;
  }

  get url(): string {
    return `http://127.0.0.1:${this.port}`;
  }

  get anna(): Account {
    return this.accounts[0];
  }

  get ben(): Account {
    return this.accounts[1];
  }

  /** Returns a new token, as a sign-in does. */
  signIn(account: Account, seconds = SESSION_S): string {
    // The token has the three-part shape of a JWT, but its last part is a fixed word and isn't
    // checked. What counts is the entry in `sessions` and the expiry time. Passing zero or
    // negative `seconds` gives a token that has already expired, which lets a test try that case
    // without waiting.
    const claims = {
      exp: Math.floor(Date.now() / 1000) + seconds,
      user_info: { id: account.id, email: account.email },
      serial: this.signIns++,
    };
    const token = ['{"alg":"none"}', JSON.stringify(claims), 'signature']
      .map((part) => Buffer.from(part).toString('base64url'))
      .join('.');
    this.sessions.set(token, account);
    return token;
  }

  /** Invalidates all tokens issued so far. */
  revokeTokens(): void {
    this.sessions.clear();
  }

  /** Sends a notification to every phone that has registered with the cloud. */
  notify(notification: { title: string; body: string; data?: object }): void {
    // A phone gets the message only if the same id has both registered through add-token and
    // opened `/push`. Ids without a stream are skipped, and nothing is stored for later. The blank
    // line at the end completes a server-sent event; without it the client would keep waiting for
    // more.
    for (const id of this.pushIds)
      this.pushStreams.get(id)?.write(`data: ${JSON.stringify(notification)}\n\n`);
  }

  protected stream({ path, query }: ReceivedRequest, response: ServerResponse): boolean {
    if (path !== '/push') return false;
    // Sends the headers at once, so that the phone sees an open stream before the first
    // notification. The response is never ended here, because `notify` writes to it later.
    response.writeHead(200, { 'Content-Type': 'text/event-stream' }).flushHeaders();
    this.pushStreams.set(query.id, response);
    return true;
  }

  protected getSocketRefusal(token: string): string | undefined {
    return this.findAccount(token) ? undefined : 'Token expired';
  }

  protected respond(request: ReceivedRequest): Answer {
    // Public routes come before the token check, since someone who signs in or registers has no
    // token yet.
    const publicRoute = publicRoutes[request.path];
    if (publicRoute) return publicRoute(this, request);
    const account = this.findAccount(String(request.headers.token ?? ''));
    if (!account) return createRefusal(401, 'Your request was made with invalid credentials.');
    const route = routes[request.path];
    if (route) return route(this, request, account);
    // Ids are compared as text, so 95 and '95' name the same home. A body without a home id
    // matches none and ends in the 404 answer, as does a path that the home doesn't know.
    const home = this.homes.find(({ id }) => String(id) === String(request.body?.homeid));
    return home?.respond(request.path, request.body) ?? createRefusal(404, `No ${request.path}`);
  }

  private findAccount(token: string): Account | undefined {
    // The lookup comes before the decoding, so only tokens made by `signIn` are parsed. An unknown
    // or revoked token ends here.
    const account = this.sessions.get(token);
    if (!account) return undefined;
    const { exp } = JSON.parse(Buffer.from(token.split('.')[1], 'base64url').toString());
    // Expiry is exclusive: a token whose `exp` is 1,700,000,060 is already refused at exactly that
    // second.
    return exp > Date.now() / 1000 ? account : undefined;
  }
}

const publicRoutes: Record<string, (cloud: FakeCloud, request: ReceivedRequest) => Answer> = {
  '/site/login': (cloud, { body }) => {
    // Either field identifies the account. One that the body lacks is undefined and equals no
    // stored text, so signing in by phone can't match on the email address.
    const account = cloud.accounts.find(
      ({ email, phone }) => email === body.email || phone === body.phonenumber,
    );
    if (!account) return createRefusal(309, 'Account does not exist');
    if (account.password !== body.password) return createRefusal(309, 'Incorrect password');
    return ok({ access_token: cloud.signIn(account) });
  },

  '/site/register': ({ accounts, unconfirmedAccounts }, { body }) => {
    if (accounts.some(({ email }) => email === body.email))
      return createRefusal(309, 'Account already exists');
    // Stored under the email address, or else the phone number. The confirmation must send the
    // same one to find the password.
    unconfirmedAccounts.set(body.email ?? body.phonenumber, body.password);
    return ok({});
  },
  '/site/register-get-verify-code': () => ok(),
  '/site/register-confirm': ({ accounts, unconfirmedAccounts }, { body }) => {
    const name = body.email ?? body.phonenumber;
    const password = unconfirmedAccounts.get(name);
    if (!password || body.verify_code !== VERIFY_CODE) return createRefusal(309, 'Wrong code');
    // With the three sample accounts, the first registration gets id 103 and the next one 104,
    // apart from the sample ids 7 to 9.
    const id = 100 + accounts.length;
    accounts.push({ id, name, email: body.email ?? '', phone: body.phonenumber ?? '', password });
    return ok();
  },

  // Endpoints of other services, which the map and the phones' notifications use.
  '/maps/api/geocode/json': (_cloud, { query }) => ({
    results: [
      { formatted_address: `${query.address}, Hanoi`, geometry: { location: { lat: 21.03, lng: 105.85 } } },
    ],
  }),
  '/maps/api/place/nearbysearch/json': (_cloud, { query }) => {
    // The found place lies exactly at the requested position. For "21.03,105.85" its name is
    // "House at 21.0".
    const [lat, lng] = query.location.split(',').map(Number);
    return {
      results: [{ id: 'lake', name: `House at ${lat.toFixed(1)}`, geometry: { location: { lat, lng } } }],
    };
  },
  '/maps/api/timezone/json': () => ({ timeZoneId: 'Asia/Ho_Chi_Minh' }),
  '/--/api/v2/push/getExpoPushToken': (_cloud, { body }) => ({
    data: { expoPushToken: `push to ${body.deviceToken}` },
  }),

  '/customer/forgot-pass-by-email': ({ accounts }, { query }) =>
    accounts.some(({ email }) => email === query.email) ? ok() : createRefusal(309, 'Account does not exist'),
  '/customer/forgot-pass-confirm-by-email': ({ accounts }, { body }) =>
    body.verify_code === VERIFY_CODE
      ? ok({ customer_id: accounts.find(({ email }) => email === body.email)?.id })
      : createRefusal(309, 'Wrong code'),
  '/customer/reset-pass': ({ accounts }, { body }) => {
    // Last step of a password reset: the id comes from the answer to forgot-pass-confirm-by-email,
    // and the code is checked once more.
    const account = accounts.find(({ id }) => id === body.customer_id);
    if (!account || body.verify_code !== VERIFY_CODE) return createRefusal(309, 'Wrong code');
    account.password = body.password;
    return ok();
  },
};

const routes: Record<string, (cloud: FakeCloud, request: ReceivedRequest, account: Account) => Answer> = {
  '/customer/info': (_cloud, _request, { password, ...profile }) =>
    ok({ ...profile, is_active: 1, verify_email: 1, voice_active: 0 }),

  '/customer/change-pass': (_cloud, { body }, account) => {
    if (account.password !== body.password_old) return createRefusal(309, 'Incorrect password');
    // The session holds the same object as `accounts`, so the next sign-in checks the new
    // password, while tokens already issued go on working.
    account.password = body.password_new;
    return ok();
  },

  '/customer/check-info': ({ accounts }, { query }) => {
    const found = accounts.find(({ email, phone }) => email === query.email || phone === query.phone);
    return found ? ok({ userid: found.id }) : createRefusal(309, 'Account does not exist');
  },

  '/customer/update-pin-code': ({ homes }, { body }, { id }) => {
    for (const home of homes) {
      // Only homes that the account administers are changed; others are passed over. With `is_new`
      // set, the old PIN isn't compared, as for a first PIN.
      const user = home.config.users.find(({ userid, admin }) => userid === id && admin === 1);
      if (user && !body.is_new && user.pin !== body.old_pin_code) return createRefusal(309, 'Incorrect PIN');
      if (user) home.edit('users', [{ userid: id, pin: body.new_pin_code }]);
    }
    return ok();
  },

  '/customer-map-device/add-token': ({ pushIds }, { body }) => {
    pushIds.add(body.token);
    return ok();
  },
  '/customer-map-device/delete-token': ({ pushIds }, { body }) => {
    pushIds.delete(body.token);
    return ok();
  },

  '/home/list-by-user': ({ homes }, _request, account) =>
    ok(homes.map((home) => toHomeRecord(home, account))),

  '/home/add-home': (cloud, { body }, account) => {
    // The number of homes is read before the new one is added: with only the sample home present,
    // the id is 501.
    const home = cloud.addHome(new FakeHome(500 + cloud.homes.length, body.name));
    home.details = body;
    // A new home starts without hubs, so a test can go through adding one.
    home.config.hcs = [];
    return ok(toHomeRecord(home, account));
  },
  '/home/edit-home': ({ homes }, { body }) => {
    const home = homes.find(({ id }) => id === body.home_id);
    if (!home) return createRefusal(404, 'No such home');
    // Merges the changes, so fields that the request leaves out keep their values.
    home.details = { ...home.details, ...body };
    return ok();
  },
  '/home/delete-home': () => ok(),
  '/home/delete-home-confirm': ({ homes }, { body }, account) => {
    // The home is removed only here, not by delete-home. It takes the requester's own email
    // address and the code.
    const index = homes.findIndex(({ id }) => id === body.home_id);
    if (index < 0 || body.email !== account.email || body.verify_code !== VERIFY_CODE)
      return createRefusal(309, 'Wrong code');
    homes.splice(index, 1);
    return ok();
  },

  ...hubMaintenanceRoutes,

  '/home-status/get-status-hcs': ({ homes }, { query }) => {
    const home = homes.find(({ id }) => String(id) === query.home_id);
    return ok(home?.config.hcs.map(({ mac }) => ({ mac, is_connect_local: 1, is_connect_cloud: 1 })));
  },

  '/log/log-device': ({ homes }, { body }) => {
    const home = homes.find(({ id }) => String(id) === String(body.home_id));
    const log = home?.log.filter(({ devid }) => devid === body.device_id) ?? [];
    // Pages count from 1. With a page size of 20, page 2 starts at entry 20, and a log of 45
    // entries has 3 pages, the last with 5.
    const start = (body.page - 1) * body.page_size;
    return ok({
      data: log.slice(start, start + body.page_size),
      totalPage: Math.ceil(log.length / body.page_size),
    });
  },

  '/ir-template/list-device-type': () => ok(['IR_TV', 'IR_AC', 'IR_FAN', 'IR_STB', 'IR_DVD']),
  '/ir-template/list-manufacture': () => ok(['Zeta', 'lumo', 'Lark', '3M', 'Élan', 'Aero']),
  '/ir-template/get-ir-data-by-keys': (_cloud, { query }) => ok(createCodeSets(query)),

  '/notify/list': ({ notifications }, { query }) => {
    // Query values arrive as text and must be converted before calculating. Without them, the
    // first 30 notifications are returned.
    const size = Number(query.size ?? 30);
    const start = (Number(query.page ?? 1) - 1) * size;
    const content = notifications.slice(start, start + size);
    return ok({ content, totalPages: Math.ceil(notifications.length / size) });
  },

  '/notify/is-read': ({ notifications }, { body }) => {
    for (const notification of notifications)
      if (body.ids.length === 0 || body.ids.includes(notification.id)) notification.is_read = body.is_read;
    return ok();
  },
};

/** Returns two code sets for a kind of remote. Except for air conditioners, the second set lacks a button. */
const createCodeSets = ({ device_type, manufacture }: Record<string, string>) =>
  ['M-1', 'M-2'].map((model, index) => ({
    device_type,
    manufacture,
    model,
    rule_id: 300 + index,
    length: 8,
    ...(device_type === 'IR_AC'
      ? { cmd_rule: `'A${index}-' + $_pow + '-' + $_mod + '-' + $_fa + '-' + $_tem + '-' + $_swi` }
      : { ir_code: Object.fromEntries(createIrCodes(device_type).slice(index)) }),
  }));

/**
 * Gives each button a distinct hexadecimal code in key order: the first is '1000' and the eleventh
 * '100A'. Kinds other than fans get the TV and set-top box buttons together, with shared keys
 * once. `createCodeSets` cuts off the first entry for its second set, so the key order decides
 * which button is missing there.
 */
const createIrCodes = (kind: string): [string, string][] =>
  Object.keys(kind === 'IR_FAN' ? IRV2_ID_FAN : { ...IRV2_ID_TV, ...IRV2_ID_STB }).map((key, index) => [
    key,
    (0x1000 + index).toString(16).toUpperCase(),
  ]);

/**
 * Describes a home as one account sees it: `is_admin` comes from that account's entry among the
 * home's users and is 0 without one. `details` is spread last on purpose, so an edited name
 * replaces the one the home was created with.
 */
const toHomeRecord = ({ id, name, token_key, config, details }: FakeHome, account: Account): HomeRecord => ({
  id,
  name,
  token_key,
  domain: `home-${id}`,
  is_admin: config.users.find(({ userid }) => userid === account.id)?.admin ?? 0,
  is_connect: true,
  hc_auto_ota: 1,
  hcs: config.hcs,
  ...details,
});
