import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { TabView } from '.';
import { Pager } from './Pager';

const Page = (_: { tabLabel: string }) => <View />;

test('absent pages have no tab, and a change tells the place among those shown', () => {
  const onChangeTab = jest.fn();
  render(
    <TabView onChangeTab={onChangeTab}>
      <Page tabLabel="Hubs" />
      {false}
      {['Ground floor', 'Attic'].map((name) => (
        <Page key={name} tabLabel={name} />
      ))}
    </TabView>,
  );
  fireEvent.press(screen.getByText('Attic'));
  fireEvent.press(screen.getByText('Attic'));
  expect(onChangeTab.mock.calls).toEqual([[{ i: 2 }]]);
  expect(screen.getAllByRole('tab').map((tab) => tab.props.accessibilityState.selected)).toEqual([
    false,
    false,
    true,
  ]);
});

test('who follows the tabs learns when the last one has gone', () => {
  const onChangeTab = jest.fn();
  const tabs = (...names: string[]) => (
    <TabView onChangeTab={onChangeTab}>
      {names.map((name) => (
        <Page key={name} tabLabel={name} />
      ))}
    </TabView>
  );
  const { rerender } = render(tabs('Ground floor', 'Upstairs', 'Attic'));
  fireEvent.press(screen.getByText('Attic'));
  rerender(tabs('Ground floor', 'Attic'));
  expect(onChangeTab.mock.lastCall).toEqual([{ i: 1 }]);
});

test('the tab that was pressed stays, though the browser moves the pages before they have arrived', () => {
  render(
    <TabView>
      {['Ground floor', 'Upstairs', 'Attic'].map((name) => (
        <Page key={name} tabLabel={name} />
      ))}
    </TabView>,
  );
  const pager = screen.UNSAFE_getByType(Pager).findByType(ScrollView);
  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 100, height: 100 } } });
  fireEvent.press(screen.getByText('Upstairs'));
  for (const x of [60, 180, 200]) fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x } } });
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Upstairs');
});
