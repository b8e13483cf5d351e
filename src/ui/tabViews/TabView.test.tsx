import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { TabView } from '.';
import { Pager } from './Pager';

const Page = (_: { tabLabel: string }) => <View />;

test('a tab view shows no tab for a page that is `false`', () => {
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

const floors = ['Cellar', 'Ground floor', 'Upstairs', 'Attic'];

test.each([
  [
    'the open page stays open when a page before it is removed',
    ['Cellar', 'Upstairs', 'Attic'],
    'Upstairs',
    1,
  ],
  [
    'the open page stays open when a page before it is removed and one after it is added',
    ['Cellar', 'Upstairs', 'Attic', 'Roof'],
    'Upstairs',
    1,
  ],
  ['the open page stays open when a page is added before it', ['Yard', ...floors], 'Upstairs', 3],
  ['the next page opens when the open page is removed', ['Cellar', 'Ground floor', 'Attic'], 'Attic', 2],
  [
    'the previous page opens when the open page and all pages after it are removed',
    ['Cellar', 'Ground floor'],
    'Ground floor',
    1,
  ],
])('%s', (_what, later, title, index) => {
  const onChangeTab = jest.fn();
  const tabs = (names: string[]) => (
    <TabView onChangeTab={onChangeTab}>
      {names.map((name) => (
        <Page key={name} tabLabel={name} />
      ))}
    </TabView>
  );
  const { rerender } = render(tabs(floors));
  const pager = screen.UNSAFE_getByType(Pager).findByType(ScrollView);
  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 100, height: 100 } } });
  fireEvent.press(screen.getByText('Upstairs'));
  const scrollTo = jest.spyOn(pager.instance, 'scrollTo');
  rerender(tabs(later));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(title);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: index * 100, animated: false });
  expect(onChangeTab.mock.lastCall).toEqual([{ i: index }]);
  rerender(tabs(floors));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Upstairs');
});

test('a pressed tab stays selected, even if the browser scrolls the pages meanwhile', () => {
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
  for (const x of [60, 180, 100, 140, 200])
    fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x } } });
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Upstairs');
});
