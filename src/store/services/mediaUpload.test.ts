/*
 * Sends pictures through `UPLOAD` to a local HTTP server, which parses each form and keeps it in
 * `requests`. The tests share that list and the environment variables, so their order matters: the
 * first expects exactly one request, and the last loads the module anew without a server address.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

// Replaces the uploader with its web version.
jest.mock('@/platform/network/upload', () => jest.requireActual('@/platform/network/upload.web'));

const requests: { url?: string; key?: string | string[]; parts: File[] }[] = [];
const result = { success: true, statusCode: 200, data: { files: ['http://media/1.png'] } };
const host = createServer(async (request, response) => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
  // `Response` does the parsing of the form. It needs the request's own content type, because that
  // contains the boundary between the parts.
  const form = await new Response(Buffer.concat(chunks), { headers }).formData();
  const parts = form.getAll('UploadForm[files][]') as unknown as File[];
  requests.push({ url: request.url, key: request.headers['x-vesk-api-key'], parts });
  response.end(JSON.stringify(result));
});

let upload: typeof import('./mediaUpload').UPLOAD;
beforeAll(async () => {
  await new Promise<void>((resolve) => host.listen(0, '127.0.0.1', resolve));
  process.env.EXPO_PUBLIC_MEDIA_URL = `http://127.0.0.1:${(host.address() as AddressInfo).port}`;
  process.env.EXPO_PUBLIC_MEDIA_API_KEY = 'key';
  upload = require('./mediaUpload').UPLOAD;
});
afterAll(() => {
  // Ends connections that are still open, since `close` alone would wait for active ones.
  host.closeAllConnections();
  host.close();
});

test('uploads all pictures in one request', async () => {
  // A data URL contains the picture itself, so the first file arrives with the text "picture0".
  const files = ['my new house.png', 'b.png'].map((name, i) => ({ url: `data:image/png,picture${i}`, name }));
  await expect(upload(files)).resolves.toEqual(result);
  expect(requests).toHaveLength(1);
  const { url, key, parts } = requests[0];
  expect([url, key]).toEqual(['/site/upload', 'key']);
  expect(parts.map((part) => part.name)).toEqual(['my_new_house.png', 'b.png']);
  expect(await Promise.all(parts.map((part) => part.text()))).toEqual(['picture0', 'picture1']);
});

test('sends no request when there are no pictures', async () => {
  // Removes the request of the previous test, so that the count below covers only this one.
  requests.length = 0;
  await expect(upload([])).resolves.toMatchObject({ success: true, data: { files: [] } });
  expect(requests).toHaveLength(0);
});

test('pictures are not sent anywhere if the build has no media server', async () => {
  // Otherwise `require` would return the module that `beforeAll` has already loaded with the local
  // server's address.
  jest.resetModules();
  process.env.EXPO_PUBLIC_MEDIA_URL = '';
  const { UPLOAD } = require('./mediaUpload') as typeof import('./mediaUpload');
  await expect(UPLOAD({ url: 'data:image/png,picture', name: 'a.png' })).rejects.toThrow('no media server');
});
