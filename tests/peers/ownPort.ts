import { createServer } from 'node:net';

/** Below the ports that systems hand out. */
const FIRST = 12_000;
const PORTS = 20_000;
/** Tests run side by side: this keeps processes with neighbouring ids some hundred ports apart. */
const SCATTER = 7919;
let next = (process.pid * SCATTER) % PORTS;

/** A free port for a peer that goes offline: nobody is given it before the peer comes back. */
export async function ownPort(): Promise<number> {
  const port = FIRST + next;
  next = (next + 1) % PORTS;
  return (await isFree(port)) ? port : ownPort();
}

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });
