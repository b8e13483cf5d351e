import type { Page } from 'playwright-core';
import { appWithCloud, button, openDemoHome, PHONE, tapTwice } from './app';

const run = appWithCloud();
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });
const focused = (page: Page) => page.locator(':focus');

test('whoever uses the keyboard is led into a window, stays in it, and comes back to where it was opened', async () => {
  const page = await run.app.open();
  const login = button(page, 'Login');
  await login.focus();
  // The second press must not reach the button again that opened the dialog.
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await dialog(page, 'Notification').waitFor({ state: 'detached' });
  await login.and(focused(page)).waitFor();

  const country = button(page, 'Country code, +1');
  await country.focus();
  await page.keyboard.press('Enter');
  const list = dialog(page, 'Country code');
  // It opens at the chosen country.
  await list.getByRole('button', { name: /United States/ }).waitFor();
  await list.getByPlaceholder('Search').fill('viet');
  await page.keyboard.press('Escape');
  await list.waitFor({ state: 'detached' });
  await country.and(focused(page)).waitFor();
});

/** Whether no frame cuts off the ring that a browser draws around what has the focus. */
const isRingWhole = `(() => {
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

test('whoever moves through tabs sees all of the ring around the one that has the focus', async () => {
  const page = await run.app.open();
  await openDemoHome(page);
  await page.getByRole('tab', { name: 'Settings' }).click();
  for (const name of ['Settings', 'My account']) {
    await page.getByRole('tab', { name }).focus();
    expect([name, await page.evaluate(isRingWhole)]).toEqual([name, true]);
  }
});

test('a window that lies among the screens keeps the focus as well', async () => {
  const { home, anna } = run.cloud;
  home.edit('devices', [{ ...home.config.devices[0], type: 'TESSO', name: 'Voice' }]);
  const page = await run.app.signIn(anna);
  await button(page, /^Sample home/).click();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Living room$/).click();
  const tile = button(page, /^Voice/);
  await tile.focus();
  await page.keyboard.press('Enter');
  const inDialog = dialog(page, 'Voice').getByRole('button', { name: 'Close' });
  await inDialog.and(focused(page)).waitFor();
  await page.keyboard.press('Enter');
  await tile.and(focused(page)).waitFor();
});

test('whoever comes back to a screen goes on from where they left it', async () => {
  // Firefox and Safari don't tell that the focus is lost with what had it.
  const silence = `addEventListener('focusout', (event) => event.relatedTarget ?? event.stopPropagation(), true)`;
  const page = await run.app.signIn(run.cloud.anna, await run.app.open(PHONE, {}, silence));
  await button(page, /^Sample home/).click();
  const opener = button(page, 'Notification');
  await opener.focus();
  await page.keyboard.press('Enter');
  await button(page, /^Back$/).focus();
  // Presses wait while the screen comes.
  await button(page, /The front door is open/).click({ trial: true });
  await page.keyboard.press('Enter');
  await opener.and(focused(page)).waitFor();
});

test('the cells of the PIN keep the focus of a hasty or clumsy hand, and a browser says once what went wrong', async () => {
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
  await cells.and(focused(page)).waitFor();
  await page.keyboard.type('0000');
  const spoken = page
    .locator('[role=alert], [role=status], [aria-live]')
    .filter({ hasText: 'Wrong PIN code' });
  await spoken.waitFor();
  expect(await spoken.count()).toBe(1);
});
