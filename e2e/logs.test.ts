import { ok } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { button, startAppWithCloud, TABLET } from './app';

const run = startAppWithCloud();

const toSeconds = (text: string) => new Date(text).getTime() / 1000;
const createLogPage = (data: object[], totalPage = 1) => ok({ data, totalPage });

test('a tablet shows the device log beside the rule log', async () => {
  const { app, cloud } = run;
  const { devices, rules } = cloud.home.config;
  const scene = { ruleid: '90', type: 1, name: 'Good Morning', out: { devices: [] } };
  rules.push(scene);
  const deviceInfo = devices.find(({ devid }) => devid === sampleDevice.dimmer);
  cloud.answer(
    '/log/log-account',
    createLogPage([{ _id: 1, time: toSeconds('2021-03-05T08:00'), username: 'anna', action: 'logout' }]),
  );
  cloud.answer('/log/log-rule', ({ body }) =>
    createLogPage(
      Array.from({ length: 30 }, (_, index) => ({
        _id: `${body.page}-${index}`,
        time: Math.floor(Date.now() / 1000),
        cmd: 'set',
        data: { ...scene, name: `Good Morning ${body.page}` },
      })),
      3,
    ),
  );
  cloud.answer(
    '/log/log-device',
    createLogPage([
      {
        _id: 1,
        time: toSeconds('2021-03-05T21:05'),
        deviceInfo,
        states: { OnOff: { on: true }, Brightness: { brightness: 60 } },
        roomInfo: { name: 'Living room' },
        floorInfo: { name: '1st Floor' },
      },
    ]),
  );
  const tablet = await app.signIn(cloud.anna, await app.open(TABLET));
  await button(tablet, cloud.home.name).click();
  await button(tablet, 'Event').click();
  for (const text of ['9:05 pm', 'Living room - 1st Floor', '60%', "anna couldn't sign out"])
    await tablet.getByText(text, { exact: true }).waitFor();
  expect(await tablet.getByText('05-03-2021').count()).toBe(2);

  await tablet.getByRole('tab', { name: 'Rule' }).click();
  await tablet.getByText('Today').waitFor();
  const rows = tablet.getByText('Scene Good Morning 1 was started');
  await rows.first().hover();
  await tablet.mouse.wheel(0, 20_000);
  await tablet.getByText('Scene Good Morning 2 was started').first().waitFor();
  const getRequestedPages = () => cloud.sentTo('/log/log-rule').map((body) => body.page);
  expect(getRequestedPages()).toEqual([1, 2]);
  await tablet.mouse.wheel(0, -20_000);
  await tablet.waitForTimeout(500);
  await tablet.mouse.wheel(0, -300);
  await waitUntil(() => getRequestedPages().length === 3);
  expect(getRequestedPages()).toEqual([1, 2, 1]);
  await rows.first().click();
  await tablet.getByText('60%', { exact: true }).waitFor();
  await tablet.getByRole('heading', { name: 'Good Morning', exact: true }).waitFor();
});

test('an opened notification loses its unread mark when the cloud has responded', async () => {
  const { app, cloud } = run;
  const phone = await app.signIn(cloud.anna);
  await button(phone, cloud.home.name).click();
  await button(phone, /^Notification/).click();
  const unread = phone.getByRole('img', { name: 'Unread' });
  await unread.waitFor();
  const release = cloud.hold('/notify/is-read');
  await phone.getByText('The front door is open').click();
  await phone.getByRole('heading', { name: 'Detailed notification' }).waitFor();
  expect(await unread.count()).toBe(1);
  release();
  await unread.waitFor({ state: 'detached' });
  await button(phone, 'Close').click();
  await phone.getByRole('heading', { name: 'Detailed notification' }).waitFor({ state: 'detached' });
});
