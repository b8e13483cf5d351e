/** Takes the README's picture, three screens of the demo home: `node assets/readme/build.mjs`. */
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import sharp from 'sharp';
import { exportApp } from '../../scripts/build.mjs';
import { ensureChromium } from '../../scripts/chromium.mjs';

const PHONE = { width: 390, height: 844 };
const SCALE = 1.5;
const CORNER_RADIUS = 36;
const GAP = 30;
/** Time until a screen has slid in and its pictures have loaded. */
const SETTLE_MS = 3000;

const { code, output } = await exportApp();
if (code !== 0) throw new Error(output);

const browser = await chromium.launch({ executablePath: await ensureChromium() });
const page = await browser.newPage({ viewport: PHONE, deviceScaleFactor: SCALE, locale: 'en-US' });
// The app needs the browser's encryption functions, which require HTTPS or a local address such as `localhost`.
await page.route('http://localhost/**', (route) => {
  const { pathname } = new URL(route.request().url());
  return route.fulfill({ path: join('dist/web', extname(pathname) ? pathname : 'index.html') });
});
await page.goto('http://localhost/');

async function press(name) {
  await page.getByRole('button', { name }).or(page.getByRole('tab', { name })).first().click();
  await page.waitForTimeout(SETTLE_MS);
}

const mask = Buffer.from(
  `<svg><rect width="${PHONE.width * SCALE}" height="${PHONE.height * SCALE}" rx="${CORNER_RADIUS * SCALE}"/></svg>`,
);
const takePicture = async () =>
  sharp(await page.screenshot())
    .composite([{ input: mask, blend: 'dest-in' }])
    .png()
    .toBuffer();

await press('Demo mode');
await press(/^Demo Home/);
const dashboard = await takePicture();
await press('Rooms');
const rooms = await takePicture();
await press('Dashboard');
await press(/^Mood Light/);
const lamp = await takePicture();
await browser.close();

const { size } = await sharp([dashboard, rooms, lamp], {
  join: { across: 3, shim: GAP * SCALE, background: 'transparent' },
})
  .webp({ quality: 85 })
  .toFile(fileURLToPath(new URL('screens.webp', import.meta.url)));
console.log(`${Math.round(size / 1024)} KB`);
