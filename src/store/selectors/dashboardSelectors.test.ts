import type { AppAction } from '@/store/appAction';
import type { NotificationRecord } from '@/store/slices/notifi';
import { type RootState, rootReducer } from '../rootState';
import { event_type, INITIAL_STATE, SORT_TYPE, type SortType } from '../slices/analytics';
import type { RuleRecord } from '../types';
import { getListNotifiReselect, hasNotifiUnRead } from './notifiSelectors';
import * as ruleSelectors from './ruleSelectors';
import { warningRuleSelector } from './ruleSelectors';
import * as shortcutSelectors from './shortcutSelectors';

const stateAfter = (state: RootState | undefined, ...actions: AppAction[]): RootState =>
  actions.reduce<RootState>(rootReducer, state ?? rootReducer(undefined, { type: '' }));
const config = (type: string, payload: unknown[]): AppAction => ({
  type: `config-${type}`,
  cmd: 'sync',
  payload,
});
const ids = (list: { ruleid?: unknown; remoteid?: unknown; devid?: unknown }[]) =>
  list.map(({ ruleid, remoteid, devid }) => ruleid ?? remoteid ?? devid);

const rules: Partial<RuleRecord>[] = [
  { ruleid: 'rule', type: 0 },
  { ruleid: 'off scene', type: '1', enable: 0 },
  { ruleid: 'scene', type: 1, enable: '1' },
  { ruleid: 'alarm', type: 2, active: 0 },
  { ruleid: 'arming', type: 2, active: 1, security: 1 },
  { ruleid: 'schedule', type: 3 },
];

test('selects rules by kind', () => {
  const state = stateAfter(undefined, config('rules', rules));
  const { getListRule, getListRuleNormal, getListRuleSecurity, getListRuleAndScene, getListSchedule } =
    ruleSelectors;
  expect(
    [getListRuleNormal, getListRule, getListRuleSecurity, getListRuleAndScene, getListSchedule].map(
      (select) => ids(select(state)),
    ),
  ).toEqual([['rule'], ['rule', 'alarm'], ['alarm'], ['rule', 'off scene', 'scene', 'alarm'], ['schedule']]);
  expect(ids(ruleSelectors.getListSceneWithoutRule(state, { listScenes: [{ ruleid: 'scene' }] }))).toEqual([
    'off scene',
  ]);
  expect(ruleSelectors.getListSceneWithoutRule(state, {})).toEqual([]);
  expect(ids(ruleSelectors.getListSceneOrder(state))).toEqual(['scene', 'off scene']);
});

test('a warning is shown only after a security rule has been triggered', () => {
  expect(warningRuleSelector(stateAfter(undefined, config('rules', rules)))).toBe(false);
  const triggered = rules.map((rule) => (rule.ruleid === 'alarm' ? { ...rule, active: '1' as const } : rule));
  expect(warningRuleSelector(stateAfter(undefined, config('rules', triggered)))).toBe(true);
});

test('groups notifications by day', () => {
  const seconds = (...date: [number, number, number, number, number]) => new Date(...date).getTime() / 1000;
  const entries: NotificationRecord[] = [
    { id: 1, is_read: '0', created_at: seconds(2024, 0, 2, 0, 30) },
    { id: 2, is_read: 1, created_at: seconds(2024, 0, 1, 23, 30) },
    { id: 3, is_read: 1, created_at: seconds(2024, 0, 1, 8, 0) },
  ];
  const createState = (content: NotificationRecord[]) =>
    stateAfter(undefined, { type: 'NOTIFICATION_GET_LIST_SUCCESS', payload: { content, totalPages: 1 } });
  const state = createState(entries);
  expect(getListNotifiReselect(state).data).toEqual([
    { date: '02-01-2024', data: [entries[0]] },
    { date: '01-01-2024', data: [entries[1], entries[2]] },
  ]);
  expect([hasNotifiUnRead(state), hasNotifiUnRead(createState([{ id: 4, is_read: 0 }]))]).toEqual([
    false,
    true,
  ]);
});

describe('favourites', () => {
  const favourite = { roomid: 1, shortcut_by_user: { 7: '1' } };
  const home = stateAfter(
    undefined,
    { type: 'GET_USER_INFOR_SUCCESS', payload: { id: 7 } },
    config('devices', [
      { ...favourite, devid: 'lamp' },
      { ...favourite, devid: 4711 },
      { ...favourite, devid: 'homeless', roomid: '-1' },
      { devid: 'of Ben', roomid: 1, shortcut_by_user: { 8: 1, 7: 0 } },
      { ...favourite, devid: 'camera', type: 'CAMERA', camid: 'cam' },
    ]),
    config('remotes', [
      { ...favourite, remoteid: 'tv', devid: 'blaster', type: 'IR' },
      { ...favourite, remoteid: 'fan', devid: 'blaster', type: 'IR' },
    ]),
    config('rules', [
      { ...favourite, ruleid: 1, type: 1, enable: 1 },
      { ...favourite, ruleid: 2, type: 1, enable: 1 },
      { ...favourite, ruleid: 3, type: 1, enable: 0 },
    ]),
  );
  const statistics = {
    ...INITIAL_STATE,
    countsSort: {
      version: 1,
      devices: [
        { devid: 'lamp', count: 2 },
        { devid: 'blaster', count: 9 },
      ],
      remotes: [{ remoteid: 'fan', count: 3 }],
      cameras: [{ camid: 'cam', count: 4 }],
      scenes: [{ ruleid: 2, count: 1 }],
    },
    order: {
      devices: [
        { key: 'fan', order: 0 },
        { key: '4711', order: 1 },
      ],
      scenes: [{ key: 2, order: 0 }],
    },
  };

  test.each([
    ["in the home's order", SORT_TYPE.auto, ['lamp', 4711, 'camera', 'tv', 'fan'], [1, 2]],
    ['by use', SORT_TYPE.used, ['camera', 'fan', 'lamp', 4711, 'tv'], [2, 1]],
    [
      "in the user's own order with new ones last",
      SORT_TYPE.custom,
      ['fan', 4711, 'lamp', 'camera', 'tv'],
      [2, 1],
    ],
    ["in the home's order if the sort type is unknown", 9, ['lamp', 4711, 'camera', 'tv', 'fan'], [1, 2]],
  ])('are sorted %s', (_, type, devices, scenes) => {
    const payload = {
      ...statistics,
      sortDevicesFavoriteType: type as SortType,
      sortScenesFavoriteType: type as SortType,
    };
    const state = stateAfter(home, { type: event_type.loadEvent, payload });
    expect(ids(shortcutSelectors.getListShortcutDeviceWithOrder(state))).toEqual(devices);
    expect(ids(shortcutSelectors.getListShortcutScenesWithOrder(state))).toEqual(scenes);
  });

  test("stay the same objects when another device's usage count changes", () => {
    const sorted = (counts: object) =>
      shortcutSelectors.getListShortcutDeviceWithOrder(
        stateAfter(home, {
          type: event_type.loadEvent,
          payload: {
            ...statistics,
            sortDevicesFavoriteType: SORT_TYPE.used,
            countsSort: { ...statistics.countsSort, ...counts },
          },
        }),
      );
    const before = sorted({});
    const now = sorted({
      devices: [
        { devid: 4711, count: 5 },
        { devid: 'lamp', count: 2 },
      ],
    });
    expect(ids(now)).toEqual([4711, 'camera', 'fan', 'lamp', 'tv']);
    expect(now.slice(2)).toEqual([before[1], before[2], before[4]]);
    expect(now[3]).toBe(before[2]);
  });
});
