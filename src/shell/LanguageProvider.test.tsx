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

const onMount = jest.fn();
const onRender = jest.fn();

const rows = ['a row'];
const Row = () => <Text>{commonStrings.cancel}</Text>;
const renderRow = () => <Text>{commonStrings.confirm}</Text>;
const MemoisedRow = memo(() => {
  onRender();
  return <Text>42</Text>;
});

const MockScreen = memo(() => {
  useEffect(onMount, []);
  return (
    <>
      <TextInput aria-label="name" />
      <FlatList data={rows} renderItem={renderRow} ListHeaderComponent={Row} />
      <MemoisedRow />
      <Tabbar tabStacks={phoneRoutes.tabStacks} state={{ index: 0, routes: [{}, {}, {}, {}, {}] }} />
    </>
  );
});

test('changing the language updates all visible texts without remounting the screen', async () => {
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
  expect(onMount).toHaveBeenCalledTimes(1);
  expect(onRender).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(setLanguage('en')));
});
