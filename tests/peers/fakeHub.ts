/*
 * Serves one home over two listeners, one with sockets and one with a certificate, both redirected
 * from the first entry in `hcs`. Requests and sockets must carry the home's token. The home then
 * answers the requests, and its changes reach the sockets because the hub is registered as its
 * peer.
 */
import type { FakeHome } from './fakeHome';
import { redirectAddress } from './hubAddress';
import { hubCertificate } from './hubCertificate';
import { type Answer, createRefusal, Peer, type ReceivedRequest } from './peer';

/** A V2 hub on the local network, at the address of the home's master hub. */
export class FakeHub extends Peer {
  private readonly redirections: (() => void)[] = [];

  private constructor(readonly home: FakeHome) {
    super();
    home.addPeer(this);
  }

  static async start(home: FakeHome): Promise<FakeHub> {
    const hub = new FakeHub(home);
    const ip = home.config.hcs[0].ip;
    hub.redirections.push(
      redirectAddress(`${ip}:8009`, await hub.listen(0, { hasSockets: true })),
      redirectAddress(`${ip}:89`, await hub.listen(0, { certificate: hubCertificate })),
    );
    return hub;
  }

  override async stop(): Promise<void> {
    await super.stop();
    for (const stopRedirecting of this.redirections) stopRedirecting();
  }

  protected getSocketRefusal(token: string): string | undefined {
    return token === this.home.token_key ? undefined : 'Unauthorized';
  }

  protected respond({ path, headers, body }: ReceivedRequest): Answer {
    if (headers.token !== this.home.token_key) return createRefusal(401, 'Unauthorized');
    // The home returns undefined for paths it doesn't support, which becomes a 404 here. Its own
    // refusals pass through unchanged.
    return this.home.respond(path, body) ?? createRefusal(404, `No ${path}`);
  }
}
