import { createServer, type IncomingMessage, type RequestListener, type ServerResponse } from 'node:http';
import { createServer as createSecureServer } from 'node:https';
import type { Socket as Connection } from 'node:net';
import { type Socket, Server as SocketServer } from 'socket.io';
import { ownPort } from './ownPort';
import { pause } from './until';

export interface ReceivedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingMessage['headers'];
  // biome-ignore lint/suspicious/noExplicitAny: tests look straight into what was sent
  body: any;
}

/** The request is never answered. */
export const SILENCE = Symbol('silence');
/** The connection breaks instead of an answer. */
export const HANG_UP = Symbol('hang up');

/** A text is sent as it stands, anything else as JSON. */
export type Answer = object | string | typeof SILENCE | typeof HANG_UP;
export type Answerer = Answer | ((request: ReceivedRequest) => Answer | Promise<Answer>);

export const ok = (data: unknown = {}) => ({ success: true, statusCode: 200, data });
export const refusal = (statusCode: number, message?: string) => ({ success: false, statusCode, message });

/** Far apart, so that a test can move the clock without the links noticing. */
const PING_MS = 3_600_000;
/** On a busy machine one long pause may hold a single turn of the app's, so these are several short ones. */
const QUIET = { turns: 6, ms: 4 };

/** How many requests are being answered, by any peer, without those that a test holds back. */
let unanswered = 0;
export const isAnswering = () => unanswered > 0;

/**
 * What the fake cloud and the fake hub have in common: JSON requests and Socket.IO links on loopback, a record of
 * all they received, and ways to misbehave.
 */
export abstract class Peer {
  /** Every request so far, oldest first. */
  readonly requests: ReceivedRequest[] = [];
  /** Every event that a link sent, oldest first. */
  readonly events: { event: string; data: unknown }[] = [];
  private readonly replacements = new Map<string, { answer: Answerer; times: number }>();
  private readonly listeners: Listener[] = [];
  protected readonly sockets = new SocketServer({ cors: { origin: '*' }, pingInterval: PING_MS });

  constructor() {
    this.sockets.on('connection', (socket) => this.welcome(socket));
  }

  /** The peer's own answer to a request. */
  protected abstract respond(request: ReceivedRequest): Answer | Promise<Answer>;
  /** Keeps the connection for messages that come later, if the request asks for that. */
  protected stream(_request: ReceivedRequest, _response: ServerResponse): boolean {
    return false;
  }
  /** Why a link with this token is turned away, if it is. */
  protected abstract refuseLink(token: string): string | undefined;

  /** Puts an answer in place of the peer's own, for good or for some times. */
  answer(path: string, answer: Answerer, times = Number.POSITIVE_INFINITY): void {
    this.replacements.set(path, { answer, times });
  }

  /** Keeps requests to the path waiting until the returned function is called; then they get the answer, if given. */
  hold(path: string, answer?: Answer): () => void {
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.answer(path, async (request) => {
      unanswered -= 1;
      await released;
      unanswered += 1;
      return answer ?? this.respond(request);
    });
    return () => {
      this.replacements.delete(path);
      release();
    };
  }

  /** Waits until every request is answered and nobody has asked for anything for a moment. */
  async settle(): Promise<void> {
    let count = this.requests.length;
    for (let quiet = 0; quiet < QUIET.turns; quiet++) {
      await pause(QUIET.ms);
      if (isAnswering() || count !== this.requests.length) quiet = -1;
      count = this.requests.length;
    }
  }

  /** The bodies that were sent to a path, oldest first. */
  // biome-ignore lint/suspicious/noExplicitAny: tests look straight into what was sent
  sentTo(path: string): any[] {
    return this.requests.filter((request) => request.path === path).map(({ body }) => body);
  }

  /** Sends an event to every link, or only to those in a room. */
  push(event: string, message: unknown, room?: unknown): void {
    (room === undefined ? this.sockets : this.sockets.to(String(room))).emit(event, message);
  }

  /** Breaks every link; the other side may connect again at once. */
  dropLinks(): void {
    for (const socket of this.sockets.sockets.sockets.values()) socket.conn.close();
  }

