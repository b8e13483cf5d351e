/*
 * Tests the installers' pages, on which floors, rooms and devices of a home are configured. Each
 * test signs in with the engineer mode already stored, opens the menu of the fake cloud's home and
 * works through the pages as a user would. Results are checked twice: in the page, and in the
 * home's configuration held by the fake cloud, which the tests also edit, refuse or delay to
 * provoke conflicts.
 */
import { createRefusal } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { groupStrings } from '@/strings';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();
/** Left edge of the rows on the installers' pages, which are centred and at most 720 wide. */
const ROW_START = (TABLET.width - 720) / 2 + 12;

/**
 * Stores the engineer mode before the app starts, signs in and opens the home. The heading shows
 * the home's name in capitals, and waiting for it ensures that the menu is there when the caller
 * goes on.
 */
async function openMenu(viewport = PHONE): Promise<Page> {
  const { app, cloud } = run;
  const storage = { configReducer: JSON.stringify({ engineerMode: true }) };
  const page = await app.signIn(cloud.anna, await app.open(viewport, storage));
  await button(page, cloud.home.name).click();
  await page.getByRole('heading', { name: cloud.home.name.toUpperCase() }).waitFor();
  return page;
}

/**
 * Earlier pages can stay in the document with their own "Back" buttons, so the last one belongs to
 * the page on top.
 */
const goBack = (page: Page) => button(page, 'Back').last().click();
/**
 * Playwright otherwise matches any part of a name and ignores case, so a short name such as "Roof"
 * could find more than one button.
 */
const exactButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Looks the device up in the cloud's current configuration at each call, so it sees edits made by
 * the app and gives undefined once the device is deleted.
 */
const findDevice = (devid: string) => run.cloud.home.config.devices.find((device) => device.devid === devid);

test('an installer can add a floor and let new devices join', async () => {
  const { home } = run.cloud;
  const page = await openMenu();

  await button(page, 'Config Room & Floor').click();
  const floorName = page.getByPlaceholder('Enter floor name');
  await exactButton(page, 'Ground floor').click();
  await floorName.waitFor();
  // Going back in the browser must close only the dialog: the floor's button is pressed again
  // right after it.
  await page.goBack();
  await floorName.waitFor({ state: 'detached' });
  await exactButton(page, 'Ground floor').click();
  await floorName.waitFor();
  // The floor is renamed in the cloud while its dialog is open. The list behind the dialog must
  // follow, and pressing "Ok" afterwards must not bring the old name back.
  home.edit('floors', [{ floorid: '1', name: 'Downstairs' }]);
  await exactButton(page, 'Downstairs').waitFor({ state: 'attached' });
  await button(page, 'Ok').click();
  await page.getByText('Floor successfully updated').waitFor();
  expect(home.config.floors[0].name).toBe('Downstairs');
  await button(page, 'Add floor').click();
  await page.getByPlaceholder('Enter floor name').fill('Roof!');
  await button(page, 'Ok').click();
  await page.getByText(/must be Alphanumeric/).waitFor();
  await button(page, 'Ok').last().click();
  // The first attempt to save is refused. The dialog must stay open and keep the name, since the
  // test only presses Enter again without typing it anew.
  run.cloud.answer('/home-config/push-config-to-thing', createRefusal(500, 'The hub is busy'), 1);
  await page.getByPlaceholder('Enter floor name').fill(' Roof ');
  await page.keyboard.press('Enter');
  await page.getByText('The hub is busy').waitFor();
  await page.getByPlaceholder('Enter floor name').click();
  // Holding back the response leaves time for a second Enter while the first request is still
  // running. Only one floor may come of it, which the count at the end of the test confirms.
  const releaseResponse = run.cloud.hold('/home-config/push-config-to-thing');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  releaseResponse();
  await page.getByText('Floor successfully added').waitFor();
  await exactButton(page, 'Roof').waitFor();
  await goBack(page);

  await button(page, 'Config Devices').click();
  await button(page, /^List HC/).click();
  await button(page, /02:00:00:00:00:01/).click();
  await button(page, 'Z-Wave').click();
  await button(page, 'Add devices').click();
  await button(page, 'Stop Join').click();
  await button(page, 'Stop Join').waitFor({ state: 'detached' });
  await goBack(page);
  await goBack(page);

  await button(page, /^List devices/).click();
  await page.getByRole('tab', { name: 'Downstairs' }).click();
  // Each row has a text box with the same label, so the value picks out the lamp's.
  const name = page.getByRole('textbox', { name: 'Device name' }).and(page.locator('[value="Lamp"]'));
  await name.fill('Reading lamp');
  await page.keyboard.press('Enter');
  await page.getByText('Edit name of device successful').waitFor();
  expect(findDevice(sampleDevice.lamp)?.name).toBe('Reading lamp');
  await exactButton(page, 'Off: Reading lamp').click();
  await exactButton(page, 'On: Reading lamp').waitFor();

  await button(page, 'Choose').click();
  await page.getByRole('checkbox', { name: 'Reading lamp' }).click();
  await page.getByRole('checkbox', { name: 'Socket' }).click();
  await page.getByRole('heading', { name: groupStrings.selected(2) }).waitFor();
  await button(page, 'Add to room').click();
  // The last "New room..." belongs to the floor added last, as the check of the attic's floor
  // below shows.
  await button(page, 'New room...').last().click();
  await page.getByPlaceholder('Enter room name').fill('Attic');
  await button(page, 'Ok').click();
  await button(page, 'Attic').click();
  await page.getByText('Add device to room success').waitFor();
  await page.getByRole('tab', { name: 'Roof' }).click();
  await exactButton(page, 'On: Reading lamp').waitFor();
  const attic = home.config.rooms.find((room) => room.name === 'Attic');
  expect(home.config.floors.find(({ floorid }) => floorid === attic?.floorid)?.name).toBe('Roof');
  expect(findDevice(sampleDevice.socket)?.roomid).toBe(attic?.roomid);
  expect(home.config.floors).toHaveLength(3);
});

test('on a tablet, deleting all devices of a floor asks for confirmation', async () => {
  const { home } = run.cloud;
  const page = await openMenu(TABLET);
  await button(page, 'Config Devices').click();
  await button(page, /^List devices/).click();
  await page.getByRole('tab', { name: 'Upstairs' }).click();
  await button(page, 'Choose').click();
  const fan = page.getByRole('checkbox', { name: 'Fan' });
  // Waits until the page has slid in, because a click during the transition would stop it halfway.
  await waitUntil(async () => (await fan.boundingBox())?.x === ROW_START);
  await fan.click();
  await button(page, 'Select all').click();
  const title = await page.getByRole('heading', { name: /^\d+ selected$/ }).innerText();
  const before = home.config.devices.length;
  await button(page, 'Remove device').click();
  // The number in the question must equal the one in the heading: "2 selected" leads to "2 devices
  // will be deleted". The "s" flag lets the pattern run across line breaks up to the fan's name.
  const question = new RegExp(`^${title.match(/\d+/)} devices will be deleted,.*Fan`, 's');
  await page.getByRole('dialog', { name: 'Warning' }).getByText(question).waitFor();
  // Nothing may be deleted before the user has confirmed.
  expect(home.config.devices).toHaveLength(before);
  await button(page, 'Confirm').click();
  await button(page, 'Choose').waitFor();
  expect(findDevice(sampleDevice.fan)).toBeUndefined();
  // "Select all" covers only the floor on show, so a device from elsewhere must survive.
  expect(findDevice(sampleDevice.curtain)).toBeDefined();
});
