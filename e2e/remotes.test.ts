/*
 * Sets up and uses infrared remotes: one test teaches a button of an air conditioner's remote, the
 * other finds the codes of a TV by trial. Remotes and blasters are put into the fake home before
 * the page opens. Afterwards the tests compare the home's configuration with the user's steps, and
 * `getSentCodes` extracts from the recorded requests what the blasters were told to send.
 */
import { HUB_MAC, sampleDevice } from '@tests/peers/sampleHome';
import { pause, waitUntil } from '@tests/peers/waitUntil';
import type { Locator, Page } from 'playwright-core';
import { deviceStrings } from '@/strings';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();

async function openHome(viewport: typeof PHONE): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna, await app.open(viewport));
  await button(page, cloud.home.name).click();
  return page;
}

/**
 * Clicks an element after the tabs have stopped sliding. Otherwise Playwright scrolls to the element, which stops the
 * tabs halfway.
 */
async function clickWhenStill(target: Locator) {
  // An element without a box yields undefined, which `clickWhenStill` treats as not ready.
  const getLeft = async () => (await target.boundingBox())?.x;
  await waitUntil(async () => {
    const x = await getLeft();
    await pause(100);
    // The position has to be the same 100 ms later and inside the phone's width. Without the
    // range, a tab that rests beside the screen would count as still, too.
    return x !== undefined && x > 0 && x < PHONE.width && x === (await getLeft());
  });
  await target.click();
}

/** Returns the codes that the blasters were told to send so far. */
const getSentCodes = () =>
  run.cloud.requests
    .flatMap(({ body }) => body?.payload?.objects ?? [])
    .map(({ execution }) => execution?.params?.irActive ?? execution?.params?.irActiveV2)
    .filter(Boolean);

test("on a tablet, a button of an air conditioner's remote is learned, used and removed", async () => {
  const { home } = run.cloud;
  // The remote starts without any commands, so everything found in `irCommands` later comes from
  // this test.
  home.edit('remotes', [
    {
      remoteid: 'air',
      devid: sampleDevice.blaster,
      type: 'IR',
      irtype: '3',
      name: 'Bedroom air',
      roomid: '3',
      shortcut_by_user: { 7: 1 },
    },
  ]);
  const findRemote = () => home.config.remotes.find(({ remoteid }) => remoteid === 'air');
  const page = await openHome(TABLET);
  await button(page, /^Bedroom air/).click();

  await button(page, '2, Learn command').click();
  await button(page, 'Learn command').last().click();
  await page.getByText(deviceStrings.remoteLearnCommand).waitFor();
  // The blaster can take a code only while it is learning, so the simulated key press waits for
  // that.
  await waitUntil(() => home.isLearning(sampleDevice.blaster));
  home.learnButton(sampleDevice.blaster, '31');
  await page.getByRole('button', { name: 'Mode', exact: true }).click();
  await page.getByRole('radio', { name: 'Cool' }).click();
  await page.getByRole('slider', { name: 'Temp' }).press('ArrowRight');
  await button(page, 'Done').click();

  const key = button(page, 'Cool 25˚C, Fan: Auto, Swing: Auto');
  const arrIr = { temp: 25, mode: 'cool', fan: 'auto', swing: 'auto' };
  await key.click();
  await page.getByText('Mode: Cool').waitFor();
  // The second button of the remote `air` is stored as `air_btn2`, together with the learned code
  // and the settings chosen in the dialog.
  expect(findRemote()?.irCommands).toEqual([{ buttonId: 'air_btn2', commandId: '31', arrIr }]);
  // The state is saved after the tap, independently of the text on the screen, so it needs a wait
  // of its own.
  await waitUntil(() => findRemote()?.stateAcIr);
  expect([findRemote()?.stateAcIr, getSentCodes()]).toEqual([arrIr, ['31']]);

  // The menu has to open from the keyboard as well as by a long press. It is cancelled the first
  // time, so that the press of 800 ms can open it again.
  await key.press('Shift+F10');
  await button(page, 'Cancel').click();
  await key.click({ delay: 800 });
  await button(page, 'Remove command').click();
  await button(page, '2, Learn command').waitFor();
  expect(findRemote()?.irCommands).toEqual([]);
});

test('the right codes for a TV remote are found by trying them', async () => {
  const { home } = run.cloud;
  const devid = `${HUB_MAC}_IR_2`;
  home.states.set(devid, {});
  home.edit('devices', [
    { devid, machc: HUB_MAC, brigde_key: 'irwifi', type: 'IRV2', name: 'Desk blaster', traits: [] },
  ]);
  const page = await openHome(PHONE);
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Setup devices').click();
  await page.getByRole('tab', { name: 'IR', exact: true }).click();
  await clickWhenStill(button(page, 'Setting: Desk blaster'));
  await button(page, deviceStrings.addIR).click();
  await button(page, 'TV').click();
  await button(page, 'Lark').click();
  await page.getByText('Model M-1').waitFor();
  // Rejecting the first model leads to the second of two, and accepting that one ends the search.
  await button(page, 'No').click();
  await page.getByText('2/2').waitFor();
  await button(page, 'Yes').click();
  await page.getByPlaceholder('Input device name').fill('Lark TV');
  await button(page, 'Done').click();

  // The search screen has to be gone first, or the following click could hit something that is
  // still moving away.
  await page.getByText('Model M-2').waitFor({ state: 'detached' });
  await clickWhenStill(button(page, '1_IR_2').last());
  // `getSentCodes` covers all requests since the start. Cutting off the earlier ones leaves those
  // sent with the finished remote.
  const before = getSentCodes().length;
  const getNewCodes = () => getSentCodes().slice(before);
  const codes = home.config.remotes.at(-1)?.irData?.ir_code ?? {};
  await button(page, 'Numbers').click();
  await button(page, 'Channel 5').click();
  await waitUntil(() => getNewCodes().length);
  // The stored code travels between a fixed beginning and end: a code AB would be sent as
  // 0C01012DAB4C.
  expect(getNewCodes()[0]).toBe(`0C01012D${codes.number_5}4C`);
  await button(page, 'Channel 5').waitFor();

  await button(page, 'Main keys').click();
  // A long press repeats the code after 1000 and 1900 ms. The release sends nothing.
  await button(page, 'Volume Up').click({ delay: 2200 });
  await button(page, 'Volume Up').click();
  // Four codes are due: one for the channel, two from the long press and one from the click.
  await waitUntil(() => getNewCodes().length > 3);
  // Leaves out the channel's code. The exact count of three would reveal an extra code sent on
  // release.
  expect(getNewCodes().slice(1)).toEqual(Array(3).fill(`0C01012D${codes.volume_up}4C`));
});
