/*
 * Plays the hub in two parts: an HTTPS login service that trades credentials for a token and the
 * token for a secret, and an MQTT broker whose outgoing topics contain that secret. Incoming
 * messages are wrapped in an envelope and handed to the shared home. The home's changes come back
 * through the registered peer and are published, so an app sees the effect of a command as a
 * separate message. Requests about versions are answered here, without `respond`.
 */
import { settings } from '@/platform/environment/settings';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { HcMessage } from '@/store/types';
import type { FakeHome } from './fakeHome';
import { FakeMqttHub, type ReceivedMessage } from './fakeMqttHub';
import { redirectAddress } from './hubAddress';
import { hubCertificate } from './hubCertificate';
import { type Answer, createRefusal, ok, Peer, type ReceivedRequest } from './peer';

const SECRET = 'local-secret';
const LOGIN_TOKEN = 'login-token';

/** The hub's login service. It responds with a secret that is part of the names of the MQTT topics. */
class LoginService extends Peer {
  constructor(private readonly homeToken: string) {
    super();
  }

  open = () => this.listen(0, { certificate: hubCertificate });

  protected getSocketRefusal = () => undefined;

  protected respond({ path, headers, body }: ReceivedRequest): Answer {
    const { username, password } = settings.hubSetup;
    if (path === '/user/login' && body.username === username && body.password === password)
      return ok({ token: LOGIN_TOKEN });
    if (path === '/user/authen' && headers.token === LOGIN_TOKEN && body.token_key === this.homeToken)
      return ok({ topics: [], local_secret: SECRET });
    return createRefusal(401);
  }
}

/** A G1 hub. It uses the same messages as later hubs, but over MQTT. */
export class FakeG1Hub extends FakeMqttHub {
  readonly logins: LoginService;
  private stopRedirectingLogins = () => {};

  private constructor(private readonly home: FakeHome) {
    super();
    this.logins = new LoginService(home.token_key);
    home.addPeer({
      push: (event, message) => {
        // The home pushes `{ homeid, payload }`, but the topics carry the bare message, so the
        // wrapper is removed here. Other events are dropped.
        if (event === 'status' || event === 'config')
          this.publishMessage(event, (message as { payload: HcMessage }).payload);
      },
    });
  }

  static async start(home: FakeHome): Promise<FakeG1Hub> {
    const hub = new FakeG1Hub(home);
    const { ip } = home.config.hcs[0];
    // The port is known only once the login service listens, so `open` must finish before the
    // redirection can be set.
    hub.stopRedirectingLogins = redirectAddress(`${ip}:3001`, await hub.logins.open());
    await hub.start(`${ip}:38883`);
    return hub;
  }

  override async stop(): Promise<void> {
    await Promise.all([super.stop(), this.logins.stop()]);
    this.stopRedirectingLogins();
  }

  publishMessage(channel: 'status' | 'config', message: HcMessage): void {
    this.publish(`client/mobile/${SECRET}/${channel}`, message);
  }

  protected handleMessage({ topic, message }: ReceivedMessage): void {
    const { cmd, objects, reqid } = message as HcMessage;
    const [{ type, data }] = objects;
    const envelope = { homeid: this.home.id, payload: message };
    if (topic.endsWith('/control')) {
      // The returned answer is dropped, even if it is a refusal. Results reach the app only
      // through the home's pushes.
      if (cmd === 'set') this.home.respond(API_TYPES.PUSH_CONFTROL, envelope);
      return;
    }
    if (type !== 'versions') this.home.respond(API_TYPES.PUSH_CONFIG, envelope);
    else if (cmd === 'get')
      this.publishMessage('config', {
        cmd: 'response',
        reqid,
        objects: [{ type, data: [this.home.versions] }],
      });
    else this.sendOutdatedRecords(data[0]);
  }

  /**
   * Publishes the full list of each type whose version differs from the app's. If the app sends `{
   * devices: 1, rooms: 1 }` and the home has devices at 2 and rooms at 1, only the devices are
   * sent. Types that the app doesn't mention are skipped.
   */
  private sendOutdatedRecords(appVersions: Record<string, number>): void {
    for (const [type, data] of Object.entries(this.home.config)) {
      const versions = this.home.versions[type];
      if (type in appVersions && appVersions[type] !== versions)
        this.publishMessage('config', { cmd: 'sync', objects: [{ type, data, versions }] });
    }
  }
}
