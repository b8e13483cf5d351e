/*
 * Checks the phone and tablet tab bars and the header bar through what a user can press or see.
 * Handlers are replaced by loggers that append their name to the shared `calls`, so one comparison
 * covers which handlers ran, how often and in what order. `beforeEach` empties that list and
 * installs a fresh `joinNetwork` before each case.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { global } from '@/handles/global';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import { CustomNavBar, TabBar, TabBarTablet } from '.';

/**
 * The names are deliberately out of numerical order: index 2 is 'tab_2', so a mix-up of position
 * and name would show.
 */
const routes = ['dashboard', 'view-agenda', 'home', 'music-note', 'menu'].map((icon, i) => ({
  routeName: ['tab_1', 'tab_3', 'tab_2', 'tab_4', 'tab_5'][i],
  routes: [{ params: { icon } }],
}));

let calls: string[];
const log = (name: string) => () => {
  calls.push(name);
};

beforeEach(() => {
  jest.useFakeTimers();
  calls = [];
  global.joinNetwork = {
    show: log('show'),
    update: log('update'),
    hide: log('hide'),
    snapShow: log('snapShow'),
    snapHide: log('snapHide'),
  };
});

const bar = {
  navigation: { state: { index: 2, routes } },
  // The label equals the route name, which lets the tests find a tab by its accessible name.
  getLabelText: ({ route }: { route: { routeName: string } }) => route.routeName,
  onTabPress: ({ route }: { route: { routeName: string } }) => log(route.routeName)(),
};

// The bubble's call must come first, since `toEqual` compares the order too.
test.each([
  ['tab_5', ['snapShow', 'tab_5']],
  ['tab_2', ['snapHide', 'tab_2']],
  ['tab_1', ['snapHide', 'tab_1']],
])('on a phone, pressing the tab %s moves the "Stop Join" bubble and opens the tab: %j', (tab, expected) => {
  render(<TabBar {...bar} />);
  fireEvent.press(screen.getByRole('tab', { name: tab }));
  expect(calls).toEqual(expected);
});

test('on a tablet, pressing a tab leaves the "Stop Join" bubble as it is', () => {
  render(<TabBarTablet {...bar} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveProp('accessibilityLabel', 'tab_2');
  fireEvent.press(screen.getByRole('tab', { name: 'tab_5' }));
  expect(calls).toEqual(['tab_5']);
});

test('a double press on the back arrow goes back just once', () => {
  setRouter({ back: log('back') } as Partial<WindowRouter> as WindowRouter);
  render(<CustomNavBar title="Rooms" />);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(calls).toEqual(['back']);

  // A newly rendered bar accepts a press again. `calls` isn't cleared in between, so 'back' is
  // still the first entry, and `onLeft` runs instead of the router.
  render(<CustomNavBar title="Rooms" onLeft={log('onLeft')} />);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(calls).toEqual(['back', 'onLeft']);
});

// The limit between one and two lines grows with the font scale: 50 at scale 1 means two lines and
// the smaller font, while 37 at scale 1.3 is still one line.
test.each([
  // The font scale in the phone's settings, the measured height of the title, and its font size.
  [0.85, 32, 20],
  [1, 25, 20],
  [1, 50, 16],
  [1.3, 37, 20],
  [1.3, 65, 16],
  [2, 37, 20],
])(
  'at font scale %d, a header title with a height of %d gets font size %d',
  (fontScale, height, fontSize) => {
    jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(fontScale);
    render(<CustomNavBar title="Select favorite devices" />);
    const title = screen.getByRole('heading');
    // The test renderer does no layout, so the measured height has to be sent by hand.
    fireEvent(title, 'layout', { nativeEvent: { layout: { height } } });
    expect(title).toHaveStyle({ fontSize });
  },
);
