/*
 * Tests the rule log through its rendered list: the texts of entries, what a press opens, and when
 * entries are loaded. openWith prepares a store with rules and log entries and renders the list.
 * Its generator does nothing, so loading actions are recorded but not answered, and the tests
 * dispatch the outcomes themselves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { navigation } from '@/handles/navigation';
import { getLogRuleFailed, getLogRuleSuccess } from '@/store/actions/eventLogActions';
import { configureStore } from '@/store/configureStore';
import type { RuleLogEntry } from '@/store/slices/pagedLog';
import type { RuleRecord } from '@/store/types';
import { RuleLogList } from './RuleLogList';

/**
 * Date counts months from 0, so noon(5) is 5 March 2021 at 12:00 local time, in seconds.
 */
const noon = (day: number) => new Date(2021, 2, day, 12).getTime() / 1000;
const rule = (ruleid: string, type: number, fields = {}) =>
  ({ ruleid, type, name: `No ${ruleid}`, ...fields }) as RuleRecord;

/**
 * The home gets rules 1 and 3 but not 2, so an entry about rule 2 stands for a rule that no longer
 * exists.
 */
function openWith(entries: Partial<RuleLogEntry>[]) {
  const store = configureStore(function* () {});
  store.dispatch({ type: 'config-rules', cmd: 'response', payload: [rule('1', 1), rule('3', 3)] });
  // The index serves as the key, and fields of the entry override the default time.
  const data = entries.map((entry, _id) => ({ _id, time: noon(5), ...entry }));
  store.dispatch(getLogRuleSuccess({ data, totalPage: 1 }));
  // Spying starts after the setup, so getSentActions lists only what is dispatched from the render
  // on.
  const loadMore = jest.spyOn(store, 'dispatch');
  render(<RuleLogList tabLabel="Rule" />, withStore(store));
  return { store, getSentActions: () => loadMore.mock.calls.map(([{ type }]) => type) };
}

test.each<[Partial<RuleLogEntry>, string]>([
  [{ cmd: 'post', is_created: true, data: rule('2', 0) }, 'Rule No 2 was created'],
  [{ cmd: 'status', status: 0, data: rule('1', 1) }, 'Scene No 1 failed'],
  [{ cmd: 'delete' }, 'Rule was deleted'],
  [
    { cmd: 'set', data: rule('3', 3, { out: { devices: [{ devid: '02:01_zwave-77-1-0' }] } }) },
    'Schedule No 3 (77-1-0) was started',
  ],
])('the log entry %j is shown as "%s"', (entry, text) => {
  openWith([entry]);
  // The default normalizer trims and collapses whitespace. String keeps the text as it is, so a
  // doubled space in a title would fail the test.
  screen.getByText(text, { normalizer: String });
});

test('pressing an old log entry opens the latest version of its scene', () => {
  const open = jest.spyOn(navigation, 'open').mockImplementation(() => {});
  openWith([
    { cmd: 'delete', data: rule('2', 0) },
    { cmd: 'set', data: rule('1', 1, { name: 'Old name' }) },
  ]);
  fireEvent.press(screen.getByText(/No 2/));
  expect(open).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText(/Old name/));
  expect(open).toHaveBeenCalledWith('sceneDetail', { scene: expect.objectContaining({ name: 'No 1' }) });
});

test('pressing the log entry of an alarm rule does not open it, because it could be deleted there', () => {
  const open = jest.spyOn(navigation, 'open').mockReset();
  const alarm = rule('4', 2, { security: true });
  const { store } = openWith([{ cmd: 'status', data: alarm }]);
  // With the rule in the home, only its `security` flag can be what keeps it from opening.
  store.dispatch({ type: 'config-rules', cmd: 'response', payload: [alarm] });
  fireEvent.press(screen.getByText(/No 4/));
  expect(open).not.toHaveBeenCalled();
});

test('the rule log loads its latest entries each time it opens', () => {
  const { getSentActions } = openWith([{ time: noon(5) }]);
  expect(getSentActions()).toEqual(['GET_LOG_RULE']);
});

test('pressing the error message loads the rule log again', () => {
  const { store, getSentActions } = openWith([]);
  act(() => void store.dispatch(getLogRuleFailed()));
  expect(screen.queryByText('No event')).toBeNull();
  fireEvent.press(screen.getByText(/couldn't be loaded/));
  expect(getSentActions()).toEqual(['GET_LOG_RULE', 'GET_LOG_RULE_FAILED', 'GET_LOG_RULE']);
});

test('the rule log has one heading for each day', () => {
  // The third entry returns to 5 March after one of 4 March, yet it must join the first heading.
  const { store, getSentActions } = openWith([{ time: noon(5) }, { time: noon(4) }, { time: noon(5) }]);
  expect(screen.getAllByRole('heading').map(({ props }) => props.children)).toEqual([
    '05-03-2021',
    '04-03-2021',
  ]);
  // Settles the load requested on opening, before the sent actions are taken as a baseline.
  act(() => void store.dispatch(getLogRuleFailed()));
  const openingActions = getSentActions();
  const list = screen.getByTestId('day-list');
  // Reaching the end without a fling must load nothing.
  fireEvent(list, 'endReached');
  expect(getSentActions()).toEqual(openingActions);
  fireEvent(list, 'momentumScrollBegin');
  fireEvent(list, 'endReached');
  fireEvent(list, 'endReached');
  // A second fling loads nothing while the page is loading.
  fireEvent(list, 'momentumScrollBegin');
  // One LOAD_MORE_LOG_RULE is expected in total, although the end was reached three times after a
  // fling.
  fireEvent(list, 'endReached');
  expect(getSentActions()).toEqual([...openingActions, 'LOAD_MORE_LOG_RULE']);
});
