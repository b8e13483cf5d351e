import { Socket } from 'node:net';

/**
 * The app reaches a hub at fixed ports, one of them open to the administrator only. So the fake hubs listen on free
 * ones, and this process connects to those whenever it means a hub's address.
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

/** Leads `address` ("ip:port") to a port on loopback until the returned function is called. */
export function leadTo(address: string, port: number): () => void {
  Socket.prototype.connect = connectToHub as typeof connect;
  ports.set(address, port);
  return () => {
    ports.delete(address);
    if (ports.size === 0) Socket.prototype.connect = connect;
  };
}
