import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { API_TYPES } from '@/store/protocol/endpoints';
import { commonStrings } from '@/strings';
import { button, startAppWithCloud } from './app';

const run = startAppWithCloud();
const { doorContact, motionSensor, smokeSensor, lamp, dimmer, socket, fan } = sampleDevice;
/** Delay of the hub's reports. Long enough for the next change to come first. */
const REPORT_DELAY_MS = 4000;

async function openSettings(): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  cloud.home.reportDelayMs = REPORT_DELAY_MS;
  return page;
}

const getDeviceName = (id: string) =>
  run.cloud.home.config.devices.find(({ devid }) => devid === id)?.name as string;

test('two devices that are disarmed in quick succession stay disarmed', async () => {
  const { home } = run.cloud;
  const armed = [doorContact, motionSensor, smokeSensor].map((devid) => ({ devid, cond: 0, states: {} }));
  home.edit('rules', [{ ruleid: 'alarm', security: true, in: { devices: armed } }]);
  const page = await openSettings();
  await button(page, commonStrings.securityDevices).click();
  await button(page, commonStrings.deviceSecuritySetting).click();
  const getSwitch = (devid: string) => page.getByRole('switch', { name: getDeviceName(devid) });
  for (const devid of [doorContact, motionSensor]) {
    await getSwitch(devid).click();
    await page.getByLabel('Enter PIN code').last().fill('4711');
    await page.getByLabel('Enter PIN code').last().waitFor({ state: 'detached' });
  }
  for (const devid of [doorContact, motionSensor])
    await getSwitch(devid).and(page.locator('[aria-checked=false]')).waitFor();
  expect(home.config.rules.at(-1)?.in?.devices).toEqual([armed[2]]);
  expect(run.cloud.sentTo(API_TYPES.PUSH_CONFIG)).toHaveLength(2);
});

test("quick successive changes to a member's devices are all saved", async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  await page.getByRole('tab', { name: 'My account' }).click();
  await button(page, 'Share').click();
  await button(page, /^ben@example.com/).click();
  await button(page, 'Privileges').click();
  const getMemberDevices = () => home.config.users.find(({ userid }) => userid === 8)?.devices;
  const toggle = async (devid: string, expected: string[]) => {
    await page.getByRole('checkbox', { name: getDeviceName(devid) }).click();
    await button(page, 'Done').click();
    await waitUntil(() => getMemberDevices()?.length === expected.length);
    expect(getMemberDevices()).toEqual(expected);
    await button(page, 'Done').waitFor({ state: 'detached' });
  };
  await toggle(socket, [lamp, dimmer, socket]);
  await toggle(fan, [lamp, dimmer, socket, fan]);
  await toggle(lamp, [dimmer, socket, fan]);
  await page.waitForTimeout(REPORT_DELAY_MS);
  await toggle(socket, [dimmer, fan]);
});

test('rooms that are moved in quick succession keep their new order', async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  const room = (name: string) => page.getByRole('button', { name, exact: true });
  const moveUp = async (name: string, expected: string) => {
    await room(name).press('ArrowUp');
    const getRoomNames = () =>
      home.config.rooms
        .filter(({ floorid }) => floorid === '1')
        .sort((one, other) => Number(one.order) - Number(other.order))
        .map((sorted) => sorted.name);
    await waitUntil(() => getRoomNames().join() === expected);
  };
  await button(page, 'Config Room & Floor').click();
  await button(page, 'Ground floor').click();
  await moveUp('Kitchen', 'Kitchen,Living room,Hall');
  await moveUp('Hall', 'Kitchen,Hall,Living room');
  await button(page, 'Back').last().click();
  await button(page, 'Ground floor').click();
  await moveUp('Hall', 'Hall,Kitchen,Living room');
  // Reports of the earlier moves arrive during this wait. They must not change the order.
  await page.waitForTimeout(REPORT_DELAY_MS);
  await moveUp('Living room', 'Hall,Living room,Kitchen');
});

test('after the first device is added, a group offers only devices of the same kind', async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  await button(page, 'Group devices').click();
  await button(page, 'Evening lights').click();
  await button(page, 'Add devices').click();
  await page.getByRole('checkbox', { name: getDeviceName(dimmer) }).click();
  await button(page, 'Done').last().click();
  await waitUntil(() => home.config.devices.some(({ groupid }) => groupid === home.config.groups[0].groupid));
  await button(page, 'Add devices').click();
  await page.getByRole('checkbox', { name: getDeviceName(dimmer) }).waitFor();
  expect(await page.getByRole('checkbox', { name: getDeviceName(lamp) }).count()).toBe(0);
});
