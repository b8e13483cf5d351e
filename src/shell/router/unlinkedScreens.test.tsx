import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { navigation } from '@/handles/navigation';
import { tessoStrings } from '@/strings';
import { AppRouter } from './AppRouter';
import { phoneRoutes } from './routes/phoneRoutes';

// Loads only the screens needed here, because all of them together would take long.
jest.mock('./tables/lazyScreens', () => ({
  lazyScreens: {
    ...jest.requireActual('./tables/musicScreens').musicScreens,
    ...jest.requireActual('./tables/voiceSpeakerScreens').voiceSpeakerScreens,
  },
}));

beforeEach(async () => {
  jest.useFakeTimers();
  render(<AppRouter routes={phoneRoutes} hooks={{}} />, withStore());
  await act(async () => navigation.open('tabbar'));
});

test('the page for USB music opens in the music tab', async () => {
  await act(async () => navigation.open('musicUSB'));
  screen.getByText('MusicUSB Component');
  screen.getByRole('tab', { name: 'Music', selected: true });
});

test('the set-up of a voice speaker continues after the hub has changed its network', async () => {
  const send = jest.spyOn(connection, 'configSystemHC').mockResolvedValue({ success: true });
  const hub = { home: { id: 95 }, fromScene: 'setting', macHcCurrentChange: '02:00:00:00:00:01' };
  await act(async () => navigation.open('setupTessoStep0', hub));
  expect(screen.queryByRole('tab')).toBeNull();
  for (let second = 0; second < 15; second += 1) act(() => jest.advanceTimersByTime(1000));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: /^Next/ })));
  expect(send).toHaveBeenCalledWith(hub.macHcCurrentChange, 'change_network', 95);
  screen.getByText(tessoStrings.connectToTesso);
});
