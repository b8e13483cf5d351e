import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchJson } from './fetchJson';

test('aborts the request when the service does not respond in time', async () => {
  const service = createServer().listen(0, '127.0.0.1');
  await once(service, 'listening');
  const result = fetchJson(`http://127.0.0.1:${(service.address() as AddressInfo).port}`, 200);
  const [, response] = await once(service, 'request');
  await Promise.all([expect(result).rejects.toThrow(), once(response, 'close')]);
  service.close();
});
