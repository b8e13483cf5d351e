import { createServer } from 'node:net';

/** Start of a range below the ports that operating systems assign themselves. */
const FIRST = 12_000;
const PORTS = 20_000;
/** Tests run in parallel. This keeps the ports of processes with neighbouring ids far apart. */
const SCATTER = 7919;
let next = (process.pid * SCATTER) % PORTS;

/** Returns a free port for a peer that may go offline. The system assigns it to no other process meanwhile. */
export async function findFreePort(): Promise<number> {
  const port = FIRST + next;
  next = (next + 1) % PORTS;
  return (await isFree(port)) ? port : findFreePort();
}

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });
