import { fetchUncached } from './fetchUncached.web';

test('a browser sends no password to the server that hosts the app if the build has no cloud', async () => {
  const send = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const request = { method: 'POST' as const, headers: {}, body: '{"password":"secret"}' };
  await expect(fetchUncached('/site/login', request)).rejects.toThrow('no server');
  expect(send).not.toHaveBeenCalled();
  await fetchUncached('HTTPS://cloud.example/site/login', request);
  expect(send).toHaveBeenCalled();
});
