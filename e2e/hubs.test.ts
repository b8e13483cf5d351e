/*
 * Tests what a user can do with the hubs of a home: connect a new one, back up and restore,
 * update, delete and replace. The first test runs in demo mode with a prepared home; the others
 * sign in to the fake cloud and compare the requests it has received with the expected ones. Wrong
 * PINs, codes and passwords are tried before the right ones, so the tests also show that the user
 * can recover from a mistake.
 */
import { FakeHome } from '@tests/peers/fakeHome';
import { RESET_CODE } from '@tests/peers/fakeHubMaintenance';
import { hcStrings, homeStrings } from '@/strings';
import { button, startAppWithCloud, waitForBriefText } from './app';

const run = startAppWithCloud();

test("a new hub is connected to the home's network and added to the home", async () => {
  // The home has an empty list of hubs, which makes the app ask for one as soon as the home is
  // opened. It is stored before the app starts, in place of the usual demo data.
  const cabin = { id: '2', name: 'Cabin', domain: 'cabin', is_admin: 1, hcs: [] };
  const page = await run.app.open(undefined, { DB_DEMO: JSON.stringify({ homes: [cabin] }) });
  await page.getByText('Demo mode').click();
  await button(page, /^Cabin/).click();
  await button(page, 'Confirm').click();
  await button(page, 'Your HC has not connect internet?').click();
  await button(page, 'Next').click();
  await button(page, hcStrings.submit).click();

  await button(page, 'LAN').click();
  // With DHCP switched off the address has to be entered by hand, so "Done" must refuse the empty
  // fields.
  await page.getByRole('checkbox', { name: 'DHCP' }).click();
  await button(page, 'Done').click();
  await page.getByText('The IP is empty or invalid').waitFor();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await button(page, 'Back').click();

  await button(page, 'Wi-Fi').click();
  await button(page, 'PASK_5G').click();
  await page.getByPlaceholder('password', { exact: true }).fill('secret');
  await button(page, 'Continue').click();
  await page.getByText(hcStrings.contentConfigWifiSuccess('PASK_5G')).waitFor();
  // The wait starts before the click and is awaited after it, because the message is shown only
  // briefly.
  const waitingMessageShown = waitForBriefText(page, 'Waiting for the HC to come online');
  await button(page, 'Continue').click();
  await waitingMessageShown;
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  // Back in the list, the home opens and no longer asks for a hub.
  await button(page, /^Cabin/).click();
  await page.getByRole('tab', { name: 'Settings', exact: true }).click();
  await button(page, 'Info HC').click();
  await page.getByText('00:99:99:KK:DS:WE', { exact: true }).waitFor();
});

test("a hub's backup can be restored with the right PIN", async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, /^Sample home/).click();
  await page.getByRole('tab', { name: 'Settings', exact: true }).click();
  await button(page, 'Select home').click();
  await button(page, 'Edit').click();
  await button(page, /^Sample home/).click();
  await button(page, 'Backup and restore').click();
  await page.getByText('You have not create any backup data!').waitFor();
  await button(page, 'New backup').click();
  await page.getByText('Total devices').waitFor();
  await button(page, 'Backup data').click();
  await button(page, 'OK').click();
  // Matches only if the field is focused, so the user can type the name without tapping it first.
  await page.getByPlaceholder('Input backup name').and(page.locator(':focus')).waitFor();
  await page.getByPlaceholder('Input backup name').fill('Spring');
  await button(page, 'Backup data').click();
  await page.getByText('Backup complete').waitFor();
  await button(page, 'Done').click();
  const [sent] = cloud.sentTo('/home-config/backup');
  // The description must hold the totals that the cloud counts for this home, the same that the
  // user was shown before the backup.
  expect(sent).toEqual({
    home_id: 95,
    name: 'Spring',
    description: cloud.getHubMaintenance(cloud.home).getTotals(),
  });

  await button(page, /^Spring/).click();
  await button(page, 'Restore data').click();
  await page.getByLabel('Enter PIN code').last().pressSequentially('0000');
  // The wrong PIN must be stopped in the app, before any request for a restore is sent.
  expect(cloud.sentTo('/home-config/restore')).toEqual([]);
  // The digits are typed without clearing the field, so the app itself must have removed the wrong
  // PIN.
  await page.getByLabel('Enter PIN code').last().pressSequentially('4711');
  await page.getByText('Restore complete').waitFor();
  await button(page, 'Done').click();
  expect(cloud.sentTo('/home-config/restore')).toEqual([{ home_id: 95, backup_id: 900 }]);
  await button(page, /^Spring/).waitFor();
});

