/*
 * Tests scenes, rules and schedules from the user's clicks to the record in the fake cloud. Each
 * test signs in through `openHome`, builds or changes an automation on the screen and waits for
 * the app's message before it looks at the cloud's config or device states. Since screens pile up
 * in the page, many steps must pick the last button of a name, and a step that comes too early
 * could hit the screen below.
 */
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { ruleStrings } from '@/strings';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();

/**
 * Waits for a tile whose name includes the lamp's state, so the tests start with device states
 * loaded and the lamp off.
 */
async function openHome(viewport = PHONE): Promise<Page> {
  const page = await run.app.signIn(run.cloud.anna, await run.app.open(viewport));
  await button(page, run.cloud.home.name).click();
  await button(page, 'Lamp, Living room, Off').waitFor();
  return page;
}
/** Returns the last match, because earlier screens stay in the page below the current one. */
const lastButton = (page: Page, name: string | RegExp) => button(page, name).last();
const chooseDevice = async (page: Page, device: string) => {
  await page.getByRole('checkbox', { name: device }).click();
  await lastButton(page, 'Done').click();
};
/**
 * Searches the cloud's current config on each call, so a renamed or deleted rule is no longer
 * found under its old name.
 */
const findRule = (name: string) => run.cloud.home.config.rules.find((record) => record.name === name);

test('a new scene is added and runs', async () => {
  const page = await openHome();
  await page.getByRole('tab', { name: 'Scenes' }).click();
  await button(page, 'Add scene').click();
  await page.getByPlaceholder('Scene name').last().fill('Reading time');
  await button(page, 'Add devices').click();
  await chooseDevice(page, 'Lamp');
  await lastButton(page, /^Lamp, .*0s/).click();
  // Not a repeated click: the first one opens the device's list of actions, which has a button of
  // the same name, and this one opens the action itself.
  await lastButton(page, /^Lamp, .*0s/).click();
  await page.getByRole('radio', { name: 'On' }).click();
  // Three screens are left in turn: this closes the action, "Back" leaves the list of actions, and
  // the last "Done" saves the scene.
  await lastButton(page, 'Done').click();
  await lastButton(page, 'Back').click();
  await lastButton(page, 'Done').click();
  await page.getByText('Scene added').waitFor();
  await button(page, /^Reading time/).click();
  await page.getByText('Scene Reading time has run').waitFor();
  // `count` doesn't wait, so it is only meaningful after the other message has appeared.
  expect(await page.getByText('Scene activated').count()).toBe(0);
  expect(run.cloud.home.states.get(sampleDevice.lamp)).toEqual({ OnOff: { on: true } });
});

test("a tap on a scene that was swiped open closes it and doesn't run it", async () => {
  const page = await openHome();
  await page.getByRole('tab', { name: 'Scenes' }).click();
  const scene = button(page, /^Good night/);
  await scene.click({ trial: true });
  // Taken while the row is closed. The test later compares with this `x` to see that the row has
  // returned.
  const { x, y } = (await scene.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 200, y + 20);
  await page.mouse.down();
  // Swipes 100 px to the left with a slight drift of 2 px, as a finger would.
  await page.mouse.move(x + 100, y + 22, { steps: 8 });
  await page.mouse.up();
  // The trial click succeeds only if the swipe has uncovered the button, and leaves the scene
  // enabled.
  await button(page, 'Disable').first().click({ trial: true });

  await page.mouse.click(x + 20, y + 20);
  // The row slides back, so its position is polled. Only then can the test tell that the tap
  // closed the row without running the scene.
  await waitUntil(async () => (await scene.boundingBox())?.x === x);
  expect(await page.getByText('Scene Good night has run').count()).toBe(0);
  // The same tap on the closed row must run the scene, which shows that the row still reacts.
  await scene.click();
  await page.getByText('Scene Good night has run').waitFor();
});

