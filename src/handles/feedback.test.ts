import { commonStrings } from '@/strings';
import { holdClock, releaseClock } from '../../tests/peers/clock';
import { phoneWithCloud } from '../../tests/peers/runningApp';
import { askUnderVeil, loading } from './feedback';

const phone = phoneWithCloud();
afterEach(releaseClock);

test.each([
  [true, 'the button was pressed'],
  [false, 'the dialog was closed without it'],
])('the loading veil between two steps stays: %s, when %s', async (isPressed) => {
  const app = await phone.start();
  holdClock();
  const onOk = jest.fn();
  loading.show();
  askUnderVeil('Joined', { onOk });
  if (isPressed) app.press(commonStrings.ok);
  else app.closeDialog();
  jest.advanceTimersByTime(1000);
  expect(onOk).toHaveBeenCalledTimes(isPressed ? 1 : 0);
  expect(app.screen.isLoading).toBe(isPressed);
});