  /** Tells every link that this was all. */
  endLinks(): void {
    this.sockets.disconnectSockets();
  }

  /** Vanishes from the network, in the middle of whatever is going on. */
  async goOffline(): Promise<void> {
    await Promise.all(this.listeners.map((listener) => listener.close()));
  }

  /** Is back at the same address. */
  async goOnline(): Promise<void> {
    await Promise.all(this.listeners.map((listener) => listener.open()));
  }

  async stop(): Promise<void> {
    await this.goOffline();
    this.sockets.disconnectSockets(true);
  }

  /** Opens a port for requests, links or both; 0 takes a free one. Returns the port. */
  protected async listen(port: number, serves: { links?: boolean; certificate?: object }): Promise<number> {
    const handle: RequestListener = (request, response) => {
      unanswered += 1;
      this.handle(request, response)
        .catch((error) => response.end(JSON.stringify(refusal(500, `${error}`))))
        .finally(() => {
          unanswered -= 1;
        });
    };
    const { certificate } = serves;
    const server = certificate ? createSecureServer(certificate, handle) : createServer(handle);
    if (serves.links) this.sockets.attach(server);
    const listener = new Listener(server, port);
    this.listeners.push(listener);
    return listener.open();
  }

  private welcome(socket: Socket): void {
    socket.onAny((event, data) => this.events.push({ event, data }));
    const refusal = this.refuseLink(String(socket.handshake.query.auth_token ?? ''));
    if (refusal) {
      socket.emit('error', { message: refusal });
      return;
    }
    socket.on('joinRoom', (rooms: unknown[]) => {
      void socket.join(rooms.map(String));
      socket.emit('joinRoom', true);
    });
    socket.on('leavingRoom', (rooms: unknown[]) => {
      for (const room of rooms) void socket.leave(String(room));
    });
    socket.emit('connected');
  }

  private async handle(incoming: IncomingMessage, response: ServerResponse): Promise<void> {
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.setHeader('Access-Control-Allow-Headers', '*, Authorization');
    response.setHeader('Access-Control-Allow-Methods', '*');
    if (incoming.method === 'OPTIONS') {
      response.end();
      return;
    }
    const request = await readRequest(incoming);
    this.requests.push(request);
    if (this.stream(request, response)) return;
    const answer = await this.answerTo(request);
    if (answer === SILENCE) return;
    if (answer === HANG_UP) {
      incoming.socket.destroy();
      return;
    }
    response.setHeader('Content-Type', 'application/json');
    response.end(typeof answer === 'string' ? answer : JSON.stringify(answer));
  }

  private answerTo(request: ReceivedRequest): Answer | Promise<Answer> {
    const replacement = this.replacements.get(request.path);
    if (!replacement) return this.respond(request);
    replacement.times -= 1;
    if (replacement.times <= 0) this.replacements.delete(request.path);
    return typeof replacement.answer === 'function' ? replacement.answer(request) : replacement.answer;
  }
}

async function readRequest(incoming: IncomingMessage): Promise<ReceivedRequest> {
  let text = '';
  for await (const chunk of incoming.setEncoding('utf8')) text += chunk;
  const address = new URL(incoming.url ?? '/', 'http://peer');
  return {
    method: incoming.method ?? '',
    path: address.pathname,
    query: Object.fromEntries(address.searchParams),
    headers: incoming.headers,
    body: text ? JSON.parse(text) : undefined,
  };
}

/** One port that can be closed and opened again. */
class Listener {
  private readonly connections = new Set<Connection>();

  constructor(
    private readonly server: ReturnType<typeof createServer>,
    private port: number,
  ) {
    server.on('connection', (connection: Connection) => {
      this.connections.add(connection);
      connection.on('close', () => this.connections.delete(connection));
    });
  }

  async open(): Promise<number> {
    this.port ||= await ownPort();
    await new Promise<void>((resolve, reject) => {
      this.server.once('error', reject);
      this.server.listen(this.port, '127.0.0.1', resolve);
    });
    return this.port;
  }

  async close(): Promise<void> {
    const closed = new Promise((resolve) => this.server.close(resolve));
    for (const connection of this.connections) connection.destroy();
    await closed;
  }
}