test('on a tablet, leaving a changed device action of a scene asks for confirmation', async () => {
  const page = await openHome(TABLET);
  await page.getByRole('tab', { name: 'Scenes' }).click();
  const openScene = async () => {
    await button(page, 'Edit').click();
    await button(page, /^Good night/).click();
  };
  const openAction = async () => {
    await lastButton(page, /^Lamp, .*0s/).click();
    // Makes sure that the second click hits the button in the list of actions and not the one on
    // the screen before.
    await page.getByText(ruleStrings.deviceOutputRule).waitFor();
    await lastButton(page, /^Lamp, .*0s/).click();
    await page.getByRole('radio', { name: 'On' }).waitFor();
  };
  await openScene();
  await openAction();
  // Nothing has been changed yet, so the scene must open again without a question. The later call,
  // after "On" was chosen, must bring up the question.
  await openScene();
  await page.getByPlaceholder('Scene name').waitFor();
  await openAction();
  await page.getByRole('radio', { name: 'On' }).click();
  await lastButton(page, 'Done').click();
  await openScene();
  await button(page, "Don't save").click();
  // The action is "Off" as before, so the discarded choice hasn't leaked into the scene.
  await lastButton(page, /^Lamp, .*0s, Off/).waitFor();
});

test('a rule is added, changed, disabled and deleted', async () => {
  const page = await openHome();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, /^Rule/).click();
  await button(page, 'Add rule').click();
  await page.getByPlaceholder('Rule name').last().fill('Night');
  await button(page, 'Add input device').click();
  await chooseDevice(page, 'Motion');
  await button(page, 'Add output device').click();
  await chooseDevice(page, 'Ceiling light');
  await lastButton(page, 'Done').click();
  await page.getByText('Successfully added rule').waitFor();
  // The test chose only the two devices. The condition 0 and the command to switch off are what
  // the app fills in by itself.
  expect(findRule('Night')).toMatchObject({
    in: { devices: [{ devid: sampleDevice.motionSensor, cond: 0 }] },
    out: {
      devices: [{ devid: sampleDevice.dimmer, execution: { command: 'OnOff', params: { on: false } } }],
    },
  });

  await button(page, /^Night/).click();
  await page.getByPlaceholder('Rule name').last().fill('Late night');
  await lastButton(page, 'Done').click();
  await page.getByText('Rule Edited').waitFor();

  // The Tab key moves the focus to the button that is hidden behind the row.
  const row = button(page, /^Late night/);
  await row.focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByText(ruleStrings.disabled).waitFor();
  expect(findRule('Late night')?.enable).toBe(0);

  await row.click();
  await button(page, 'Delete rule').click();
  await button(page, 'Confirm').click();
  await page.getByText('Rule deleted').waitFor();
  expect(findRule('Late night')).toBeUndefined();
});

test("a schedule is added from a device's menu", async () => {
  const page = await openHome();
  // Holds the button for 1.2 seconds, because a short click would switch the lamp instead of
  // opening its menu.
  await button(page, 'Lamp, Living room, Off').click({ delay: 1200 });
  await button(page, 'Schedule').click();
  await button(page, 'Add').click();
  await lastButton(page, /^Repeat/).click();
  await page.getByRole('switch', { name: 'Repeat' }).click();
  // All days are selected when the repeat is switched on, so this click takes Sunday out. That
  // leaves six ones and a final 0 in the expected date.
  await page.getByRole('checkbox', { name: 'Every Sunday' }).click();
  await lastButton(page, 'Done').click();
  // The first "Done" closes the repeat settings, this one saves the schedule.
  await lastButton(page, 'Done').click();
  await page.getByText('Schedule Added').waitFor();
  // The new schedule is the last entry of the rules, which the cloud keeps in one list with it.
  const schedule = run.cloud.home.config.rules.at(-1);
  expect(schedule).toMatchObject({
    type: 3,
    in: { schedule: { repeat: { type: 0, date: '1111110' } } },
    out: { devices: [{ devid: sampleDevice.lamp }] },
  });
  await page.getByText('Status: Off').waitFor();
});
