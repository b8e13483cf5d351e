import type { Page } from 'playwright-core';
import { button, openDemoHome, PHONE, startAppWithCloud, tapTwice } from './app';

const run = startAppWithCloud();
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
const focusedElement = (page: Page) => page.locator(':focus');

test('closing a dialog returns the keyboard focus to the button that opened the dialog', async () => {
  const page = await run.app.open();
  const login = button(page, 'Login');
  await login.focus();
  // The second press must not reach the button that opened the dialog.
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await dialog(page, 'Notification').waitFor({ state: 'detached' });
  await login.and(focusedElement(page)).waitFor();

  const country = button(page, 'Country code, +1');
  await country.focus();
  await page.keyboard.press('Enter');
  const list = dialog(page, 'Country code');
  // The list opens at the selected country.
  await list.getByRole('button', { name: /United States/ }).waitFor();
  await list.getByPlaceholder('Search').fill('viet');
  await page.keyboard.press('Escape');
  await list.waitFor({ state: 'detached' });
  await country.and(focusedElement(page)).waitFor();
});

/** Script that returns whether the browser's ring around the focused element is fully visible. */
const focusRingVisibleScript = `(() => {
  const focused = document.activeElement;
  const reach = 2 + parseFloat(getComputedStyle(focused).outlineOffset);
  const ring = focused.getBoundingClientRect();
  for (let frame = focused.parentElement; frame; frame = frame.parentElement) {
    const { top, bottom } = frame.getBoundingClientRect();
    const isInside = ring.top - reach >= top && ring.bottom + reach <= bottom;
    if (getComputedStyle(frame).overflowY !== 'visible' && !isInside) return false;
  }
  return true;
})()`;

test('the focus ring around a tab is fully visible', async () => {
  const page = await run.app.open();
  await openDemoHome(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  for (const name of ['Settings', 'My account']) {
    await page.getByRole('tab', { name }).focus();
    expect([name, await page.evaluate(focusRingVisibleScript)]).toEqual([name, true]);
  }
});

test('the dialog of a voice speaker returns the keyboard focus to its tile', async () => {
  const { home, anna } = run.cloud;
  home.edit('devices', [{ ...home.config.devices[0], type: 'TESSO', name: 'Voice' }]);
  const page = await run.app.signIn(anna);
  await button(page, /^Sample home/).click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Living room$/).click();
  const tile = button(page, /^Voice/);
  await tile.focus();
  await page.keyboard.press('Enter');
  const closeButton = dialog(page, 'Voice').getByRole('button', { name: 'Close' });
  await closeButton.and(focusedElement(page)).waitFor();
  await page.keyboard.press('Enter');
  await tile.and(focusedElement(page)).waitFor();
});

test('going back to a screen restores its keyboard focus', async () => {
  // Simulates Firefox and Safari, which send no `focusout` event when the focused element is removed.
  const blockFocusout = `addEventListener('focusout', (event) => event.relatedTarget ?? event.stopPropagation(), true)`;
  const page = await run.app.signIn(run.cloud.anna, await run.app.open(PHONE, {}, blockFocusout));
  await button(page, /^Sample home/).click();
  const opener = button(page, 'Notification');
  await opener.focus();
  await page.keyboard.press('Enter');
  await button(page, /^Back$/).focus();
  // Waits until the screen has slid in, because the app ignores presses before that.
  await button(page, /The front door is open/).click({ trial: true });
  await page.keyboard.press('Enter');
  await opener.and(focusedElement(page)).waitFor();
});

test('clearing a text field moves the focus to the field', async () => {
  const page = await run.app.signIn(run.cloud.anna);
  await button(page, 'Add Home').click();
  const name = page.getByPlaceholder('Input home name');
  await name.fill('Lake');
  await name.blur();
  await button(page, 'Clear').click();
  await page.keyboard.type('Sea');
  expect(await name.inputValue()).toBe('Sea');
});

test('the PIN field keeps the focus when the user clicks beside it', async () => {
  const { home, anna } = run.cloud;
  home.edit('devices', [{ ...home.config.devices[0], protected: 1 }]);
  const page = await run.app.signIn(anna);
  await button(page, /^Sample home/).click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Living room$/).click();
  const tile = button(page, /^Lamp/);
  await tile.click({ trial: true });
  const { x, y } = (await tile.boundingBox()) ?? { x: 0, y: 0 };
  await tapTwice(page, x + 40, y + 40, 400);
  const cells = dialog(page, 'Enter PIN code').getByLabel('Enter PIN code');
  const box = (await cells.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.click(box.x - 20, box.y + 20);
  await cells.and(focusedElement(page)).waitFor();
  await page.keyboard.type('0000');
  const announcement = page
    .locator('[role=alert], [role=status], [aria-live]')
    .filter({ hasText: 'Wrong PIN code' });
  await announcement.waitFor();
  expect(await announcement.count()).toBe(1);
});
