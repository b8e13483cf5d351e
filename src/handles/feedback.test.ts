import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings';
import { loading, NO_RESPONSE_STATUS, runWithLoading, showMessageWithLoading } from './feedback';

const phone = setUpPhoneWithCloud();
afterEach(stopFakeClock);

test.each([
  ['stays after the user has pressed "OK"', true],
  ['hides after the user has closed the dialog without "OK"', false],
])('the loading overlay behind a dialog %s', async (_, isPressed) => {
  const app = await phone.start();
  startFakeClock();
  const onOk = jest.fn();
  loading.show();
  showMessageWithLoading('Joined', { onOk });
  if (isPressed) app.press(commonStrings.ok);
  else app.closeDialog();
  jest.advanceTimersByTime(1000);
  expect(onOk).toHaveBeenCalledTimes(isPressed ? 1 : 0);
  expect(app.screen.isLoading).toBe(isPressed);
});

test('the loading overlay stays until the last of several requests has finished', async () => {
  const app = await phone.start();
  const ends: ((success: boolean) => void)[] = [];
  const request = () =>
    runWithLoading(
      () =>
        new Promise<ApiResult>((resolve, reject) =>
          ends.push((success) => (success ? resolve({ success, statusCode: 200 }) : reject(new Error()))),
        ),
      { done: 'Saved' },
    );
  const requests = [request(), request()];
  ends[0](false);
  expect(await requests[0]).toMatchObject({ isDone: false, statusCode: NO_RESPONSE_STATUS });
  expect(app.screen.isLoading).toBe(true);
  ends[1](true);
  expect((await requests[1]).isDone).toBe(true);
  expect(app.screen.isLoading).toBe(false);
  expect(app.banners.map(({ title }) => title)).toEqual([commonStrings.statusCodes[998], 'Saved']);
});

test.each([
  [{ message: 'Busy' }, 'Busy'],
  [{}, 'Not saved'],
  [{ isErrorShown: true }, undefined],
])('a failed request with the response %j shows the right banner', async (fields, title) => {
  const app = await phone.start();
  const response = { success: false, statusCode: 500, ...fields };
  await runWithLoading(async () => response, { failed: 'Not saved' });
  expect(app.banners.map((banner) => banner.title)).toEqual(title ? [title] : []);
});
