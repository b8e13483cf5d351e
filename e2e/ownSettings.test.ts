/*
 * Changes a user's own account and display settings in the browser and compares the result with
 * what the fake cloud received or stored. The tests start from `openAnnasAccount`, which signs in
 * and ends on the account tab. A change of theme or font size reloads the page, so the last test
 * waits for the load and then walks to the tab again with `openMyAccount`.
 */
import { VERIFY_CODE } from '@tests/peers/fakeCloud';
import { ok } from '@tests/peers/peer';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Page } from 'playwright-core';
import { authStrings, commonStrings } from '@/strings';
import { button, startAppWithCloud } from './app';

const run = startAppWithCloud();

async function openMyAccount(page: Page) {
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('tab', { name: 'My account' }).click();
}

async function openAnnasAccount() {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await openMyAccount(page);
  return page;
}

/**
 * Without `exact`, Playwright also accepts names that merely contain the word, such as
 * "Background". `last` picks the button of the screen on top.
 */
const goBack = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).last().click();

test('a new e-mail address has to be confirmed with a code', async () => {
  const { cloud } = run;
  cloud.answer('/customer/update-profile', ok());
  cloud.answer('/customer/update-profile-confirm', ok());
  const page = await openAnnasAccount();
  await button(page, 'Account info').last().click();
  const name = page.getByLabel('Name', { exact: true });
  // An empty name is refused with a message, and the form stays open for the next try.
  await name.fill('');
  await button(page, 'Done').click();
  await page.getByText("Name can't be null").waitFor();
  await button(page, 'OK').click();
  await name.fill('Anna B');
  await page.getByLabel('Email', { exact: true }).fill('anna@example.org');
  await button(page, 'Done').click();
  await button(page, 'Confirm').click();
  await page.getByText('Please enter verification code').waitFor();
  // The code was still empty when Confirm was pressed. The single confirmation request expected
  // below shows that this press sent nothing.
  await button(page, 'OK').click();
  const code = page.getByPlaceholder('Enter verification code');
  await code.fill('000000');
  await button(page, 'Resend').click();
  await page.getByText('Code sent again').waitFor();
  // Resending has to clear the old digits, or the user would add the new code to them.
  expect(await code.inputValue()).toBe('');
  // Types the code with a space in the middle, as people copy it: 123456 would become "123 456".
  // The request below must contain it without the space.
  await code.fill(`${VERIFY_CODE.slice(0, 3)} ${VERIFY_CODE.slice(3)}`);
  await button(page, 'Confirm').click();
  await page.getByText('Profile updated successfully').waitFor();
  const profile = { name: 'Anna B', email: 'anna@example.org' };
  // The profile goes out twice with the same content, because Resend repeats the request.
  expect(cloud.sentTo('/customer/update-profile')).toEqual([profile, profile]);
  expect(cloud.sentTo('/customer/update-profile-confirm')).toEqual([
    { verify_code: VERIFY_CODE, email: 'anna@example.org' },
  ]);
  await goBack(page);
  await page.getByRole('heading', { name: 'Anna B' }).waitFor();

  await button(page, 'Change password').click();
  const fill = async (old: string, password: string) => {
    await page.getByPlaceholder('Old password').fill(old);
    await page.getByPlaceholder('New password', { exact: true }).fill(password);
    await page.getByPlaceholder(authStrings.confirmPassword).fill(password);
    await button(page, 'Set password').click();
  };
  // Six spaces would pass a mere check of the length, but have to count as an empty password.
  await fill(cloud.anna.password, '      ');
  await page.getByText(authStrings.errorNewPasswordIsNull).waitFor();
  await button(page, 'OK').click();
  await fill('wrong', 'second-secret');
  // After this error the form is still there, so the next `fill` simply overwrites all three
  // fields.
  await page.getByText('Incorrect password').waitFor();
  await fill(cloud.anna.password, 'second-secret');
  await page.getByText(authStrings.successChangePassword).waitFor();
  expect(cloud.anna.password).toBe('second-secret');
  // Changing the password must not sign the user out.
  await button(page, 'Logout').waitFor();
});

test("a browser tab shows a message when somebody else has changed the user's password", async () => {
  const { cloud } = run;
  const page = await openAnnasAccount();
  // A page of the same context shares the storage of the first one, so the second tab is signed in
  // without a password.
  const other = await page.context().newPage();
  await other.goto(run.app.url);
  await openMyAccount(other);
  // The message doesn't say who made the change. A tab has to find out by itself whether its user
  // is affected.
  const reportPasswordChange = () =>
    cloud.push('system', { homeid: cloud.home.id, payload: { cmd: 'change_password', objects: [] } });
  await page.bringToFront();
  await button(page, 'Change password').click();
  await page.getByPlaceholder('Old password').fill(cloud.anna.password);
  await page.getByPlaceholder('New password', { exact: true }).fill('second-secret');
  await page.getByPlaceholder(authStrings.confirmPassword).fill('second-secret');
  await button(page, 'Set password').click();
  // The report must not overtake the change, or the tabs would react while the old password is
  // still valid.
  await waitUntil(() => cloud.anna.password === 'second-secret');
  reportPasswordChange();
  // The absence of a message proves something only after the tab has had time to show one, hence
  // the long wait in real time.
  await other.waitForTimeout(7000);
  expect(await other.getByText(commonStrings.userHadChangePassword).isVisible()).toBe(false);

  // This time the password changes in the cloud alone, so neither tab has learned the new one. The
  // same report must now lead to the message.
  cloud.anna.password = 'third-secret';
  reportPasswordChange();
  await other.getByText(commonStrings.userHadChangePassword).waitFor();
});

test('a background photo is kept when the app restarts with another theme or font size', async () => {
  const page = await openAnnasAccount();
  await button(page, /^Themes/).click();
  await button(page, 'Custom').click();
  // The wait starts before the click that opens the chooser, because Playwright doesn't report
  // events that are already over. `waitForRestart` is used in the same way below.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Select from album').click();
  await (await chooser).setFiles('assets/imgs/background/background_image_4.jpg');
  await button(page, 'Apply').click();
  await page.getByText('Background image changed').waitFor();
  await goBack(page);
  const waitForRestart = () => page.waitForEvent('load');
  const restarted = waitForRestart();
  await page.getByRole('radio', { name: 'Light theme' }).click();
  await restarted;

  await openMyAccount(page);
  await button(page, /^Themes.*Light theme/).waitFor();
  const photo = page.locator('img[src^="blob:"]').first();
  await photo.waitFor({ state: 'attached' });
  // `decode` resolves when the picture is ready. Before that, `naturalWidth` could still be 0. The
  // expected width is 2 × 390 = 780 pixels.
  expect(
    await photo.evaluate((image: HTMLImageElement) => image.decode().then(() => image.naturalWidth)),
  ).toBe(2 * 390);

  // Measures the innermost text of a button that is on the screen both before and after the
  // restart, so the two sizes can be compared.
  const getFontSize = () =>
    button(page, 'Logout')
      .locator('div')
      .last()
      .evaluate((text) => Number.parseFloat(getComputedStyle(text).fontSize));
  const before = await getFontSize();
  await button(page, 'Display').click();
  await page.getByRole('slider', { name: 'Font size' }).press('ArrowRight');
  const restartedAgain = waitForRestart();
  await button(page, 'Apply').click();
  await restartedAgain;
  await openMyAccount(page);
  // One step of the slider enlarges the text by a quarter: 16 pixels would become 20.
  expect(await getFontSize()).toBe(1.25 * before);
});
