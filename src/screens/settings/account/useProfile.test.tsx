import { act, renderHook } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { overlays } from '@/handles/overlays';
import { getUserInfoSuccess, type userUpdateProfile } from '@/store/actions/authActions';
import { configureStore } from '@/store/configureStore';
import { useProfile } from './useProfile';

test('a picture that failed to upload can be sent again, and no success is shown', async () => {
  const told: string[] = [];
  const note = ({ title }: { title: string }) => void told.push(title);
  overlays.notify = { pushNotify: note, show: note, hide() {} };
  const store = configureStore(function* () {});
  store.dispatch(getUserInfoSuccess({ name: 'Anna' }));
  let asked: ReturnType<typeof userUpdateProfile>['payload'] | undefined;
  jest.spyOn(store, 'dispatch').mockImplementation((action) => {
    if (action.type === 'USER_UPDATE_PROFILE') asked = action.payload;
    return action;
  });
  const { result } = renderHook(() => useProfile({ onCodeWanted() {}, onConfirmed() {} }), withStore(store));
  const saveWith = async (sent: object) => {
    await act(() => result.current.save());
    act(() => asked?.onDoneUpdate?.(sent));
    return [result.current.canSave, told];
  };
  act(() => result.current.change({ picture: { sourceURL: 'file:///me.jpg' } }));
  expect(await saveWith({ name: 'Anna' })).toEqual([true, []]);
  expect(await saveWith({ name: 'Anna', avatar: 'http://media/me.jpg' })).toEqual([
    false,
    ['Profile updated successfully'],
  ]);
});
