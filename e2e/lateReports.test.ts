import { sampleDevice } from '@tests/peers/sampleHome';
import { until } from '@tests/peers/until';
import type { Page } from 'playwright-core';
import { API_TYPES } from '@/store/protocol/endpoints';
import { commonStrings } from '@/strings';
import { appWithCloud, button } from './app';

const run = appWithCloud();
const { doorContact, motionSensor, smokeSensor, lamp, dimmer, socket, fan } = sampleDevice;
/** Delay of the hub's reports. Long enough for the next change to come first. */
const LATE_MS = 4000;

async function openSettings(): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  cloud.home.reportsAfterMs = LATE_MS;
  return page;
}

const nameOf = (id: string) =>
  run.cloud.home.config.devices.find(({ devid }) => devid === id)?.name as string;

test('two devices that are disarmed one after the other stay disarmed', async () => {
  const { home } = run.cloud;
  const armed = [doorContact, motionSensor, smokeSensor].map((devid) => ({ devid, cond: 0, states: {} }));
  home.edit('rules', [{ ruleid: 'alarm', security: true, in: { devices: armed } }]);
  const page = await openSettings();
  await button(page, commonStrings.securityDevices).click();
  await button(page, commonStrings.deviceSecuritySetting).click();
  const switchOf = (devid: string) => page.getByRole('switch', { name: nameOf(devid) });
  for (const devid of [doorContact, motionSensor]) {
    await switchOf(devid).click();
    await page.getByLabel('Enter PIN code').last().fill('4711');
    await page.getByLabel('Enter PIN code').last().waitFor({ state: 'detached' });
  }
  for (const devid of [doorContact, motionSensor])
    await switchOf(devid).and(page.locator('[aria-checked=false]')).waitFor();
  expect(home.config.rules.at(-1)?.in?.devices).toEqual([armed[2]]);
  expect(run.cloud.sentTo(API_TYPES.PUSH_CONFIG)).toHaveLength(2);
});

test("changes to a member's devices are all kept when they are made one after the other", async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  await page.getByRole('tab', { name: 'My account' }).click();
  await button(page, 'Share').click();
  await button(page, /^ben@example.com/).click();
  await button(page, 'Privileges').click();
  const rights = () => home.config.users.find(({ userid }) => userid === 8)?.devices;
  const toggle = async (devid: string, expected: string[]) => {
    await page.getByRole('checkbox', { name: nameOf(devid) }).click();
    await button(page, 'Done').click();
    await until(() => rights()?.length === expected.length);
    expect(rights()).toEqual(expected);
    await button(page, 'Done').waitFor({ state: 'detached' });
  };
  await toggle(socket, [lamp, dimmer, socket]);
  await toggle(fan, [lamp, dimmer, socket, fan]);
  await toggle(lamp, [dimmer, socket, fan]);
  await page.waitForTimeout(LATE_MS);
  await toggle(socket, [dimmer, fan]);
});

test('moved rooms keep their places, also when their list is closed and opened in between', async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  const room = (name: string) => page.getByRole('button', { name, exact: true });
  const moveUp = async (name: string, expected: string) => {
    await room(name).press('ArrowUp');
    const order = () =>
      home.config.rooms
        .filter(({ floorid }) => floorid === '1')
        .sort((one, other) => Number(one.order) - Number(other.order))
        .map((sorted) => sorted.name);
    await until(() => order().join() === expected);
  };
  await button(page, 'Config Room & Floor').click();
  await button(page, 'Ground floor').click();
  await moveUp('Kitchen', 'Kitchen,Living room,Hall');
  await moveUp('Hall', 'Kitchen,Hall,Living room');
  await button(page, 'Back').last().click();
  await button(page, 'Ground floor').click();
  await moveUp('Hall', 'Hall,Kitchen,Living room');
  // By now the first report has arrived, but not the last one.
  await page.waitForTimeout(LATE_MS);
  await moveUp('Living room', 'Hall,Living room,Kitchen');
});

test('a group offers only devices of the same kind as the one that was just added', async () => {
  const { home } = run.cloud;
  const page = await openSettings();
  await button(page, 'Group devices').click();
  await button(page, 'Evening lights').click();
  await button(page, 'Add devices').click();
  await page.getByRole('checkbox', { name: nameOf(dimmer) }).click();
  await button(page, 'Done').last().click();
  await until(() => home.config.devices.some(({ groupid }) => groupid === home.config.groups[0].groupid));
  await button(page, 'Add devices').click();
  await page.getByRole('checkbox', { name: nameOf(dimmer) }).waitFor();
  expect(await page.getByRole('checkbox', { name: nameOf(lamp) }).count()).toBe(0);
});
