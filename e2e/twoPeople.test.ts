import { sampleDevice } from '@tests/peers/sampleHome';
import type { Page } from 'playwright-core';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();

async function openHome(viewport = PHONE): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna, await app.open(viewport));
  await button(page, cloud.home.name).click();
  return page;
}

test.each([
  ['phone', PHONE],
  ['tablet', TABLET],
])('on a %s, simultaneous changes to a scene by two users are both saved', async (_, size) => {
  const { home } = run.cloud;
  const page = await openHome(size);
  await page.getByRole('tab', { name: 'Scenes' }).click();
  await button(page, 'Edit').click();
  await button(page, /^Good night/).click();
  const name = page.getByPlaceholder('Scene name', { exact: true });
  await name.waitFor();
  home.edit('rules', [{ ruleid: '1', name: 'Sleep well' }]);
  await page.waitForFunction(`document.querySelector('[placeholder="Scene name"]')?.value === 'Sleep well'`);
  await name.fill('Sleep tight');
  home.edit('rules', [{ ruleid: '1', name: 'Night', rooms: ['1', '3'], enable: 0 }]);
  await page.getByText('Living room, Bedroom').waitFor();
  await button(page, 'Done').click();
  await page.getByText('Scene edited').waitFor();
  expect(home.config.rules[0]).toMatchObject({ name: 'Sleep tight', rooms: ['1', '3'], enable: 0 });
});

test("saving a room that somebody else has deleted doesn't create it again", async () => {
  const { home } = run.cloud;
  const page = await openHome();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Config Room & Floor').click();
  await button(page, 'Upstairs').click();
  await button(page, 'Bedroom').click();
  await page.getByPlaceholder('Enter room name').fill('Guests');
  home.remove('rooms', ['3']);
  await button(page, 'Done').click();
  await page.getByText('This room is no longer in the home').waitFor();
  await button(page, 'Add room').waitFor();
  expect(home.config.rooms.map(({ roomid }) => roomid)).toEqual(['1', '2', '4']);
});

test("a device's page shows the new name when another user renames the device", async () => {
  const { home } = run.cloud;
  const devid = sampleDevice.lamp;
  const page = await openHome();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Ground floor' }).click();
  await button(page, 'Information: Lamp').click();
  const name = page.getByPlaceholder('Input device name');
  const waitForName = (text: string) =>
    page.waitForFunction(`document.querySelector('[placeholder="Input device name"]')?.value === '${text}'`);
  await name.waitFor();
  home.edit('devices', [{ devid, name: 'Reading lamp' }]);
  await waitForName('Reading lamp');
  await name.fill('Floor lamp');
  await button(page, 'Done').click();
  await page.getByText('Edit name of device successful').waitFor();
  expect(await button(page, 'Done').isDisabled()).toBe(true);
  home.edit('devices', [{ devid, name: 'Desk lamp' }]);
  await waitForName('Desk lamp');
  home.remove('devices', [devid]);
  // Changes arrive in order: when the page shows the room's new name, it has received the deletion of the lamp.
  home.edit('rooms', [{ roomid: '1', name: 'Lounge' }]);
  await page.getByText('Lounge').last().waitFor();
  expect(await name.inputValue()).toBe('Desk lamp');
});

test('saving a member without changes keeps the type that another user has set', async () => {
  const { home } = run.cloud;
  const page = await openHome();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('tab', { name: 'My account' }).click();
  await button(page, 'Share').click();
  await button(page, /^ben@example.com/).click();
  await button(page, /^Type/).click();
  await page.getByText('User normal').waitFor();
  home.edit('users', [{ userid: 8, user_type: 2 }]);
  await button(page, 'Done').click();
  await page.getByText('User updated').waitFor();
  expect(home.config.users[1]).toMatchObject({ userid: 8, user_type: 2 });
});

test('saving the order of deleted devices shows one message', async () => {
  const { home } = run.cloud;
  const page = await openHome();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Living room/).click();
  await button(page, 'More').click();
  await page.getByText('Sort devices').click();
  await button(page, 'Lamp').press('ArrowRight');
  home.remove('remotes', ['tv']);
  const roomDevices = home.config.devices.filter(({ roomid }) => roomid === '1');
  home.remove(
    'devices',
    roomDevices.map(({ devid }) => devid),
  );
  await button(page, 'Lamp').waitFor({ state: 'detached' });
  await button(page, 'Done').click();
  await page.getByText('This device is no longer in the home').waitFor();
  await button(page, 'Done').waitFor({ state: 'detached' });
  expect(await page.getByText('This remote is no longer in the home').count()).toBe(0);
});
