/*
 * Operates the panels that open from device tiles, with mouse, keyboard and double taps, and
 * checks the level or colour they show. The first two tests use the demo home with the cloud
 * offline. The third brings the cloud back online and controls when it reports states, in order to
 * deliver an old report after a newer command. Pointer positions are worked out from the sliders'
 * boxes, so they don't depend on the layout.
 */
import { sampleDevice } from '@tests/peers/sampleHome';
import type { Page } from 'playwright-core';
import { button, openDemoHome, startAppWithCloud, tapTwice, waitForBriefText } from './app';

const run = startAppWithCloud();
// Applies to the third test as well, which therefore calls `goOnline` before it signs in.
beforeEach(() => run.cloud.goOffline());

/**
 * Keeps the width and height of the box but moves `x` and `y` from its corner to its centre. A
 * slider that isn't visible has no box and raises an error here, before the mouse goes astray.
 */
const getCentre = async (page: Page, slider: string) => {
  const box = await page.getByRole('slider', { name: slider, exact: true }).boundingBox();
  if (!box) throw new Error(`no slider "${slider}"`);
  return { ...box, x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

const closePanel = (page: Page) => page.keyboard.press('Escape');

test('lights, fans, curtains and cookers are controlled from their tiles', async () => {
  const page = await run.app.open();
  await openDemoHome(page);

  // While the mouse drags the slider, only the shown level changes. The lamp gets the level on release.
  await button(page, /^Ceiling Light, .*60%/).click();
  const level = await getCentre(page, 'Level');
  await page.mouse.move(level.x, level.y);
  await page.mouse.down();
  // The drag counts from the lamp's level, not from the pressed point. A fifth of the height
  // downwards gives 60 − 20 = 40, although the pointer itself ends 30% above the bottom.
  await page.mouse.move(level.x, level.y + 0.2 * level.height, { steps: 5 });
  await page.getByRole('slider', { name: 'Level' }).and(page.locator('[aria-valuenow="40"]')).waitFor();
  await page.mouse.up();
  await page.getByRole('status').getByText('40%').waitFor();
  await closePanel(page);
  await button(page, /^Ceiling Light, .*40%/).waitFor();

  await button(page, /^Ceiling Fan, /).click();
  await page.getByRole('radio', { name: '3' }).click();
  await page.getByRole('radio', { name: '3', checked: true }).waitFor();
  await page.getByRole('status').getByText('Level 3').waitFor();
  await closePanel(page);
  await button(page, /^Ceiling Fan, .*Level 3/).waitFor();

  // The second tap of a double tap must not press anything in the panel that the first one opens.
  const tile = (await button(page, /^Curtains, /).boundingBox()) ?? { x: 0, y: 0 };
  await tapTwice(page, tile.x + 60, tile.y + 60, 100);
  // The position is still 20, so the second tap has not pressed a button of the panel.
  await page.getByRole('status').getByText('20').waitFor();
  // Starts watching before the click, because the text may be gone again by the time the click has
  // returned.
  const openingTextShown = waitForBriefText(page, 'Opening', '[role=status]');
  await page.getByRole('button', { name: 'Open', exact: true }).click();
  await openingTextShown;
  await page.getByRole('status').getByText('Opened').waitFor();
  await closePanel(page);

  await button(page, /^Induction Cooker, /).click();
  await page.getByRole('slider', { name: 'Level' }).press('ArrowRight');
  await page.getByText('Level 2', { exact: true }).waitFor();
  await page.getByText('20˚C').last().waitFor();
});

test('a light gets the colour at the pressed point of the colour wheel', async () => {
  const page = await run.app.open();
  await openDemoHome(page);
  await button(page, /^Mood Light, /).click();
  const wheel = page.getByRole('slider', { name: 'Select color' });
  const waitForColour = (hue: string) => wheel.and(page.locator(`[aria-valuetext="${hue}"]`)).waitFor();
  const { x, y, width } = await getCentre(page, 'Select color');
  // When the pointer leaves the wheel, the thumb stays on the rim.
  await page.mouse.move(x + 20, y);
  await page.mouse.down();
  // The target lies a whole width left of the centre, twice as far as the rim. The colour is
  // therefore the one on the left rim, with hue 180° and full saturation.
  await page.mouse.move(x - width, y, { steps: 5 });
  await page.mouse.up();
  await waitForColour('Cyan, 180°, 100%');
  // Looks again after a second, in case a late state moves the thumb back.
  await page.waitForTimeout(1000);
  await waitForColour('Cyan, 180°, 100%');
  // A press about 4 pixels from the centre still counts as the centre and gives pure white,
  // without a trace of a hue.
  await page.mouse.click(x + 3, y + 3);
  await waitForColour('White, 0°, 0%');
  await page.waitForTimeout(1000);
  await waitForColour('White, 0°, 0%');
});

test.each(['anna', 'ben'] as const)(
  'the user %s sees the newest level of a lamp although an older report arrives late',
  async (person) => {
    const { app, cloud } = run;
    await cloud.goOnline();
    const page = await app.signIn(cloud[person]);
    await button(page, cloud.home.name).click();
    await page.getByRole('tab', { name: 'Rooms' }).click();
    await button(page, /^Living room/).click();
    // From here on the cloud carries out commands without reporting them, so the test can send the
    // reports itself, in the order it needs.
    cloud.home.isReporting = false;

    await button(page, 'Ceiling light, 60%').click();
    const level = page.getByRole('slider', { name: 'Level' });
    const waitForLevel = (value: number) => level.and(page.locator(`[aria-valuenow="${value}"]`)).waitFor();
    const getSentLevels = () => cloud.home.log.map(({ states }) => states.Brightness?.brightness);
    // Each key press adds 10, from 60 to 70 and then 80. The loop waits for the command to reach
    // the cloud before the next press, or the two might be merged into one.
    for (const [index, value] of [70, 80].entries()) {
      await level.press('PageUp');
      await waitForLevel(value);
      while (getSentLevels().length <= index) await page.waitForTimeout(50);
    }
    // The log has the newest command first.
    expect(getSentLevels()).toEqual([80, 70]);
    cloud.home.isReporting = true;
    // This is the late report of the first command. The tile behind the panel takes over the 70,
    // while the slider has to stay at 80.
    cloud.home.change(sampleDevice.dimmer, { Brightness: { brightness: 70 } });
    // The open panel hides the tile from the accessibility tree, so the search includes hidden
    // elements and waits only for it to be attached.
    const tile = { name: 'Ceiling light, 70%', includeHidden: true };
    await page.getByRole('button', tile).waitFor({ state: 'attached' });
    await waitForLevel(80);
    cloud.home.change(sampleDevice.dimmer, { Brightness: { brightness: 80 } });
    await page.getByRole('status').getByText('80%').waitFor();
    await closePanel(page);

    cloud.home.isReporting = false;
    await button(page, 'Lamp, Off').click();
    // Without a report from the cloud, the tile has to change because of the tap alone.
    await button(page, 'Lamp, On').waitFor();
  },
);
