import { endTrack } from '@tests/peers/fakeSpeakers';
import { ok } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { button, PHONE, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();
const HUB_SONG = { title: 'Song of the hub', artist: 'Choir', url: 'http://127.0.0.1:8080/music/1.mp3' };

test('a speaker plays songs from its USB stick and from a hub', async () => {
  const { app, cloud } = run;
  const { home } = cloud;
  cloud.answer('/hc-music/get-list-music-info', ok([HUB_SONG]));
  cloud.answer('/hc-music/get-detail-music-file', ok(HUB_SONG));
  const page = await app.signIn(cloud.anna);
  await button(page, home.name).click();
  await page.getByRole('tab', { name: 'Music' }).click();
  await button(page, 'Please choose speaker').click();
  await button(page, /^Bedroom radio, /).click();

  await button(page, /Second song/).click();
  const player = (title: string) => button(page, `Open the player, ${title}`);
  // The player stays above the tab bar when the window gets lower.
  await page.setViewportSize({ ...PHONE, height: 600 });
  await player('Second song').click({ trial: true });
  await page.setViewportSize(PHONE);
  endTrack(home, sampleDevice.secondSpeaker);
  await player('Third song').click();
  await page.getByText('00:02').waitFor();
  await button(page, 'Pause').last().click();
  await button(page, 'Play').last().waitFor();

  await page.evaluate(`window.dispatchEvent(new KeyboardEvent('keydown', { key: 'AudioVolumeUp' }))`);
  await page.getByText('Volume changed to 56').waitFor();
  expect(home.states.get(sampleDevice.secondSpeaker)?.Speaker).toEqual({ volume: 56, mute: '0' });
  home.change(sampleDevice.secondSpeaker, { Speaker: { volume: 12, mute: '1' } });
  await button(page, 'Volume').click();
  await page.getByText('12%').waitFor();
  await button(page, 'Unmute').waitFor();
  // A click beside the volume slider closes it.
  await page.mouse.click(20, 400);
  await button(page, 'Close the player').click();

  // The page still shows the tracks on the USB stick. The menu replaces them with those of the hub.
  await button(page, /First song/).waitFor();
  await button(page, 'Menu').click();
  await page.getByText(/^HC_/).click();
  await button(page, /Song of the hub/)
    .last()
    .click();
  await player('Song of the hub, Choir').waitFor();
});

test('on a tablet, speakers can be grouped and separated again', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna, await app.open(TABLET));
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Music' }).click();
  const card = button(page, /^Bedroom radio, /);
  await button(page, 'More, Bedroom radio').click();
  await button(page, 'Group Speaker').click();
  await page.getByRole('dialog').getByText('Kitchen radio').click();
  await card.waitFor({ state: 'detached' });
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' });

  await page.getByRole('slider', { name: 'Volume, Bedroom radio' }).press('ArrowRight');
  await page.getByText('Volume changed to 21').waitFor();
  await button(page, 'More, Bedroom radio').click();
  await button(page, 'Unjoin group').click();
  await card.waitFor();

  await button(page, 'More, Kitchen radio').click();
  await button(page, 'Speaker Information').click();
  await page.getByRole('textbox').fill('Küche 2');
  await button(page, 'Done').click();
  await page.getByText('Device name edited').waitFor();
  await button(page, 'Back').click();
  await button(page, /^Kuche 2, /).waitFor();
});
