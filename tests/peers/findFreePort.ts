import { createServer } from 'node:net';

/** Start of a range below the ephemeral ports, which the system assigns to programs that need any free port. */
const FIRST_PORT = 12_000;
const PORT_COUNT = 20_000;
/** Factor that keeps the ports of parallel test processes far apart, although their ids are close together. */
const PROCESS_STRIDE = 7919;
let next = (process.pid * PROCESS_STRIDE) % PORT_COUNT;

/**
 * Returns a free port. A peer can open the same port again after going offline, because the system doesn't assign ports
 * in this range to other programs.
 */
export async function findFreePort(): Promise<number> {
  const port = FIRST_PORT + next;
  next = (next + 1) % PORT_COUNT;
  return (await isFree(port)) ? port : findFreePort();
}

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });
