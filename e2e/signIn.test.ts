import { FAKE_CLOUD_PORT } from '../scripts/build.mjs';
import { FakeCloud } from '../tests/peers/fakeCloud';
import { App } from './app';

let app: App;
let cloud: FakeCloud;
beforeAll(async () => {
  [app, cloud] = await Promise.all([App.start(), FakeCloud.start(FAKE_CLOUD_PORT)]);
});
afterAll(() => Promise.all([app.stop(), cloud.stop()]));

test('a wrong password shows what the cloud says, the right one leads to the homes', async () => {
  const page = await app.open();
  await page.getByText('Login with email?').click();
  await page.getByPlaceholder('Email').fill(cloud.anna.email);
  await page.getByPlaceholder('Email').press('Enter');
  await page.keyboard.type('wrong');
  await page.keyboard.press('Enter');
  await page.getByText('Incorrect password').waitFor();

  await page.getByPlaceholder('Password').fill(cloud.anna.password);
  await page.getByPlaceholder('Password').press('Enter');
  await page.getByText('Select Home').waitFor();
  await page.getByRole('button', { name: cloud.home.name }).waitFor();
}, 60_000);
