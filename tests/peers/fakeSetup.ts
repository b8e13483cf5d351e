/*
 * Serves fixed JSON replies of a hub or a speaker at one device address. `start` opens a free
 * local port first and redirects the address to it only once that port listens. The login reply
 * carries the token that `respond` expects in the `token` header of later requests, so a client
 * has to log in first.
 */
import { redirectAddress } from './hubAddress';
import { hubCertificate } from './hubCertificate';
import { type Answer, createRefusal, ok, Peer, type ReceivedRequest } from './peer';
import { HUB_MAC } from './sampleHome';

const ADDRESS = '192.168.150.1:3001';
const TOKEN = 'setup-token';
const SSID = 'Home Wi-Fi';

const responses = {
  hub: {
    '/user/login': {
      token: TOKEN,
      mac: HUB_MAC,
      timezone: '+07:00',
      gateway: '192.168.1.1',
      ip: '192.168.1.2',
    },
    '/wifi/list': [{ name: SSID, signal: 80 }],
    '/wifi/config': { authorized_code: HUB_MAC, network_session_config: 'session' },
    '/device/config-lan': { authorized_code: HUB_MAC, network_session_config: 'session' },
    '/device/config-3g': { authorized_code: HUB_MAC, network_session_config: 'session' },
  },
  speaker: {
    '/login': { access_token: TOKEN },
    '/device/config': { WORKING_MODE: 'normal' },
    '/device/info': { macAddr: '02:00:00:00:00:77' },
    '/tesso': { volume: 50 },
    '/network/wifi/bss': [{ ssid: SSID, signal: 80 }],
    '/network/wifi/sta': {},
  },
};

/** A hub or a voice speaker in set-up mode, with the phone connected to its access point. */
export class FakeSetup extends Peer {
  private stopRedirecting = () => {};

  private constructor(private readonly responses: Record<string, unknown>) {
    super();
  }

  static async start(kind: keyof typeof responses): Promise<FakeSetup> {
    const setup = new FakeSetup(responses[kind]);
    const certificate = kind === 'hub' ? hubCertificate : undefined;
    // Both kinds share this address, so a second set-up started before the first one stops takes
    // over its redirect.
    setup.stopRedirecting = redirectAddress(ADDRESS, await setup.listen(0, { certificate }));
    return setup;
  }

  /** Makes the device unreachable, as if the phone had left the device's access point. */
  override async stop(): Promise<void> {
    // Ports close first, so that connections made meanwhile still go to the local port, not to the
    // real address.
    await super.stop();
    this.stopRedirecting();
  }

  protected getSocketRefusal = () => 'No links here';

  protected respond({ path, headers }: ReceivedRequest): Answer {
    // Both `/user/login` and `/login` pass without a token, because they are what hands it out.
    if (!path.endsWith('/login') && headers.token !== TOKEN) return createRefusal(401, 'Unauthorized');
    return path in this.responses ? ok(this.responses[path]) : createRefusal(404, `No ${path}`);
  }
}