test('the user can update hubs manually', async () => {
  const { app, cloud } = run;
  // Offers a new firmware for the home before the user signs in, so that the app finds it when it
  // asks.
  cloud.getHubMaintenance(cloud.home).firmware = { id: 12, name: 'HC 2.0', description: 'Faster scenes' };
  const page = await app.signIn(cloud.anna);
  await button(page, /^Sample home/).click();
  await page.getByRole('tab', { name: 'Settings', exact: true }).click();
  await button(page, 'OTA').click();
  const autoUpdate = button(page, `${homeStrings.updateOta} Auto`);
  // Measures the area that reacts to a tap, which must fill the full height of the row.
  const pressable = await autoUpdate.boundingBox();
  expect(pressable?.height).toBe(55);
  await autoUpdate.click();
  await button(page, 'Firmware HC New firmware update').click();
  await page.getByText('Faster scenes').waitFor();
  await button(page, 'Update firmware').click();
  await page.getByText('Sent a software update request to the HCs success').waitFor();
  // Exactly one request is expected, so changing the automatic update before must not have started
  // an update as well.
  expect(cloud.sentTo('/mac/force-update-ota')).toEqual([{ home_id: 95, firmware_id: 12 }]);
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await button(page, 'Info HC').click();
  await page.getByRole('button', { name: 'Setup', exact: true }).click();
  // The first press chooses the action and the second one confirms it; only then is the code asked
  // for.
  await button(page, 'Delete').click();
  await button(page, 'Delete').click();
  await page.getByPlaceholder('Enter verify code').fill('111111');
  await button(page, 'Confirm').click();
  await page.getByText('Wrong code').waitFor();
  // The code is entered with a space in the middle, as people often write it: 123456 would become
  // "123 456". The app must accept it all the same.
  await page.getByPlaceholder('Enter verify code').fill(`${RESET_CODE.slice(0, 3)} ${RESET_CODE.slice(3)}`);
  await button(page, 'Confirm').click();
  await page.getByText('HC deleted').waitFor();
});

test('a broken hub is replaced with another hub of the home', async () => {
  const { app, cloud } = run;
  const home = cloud.addHome(new FakeHome(96, 'Villa'));
  const [{ mac: master }] = home.config.hcs;
  // Each copy differs from the master only in its address and role. `as const` keeps the 0 a
  // literal type instead of widening it to a number.
  const slave = (mac: string) => ({ ...home.config.hcs[0], mac, is_master: 0 as const });
  home.config.hcs.push(slave('02:00:00:00:00:0a'), slave('02:00:00:00:00:0b'));
  const page = await app.signIn(cloud.anna);
  await button(page, /^Villa/).click();
  await page.getByRole('tab', { name: 'Settings', exact: true }).click();
  await button(page, 'Info HC').click();

  // Goes through the whole replacement up to the password. It starts from "Setup", so after a
  // failed attempt the page must be back in a state where that button can be pressed.
  const replace = async (password: string) => {
    await page.getByRole('button', { name: 'Setup', exact: true }).click();
    await button(page, 'Replace').click();
    await button(page, `Master HC ${master}`).click();
    await button(page, 'Slave HC 02:00:00:00:00:0b').click();
    // The two buttons differ only in the case of their first letter, so both need an exact match.
    await page.getByRole('button', { name: 'confirm', exact: true }).click();
    await page.getByPlaceholder('Login Password').fill(password);
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  };
  await replace('wrong');
  await page.getByText('Wrong Password').waitFor();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await replace(cloud.anna.password);
  // The page still shows the old hub, but without "Setup", because that hub no longer belongs to the home.
  await page.getByText('HC replaced successfully').waitFor();
  await button(page, 'Setup').waitFor({ state: 'detached' });
  await button(page, 'Done').click();
  // The list holds a single entry, so the attempt with the wrong password never got as far as this
  // request.
  expect(cloud.sentTo('/home-config/replace')).toEqual([
    { home_id: 96, machc_old: master, machc_new: '02:00:00:00:00:0b' },
  ]);
});
