import { HUB_MAC } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { commonStrings, deviceStrings, groupStrings, homeStrings } from '@/strings';
import { button, PHONE, startAppWithCloud, TABLET, withPausedClock } from './app';

const run = startAppWithCloud();

async function openSettings(viewport = PHONE): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna, await app.open(viewport));
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  return page;
}

const goBack = (page: Page) => button(page, 'Back').last().click();

test('a device joins, is renamed, added to a new room and deleted', async () => {
  const { home } = run.cloud;
  const page = await openSettings();

  await button(page, 'Setup devices').click();
  await button(page, /^HC_00\.01/).click();
  await button(page, 'Zigbee').click();
  await button(page, 'Add devices').click();
  await button(page, 'Stop Join').waitFor();
  const devid = `${HUB_MAC}_zigbee-A1B2C3`;
  const traits = [{ name: 'OnOff', is_main: true }];
  home.edit('devices', [
    { devid, macdev: 'A1B2C3', machc: HUB_MAC, brigde_key: 'zigbee', type: 'SWITCH', traits },
  ]);
  await button(page, 'Stop Join').click();
  await button(page, 'Stop Join').waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'New' }).click();
  await page.getByRole('textbox', { name: 'Device name' }).fill('Desk lamp');
  await page.getByRole('textbox', { name: 'Device name' }).press('Enter');
  await page.getByText('Edit name of device successful').waitFor();
  await goBack(page);

  await button(page, 'Config Room & Floor').click();
  await button(page, 'Upstairs').click();
  await button(page, 'Add room').click();
  await page.getByPlaceholder('Enter room name').fill(' Study ');
  await button(page, 'Done').click();
  await page.getByText('Room successfully added').waitFor();
  await button(page, 'Study').click();
  await button(page, 'Devices').last().click();
  await button(page, 'Add devices').click();
  await page.getByRole('checkbox', { name: /^Desk lamp/ }).click();
  await button(page, 'Done').last().click();
  await page.getByText('Devices added to room successfully').waitFor();
  const study = home.config.rooms.find(({ name }) => name === 'Study');
  expect(home.config.devices.find((device) => device.devid === devid)).toMatchObject({
    name: 'Desk lamp',
    roomid: study?.roomid,
  });

  await page.getByRole('tab', { name: 'Rooms' }).click();
  await page.getByRole('tab', { name: 'Upstairs' }).click();
  await button(page, /^Study$/).click();
  await button(page, /^Desk lamp/).waitFor();

  await page.getByRole('tab', { name: 'Settings' }).click();
  for (let screens = 0; screens < 4; screens++) await goBack(page);
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Upstairs' }).click();
  await page.getByRole('checkbox', { name: 'Desk lamp' }).click();
  await button(page, 'Delete').click();
  await button(page, 'Confirm').click();
  await page.getByRole('checkbox', { name: 'Desk lamp' }).waitFor({ state: 'detached' });
  expect(home.config.devices.some((device) => device.devid === devid)).toBe(false);
});

test('spaces can be typed into a name while the previous name is being saved', async () => {
  const page = await openSettings();
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Ground floor' }).click();
  const names = page.getByRole('textbox', { name: 'Device name' });
  const release = run.cloud.hold('/home-config/push-config-to-thing');
  await names.nth(0).fill('Reading lamp');
  await names.nth(1).fill('');
  await page.getByRole('progressbar').first().waitFor();
  await page.keyboard.type('Garden hose');
  expect(await names.nth(1).inputValue()).toBe('Garden hose');
  release();
});

test('a click on "Back" also saves the name that was just typed', async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Ground floor' }).click();
  const name = page.getByRole('textbox', { name: 'Device name' }).first();
  await name.fill('Reading lamp');
  // People hold the mouse button for a moment.
  await button(page, 'Back').last().click({ delay: 70 });
  await name.waitFor({ state: 'detached' });
  await waitUntil(() => home.config.devices.some((device) => device.name === 'Reading lamp'));
});

test('floors return to their old order if the cloud refuses the new one', async () => {
  const { cloud } = run;
  const page = await openSettings();
  await button(page, 'Config Room & Floor').click();
  const floor = (name: string) => page.getByRole('button', { name, exact: true });
  const getTop = async (name: string) => (await floor(name).boundingBox())?.y ?? Number.NaN;
  const isUpstairsFirst = async () => (await getTop('Upstairs')) < (await getTop('Ground floor'));
  await floor('Upstairs').press('ArrowUp');
  await page.getByText('Floors order updated').waitFor();
  expect(cloud.home.config.floors.map(({ name, order }) => [name, order])).toEqual([
    ['Ground floor', 2],
    ['Upstairs', 1],
  ]);
  await waitUntil(isUpstairsFirst);

  // Waits until the floor has reached its new place.
  await floor('Upstairs').click({ trial: true });
  const { x, y } = (await floor('Upstairs').boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 200, y + 20);
  await page.mouse.down();
  await page.mouse.move(x + 60, y + 22, { steps: 8 });
  await page.mouse.up();
  await button(page, 'Delete').first().click();
  await page.getByText('Only delete floor when there is no room in floor').waitFor();
  await button(page, 'Ok').click();
  await button(page, 'Ok').waitFor({ state: 'detached' });

  cloud.answer('/home-config/push-config-to-thing', () => ({ success: false, statusCode: 500 }), 1);
  await floor('Ground floor').press('ArrowUp');
  await page.getByText('Failed to update').waitFor();
  await waitUntil(isUpstairsFirst);
});

