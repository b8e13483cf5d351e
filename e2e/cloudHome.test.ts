import { sampleDevice } from '../tests/peers/sampleHome';
import { appWithCloud, button } from './app';

const run = appWithCloud();

test('a wrong password shows what the cloud says, the right one leads to the homes and out again', async () => {
  const { app, cloud } = run;
  const page = await app.signIn({ ...cloud.anna, password: 'wrong' });
  await page.getByText('Incorrect password').waitFor();
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' });
  await page.getByPlaceholder('Password').fill(cloud.anna.password);
  await page.getByPlaceholder('Password').press('Enter');
  await button(page, cloud.home.name).waitFor();

  await button(page, 'Back').click();
  await button(page, 'OK').click();
  await page.getByText('Demo mode').waitFor();
});

test('a home does what its tiles say, tells what others did, and catches up after the cloud was gone', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await button(page, 'Lamp, Living room, Off').click();
  await button(page, 'Lamp, Living room, On').waitFor();
  expect(cloud.home.states.get(sampleDevice.lamp)).toEqual({ OnOff: { on: true } });
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: false } });
  await button(page, 'Lamp, Living room, Off').waitFor();

  await cloud.goOffline();
  await button(page, 'Connection status, Offline').waitFor();
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await cloud.goOnline();
  await button(page, 'Connection status, Online').waitFor();
  await button(page, 'Lamp, Living room, On').click();
  await button(page, 'Lamp, Living room, Off').waitFor();
  expect(cloud.home.states.get(sampleDevice.lamp)).toEqual({ OnOff: { on: false } });
});
