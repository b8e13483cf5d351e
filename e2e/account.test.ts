/*
 * Tests the account forms in a browser page against a fake cloud. The first test is one chain in
 * which each step needs the one before: registration creates the account, the reset changes its
 * password, and the login uses the result. The second test opens its own page, sends a form and
 * then looks for a trace of it in the system log.
 */
import { VERIFY_CODE } from '@tests/peers/fakeCloud';
import { authStrings } from '@/strings';
import { button, startAppWithCloud } from './app';

const run = startAppWithCloud();

test('a new user registers, resets the password and signs in', async () => {
  const page = await run.app.open();
  // Forms that were opened earlier can still be in the page with the same fields, so the last
  // match is the current form. `exact` is needed because Playwright otherwise accepts parts of a
  // text and ignores case: "Password" would also match "New password".
  const fill = (field: string, text: string) =>
    page.getByPlaceholder(field, { exact: true }).last().fill(text);
  const email = 'carl@example.com';
  await page.getByText('Login with email?').click();
  await button(page, 'Register').click();
  // Waits for the next form, because the sign-in form has fields of the same names.
  await page.getByPlaceholder(authStrings.confirmPassword).waitFor();
  await fill('Email', email);
  await fill('Password', 'first-secret');
  // Differs from the password only in the space instead of the hyphen, so the form must refuse it.
  await fill(authStrings.confirmPassword, 'first secret');
  await button(page, 'Register').click();
  await page.getByText('Confirm password is wrong').waitFor();
  await button(page, 'OK').click();
  await fill(authStrings.confirmPassword, 'first-secret');
  await button(page, 'Register').click();
  await page.getByText(`The code was sent to ${email}`).waitFor();
  // Going back leads to the registration form, which still has the entered values.
  await page.goBack();
  await button(page, 'Register').click();
  await fill('Verify code', VERIFY_CODE);
  await page.keyboard.press('Enter');
  await page.getByText('Account successfully created').waitFor();

  await button(page, 'Forgot password').click();
  // Without this wait, `fill` could find the email field of the previous form and write there.
  await button(page, 'Send verify code').waitFor();
  await fill('Email', email);
  await page.keyboard.press('Enter');
  await fill('Verify code', VERIFY_CODE);
  await button(page, 'Next').click();
  await fill('New password', 'second-secret');
  await fill(authStrings.confirmPassword, 'second-secret');
  await button(page, 'Set password').click();
  await page.getByText(authStrings.successRestPassword).waitFor();

  // The sign-in form is already filled in.
  await button(page, 'Login').click();
  await button(page, run.cloud.home.name).click();
  await page.getByRole('tab').last().click();
  await page.getByRole('tab', { name: 'My account' }).click();
  await button(page, 'Logout').click();
  await button(page, 'OK').click();
  await button(page, 'Forgot password').waitFor();
});

test('a series of quick taps on the logo opens the system log', async () => {
  const page = await run.app.open();
  await button(page, 'Forgot password').click();
  await button(page, 'Send verify code').waitFor();
  await page.getByPlaceholder('Phone number').last().fill('5550');
  await button(page, 'Send verify code').click();
  await button(page, 'OK').click();
  // A trial click only waits until the button could be clicked, without pressing it. It passes
  // once nothing covers the button, so the mouse clicks below don't hit the closing dialog.
  await button(page, 'Back').click({ trial: true });
  const form = await page.getByRole('form').last().boundingBox();
  if (!form) throw new Error('no form');
  // Mouse clicks at coordinates don't wait for an element. The point is 90 pixels above the middle
  // of the form's upper edge, so a change of the layout there can make the taps miss the logo.
  for (let tap = 0; tap < 6; tap++) await page.mouse.click(form.x + form.width / 2, form.y - 90);
  await page.getByRole('heading', { name: 'System Logs' }).waitFor();
  await page.getByText('forgot-pass-by-phone').first().waitFor();
  await button(page, 'Close').click();
  await page.getByRole('heading', { name: 'System Logs' }).waitFor({ state: 'detached' });
});
