import { act, renderHook } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { overlays } from '@/handles/overlays';
import { getUserInfoSuccess, type userUpdateProfile } from '@/store/actions/authActions';
import { configureStore } from '@/store/configureStore';
import { useProfile } from './useProfile';

test('a profile picture that failed to upload can be sent again', async () => {
  const banners: string[] = [];
  const recordBanner = ({ title }: { title: string }) => void banners.push(title);
  overlays.notify = { pushNotify: recordBanner, show: recordBanner, hide() {} };
  const store = configureStore(function* () {});
  store.dispatch(getUserInfoSuccess({ name: 'Anna' }));
  let sentPayload: ReturnType<typeof userUpdateProfile>['payload'] | undefined;
  jest.spyOn(store, 'dispatch').mockImplementation((action) => {
    if (action.type === 'USER_UPDATE_PROFILE') sentPayload = action.payload;
    return action;
  });
  const { result } = renderHook(
    () => useProfile({ onCodeRequired() {}, onConfirmed() {} }),
    withStore(store),
  );
  const saveWith = async (sent: object) => {
    await act(() => result.current.save());
    act(() => sentPayload?.onDoneUpdate?.(sent));
    return [result.current.canSave, banners];
  };
  act(() => result.current.change({ picture: { sourceURL: 'file:///me.jpg' } }));
  expect(await saveWith({ name: 'Anna' })).toEqual([true, []]);
  expect(await saveWith({ name: 'Anna', avatar: 'http://media/me.jpg' })).toEqual([
    false,
    ['Profile updated successfully'],
  ]);
});

test("the code doesn't count as sent again if the second resend fails", async () => {
  const store = configureStore(function* () {});
  store.dispatch(getUserInfoSuccess({ name: 'Anna' }));
  let isRefused = false;
  jest.spyOn(store, 'dispatch').mockImplementation((action) => {
    if (action.type === 'USER_UPDATE_PROFILE' && !isRefused) action.payload.onDoneUpdate?.({});
    return action;
  });
  const { result } = renderHook(
    () => useProfile({ onCodeRequired() {}, onConfirmed() {} }),
    withStore(store),
  );
  act(() => result.current.change({ name: 'Ann' }));
  await act(() => result.current.save(true));
  expect(result.current.isCodeResent).toBe(true);
  isRefused = true;
  await act(() => result.current.save(true));
  expect(result.current.isCodeResent).toBe(false);
});
