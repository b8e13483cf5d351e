import { App } from './app';

// Each screen slides in, and the machine may be busy.
jest.setTimeout(30_000);

let app: App;
beforeAll(async () => {
  app = await App.start();
});
afterAll(() => app.stop());

test("the browser's back button goes one screen back, and out of the app from the first", async () => {
  const page = await app.open();
  const demo = page.getByText('Demo mode');
  await page.getByText('Register').click();
  await demo.waitFor({ state: 'hidden' });
  await page.goBack();
  await demo.waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});

test('a banner tells when the network goes and comes', async () => {
  const page = await app.open();
  await page.getByText('Demo mode').waitFor();
  await page.context().setOffline(true);
  await page.getByText('Oops, no Internet Connection').waitFor();
  await page.context().setOffline(false);
  await page.getByText('Internet connected').waitFor();
});
