/*
 * Checks that the app reports a change to security settings as done only after the cloud has
 * accepted it. Most tests open a screen with `openSettings` and hand their steps to
 * `expectConfirmedOnlyIfAccepted`, which repeats them with a refusing, a silent and a willing
 * cloud. The page's clock is under the tests' control, so timeouts and banners pass without real
 * waiting. Banners are collected by a script in the page and fetched with `readBanners`, which
 * also empties the collection for the next check.
 */
import { type Answer, createRefusal, NO_RESPONSE } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { API_TYPES } from '@/store/protocol/endpoints';
import { commonStrings, deviceStrings, ruleStrings } from '@/strings';
import { button, startAppWithCloud, tapTwice } from './app';

const run = startAppWithCloud();
const { PUSH_CONFIG, PUSH_CONFTROL, PIN_CODE_UPDATE } = API_TYPES;
const PIN = '4711';
/**
 * Has to be longer than the app waits for an answer, or the "Request timeout" banner wouldn't
 * appear.
 */
const REQUEST_TIMEOUT_MS = 31_000;
const BANNER_CHECK_MS = 500;

/** Returns the last match, because earlier screens stay in the page below the current one. */
const lastButton = (page: Page, name: string | RegExp) => button(page, name).last();
const press = (page: Page, name: string | RegExp) => lastButton(page, name).click();
const pressSwitch = (page: Page, name: string | RegExp) => page.getByRole('switch', { name }).last().click();
/** Presses the button behind a row, which appears when it gets the keyboard focus. */
const pressBehindRow = (page: Page, name: string) => lastButton(page, name).press('Enter');
const typePin = (page: Page) => page.getByLabel('Enter PIN code').last().fill(PIN);

