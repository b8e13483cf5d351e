import { Socket } from 'node:net';

/**
 * Local ports by the hub address that they replace. The app connects to fixed ports of a hub, such as 89, which only
 * administrators can open. Fake hubs therefore use free ports, and connections of this process are redirected.
 */
const ports = new Map<string, number>();
const connect = Socket.prototype.connect;

interface Target {
  host?: string;
  port?: number;
}

function connectToHub(this: Socket, ...args: unknown[]): Socket {
  const first = args[0] as Target | [Target];
  const target = Array.isArray(first) ? first[0] : first;
  const port = ports.get(`${target.host}:${target.port}`);
  if (port) Object.assign(target, { host: '127.0.0.1', port });
  return connect.apply(this, args as Parameters<typeof connect>);
}

/** Redirects connections for `address` ("ip:port") to a local port until the returned function is called. */
export function redirectAddress(address: string, port: number): () => void {
  Socket.prototype.connect = connectToHub as typeof connect;
  ports.set(address, port);
  return () => {
    ports.delete(address);
    if (ports.size === 0) Socket.prototype.connect = connect;
  };
}
