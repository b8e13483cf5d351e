/*
 * Tests how the app deals with trouble between it and the cloud: a wrong password, a lost
 * connection and a refused command. Each test provokes the failure in the fake cloud or on the
 * sign-in form, checks what the user sees, and then that the app has recovered or shows the true
 * state again.
 */
import { sampleDevice } from '@tests/peers/sampleHome';
import { button, startAppWithCloud } from './app';

const run = startAppWithCloud();

test("signing in with a wrong password shows the cloud's message", async () => {
  const { app, cloud } = run;
  const page = await app.signIn({ ...cloud.anna, password: 'wrong' });
  await page.getByText('Incorrect password').waitFor();
  // The first attempt must have ended before the form is sent again.
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' });
  await page.getByPlaceholder('Password').fill(cloud.anna.password);
  await page.getByPlaceholder('Password').press('Enter');
  await button(page, cloud.home.name).waitFor();

  await button(page, 'Back').click();
  await button(page, 'OK').click();
  // Leaving the list of homes signs the user out, so the sign-in screen must appear.
  await page.getByText('Demo mode').waitFor();
});

test('device tiles are up to date again after a connection loss', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await button(page, 'Lamp, Living room, Off').click();
  await button(page, 'Lamp, Living room, On').waitFor();
  expect(cloud.home.states.get(sampleDevice.lamp)).toEqual({ OnOff: { on: true } });
  // Changes the lamp from the cloud's side, so the tile must follow without a press.
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: false } });
  await button(page, 'Lamp, Living room, Off').waitFor();

  await cloud.goOffline();
  await button(page, 'Connection status, Offline').waitFor();
  // The app can't hear of this change while it is offline and must catch up after reconnecting.
  cloud.home.change(sampleDevice.lamp, { OnOff: { on: true } });
  await cloud.goOnline();
  await button(page, 'Connection status, Online').waitFor();
  // The name matches only once the tile shows the missed change. The press must then switch the
  // lamp off, which a tile with the old state would get wrong.
  await button(page, 'Lamp, Living room, On').click();
  await button(page, 'Lamp, Living room, Off').waitFor();
  expect(cloud.home.states.get(sampleDevice.lamp)).toEqual({ OnOff: { on: false } });
});

test('if a lamp refuses a command, its panel shows the reason and the old level', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Living room/).click();
  await button(page, 'Ceiling light, 60%').click();
  const refusal = { success: false, statusCode: 601, message: 'Low battery' };
  cloud.answer('/home-control/push-control-to-thing', () => refusal, 1);
  const level = page.getByRole('slider', { name: 'Level' });
  // Read before the key press, which moves the slider up at once or after the answer.
  const old = await level.getAttribute('aria-valuenow');
  await level.press('PageUp');
  // The panel must not cover the message.
  await page.getByRole('alert').getByText('Low battery').click({ trial: true });
  // Waits for the old level to return, because `getAttribute` reads the value once and doesn't
  // retry.
  await page.getByRole('status').getByText('60%').waitFor();
  expect(await level.getAttribute('aria-valuenow')).toBe(old);
});
