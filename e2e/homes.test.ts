/*
 * Tests how homes are added, renamed, deleted and switched by a user signed in to the fake cloud.
 * The tests fill in the forms as a user would and then check both the page and what the cloud has
 * received or still holds. Deleting a home takes two steps, first the password and then a
 * verification code. The fake cloud can also hold back a response, which makes short-lived states
 * visible.
 */
import { VERIFY_CODE } from '@tests/peers/fakeCloud';
import { FakeHome } from '@tests/peers/fakeHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { button, startAppWithCloud } from './app';

const run = startAppWithCloud();

test('a home is added with a place on the map, renamed and deleted', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  // The permission and the position must be set before the map opens, since it starts at the
  // phone's location.
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 10, longitude: 20 });
  await button(page, 'Add Home').click();
  await page.getByPlaceholder('Input home name').fill('Lake');
  await page.getByPlaceholder('Input domain name').fill('Lake-1');
  await button(page, 'Save').click();
  // A home without a place on the map is not saved; the form stays open and keeps its other
  // fields.
  await page.getByText('You need add your location of your house').waitFor();
  await button(page, 'OK').click();

  await button(page, /^Address/).click();
  // The map opens at the phone's location.
  await button(page, 'House at 10.0').waitFor();
  await page.getByPlaceholder('Address').fill('Lake road');
  await button(page, 'Lake road, Hanoi').click();
  // Choosing the address has moved the map: the marker was at 10.0 and is now at 21.0.
  await button(page, 'House at 21.0').click();
  await button(page, 'Done').click();
  // The response is held back so that the progress bar stays long enough to be seen. Otherwise a
  // fast answer could hide it before the check.
  const releaseTimezone = cloud.hold('/maps/api/timezone/json');
  await button(page, 'Save').click();
  await page.getByRole('progressbar').waitFor();
  releaseTimezone();
  await page.getByText('Home added successfully').waitFor();
  const [sent] = cloud.sentTo('/home/add-home');
  // The domain is sent in lower case although "Lake-1" was typed, and the time zone was never
  // entered but comes from the lookup.
  expect(sent).toMatchObject({
    name: 'Lake',
    domain: 'lake-1',
    timezone: 'Asia/Ho_Chi_Minh',
    address_info: { name: 'House at 21.0' },
  });

  await button(page, 'Edit').click();
  await button(page, 'Lake').click();
  await page.getByPlaceholder('Input home name').last().fill('Sea');
  await button(page, 'Done').click();
  await page.getByText('Home edited successfully').waitFor();

  await button(page, 'Edit').click();
  await button(page, 'Sea').click();
  await button(page, 'Delete home').click();
  // A wrong password must offer another try instead of ending the deletion, and the same goes for
  // the wrong code below.
  await page.getByPlaceholder('password', { exact: true }).fill('wrong');
  await button(page, 'Confirm').click();
  await button(page, 'Retry').click();
  await page.getByPlaceholder('password', { exact: true }).fill(cloud.anna.password);
  await button(page, 'Confirm').click();
  await page.getByLabel('Please enter verify code to complete').last().fill('000000');
  await button(page, 'Confirm').click();
  await page.getByRole('dialog').getByText('Wrong code').waitFor();
  await page.getByLabel('Please enter verify code to complete').last().fill(VERIFY_CODE);
  await button(page, 'Confirm').click();
  await page.getByText('Home deleted successfully').waitFor();
  // Only the home that existed before the test is left.
  expect(cloud.homes).toHaveLength(1);
});

test('deleting the open home leads back to the list of homes', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  const { name } = cloud.home;
  await button(page, name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Select home').click();
  await button(page, 'Edit').click();
  // The name also occurs on the page below the list, so the last match is the entry in the list.
  await button(page, name).last().click();
  await button(page, 'Delete home').click();
  await page.getByPlaceholder('password', { exact: true }).fill(cloud.anna.password);
  await button(page, 'Confirm').click();
  await page.getByLabel('Please enter verify code to complete').last().fill(VERIFY_CODE);
  await button(page, 'Confirm').click();
  await button(page, 'Add Home').waitFor();
  // The tabs belong to an open home. None may remain in the document, not even behind the list of
  // homes.
  expect(await page.getByRole('tab', { name: 'Settings' }).count()).toBe(0);
  // The event reaches the cloud independently of what the page shows, so it has to be waited for.
  await waitUntil(() => cloud.events.some(({ event }) => event === 'leavingRoom'));
});

test('opening another home asks before it discards an unsaved scene', async () => {
  const { app, cloud } = run;
  cloud.addHome(new FakeHome(96, 'Cabin'));
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Scenes' }).click();
  await button(page, 'Add scene').click();
  await page.getByPlaceholder('Scene name').last().fill('Reading time');
  // Opens `name` from the dashboard of `openedName`. The header's button carries the name of the
  // current home in capitals, which is why both names are needed.
  const openHome = async (openedName: string, name: string) => {
    await page.getByRole('tab', { name: 'Dashboard' }).click();
    await button(page, `${openedName.toUpperCase()}, Online`).click();
    await button(page, name).last().click();
  };
  await openHome(cloud.home.name, 'Cabin');
  await button(page, "Don't save").click();
  // The scene's editor is closed, so there is nothing left to ask about.
  await openHome('Cabin', cloud.home.name);
  // If the app asked about the scene again, the second home would not open and this wait would
  // time out.
  await button(page, `${cloud.home.name.toUpperCase()}, Online`).waitFor();
});
