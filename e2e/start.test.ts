import { App } from './app';

let app: App;
beforeAll(async () => {
  app = await App.start();
});
afterAll(() => app.stop());

test('the app opens with its ribbon', async () => {
  const page = await app.open();
  await page.getByText('ZELK', { exact: true }).waitFor();
});
