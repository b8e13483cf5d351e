import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import type { ReactElement } from 'react';
import { AppState } from 'react-native';
import { connection } from '@/connection';
import { addPane, type Pane, setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { settings } from '@/platform/environment/settings';
import { getListHomeSuccess, selectHome } from '@/store/actions/homeActions';
import { actionTypes } from '@/store/actionTypes';
import type { AppAction } from '@/store/appAction';
import { configureStore } from '@/store/configureStore';
import type { HcRecord, HomeRecord } from '@/store/types';
import { homeStrings } from '@/strings';
import { ListHome } from './ListHome';

const hub: HcRecord = { mac: '02:00:00:00:00:01', is_master: 1 };
/**
 * Ids follow the order of the names, so 'Cabin' and 'Lake' get 1 and 2. All homes share one hub,
 * which spares them the question about adding one.
 */
const homesNamed = (...names: string[]): HomeRecord[] =>
  names.map((name, index) => ({ id: index + 1, name, hcs: [hub] }));

/**
 * Stays undefined until the screen asks something, so tests also use it to check that no question
 * came.
 */
let dialog: AlertOptions | undefined;
let sent: AppAction[];
const back = jest.fn();

function open(homes: HomeRecord[], { backToMain = false, hasUnsaved = false } = {}) {
  dialog = undefined;
  overlays.customAlert = {
    alert: (options) => {
      dialog = options;
    },
    // Runs the callback at once, so code that waits for the dialog to close goes on within the
    // same step of the test.
    close: (callback) => callback?.(),
  };
  setRouter({
    back,
    hasUnsavedChanges: () => hasUnsaved,
    currentKey: () => 'listHome',
  } as Partial<WindowRouter> as WindowRouter);
  back.mockClear();
  const store = configureStore(function* () {});
  store.dispatch(getListHomeSuccess(homes));
  // Makes the first home the open one. Tests rely on this when they tell 'Cabin' from another
  // home.
  if (homes.length > 0) store.dispatch(selectHome(homes[0]));
  sent = [];
  // Taken before the spy is installed, so the returned function can still change the store.
  const dispatch = store.dispatch;
  // Records the action and returns it without running the reducers. A press on a home therefore
  // doesn't change which home is selected.
  jest.spyOn(store, 'dispatch').mockImplementation((action) => {
    sent.push(action as AppAction);
    return action;
  });
  render(<ListHome backToMain={backToMain} />, withStore(store));
  // Delivers a new list of homes to the mounted screen, wrapped in act so that it has rendered
  // again before the test goes on.
  return (homes: HomeRecord[]) => act(() => void dispatch(getListHomeSuccess(homes)));
}

const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text));

afterEach(() => jest.useRealTimers());

// An empty list of hubs and a missing one differ: a member with `hcs: []` gets into the home, but
// without `hcs` the same member is asked to add a hub.
test.each([
  ['with a hub opens the home for an administrator', { hcs: [hub], is_admin: 1 }, true],
  ['without hubs asks an administrator to add a hub', { hcs: [], is_admin: 1 }, false],
  ['without hubs opens the home for a member', { hcs: [], is_admin: 0 }, true],
  ['without a list of hubs asks the user to add a hub', { is_admin: 0 }, false],
])('pressing a home %s', (_, home, isOpened) => {
  open([{ id: 1, name: 'Cabin', ...home }], { backToMain: true });
  press('Cabin');
  // For arrays, toMatchObject also compares the length, so the empty list proves that nothing was
  // dispatched.
  expect(sent).toMatchObject(isOpened ? [{ type: actionTypes.SELECT_HOME, backToMain: true }] : []);
  expect(dialog?.message).toBe(isOpened ? undefined : 'Do you want to add new master HC?');
});

// The first and third rows press the same home and differ just in backToMain. Returning to an open
// home loses nothing, but opening it again does, so the question comes.
test.each([
  [false, 'the user returns to the open home', 'Cabin', true],
  [true, 'another home opens', 'Lake', true],
  [true, 'the open home opens again, as on tablets', 'Cabin', false],
])('asks about unsaved changes (%s) when %s', (asks, _, name, backToMain) => {
  open(homesNamed('Cabin', 'Lake'), { backToMain, hasUnsaved: true });
  press(name);
  // Either the question is shown and nothing has been sent yet, or one action was sent without a
  // question.
  expect([!!dialog, sent.length]).toEqual(asks ? [true, 0] : [false, 1]);
});

test.each([
  [true, 1, undefined],
  [false, 0, 'Do you want to logout?'],
])(
  'with `backToMain` %s, the back arrow of the home list closes %s screens (question: %s)',
  (backToMain, screensBack, question) => {
    jest.useFakeTimers();
    open(homesNamed('Cabin'), { backToMain });
    // The first press only ends editing.
    press(/Edit/);
    fireEvent.press(screen.getByLabelText('Back'));
    // After the first press the edit title is gone, and the screen has neither gone back nor asked
    // anything.
    expect([screen.queryByText(homeStrings.editHC), back.mock.calls.length, dialog]).toEqual([
      null,
      0,
      undefined,
    ]);
    jest.advanceTimersByTime(1000);
    fireEvent.press(screen.getByLabelText('Back'));
    expect([back.mock.calls.length, dialog?.message]).toEqual([screensBack, question]);
  },
);

