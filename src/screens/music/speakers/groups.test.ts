/*
 * Runs `joinGroup` on a store with fake timers and checks the three ways in which its waiting
 * ends: a report from the home, a refusal and the timeout. It also checks which speaker is
 * selected afterwards.
 */
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { selectSpeaker } from '@/store/actions/speakerActions';
import { configureStore } from '@/store/configureStore';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { ApiResult } from '@/store/types';
import { joinGroup } from './groups';

const speaker = { devid: 'A', type: 'SPEAKER', hash: 'a' } as SpeakerDeviceRecord;
const master = { devid: 'B', type: 'SPEAKER', hash: 'b' } as SpeakerDeviceRecord;

// The columns are the case, the hub's answer and the milliseconds until the overlay hides. The
// answer arrives after 500 ms, so a refusal ends the wait then, whereas an accepted request goes
// on waiting for the home.
test.each([
  ['the home lists the speaker in the group', true, 1000],
  ['the hub refuses the request', false, 500],
  ['ten seconds have passed without a result', true, 10_000],
])('joining two speakers shows the loading overlay until %s', async (end, success, endsAfter) => {
  jest.useFakeTimers();
  const loadingOverlay = { show: jest.fn(), hide: jest.fn() };
  overlays.customLoading = loadingOverlay;
  const store = configureStore(function* () {});
  // `joinGroup` gets its store from `connection`, so this has to come before the call.
  connection.init(store);
  // Imitates the home's device list, in which only the `isSlave` flag of speaker "A" varies.
  const list = (isSlave: boolean) =>
    store.dispatch({
      type: 'config-devices',
      cmd: 'response',
      payload: [master, { ...speaker, attr: { isSlave } }],
    });
  list(false);
  // "A" has to be selected first, because `joinGroup` moves the selection only if the joining
  // speaker holds it.
  store.dispatch(selectSpeaker('A'));
  jest
    .spyOn(connection, 'controlDevices')
    .mockImplementation(
      () => new Promise<ApiResult>((resolve) => setTimeout(resolve, 500, { success, statusCode: 200 })),
    );

  joinGroup(speaker, master);
  // The last argument is passed on to `list`, so "A" is reported as a follower at that moment.
  if (end.startsWith('the home')) setTimeout(list, endsAfter, true);
  // Stops one millisecond early, for example at 999 of 1000, to prove that the overlay is still
  // shown. The next step adds the missing millisecond.
  await jest.advanceTimersByTimeAsync(endsAfter - 1);
  expect([loadingOverlay.show, loadingOverlay.hide].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  await jest.advanceTimersByTimeAsync(1);
  expect(loadingOverlay.hide).toHaveBeenCalled();
  // Speaker "A" has joined the group of "B". Once the home has reported this, "B" is selected, because it leads.
  expect(store.getState().speakers.speakerSelect).toBe(end.startsWith('the home') ? 'B' : 'A');
});
