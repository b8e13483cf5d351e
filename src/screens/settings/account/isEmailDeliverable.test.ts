import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { settings } from '@/platform/environment/settings';
import { isEmailDeliverable } from './isEmailDeliverable';

const asked: (string | undefined)[] = [];
let answer = { status: 200, body: '' };
const service = createServer(({ url }, response) => {
  asked.push(url);
  response.writeHead(answer.status).end(answer.body);
});

beforeAll(async () => {
  await new Promise<void>((resolve) => service.listen(0, '127.0.0.1', resolve));
  settings.emailCheckUrl = `http://127.0.0.1:${(service.address() as AddressInfo).port}`;
  settings.emailCheckKey = 'secret-key';
});
afterAll(() => service.close());

test.each([
  [200, '{"status":1}', true],
  [200, '{"status":-1}', true],
  [200, '{"status":0}', false],
  [402, 'Payment required', true],
  [402, '{"status":0}', false],
  [401, '{"message":"Unknown key"}', true],
  [500, 'Oops', true],
])('with the response %i %s it returns %s', async (status, body, isFine) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  answer = { status, body };
  expect(await isEmailDeliverable('anna@example.com')).toBe(isFine);
  expect(asked.at(-1)).toBe('/api/v1/secret-key/verify/anna@example.com');
  expect(JSON.stringify(warn.mock.calls)).not.toContain('secret-key');
});
