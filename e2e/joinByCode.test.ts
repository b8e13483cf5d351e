import { HUB_MAC } from '@tests/peers/sampleHome';
import { appWithCloud, button } from './app';
import { cameraBefore } from './camera';

const run = appWithCloud(() => cameraBefore('G$M:00124B0012345678$S:83FED3407A93%M:Tavin$D:S2'));

test('scanning the QR code of a device lets only this device join', async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Setup devices').click();
  await button(page, /^HC_00\.01/).click();
  await button(page, 'Zigbee').click();
  await button(page, 'Add device (Scan QR code)').click();
  await button(page, 'Stop Join').waitFor();
  const orders = cloud.requests.flatMap(({ body }) => body?.payload?.objects ?? []);
  expect(orders.find(({ type }) => type === 'join')?.data).toEqual([
    {
      brigde_key: 'zigbee',
      action: 1,
      machc: HUB_MAC,
      param: [
        {
          deviceEui: '00124B0012345678',
          installCodeKey: '83FED3407A93',
          Manufacture: 'Tavin',
          Model: 'S2',
        },
      ],
    },
  ]);
});
