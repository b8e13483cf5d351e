import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { button, startAppWithCloud } from './app';

const run = startAppWithCloud();

test('an open panel stays open when another user deletes a different device', async () => {
  const { app, cloud } = run;
  const { home } = cloud;
  home.edit('users', [{ userid: 7, pin: '1234' }]);
  home.edit('devices', [
    { devid: sampleDevice.dimmer, shortcut_by_user: { 7: 1 } },
    { devid: sampleDevice.colourLight, protected: 1, shortcut_by_user: { 7: 1 } },
    { devid: sampleDevice.curtain, shortcut_by_user: { 7: 1 } },
  ]);
  const page = await app.signIn(cloud.anna);
  await button(page, home.name).click();

  await button(page, /^Ceiling light/).click();
  const brightness = page.getByRole('slider');
  await brightness.waitFor();
  home.remove('devices', [sampleDevice.lamp]);
  await button(page, /^Lamp/).waitFor({ state: 'detached' });
  home.change(sampleDevice.dimmer, { Brightness: { brightness: 35 } });
  await page.waitForFunction(
    `document.querySelector('[role=slider]')?.getAttribute('aria-valuenow') === '35'`,
  );
  await page.keyboard.press('Escape');
  await brightness.waitFor({ state: 'detached' });

  await button(page, /^Mood light/).click();
  const pin = page.getByRole('textbox', { name: 'Enter PIN code' });
  await pin.pressSequentially('12');
  home.remove('devices', [sampleDevice.socket]);
  await button(page, /^Socket/).waitFor({ state: 'detached' });
  await pin.pressSequentially('34');
  await page.getByRole('slider', { name: 'Select color' }).waitFor();
  await page.keyboard.press('Escape');

  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Ground floor' }).click();
  const fields = page.getByRole('textbox', { name: 'Device name' });
  const field = fields.filter({ visible: true }).nth(2);
  const before = await field.inputValue();
  await field.click();
  await page.keyboard.press('End');
  await page.keyboard.type(' of');
  await field.hover();
  await page.mouse.wheel(0, 40);
  await page.waitForTimeout(100);
  home.remove('devices', [sampleDevice.dimmer]);
  await page.getByRole('checkbox', { name: 'Ceiling light' }).waitFor({ state: 'detached' });
  await page.keyboard.type(' ours');
  await page.keyboard.press('Enter');
  await waitUntil(() => home.config.devices.some(({ name }) => name === `${before} of ours`));
});