test('going back while a room is being saved closes just one screen', async () => {
  const page = await openSettings();
  await button(page, 'Config Room & Floor').click();
  await button(page, 'Ground floor').click();
  const done = button(page, 'Done');
  const enterRoomName = async (room: string) => {
    await button(page, 'Add room').click();
    await page.getByPlaceholder('Enter room name').fill(room);
    await done.click({ trial: true });
  };
  await enterRoomName('Pantry');
  await withPausedClock(page, async () => {
    await done.click();
    await page.goBack();
  });
  await button(page, 'Add room').click({ trial: true });

  const release = run.cloud.hold('/home-config/push-config-to-thing');
  await enterRoomName('Cellar');
  await done.click();
  await page.getByRole('progressbar').first().waitFor();
  await page.goBack();
  release();
  await page.getByText('Room successfully added').waitFor();
  await button(page, 'Add room').click({ trial: true });
  expect(run.cloud.home.config.rooms.at(-1)?.name).toBe('Cellar');
});

test('on a tablet, all devices of a floor are removed from their rooms at once', async () => {
  const { devices, remotes, rooms } = run.cloud.home.config;
  const page = await openSettings(TABLET);
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'Ground floor' }).click();
  await page.getByRole('checkbox', { name: 'Socket' }).click();
  await page.getByText(groupStrings.selected(1)).waitFor();
  await button(page, 'Select all').click();
  await button(page, 'Add to room').click();
  await button(page, /^New/).click();
  await page.getByText(groupStrings.deleteDeviceInRoomSuccess).first().waitFor();
  await page.getByRole('checkbox', { name: 'Socket' }).waitFor({ state: 'detached' });

  const upstairs = rooms.filter(({ floorid }) => floorid === '2').map(({ roomid }) => roomid);
  const devicesWithRoom = [...devices, ...remotes].filter(({ roomid }) => Number(roomid) !== -1);
  expect(devicesWithRoom.length).toBeGreaterThan(0);
  expect(devicesWithRoom.every(({ roomid }) => upstairs.includes(roomid ?? ''))).toBe(true);
});

test('a group accepts only devices of one kind', async () => {
  const { home } = run.cloud;
  const getGroupId = (name: string) => home.config.devices.find((device) => device.name === name)?.groupid;
  const page = await openSettings();
  await button(page, 'Group devices').click();
  await button(page, 'Evening lights').click();
  await button(page, 'Add devices').click();
  await page.getByRole('checkbox', { name: /^Ceiling light/ }).click();
  await page.getByRole('checkbox', { name: /^Lamp/ }).click();
  await button(page, 'Done').last().click();
  await page.getByText('You can only add one type device in the group').waitFor();
  await button(page, 'OK').click();
  await page.getByRole('checkbox', { name: /^Lamp/ }).click();
  await page.getByRole('checkbox', { name: /^Lamp/, checked: false }).waitFor();
  await button(page, 'Done').last().click();
  await page.getByText('Device successfully added').waitFor();
  expect([getGroupId('Ceiling light'), getGroupId('Lamp')]).toEqual([home.config.groups[0].groupid, '-1']);

  const member = button(page, /^Ceiling light/).last();
  await member.click({ trial: true });
  await member.click({ delay: 1500 });
  await button(page, deviceStrings.deleteDevice).click();
  await page.getByText(deviceStrings.successRemoveDevice).waitFor();
  expect(getGroupId('Ceiling light')).toBe('-1');
});

test.each<[string, typeof PHONE, string, RegExp[], (page: Page) => Promise<void>, 'button' | 'tab', RegExp]>([
  [
    'the sensors of a room',
    TABLET,
    'Rooms',
    [/^Living room/, /^More/, /^Choose sensor/],
    (page) => page.getByRole('checkbox', { name: 'Thermometer' }).click(),
    'button',
    /^Kitchen/,
  ],
  [
    'the type of a member',
    TABLET,
    'My account',
    [/^Share/, /^ben@example.com/, /^Type/],
    (page) => page.getByRole('radio', { name: 'Guest' }).click(),
    'button',
    /^Share/,
  ],
  [
    'the name of a floor',
    PHONE,
    'General',
    [/^Config Room/, /^Edit/, /^Upstairs/],
    (page) => page.getByPlaceholder('Floor Name').fill('Attic'),
    'tab',
    /^Settings/,
  ],
])(
  'leaving unsaved changes to %s asks for confirmation',
  async (_, size, tab, path, change, role, nextTarget) => {
    const page = await openSettings(size);
    await page.getByRole('tab', { name: tab }).click();
    for (const name of path) await button(page, name).first().click();
    await change(page);
    await page.getByRole(role, { name: nextTarget }).first().click();
    await page.getByText(commonStrings.confirmLeaveUnsaved).waitFor();
    await button(page, homeStrings.dontSave).click();
    await button(page, 'Done').waitFor({ state: 'detached' });
  },
);

test("resetting a hub's Zigbee radio accepts a long login password", async () => {
  const { cloud } = run;
  cloud.anna.password = 'correct horse battery staple';
  const page = await openSettings();
  for (const name of ['Setup devices', /^HC_00\.01/, 'Zigbee', 'Remove all devices', 'Yes'])
    await button(page, name).click();
  await page.getByPlaceholder('Login password').pressSequentially(cloud.anna.password);
  await button(page, 'Confirm').click();
  await waitUntil(() =>
    cloud.requests.some(({ body }) => body?.payload?.objects?.[0].type === 'reset_brigde'),
  );
});
