import type { Page } from 'playwright-core';
import { appWithCloud, button, PHONE, TABLET } from './app';

const run = appWithCloud();

async function openHome(viewport = PHONE): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna, await app.open(viewport));
  await button(page, cloud.home.name).click();
  return page;
}

test.each([
  ['phone', PHONE],
  ['tablet', TABLET],
])('on a %s, a scene that somebody else changes meanwhile keeps what both of them did', async (_, size) => {
  const { home } = run.cloud;
  const page = await openHome(size);
  await page.getByRole('tab', { name: 'Scenes' }).click();
  await button(page, 'Edit').click();
  await button(page, /^Good night/).click();
  const name = page.getByPlaceholder('Scene name', { exact: true });
  await name.waitFor();
  home.edit('rules', [{ ruleid: '1', name: 'Sleep well' }]);
  await page.waitForFunction(`document.querySelector('[placeholder="Scene name"]')?.value === 'Sleep well'`);
  await name.fill('Sleep tight');
  home.edit('rules', [{ ruleid: '1', name: 'Night', rooms: ['1', '3'], enable: 0 }]);
  await page.getByText('Living room, Bedroom').waitFor();
  await button(page, 'Done').click();
  await page.getByText('Scene edited').waitFor();
  expect(home.config.rules[0]).toMatchObject({ name: 'Sleep tight', rooms: ['1', '3'], enable: 0 });
});

test('a room that somebody else deletes meanwhile is not made again', async () => {
  const { home } = run.cloud;
  const page = await openHome();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Config Room & Floor').click();
  await button(page, 'Upstairs').click();
  await button(page, 'Bedroom').click();
  await page.getByPlaceholder('Enter room name').fill('Guests');
  home.remove('rooms', ['3']);
  await button(page, 'Done').click();
  await page.getByText('This room is no longer in the home').waitFor();
  await button(page, 'Add room').waitFor();
  expect(home.config.rooms.map(({ roomid }) => roomid)).toEqual(['1', '2', '4']);
});
