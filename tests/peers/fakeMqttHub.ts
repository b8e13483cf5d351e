import { createServer as createWebServer } from 'node:https';
import type { Socket } from 'node:net';
import { createServer } from 'node:tls';
import { Aedes } from 'aedes';
import { createWebSocketStream, WebSocketServer } from 'ws';
import { settings } from '@/platform/environment/settings';
import { findFreePort } from './findFreePort';
import { redirectAddress } from './hubAddress';
import { hubCertificate } from './hubCertificate';

export interface ReceivedMessage {
  topic: string;
  // biome-ignore lint/suspicious/noExplicitAny: tests look straight into what was sent
  message: any;
}

const UUID_LENGTH = 36;

/** A first-generation hub: an MQTT broker on the local network. Subclasses handle the messages. */
export abstract class FakeMqttHub {
  /** Every message that an app has sent, oldest first. */
  readonly messages: ReceivedMessage[] = [];
  /** Number of connections that were refused because of wrong credentials. */
  refusedConnections = 0;
  private readonly password = settings.hubBrokerPassword;
  private broker?: Aedes;
  private readonly connections = new Set<Socket>();
  private readonly redirections: (() => void)[] = [];
  port = 0;
  private readonly server;

  /** Browsers connect through WebSockets, phones directly. */
  constructor(isForBrowsers = false) {
    this.server = isForBrowsers ? createWebServer(hubCertificate) : createServer(hubCertificate);
    this.server.on('secureConnection', (connection: Socket) => {
      this.connections.add(connection);
      connection.on('close', () => this.connections.delete(connection));
      if (!isForBrowsers) this.broker?.handle(connection);
    });
    if (isForBrowsers)
      new WebSocketServer({ server: this.server as never, path: '/mqtt' }).on('connection', (socket) =>
        this.broker?.handle(createWebSocketStream(socket)),
      );
  }

  /** Starts the broker. The app reaches it at `address` ("ip:port"). */
  protected async start(address: string): Promise<void> {
    await this.goOnline();
    this.redirections.push(redirectAddress(address, this.port));
  }

  async goOnline(): Promise<void> {
    this.broker = await Aedes.createBroker({
      maxClientsIdLength: UUID_LENGTH,
      authenticate: (_client, username, password, done) => {
        const isAccepted = username === 'local' && password?.toString() === this.password;
        if (!isAccepted) this.refusedConnections += 1;
        done(null, isAccepted);
      },
    });
    this.broker.on('publish', ({ topic, payload }, client) => {
      if (!client) return;
      const message = { topic, message: JSON.parse(payload.toString()) };
      this.messages.push(message);
      this.handleMessage(message);
    });
    this.port ||= await findFreePort();
    await new Promise<void>((resolve) => this.server.listen(this.port, '127.0.0.1', resolve));
  }

  /** Closes the broker and all its connections, as if the hub had lost its network. */
  async goOffline(): Promise<void> {
    const closed = new Promise((resolve) => this.server.close(resolve));
    for (const connection of this.connections) connection.destroy();
    await closed;
    await new Promise<void>((resolve) => this.broker?.close(resolve));
  }

  async stop(): Promise<void> {
    await this.goOffline();
    for (const stopRedirecting of this.redirections) stopRedirecting();
  }

  protected abstract handleMessage(message: ReceivedMessage): void;

  publish(topic: string, message: object): void {
    const packet = {
      cmd: 'publish',
      topic,
      payload: JSON.stringify(message),
      qos: 0,
      retain: false,
      dup: false,
    };
    this.broker?.publish(packet as never, () => {});
  }
}