test.each(['Back', homeStrings.cancel])(
  'on a tablet, pressing "%s" asks before it discards the changes to a home',
  (name) => {
    open(homesNamed('Cabin'));
    press(/Edit/);
    // Stands for the pane beside the list, which holds the unsaved changes. The router itself
    // reports none here.
    const pane = { name: 'homeStack', isShown: () => true, hasUnsavedChanges: () => true };
    const remove = addPane(pane as Partial<Pane> as Pane);
    fireEvent.press(screen.getByRole('button', { name }));
    // getByText throws if the text is missing, so this checks that editing goes on until the
    // question is answered.
    screen.getByText(homeStrings.editHC);
    act(() => dialog?.rightButton?.onPress?.());
    expect(screen.queryByText(homeStrings.editHC)).toBeNull();
    // Panes are registered outside the rendered screen, so this one must be removed or it would be
    // present in later tests.
    remove();
  },
);

test('an empty list checks for shared homes until the session has ended', async () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  // The replies come in this order: a failure, an empty list, a list with a home, and from then on
  // a refusal whose error was already shown.
  const request = jest
    .spyOn(connection, 'getListHome')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({ success: true, data: [] })
    .mockResolvedValueOnce({ success: true, data: homesNamed('Cabin') })
    .mockResolvedValue({ success: false, isErrorShown: true });
  open([]);
  // The async variant lets promises settle between timers, which is needed because each check
  // awaits a reply.
  await jest.advanceTimersByTimeAsync(60_000);
  // The failure and the empty list don't stop the checks, but the refusal does: no fifth request
  // follows within the minute.
  expect(request).toHaveBeenCalledTimes(4);
  // Just the reply with a home asks for a refresh. As that action never reaches the store, the
  // list stays empty and the fourth check still takes place.
  expect(sent.filter(({ type }) => type === actionTypes.REFRESH_LIST_HOME)).toHaveLength(1);
});

test('homes can be found by name and by the MAC address of their hub', () => {
  // Seven homes are enough for the search field to appear, and the six sent later are not. The
  // last home has no name, so its hub's address is the way to find it.
  const receive = open([
    ...homesNamed('Nhà của tôi', 'B', 'C', 'D', 'E', 'F'),
    { id: 9, hcs: [{ mac: 'AB:CD', is_master: 1 }] },
  ]);
  const field = screen.getByPlaceholderText(homeStrings.inputSearch);
  // The search ignores case and accents, so 'nha cua' finds 'Nhà của tôi'.
  fireEvent.changeText(field, 'nha cua');
  expect([screen.queryByText('Nhà của tôi'), screen.queryByText('B')]).toEqual([expect.anything(), null]);
  fireEvent.changeText(field, 'ab:c');
  expect(screen.getByText('MAC: AB:CD')).toBeTruthy();
  fireEvent.changeText(field, 'palace');
  expect(screen.getByText('Nothing found')).toBeTruthy();
  // A shorter list has no search field, so the typed text must not hide any home.
  receive(homesNamed('A', 'B', 'C', 'D', 'E', 'F'));
  expect([screen.queryByPlaceholderText(homeStrings.inputSearch), screen.queryByText('A')]).toEqual([
    null,
    expect.anything(),
  ]);
});

// Three quick taps bring up the question. A fourth tap, or a pause of 450 ms between taps,
// prevents it, and undefined as the typed key marks these rows. The key must match exactly: one
// space at the end is enough to be refused.
test.each([
  [[300, 300, 400], 'key-12345', 'key-12345', true],
  [[300, 300, 400], 'key-12345', 'key-12345 ', false],
  [[300, 300, 400], '', '', false],
  [[300, 300, 300, 400], 'key-12345', undefined, false],
  [[300, 450, 400], 'key-12345', undefined, false],
])(
  'with pauses of %j ms between taps on the title, the engineer key "%s" and the typed key "%s", engineer mode opens: %s',
  (pauses, key, typed, isEntered) => {
    jest.useFakeTimers();
    settings.engineerKey = key;
    open(homesNamed('Cabin'));
    // Each pause follows its tap, so the final 400 ms pass after the last one. This gives the
    // screen time to see that no further tap comes.
    for (const pause of pauses) {
      press('Home list');
      act(() => jest.advanceTimersByTime(pause));
    }
    expect(!!dialog).toBe(typed !== undefined);
    if (dialog) {
      // The replaced alert just stores its options and draws nothing, so the test renders the
      // dialog's content itself to reach the key field.
      render(dialog.renderContent?.() as ReactElement);
      fireEvent.changeText(screen.getByPlaceholderText('Engineer key'), typed);
      dialog.rightButton?.onPress?.();
    }
    expect(sent).toEqual(
      isEntered ? [expect.objectContaining({ type: actionTypes.CHANGE_ENGINEER_MODE })] : [],
    );
  },
);
