/*
 * Tests how cameras are added, played, moved about and configured, with the results checked in the
 * fake cloud's config. The tests either enter a camera by hand or put a sample camera into the
 * home before signing in. Pointer input goes through two helpers that first wait for a steady
 * target and then act on its centre. Double presses are used on purpose where a second press could
 * do harm, such as deleting another camera or sending a config twice.
 */
import { addSampleCamera, getCameraConfig } from '@tests/peers/sampleCamera';
import { waitUntil } from '@tests/peers/waitUntil';
import type { Locator, Page } from 'playwright-core';
import { cameraStrings } from '@/strings';
import { button, startAppWithCloud, TABLET, tapTwice } from './app';

const run = startAppWithCloud();

/**
 * Without a viewport, `open` falls back to the phone's size.
 */
async function openHome(viewport?: typeof TABLET): Promise<Page> {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna, await app.open(viewport));
  await button(page, cloud.home.name).click();
  await button(page, 'SAMPLE HOME, Online').waitFor();
  return page;
}

async function drag(page: Page, target: Locator, dx: number, dy: number): Promise<void> {
  // Waits until the screen has slid in.
  await target.click({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error('nothing to drag');
  // Starts at the centre, so `dx` and `dy` are distances from there and not from a corner.
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx, y + dy, { steps: 8 });
  await page.mouse.up();
}

/** Presses twice on the same spot in quick succession. */
async function pressTwice(page: Page, target: Locator): Promise<void> {
  await target.click({ trial: true });
  const box = await target.boundingBox();
  if (!box) throw new Error('nothing to press');
  // The 200 ms pass on the page's paused clock, so a slow machine doesn't stretch the pause
  // between the presses.
  await tapTwice(page, box.x + box.width / 2, box.y + box.height / 2, 200);
}

test('a camera can be added, played and deleted', async () => {
  const page = await openHome();
  await page.getByRole('tab').last().click();
  await button(page, 'Camera').click();
  await button(page, 'Add camera').click();
  // The space at the end is deliberate: the saved name must come without it.
  await page.getByLabel('Name', { exact: true }).fill('Front door ');
  // No room has been chosen yet, so this must show an error and keep the form open.
  await button(page, 'Done').click();
  await page.getByText(cameraStrings.errNullRoom).waitFor();
  await button(page, 'OK').click();

  await button(page, 'Select room').click();
  await button(page, 'Ground floor').click();
  await page.getByRole('radio', { name: 'Kitchen' }).click();
  await button(page, 'Done').click();
  const fields = {
    Account: 'anna',
    Password: 'secret',
    IP: '10.0.0.9',
    'Internal port': '554',
    Channel: '007',
  };
  // Labels otherwise match by part and regardless of case, so a short one such as "IP" could find
  // several fields.
  for (const [name, text] of Object.entries(fields)) await page.getByLabel(name, { exact: true }).fill(text);
  await button(page, 'Done').click();
  await page.getByText('Camera successfully Added').waitFor();
  // The list must hold exactly one camera, with tidied input: "Front door " becomes "Front door"
  // and channel "007" becomes "7".
  expect(run.cloud.home.config.cameras).toEqual([
    expect.objectContaining({ name: 'Front door', roomid: '2', ip: '10.0.0.9', channel: '7', main: '0' }),
  ]);

  await button(page, 'Front door').click();
  await button(page, 'Show controls').click();
  await button(page, 'Recordings').click();
  await button(page, cameraStrings.playCurrentTime).click();
  await button(page, 'Go live').click();
  // The button exists only while a recording plays, so its absence shows that the live picture is
  // back.
  await button(page, 'Go live').waitFor({ state: 'detached' });

  await button(page, 'Back').last().click();
  // Adds a second camera from the cloud's side, which gives the double press below something to
  // delete by mistake.
  run.cloud.home.edit('cameras', [{ camid: 'next', name: 'Back door' }]);
  await button(page, 'Back door').waitFor();
  // Swiping the row to the left uncovers its "Delete" button.
  await drag(page, button(page, 'Front door'), -150, 0);
  // The second press must not delete the next camera, which moves up to the same place.
  await pressTwice(page, button(page, 'Delete').first());
  await page.getByText('Camera successfully Deleted').waitFor();
  await button(page, 'Front door').waitFor({ state: 'detached' });
  // The second camera must still be there and able to take a press.
  await button(page, 'Back door').click({ trial: true });
});

test("a camera's floating video shrinks when the user drags it into a corner", async () => {
  // Added before the sign-in, so that the app finds the camera when it loads the home.
  addSampleCamera(run.cloud.home);
  const page = await openHome();
  await page.getByRole('tab', { name: 'Rooms' }).click();
  await button(page, /^Hall$/).click();
  await button(page, /^Gate/).click();
  await button(page, 'Show controls').click();
  await button(page, 'Full screen').click();
  // Going back leaves the full screen but not the camera, so the "Full screen" button must return.
  await page.goBack();
  await button(page, 'Full screen').waitFor();
  // The controls hide after a while, which changes the button's name.
  const picture = button(page, /^(Hide|Show) controls$/);
  const large = await picture.boundingBox();
  await drag(page, picture, 180, 500);
  await button(page, 'Full screen').waitFor({ state: 'detached' });
  const getWidth = async () => (await picture.boundingBox())?.width ?? Number.NaN;
  // The video shrinks gradually, so its width is polled until it is below 60% of the old one. A
  // missing box gives NaN and keeps the wait going.
  await waitUntil(async () => (await getWidth()) < (large?.width ?? 0) * 0.6);
});

test('on a tablet, a camera is configured beside the security rules', async () => {
  const { home } = run.cloud;
  addSampleCamera(home);
  const page = await openHome(TABLET);
  await button(page, 'Security').click();
  await button(page, 'Gate').click();
  await button(page, 'Camera setting').click();
  const save = async () => {
    // Counts the requests so far, because the cloud remembers those of earlier saves in this test.
    // The double press may add only one.
    const sent = run.cloud.sentTo('/home-config/push-config-to-thing').length;
    await pressTwice(page, button(page, 'Save config').last());
    await page.getByText('Config success').waitFor();
    // Otherwise the next save could take this old message for its own.
    await page.getByText('Config success').waitFor({ state: 'detached' });
    expect(run.cloud.sentTo('/home-config/push-config-to-thing')).toHaveLength(sent + 1);
  };
  // On the tablet several screens are visible side by side, so the button is picked by position.
  const goBack = () => button(page, 'Back').first().click();

  await button(page, 'Bitrate Type').click();
  await button(page, 'Constant').click();
  await page.getByText('Constant').waitFor();
  await save();
  const { Video } = getCameraConfig(home)?.StreamConfig?.StreamingChannel ?? {};
  expect(Video).toMatchObject({ videoQualityControlType: 'cbr', constantBitRate: 4096, fixedQuality: 60 });
  // The upper limit belongs to a variable bitrate and must be gone after the switch to a constant
  // one.
  expect(Video).not.toHaveProperty('vbrUpperCap');

  await page.getByRole('tab', { name: 'Security Setting' }).click();
  await button(page, 'Intrusion Detection').click();
  // Drags the corner 300 px to the right, far enough to pass the picture's edge. Its `positionX`
  // must stop at 1000.
  await drag(page, page.getByRole('slider', { name: 'Corner 3' }), 300, -20);
  await button(page, 'Show controls').click();
  await button(page, 'Pause').click();
  await button(page, 'Play').waitFor();
  await save();
  const [area, other] =
    getCameraConfig(home)?.SecurityConfig?.FieldDetection?.FieldDetectionRegionList?.FieldDetectionRegion ??
    [];
  // Only the third corner may differ from before. Its height depends on the size of the picture on
  // the screen, so any number will do.
  expect(area.RegionCoordinatesList?.RegionCoordinates).toEqual([
    { positionX: 100, positionY: 100 },
    { positionX: 900, positionY: 100 },
    { positionX: 1000, positionY: expect.any(Number) },
    { positionX: 100, positionY: 900 },
  ]);
  // The second region was not touched and must be sent back as it was, without added fields.
  expect(other).toEqual({ id: 2, sensitivityLevel: 10 });
  await goBack();

  await button(page, 'Line Detection').click();
  // Takes the parent of the line's handle, because a drag on the picture itself draws a new line,
  // while one on the handle would move the old line's end.
  const picture = page.getByRole('slider', { name: 'End of the line' }).locator('..');
  const getLinePoints = () =>
    getCameraConfig(home)?.SecurityConfig?.LineDetection?.LineItemList?.LineItem?.[0].CoordinatesList
      ?.Coordinates;
  await drag(page, picture, 100, 0);
  await save();
  expect(getLinePoints()).toHaveLength(2);
  // The drag went to the right, so the line must start left of its end.
  expect(getLinePoints()?.[0].positionX).toBeLessThan(getLinePoints()?.[1].positionX ?? 0);
  // A drag that is too short for a new line only removes the old one.
  await drag(page, picture, 2, 0);
  await save();
  expect(getLinePoints()).toEqual([]);
});
