import { fetchFromMapsService } from './fetchFromMapsService';

test('sends no request in a build without a maps service', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue({ json: async () => ({}) } as Response);
  await expect(fetchFromMapsService('timezone', { location: '21.03,105.85' })).rejects.toThrow();
  expect(fetch).not.toHaveBeenCalled();
});
