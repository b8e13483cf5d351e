import { AppState, type AppStateStatus } from 'react-native';
import { VolumeManager } from 'react-native-volume-manager';
import { onVolumeKey } from './volumeKeys';

jest.unmock('./volumeKeys');
jest.mock('react-native-volume-manager', () => ({
  VolumeManager: { getVolume: jest.fn(), addVolumeListener: jest.fn(), enable: jest.fn() },
}));
const { getVolume, addVolumeListener } = jest.mocked(VolumeManager);

test('ignores volume changes that were made while another app was in the foreground', async () => {
  const app = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} } as never);
  let volume = 0.5;
  getVolume.mockImplementation(async () => ({ volume }));
  addVolumeListener.mockReturnValue({ remove() {} } as never);
  const keys: string[] = [];
  const stop = onVolumeKey((key) => keys.push(key));
  const reportVolume = (next: number) => {
    volume = next;
    addVolumeListener.mock.calls[0][0]({ volume });
  };
  const setAppState = async (state: AppStateStatus) => {
    app.mock.calls[0][1](state);
    await null;
  };
  await null;
  reportVolume(0.6);
  expect(keys).toEqual(['UP']);

  // Android doesn't report volume changes while the app is in the background.
  await setAppState('background');
  volume = 0.2;
  await setAppState('active');
  reportVolume(0.3);
  expect(keys).toEqual(['UP', 'UP']);

  // After a volume change in the background, iPhones report the new volume just before the app becomes active again.
  await setAppState('background');
  reportVolume(0.8);
  await setAppState('active');
  expect(keys).toHaveLength(2);
  reportVolume(0.7);
  expect(keys).toEqual(['UP', 'UP', 'DOWN']);
  stop();
});
