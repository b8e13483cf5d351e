import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { memo, useEffect } from 'react';
import { FlatList, Text, TextInput } from 'react-native';
import { setLanguage } from '@/store/actions/configActions';
import { configureStore } from '@/store/configureStore';
import { commonStrings } from '@/strings';
import { AppLifecycleView } from './AppLifecycleView';
import { phoneRoutes } from './router/routes/phoneRoutes';
import { Tabbar } from './router/Tabbar';

jest.mock('@/platform/network/remoteConfig', () => ({ fetchRemoteConfig: async () => ({}) }));
jest.mock('./MainContainer', () => ({ MainContainer: () => <MockScreen /> }));

const openings = jest.fn();
const drawings = jest.fn();

const rows = ['a row'];
const Row = () => <Text>{commonStrings.cancel}</Text>;
const renderRow = () => <Text>{commonStrings.confirm}</Text>;
const Quiet = memo(() => {
  drawings();
  return <Text>42</Text>;
});

const MockScreen = memo(() => {
  useEffect(openings, []);
  return (
    <>
      <TextInput aria-label="name" />
      <FlatList data={rows} renderItem={renderRow} ListHeaderComponent={Row} />
      <Quiet />
      <Tabbar tabStacks={phoneRoutes.tabStacks} state={{ index: 0, routes: [{}, {}, {}, {}, {}] }} />
    </>
  );
});

test('a new language re-renders all visible texts and nothing else', async () => {
  const store = configureStore(function* () {});
  render(<AppLifecycleView needLoading={() => {}} />, withStore(store));
  await act(async () => {});
  const input = screen.getByLabelText('name');
  fireEvent.changeText(input, 'Attic');
  for (const text of ['Cancel', 'Confirm']) screen.getByText(text);
  screen.getByLabelText('Rooms');

  act(() => void store.dispatch(setLanguage('vi')));
  for (const text of ['Huỷ', 'Xác nhận']) screen.getByText(text);
  screen.getByLabelText('Phòng');
  expect(screen.getByLabelText('name')).toBe(input);
  expect(openings).toHaveBeenCalledTimes(1);
  expect(drawings).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(setLanguage('en')));
});
