import { HUB_MAC } from '@tests/peers/sampleHome';
import { button, startAppWithCloud } from './app';
import { createQrCameraOptions } from './camera';

const run = startAppWithCloud(() =>
  createQrCameraOptions('G$M:00124B0012345678$S:83FED3407A93%M:Tavin$D:S2'),
);

test("scanning a device's QR code lets this device join, but no others", async () => {
  const { app, cloud } = run;
  const page = await app.signIn(cloud.anna);
  await button(page, cloud.home.name).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, 'Setup devices').click();
  await button(page, /^HC_00\.01/).click();
  await button(page, 'Zigbee').click();
  await button(page, 'Add device (Scan QR code)').click();
  await button(page, 'Stop Join').waitFor();
  const commands = cloud.requests.flatMap(({ body }) => body?.payload?.objects ?? []);
  expect(commands.find(({ type }) => type === 'join')?.data).toEqual([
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