async function openSettings(...rows: (string | RegExp)[]): Promise<Page> {
  const newPage = await run.app.open();
  await newPage.clock.install();
  // Playwright runs an init script at the following page loads, not in the page that is already
  // open. That is why the reload comes next, and why the script survives later restarts of the
  // app.
  await newPage.addInitScript({ content: recordBannersScript });
  await newPage.reload();
  // Signs in after the reload, so the whole session runs with the controlled clock and the banner
  // script.
  const page = await run.app.signIn(run.cloud.anna, newPage);
  await button(page, run.cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  for (const row of rows) await press(page, row);
  return page;
}

/** Records each banner when it appears, because it may be gone before a busy machine checks. */
const recordBannersScript = `
  window.banners = new Set();
  new MutationObserver(() => {
    for (const { textContent } of document.querySelectorAll('[role=alert]')) {
      if (textContent.trim()) window.banners.add(textContent);
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
`;

/** Returns the texts of all banners since the last call, after the last one has disappeared. */
async function readBanners(page: Page): Promise<string> {
  // If no banner appears at all, this wait fails, so a change without any message doesn't pass
  // unnoticed.
  await page.waitForFunction('window.banners.size > 0');
  const banner = page.getByRole('alert').filter({ hasText: /./ });
  // Banners disappear by a timer of the page, which moves on only in these steps as far as the
  // test is concerned. A banner that follows another one is waited for as well.
  while ((await banner.count()) > 0) await page.clock.fastForward(BANNER_CHECK_MS);
  // Reading and clearing happen in one call, so a banner that appears in between can't be lost.
  return (await page.evaluate(
    `(() => { const texts = [...window.banners].join(); window.banners.clear(); return texts; })()`,
  )) as string;
}

/**
 * The door codes are spread into an array, because `JSON.stringify` would turn a map into {} and
 * hide changes to them.
 */
const getStoredData = () => JSON.stringify([run.cloud.home.config, [...run.cloud.home.doorCodes]]);

/**
 * Tries a change with a cloud that refuses it, one that doesn't respond, and one that accepts it. `attempt` has to call
 * `breakCloud` right before its last step.
 */
async function expectConfirmedOnlyIfAccepted(
  page: Page,
  banner: string,
  path: string,
  attempt: (breakCloud: () => void) => Promise<void>,
): Promise<void> {
  const failures: Answer[] = [createRefusal(500, 'Not now'), NO_RESPONSE];
  for (const answer of failures) {
    const before = getStoredData();
    // Infinity keeps the wait below from ending if an attempt forgets to call `breakCloud`: no
    // number of requests is greater.
    let sent = Number.POSITIVE_INFINITY;
    await attempt(() => {
      // Counts the requests so far, so the wait below ends with the next one: after 2 earlier
      // requests it needs a third. An earlier step that used the same path would end it too soon.
      sent = run.cloud.sentTo(path).length;
      run.cloud.answer(path, answer, 1);
    });
    await waitUntil(() => run.cloud.sentTo(path).length > sent);
    // The time limit starts with the request, so the clock may jump only after the request has
    // arrived. A jump before that would have no effect on it.
    if (answer === NO_RESPONSE) await page.clock.fastForward(REQUEST_TIMEOUT_MS);
    // While the progress is shown, the outcome is still open and the banners may be incomplete.
    await page.getByRole('progressbar').first().waitFor({ state: 'detached' });
    const banners = await readBanners(page);
    expect(banners).toContain(answer === NO_RESPONSE ? 'Request timeout' : 'Not now');
    expect(banners).not.toContain(banner);
    // A failed attempt must leave the stored data exactly as they were, not just withhold the
    // success message.
    expect(getStoredData()).toBe(before);
  }
  const before = getStoredData();
  // Nothing is broken this time, so the same steps meet the cloud's normal answer. They begin on
  // the screen that the failures left behind.
  await attempt(() => {});
  expect(await readBanners(page)).toContain(banner);
  expect(getStoredData()).not.toBe(before);
}

test('changes to the protection of devices are confirmed only if the cloud has accepted them', async () => {
  const { config } = run.cloud.home;
  // Serves both the rule set up here and the comparison at the end, so the two can't differ by a
  // typo.
  const createAlarmInput = (devid: string) => ({ devid, cond: 0, states: { OnOff: { on: true } } });
  // The alarm listens to the lamp and the fan. When the lamp's protection is removed, it has to
  // leave this rule, too, and the fan has to stay.
  run.cloud.home.edit('rules', [
    {
      name: 'Alarm-home-Sample home',
      type: 2,
      security: true,
      enable: 1,
      in: { logic: 1, devices: [createAlarmInput(sampleDevice.lamp), createAlarmInput(sampleDevice.fan)] },
    },
  ]);
  const page = await openSettings(commonStrings.securityDevices, 'Protected devices');
  await expectConfirmedOnlyIfAccepted(page, 'Devices added to protected', PUSH_CONFIG, async (breakCloud) => {
    await press(page, 'Add devices');
    await page.getByRole('checkbox', { name: 'Lamp' }).last().click();
    breakCloud();
    await press(page, 'Done');
  });
  await expectConfirmedOnlyIfAccepted(page, 'Device disabled protected', PUSH_CONFIG, async (breakCloud) => {
    // Switching the protection off asks for the PIN, so the request goes out after `typePin`.
    // Switching it on below needs no PIN, and the switch itself is the last step.
    await pressSwitch(page, 'Lamp');
    breakCloud();
    await typePin(page);
  });
  await expectConfirmedOnlyIfAccepted(page, 'Device enabled protected', PUSH_CONFIG, async (breakCloud) => {
    breakCloud();
    await pressSwitch(page, 'Lamp');
  });
  await expectConfirmedOnlyIfAccepted(
    page,
    'Remove protected device success',
    PUSH_CONFIG,
    async (breakCloud) => {
      await pressBehindRow(page, 'Delete');
      breakCloud();
      await typePin(page);
    },
  );
  // A device that was removed is marked with −1 rather than losing the field.
  expect(config.devices.find(({ devid }) => devid === sampleDevice.lamp)?.protected).toBe(-1);
  expect(config.rules.at(-1)?.in?.devices).toEqual([createAlarmInput(sampleDevice.fan)]);
}, 120_000);

test('the home can be armed at once and disarmed room by room', async () => {
  const { config } = run.cloud.home;
  // Collects devices from the security rules alone, since other rules say nothing about arming.
  const getArmedDevices = () =>
    config.rules
      .filter(({ security }) => security)
      .flatMap((rule) => rule.in?.devices?.map(({ devid }) => devid));
  const page = await openSettings(commonStrings.securityDevices, commonStrings.deviceSecuritySetting);
  await pressSwitch(page, 'All devices are armed');
  await page.getByRole('switch', { name: 'All devices are armed', checked: true }).waitFor();
  // Neither the order nor additional devices matter here.
  expect(getArmedDevices()).toEqual(
    expect.arrayContaining([sampleDevice.doorContact, sampleDevice.motionSensor, sampleDevice.smokeSensor]),
  );
  await pressSwitch(page, 'Room: Hall');
  // Arming needed no PIN, but disarming does. A wrong one is reported and leaves the prompt open
  // for the right one.
  await page.getByLabel('Enter PIN code').last().fill('0000');
  await page.getByRole('alert').filter({ hasText: commonStrings.pinCodeIsWrong }).first().waitFor();
  await typePin(page);
  await page.getByText('Some devices are armed').waitFor();
  // Only the sensors of the hall are disarmed. The smoke sensor stays armed, which is why the text
  // speaks of some devices.
  expect(getArmedDevices()).toContain(sampleDevice.smokeSensor);
  expect(getArmedDevices()).not.toContain(sampleDevice.doorContact);
  expect(getArmedDevices()).not.toContain(sampleDevice.motionSensor);
});

test('changes to members are confirmed only if the cloud has accepted them', async () => {
  const { config } = run.cloud.home;
  const findMember = (id: number) => config.users.find(({ userid }) => userid === id);
  const page = await openSettings();
  await page.getByRole('tab', { name: 'My account' }).click();
  await press(page, 'Share');
  await expectConfirmedOnlyIfAccepted(page, 'New user added', PUSH_CONFIG, async (breakCloud) => {
    await press(page, 'Add account');
    await page.getByRole('checkbox', { name: 'Share by email' }).check();
    await page.getByPlaceholder('Input email').fill('cleo@example.com');
    breakCloud();
    await press(page, 'Continue');
  });
  expect(findMember(9)).toEqual({ userid: 9, admin: 0, typeUser: 0, enable: 1, devices: [] });

  // The choice of the type stays on the screen after a failure, so these steps stand outside the
  // attempt, which repeats just the last press.
  await press(page, /^ben@example.com/);
  await press(page, /^Type/);
  await page.getByRole('radio', { name: 'Guest' }).click();
  await expectConfirmedOnlyIfAccepted(page, 'User updated', PUSH_CONFIG, async (breakCloud) => {
    breakCloud();
    await press(page, 'Done');
  });
  expect(findMember(8)).toMatchObject({ admin: 0, user_type: 1 });
  // `expire_time` is in seconds, while `Date` takes milliseconds. A guest's access ends with the
  // last second of a day in local time.
  expect(new Date(Number(findMember(8)?.expire_time) * 1000).toTimeString()).toMatch(/^23:59:59/);

  await press(page, 'Privileges');
  await page.getByRole('checkbox', { name: 'Socket' }).click();
  await expectConfirmedOnlyIfAccepted(page, 'User updated', PUSH_CONFIG, async (breakCloud) => {
    breakCloud();
    await press(page, 'Done');
  });
  // The member could already use the lamp and the dimmer. Adding the socket must not drop them.
  expect(findMember(8)?.devices).toEqual([sampleDevice.lamp, sampleDevice.dimmer, sampleDevice.socket]);
  await page.getByRole('checkbox', { name: 'Socket' }).click();
  await press(page, 'Unselect all');
  await press(page, 'Done');
  expect(await readBanners(page)).toContain('User updated');
  // Taking away everything has to store empty lists. Leaving the fields out could keep the old
  // privileges.
  expect(findMember(8)).toMatchObject({ devices: [], rules: [] });
  await press(page, 'Back');

  const confirmWith = async (password: string) => {
    await page.getByPlaceholder('Password').last().fill(password);
    await press(page, 'Confirm');
  };
  await press(page, 'Delete');
  // The dialog wants the password of the signed-in user, Anna, so that of the member to be deleted
  // is turned down.
  await confirmWith('ben-secret');
  await page.getByText("The password don't match").waitFor();
  await press(page, 'OK');
  await expectConfirmedOnlyIfAccepted(page, 'User removed', PUSH_CONFIG, async (breakCloud) => {
    await press(page, 'Delete');
    breakCloud();
    await confirmWith(run.cloud.anna.password);
  });
  // A removed member stays in the configuration with `enable` 0, which is what makes the recovery
  // below possible.
  expect(findMember(8)?.enable).toBe(0);

  await page.getByRole('tab', { name: 'Recovery' }).click();
  await press(page, /^ben@example.com/);
  await expectConfirmedOnlyIfAccepted(page, 'Recovery successful', PUSH_CONFIG, async (breakCloud) => {
    await press(page, 'Recovery');
    breakCloud();
    await confirmWith(run.cloud.anna.password);
  });
  expect(findMember(8)?.enable).toBe(1);

  await page.getByRole('tab', { name: 'Users list' }).click();
  await press(page, /^ben@example.com/);
  await press(page, /^Type/);
  await page.getByRole('radio', { name: 'Admin' }).click();
  await press(page, 'Done');
  await page.getByText('You will lose control of the house').waitFor();
  // `waitForEvent` comes first in the list, so it is already listening when the press makes the
  // app reload.
  await Promise.all([page.waitForEvent('load'), press(page, 'Confirm')]);
  // Looks at the last request itself: handing over the home sends just the member and the new
  // role, without the other fields.
  const [sent] = run.cloud.sentTo(PUSH_CONFIG).at(-1).payload.objects[0].data;
  expect(sent).toEqual({ userid: 8, admin: 1 });
}, 180_000);

test('changes to security rules and door codes are confirmed only if the cloud has accepted them', async () => {
  const { home } = run.cloud;
  home.edit('rules', [{ name: 'Night watch', type: 2, enable: 1, active: 0, in: {}, out: {} }]);
  const page = await openSettings(/^Security$/);
  await expectConfirmedOnlyIfAccepted(page, ruleStrings.disabled, PUSH_CONFIG, async (breakCloud) => {
    breakCloud();
    await pressBehindRow(page, ruleStrings.disable);
  });
  // The rule was added without an id, so the id that the home gave it is read back. With it,
  // `edit` changes that rule instead of adding another.
  home.edit('rules', [{ ruleid: home.config.rules.at(-1)?.ruleid, active: 1 }]);
  await page.getByText('Warning').first().waitFor();
  await press(page, 'Back');

  await page.getByRole('tab', { name: 'Rooms' }).click();
  await press(page, /^Hall/);
  // Holding the tile for 1200 ms makes it a long press, which leads to the details instead of a
  // plain tap.
  await lastButton(page, /^Front door/).click({ delay: 1200 });
  await press(page, /nformation/);
  await press(page, 'Setting');
  await press(page, 'User code');
  // Calls `breakCloud` between typing and Continue, as `expectConfirmedOnlyIfAccepted` requires,
  // so the attempt can pass it straight on.
  const typeCode = async (breakCloud: () => void) => {
    await page.getByPlaceholder(deviceStrings.inputPinCode).last().fill('2468');
    breakCloud();
    await press(page, 'Continue');
  };
  await expectConfirmedOnlyIfAccepted(
    page,
    deviceStrings.setPinCodeSuccess,
    PUSH_CONFTROL,
    async (breakCloud) => {
      await press(page, 'User 3');
      await press(page, deviceStrings.setNewPin);
      await typeCode(breakCloud);
    },
  );
  expect(home.doorCodes.get(3)).toBe('2468');
  await expectConfirmedOnlyIfAccepted(
    page,
    deviceStrings.clearPinCodeSuccess,
    PUSH_CONFTROL,
    async (breakCloud) => {
      await press(page, 'User 3');
      // The attempt runs three times, so this also checks that the code is still shown after a
      // deletion that the cloud refused or didn't answer.
      await page.getByText('Your PIN: 2468').waitFor();
      breakCloud();
      await press(page, deviceStrings.deletePinCode);
    },
  );
}, 180_000);

test.each([
  ['New PIN', commonStrings.securityDevices, 'Change PIN'],
  ['Password', 'Camera', 'Add camera'],
])('browsers don’t fill the account’s password into the field "%s"', async (label, ...rows) => {
  // The first column is the label of the field. The rest are the rows to press, in order, to get
  // to it.
  const page = await openSettings(...rows);
  expect(await page.getByLabel(label, { exact: true }).last().getAttribute('autocomplete')).toBe(
    'one-time-code',
  );
});

test('a change of the PIN is confirmed only if the cloud has accepted it', async () => {
  const page = await openSettings(commonStrings.securityDevices, 'Change PIN');
  await expectConfirmedOnlyIfAccepted(
    page,
    commonStrings.changePinCodeSuccess,
    PIN_CODE_UPDATE,
    async (breakCloud) => {
      // Both fields are filled anew in each attempt. The old PIN must still be valid after the two
      // failures, or the third attempt couldn't succeed.
      await page.getByLabel('Old PIN').last().fill(PIN);
      await page.getByLabel('New PIN').last().fill('1234');
      breakCloud();
      await press(page, 'Change PIN');
    },
  );
  expect(run.cloud.home.config.users[0].pin).toBe('1234');
});

test('the PIN can be typed right after a double tap on a protected device', async () => {
  const { app, cloud } = run;
  cloud.home.edit('devices', [{ devid: sampleDevice.lamp, protected: 1 }]);
  // Signs in without `openSettings`, so the page's clock runs normally and the taps and the focus
  // have their real timing.
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  // Waits until the dashboard has slid in.
  await button(page, /^Lamp, /).click({ trial: true });
  const lamp = await button(page, /^Lamp, /).boundingBox();
  // The first tap brings up the prompt for the PIN, and the second one lands while it is opening.
  // It must neither close the prompt nor take the focus from its field.
  await tapTwice(page, (lamp?.x ?? 0) + 30, (lamp?.y ?? 0) + 30);
  await page.locator('input[aria-label="Enter PIN code"]:focus').waitFor();
  // The field may get the focus and lose it again a moment later, so the check is repeated after a
  // pause.
  await page.waitForTimeout(300);
  expect(await page.locator('input[aria-label="Enter PIN code"]:focus').count()).toBe(1);
});
