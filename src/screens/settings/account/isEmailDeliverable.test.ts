import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { settings } from '@/platform/environment/settings';
import { isEmailDeliverable } from './isEmailDeliverable';

const requestedUrls: (string | undefined)[] = [];
let mockResponse = { status: 200, body: '' };
const service = createServer(({ url }, response) => {
  requestedUrls.push(url);
  response.writeHead(mockResponse.status).end(mockResponse.body);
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
])(
  'after the response %i %s, an email address counts as deliverable: %s',
  async (status, body, isDeliverable) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    mockResponse = { status, body };
    expect(await isEmailDeliverable('anna@example.com')).toBe(isDeliverable);
    expect(requestedUrls.at(-1)).toBe('/api/v1/secret-key/verify/anna@example.com');
    expect(JSON.stringify(warn.mock.calls)).not.toContain('secret-key');
  },
);
