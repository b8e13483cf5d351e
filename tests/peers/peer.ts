import { createServer, type IncomingMessage, type RequestListener, type ServerResponse } from 'node:http';
import { createServer as createSecureServer } from 'node:https';
import type { Socket as Connection } from 'node:net';
import { type Socket, Server as SocketServer } from 'socket.io';
import { findFreePort } from './findFreePort';
import { pause } from './waitUntil';

export interface ReceivedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: IncomingMessage['headers'];
  // biome-ignore lint/suspicious/noExplicitAny: tests look straight into what was sent
  body: any;
}

/** Leaves the request without a response. */
export const NO_RESPONSE = Symbol('no response');
/** Closes the connection without a response. */
export const HANG_UP = Symbol('hang up');

/** Strings are sent unchanged, objects as JSON. */
export type Answer = object | string | typeof NO_RESPONSE | typeof HANG_UP;
export type Answerer = Answer | ((request: ReceivedRequest) => Answer | Promise<Answer>);

export const ok = (data: unknown = {}) => ({ success: true, statusCode: 200, data });
export const createRefusal = (statusCode: number, message?: string) => ({
  success: false,
  statusCode,
  message,
});

/** Long, so that sockets don't time out when a test advances the clock. */
const PING_MS = 3_600_000;
/**
 * `settle` resolves after this many pauses in a row without a new request. A single long pause isn't enough, because a
 * busy machine may run the app only once during a pause.
 */
const QUIET = { turns: 6, ms: 4 };

/** Number of requests that await a response from any peer, except those that a test holds back. */
let pendingCount = 0;
export const hasPendingRequests = () => pendingCount > 0;

/**
 * Base class of the fake cloud and the fake hubs: local servers for JSON requests and Socket.IO connections. They
 * record everything that they receive, and can simulate failures.
 */
export abstract class Peer {
  /** Every request so far, oldest first. */
  readonly requests: ReceivedRequest[] = [];
  /** Every event received from a socket, oldest first. */
  readonly events: { event: string; data: unknown }[] = [];
  private readonly replacements = new Map<string, { answer: Answerer; times: number }>();
  private readonly ports: ServerPort[] = [];
  protected readonly sockets = new SocketServer({ cors: { origin: '*' }, pingInterval: PING_MS });

  constructor() {
    this.sockets.on('connection', (socket) => this.handleSocket(socket));
  }

  /** Returns the peer's regular response to a request. */
  protected abstract respond(request: ReceivedRequest): Answer | Promise<Answer>;
  /** Handles a request for an event stream, whose response stays open. Returns false for all other requests. */
  protected stream(_request: ReceivedRequest, _response: ServerResponse): boolean {
    return false;
  }
  /** Returns why a socket with this token is refused, or undefined to accept it. */
  protected abstract getSocketRefusal(token: string): string | undefined;

  /** Replaces the peer's response for a path, permanently or for a number of requests. */
  answer(path: string, answer: Answerer, times = Number.POSITIVE_INFINITY): void {
    this.replacements.set(path, { answer, times });
  }

  /**
   * Holds back requests to the path until the returned function is called. Then they get the given response, or the
   * regular one.
   */
  hold(path: string, answer?: Answer): () => void {
    let release = () => {};
    const released = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.answer(path, async (request) => {
      pendingCount -= 1;
      await released;
      pendingCount += 1;
      return answer ?? this.respond(request);
    });
    return () => {
      this.replacements.delete(path);
      release();
    };
  }

  /** Waits until every request has a response and no new one arrives for a moment. */
  async settle(): Promise<void> {
    let count = this.requests.length;
    for (let quietTurns = 0; quietTurns < QUIET.turns; quietTurns++) {
      await pause(QUIET.ms);
      if (hasPendingRequests() || count !== this.requests.length) quietTurns = -1;
      count = this.requests.length;
    }
  }

  /** The bodies that were sent to a path, oldest first. */
  // biome-ignore lint/suspicious/noExplicitAny: tests look straight into what was sent
  sentTo(path: string): any[] {
    return this.requests.filter((request) => request.path === path).map(({ body }) => body);
  }

  /** Sends an event to all sockets, or only to those in a Socket.IO room. */
  push(event: string, message: unknown, room?: unknown): void {
    (room === undefined ? this.sockets : this.sockets.to(String(room))).emit(event, message);
  }

  /** Drops all connections. Clients may reconnect at once. */
  dropConnections(): void {
    for (const socket of this.sockets.sockets.sockets.values()) socket.conn.close();
  }

  /** Disconnects all sockets. The client library doesn't reconnect after that, so the app has to. */
  disconnectSockets(): void {
    this.sockets.disconnectSockets();
  }

  /** Closes all ports and connections, as if the peer had lost its network. */
  async goOffline(): Promise<void> {
    await Promise.all(this.ports.map((serverPort) => serverPort.close()));
  }

  /** Opens the same ports again. */
  async goOnline(): Promise<void> {
    await Promise.all(this.ports.map((serverPort) => serverPort.open()));
  }

  async stop(): Promise<void> {
    await this.goOffline();
    this.sockets.disconnectSockets(true);
  }

  /**
   * Opens a port for requests, and for sockets if `hasSockets` is set. With 0, a free port is chosen. Resolves to the
   * port.
   */
  protected async listen(
    port: number,
    options: { hasSockets?: boolean; certificate?: object },
  ): Promise<number> {
    const handle: RequestListener = (request, response) => {
      pendingCount += 1;
      this.handle(request, response)
        .catch((error) => response.end(JSON.stringify(createRefusal(500, `${error}`))))
        .finally(() => {
          pendingCount -= 1;
        });
    };
    const { certificate } = options;
    const server = certificate ? createSecureServer(certificate, handle) : createServer(handle);
    if (options.hasSockets) this.sockets.attach(server);
    const serverPort = new ServerPort(server, port);
    this.ports.push(serverPort);
    return serverPort.open();
  }

  private handleSocket(socket: Socket): void {
    socket.onAny((event, data) => this.events.push({ event, data }));
    const reason = this.getSocketRefusal(String(socket.handshake.query.auth_token ?? ''));
    if (reason) {
      socket.emit('error', { message: reason });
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
    const answer = await this.getResponse(request);
    if (answer === NO_RESPONSE) return;
    if (answer === HANG_UP) {
      incoming.socket.destroy();
      return;
    }
    response.setHeader('Content-Type', 'application/json');
    response.end(typeof answer === 'string' ? answer : JSON.stringify(answer));
  }

  private getResponse(request: ReceivedRequest): Answer | Promise<Answer> {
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
class ServerPort {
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
    this.port ||= await findFreePort();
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
