/*
 * Renders the editors of scenes, rules and schedules with a real store and replaces what surrounds
 * them: the router, alerts, banners and the connection's save call. No second screen really opens.
 * A test presses a row, takes the parameters that the router received and calls their callbacks as
 * the other screen would. Most results are read from the record handed to `addOrEditRule`, after
 * the fake clock has passed the delay of "Done".
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { devicesOfAllKinds, storedOutputs } from '@tests/storedOutputs';
import { withStore } from '@tests/withStore';
import type { ReactElement } from 'react';
import { take } from 'redux-saga/effects';
import { connection } from '@/connection';
import { navigation, setRouter, type WindowRouter } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { brandConfig } from '@/platform/environment/brand';
import { getListHomeSuccess, selectHome } from '@/store/actions/homeActions';
import { tessoGetListButtonSuccess } from '@/store/actions/tessoActions';
import { actionTypes } from '@/store/actionTypes';
import { sortOutputs, toOutputActions } from '@/store/automations/outputActions';
import { configureStore } from '@/store/configureStore';
import type { DeviceRecord, OutputDevice, RuleInput, RuleRecord } from '@/store/types';
import { deviceStrings, sceneStrings } from '@/strings';
import { unsavedScreens } from '@/ui/editing/unsavedChanges';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { DeviceOutputList } from './outputs/DeviceOutputList';
import { RuleEditor } from './rules/RuleEditor';
import { RuleInputStateEditor } from './rules/RuleInputStateEditor';
import { RuleNotificationEditor } from './rules/RuleNotificationEditor';
import { SceneEditor } from './scenes/SceneEditor';
import { SceneTessoButtonPicker } from './scenes/SceneTessoButtonPicker';
import { ScheduleDeviceOverview } from './schedules/ScheduleDeviceOverview';
import { ScheduleEditor } from './schedules/ScheduleEditor';
import { ScheduleList } from './schedules/ScheduleList';

// biome-ignore lint/suspicious/noExplicitAny: each screen takes parameters of its own
const opened: [string, any][] = [];
/**
 * Counts how often a screen asks to be left, also when a callback does so before anything is
 * saved.
 */
const back = jest.fn();
const alert = jest.fn<void, [AlertOptions]>();
const banners: string[] = [];
/**
 * Types of the actions that reached the store, in order. The saga in `open` fills it.
 */
const dispatched: string[] = [];
/**
 * The spy gets its answer in `beforeEach`. A test that needs a failure overrides it for one call
 * with `mockResolvedValueOnce`.
 */
const save = jest.spyOn(connection, 'addOrEditRule');

beforeEach(() => {
  jest.useFakeTimers();
  opened.length = 0;
  banners.length = 0;
  dispatched.length = 0;
  // Clearing forgets the calls but keeps the implementations. Spies that a test creates for itself
  // are not covered, so tests that replace something else restore it themselves.
  for (const mock of [back, alert, save]) mock.mockClear();
  save.mockResolvedValue({ success: true, statusCode: 200 });
  setRouter({
    open: (...route) => void opened.push(route as (typeof opened)[0]),
    back,
    // Gives the same answer before and after the delay of "Done", so saving sees no change of
    // screen unless a test mocks one.
    currentKey: () => undefined,
  } as Partial<WindowRouter> as WindowRouter);
  overlays.customAlert = { alert, close() {} };
  // Banners without a title are not recorded.
  overlays.notify = { pushNotify: ({ title }) => void (title && banners.push(title)), show() {}, hide() {} };
});

/**
 * Added to the devices in `open`, because the rule tests need a device that can serve as a
 * condition.
 */
const sensor: DeviceRecord = {
  devid: 'motion',
  name: 'Motion',
  type: 'SENSOR',
  traits: [{ name: 'PirAlarm', is_main: true }],
};

/**
 * Fills the store in the order the app would: the home is listed before it is selected, and
 * devices and rules then arrive as sync messages. The result includes `report`, with which a test
 * can deliver a later sync, as after a change in the cloud.
 */
function open(editor: ReactElement, { isAdmin = true, rules = [] as RuleRecord[] } = {}) {
  const store = configureStore(function* () {
    // `take('*')` resumes for each action, and the endless loop keeps the saga listening as long
    // as the store exists.
    while (true) dispatched.push(((yield take('*')) as { type: string }).type);
  });
  const home = { id: 1, homeid: 1, name: 'Home', is_admin: isAdmin ? 1 : 0 };
  store.dispatch(getListHomeSuccess([home]));
  store.dispatch(selectHome(home));
  // Records from `createRecord` have this id as their owner, and shortcuts are saved under it.
  store.dispatch({ type: actionTypes.USER_UPDATE_PROFILE_SUCCESS, payload: { id: 7 }, needConfirm: false });
  store.dispatch({ type: 'config-devices', cmd: 'sync', payload: [...devicesOfAllKinds, sensor] });
  const report = (payload: RuleRecord[]) => store.dispatch({ type: 'config-rules', cmd: 'sync', payload });
  report(rules);
  return { ...render(editor, withStore(store)), report, store };
}

/**
 * 600 ms is more than the 500 or 300 ms of `DONE_DELAY_MS`. The async timer function also lets the
 * promise of the save call settle, so banners and navigation have happened when this returns.
 */
const pressDone = async () => {
  fireEvent.press(screen.getByRole('button', { name: /Done/ }));
  await act(() => jest.advanceTimersByTimeAsync(600));
};
/**
 * The first record in the first argument of the latest save call; undefined if nothing has been
 * saved.
 */
const getSavedRecord = () => save.mock.calls.at(-1)?.[0]?.[0];

/**
 * `fields` replaces whole properties and doesn't merge them: passing `out` with scenes alone gives
 * a record without devices. In these tests type 1 is a scene, 0 and 2 are rules and 3 is a
 * schedule.
 */
const createRecord = (devices: OutputDevice[], fields: Partial<RuleRecord> = {}): RuleRecord => ({
  ruleid: 5,
  name: 'Evening',
  type: 1,
  enable: 1,
  owner_create: 7,
  in: {},
  out: { devices },
  ...fields,
});

describe('saving without edits', () => {
  test('leaves a scene unchanged', async () => {
    const scene = createRecord(storedOutputs);
    open(<SceneEditor scene={scene} />);
    await pressDone();
    // The editor may reorder the actions of a scene, so the expected ones are sorted the same way;
    // everything else must match exactly.
    expect(getSavedRecord()).toEqual({ ...scene, out: { devices: sortOutputs(storedOutputs as never) } });
    expect(banners).toEqual([sceneStrings.successEditScene]);
  });

  test('leaves a rule unchanged', async () => {
    const trigger = {
      logic: 1,
      devices: [{ devid: 'motion', cond: 0, states: { PirAlarm: { pirAlarm: true } } }],
    };
    const rule = createRecord(storedOutputs, {
      type: 0,
      in: trigger,
      out: { devices: storedOutputs, scenes: [] },
    });
    open(<RuleEditor rule={rule} copyRule />);
    await pressDone();
    // Compares the entire record, so a field that the editor drops, adds or converts makes the
    // test fail. Unlike in a scene, the outputs must keep their order.
    expect(getSavedRecord()).toEqual(rule);
  });

  // One case per stored output, because a schedule holds a single action and each kind of device
  // has its own form of it.
  test.each(storedOutputs.map((output) => [output.devid, JSON.stringify(output.execution), output] as const))(
    'leaves the schedule of %s unchanged for the action %s',
    async (_, __, output) => {
      const time = { starttime: '07:00', endtime: '07:00' };
      const schedule = createRecord([output], { type: 3, in: { schedule: time } });
      open(<ScheduleEditor schedule={schedule} />);
      await pressDone();
      expect(getSavedRecord()).toEqual(schedule);
    },
  );
});

/**
 * The first stored output belongs to this device too. Tests that find a row by the lamp's name or
 * compare its `devid` rely on that.
 */
const lamp = devicesOfAllKinds[0];
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/** Opens a screen by pressing its row, then calls one of the callbacks that the screen was given. */
const pressAndCall = (row: string | RegExp, callback: string, ...args: unknown[]) => {
  // The press must come first, since it is what adds the screen and its callbacks to `opened`.
  press(row);
  act(() => opened.at(-1)?.[1][callback](...args));
};

test('saving a new scene requires a valid name and an action', async () => {
  open(<SceneEditor />);
  const name = screen.getByPlaceholderText('Scene name');
  // Each step meets the demand of the one before and runs into the next: a blank name, a forbidden
  // character, and then a valid name without any action.
  for (const [typed, message] of [
    ['  ', 'Scene name can not be empty'],
    ['Night!', 'Only Alphanumeric characters allowed'],
    ['Good night ', "You haven't added device output"],
  ]) {
    fireEvent.changeText(name, typed);
    await pressDone();
    expect(alert.mock.calls.at(-1)?.[0].message).toBe(message);
  }
  pressAndCall('Add devices', 'onDoneSelectDevice', [lamp]);
  await pressDone();
  // The trailing space of "Good night " is gone, and the fields that were not touched have their
  // defaults. A newly added lamp starts with the action "off".
  expect(getSavedRecord()).toEqual({
    name: 'Good night',
    shortcut: 0,
    active: 0,
    iconkey: '-1',
    type: 1,
    in: {},
    out: {
      devices: [{ devid: lamp.devid, delay: 0, execution: { command: 'OnOff', params: { on: false } } }],
    },
    enable: 1,
    roomid: null,
  });
  expect([banners, back.mock.calls.length]).toEqual([['Scene added'], 2]);
});

test('a scene created while a curtain is open saves "open" as the action of the curtain', async () => {
  const curtain = devicesOfAllKinds.find(({ type }) => type === 'CURTAIN') as DeviceRecord;
  // The device carries its current state here and has no `execution`, so the editor must derive
  // the action from `OpenClose: { open: true }`.
  const devices = [{ ...curtain, states: { OpenClose: { open: true } } }];
  open(<SceneEditor pass_scene={{ name: 'Morning', out: { devices } }} />);
  screen.getByRole('button', { name: /0s, Opened$/ });
  await pressDone();
  const execution = { command: 'OpenClose', params: { open: true } };
  expect(getSavedRecord()?.out?.devices).toEqual([{ devid: curtain.devid, delay: 0, execution }]);
});

test('the scene editor stays open and keeps all changes if saving fails', async () => {
  // Applies to the first save alone; the second gets the successful answer from `beforeEach`.
  save.mockResolvedValueOnce({ success: false, statusCode: 500 });
  open(<SceneEditor scene={createRecord(storedOutputs)} />);
  pressAndCall('Icon', 'onDone', '3');
  pressAndCall(/^Timer/, 'onDone', { starttime: '07:05', endtime: '07:05' });
  fireEvent.press(screen.getByRole('switch', { name: 'Shortcut' }));
  // The callbacks above may have gone back as well. From here on the count covers saving alone.
  back.mockClear();
  await pressDone();
  expect([banners, back.mock.calls]).toEqual([["That didn't work. Please try again"], []]);
  await pressDone();
  // The second "Done" sends the edits made before the failed one. The shortcut is stored as text,
  // both for the record and for the user with id 7.
  expect(getSavedRecord()).toMatchObject({
    iconkey: '3',
    in: { schedule: { starttime: '07:05' } },
    shortcut: '1',
    shortcut_by_user: { 7: '1' },
  });
  expect(back).toHaveBeenCalledTimes(1);
});

test('"Done" saves nothing if another screen has opened in the meantime', async () => {
  const currentKey = jest.spyOn(navigation, 'currentKey').mockReturnValue('sceneDetail');
  open(<SceneEditor scene={createRecord(storedOutputs)} />);
  press(/Done/);
  // Has to change after the press and before the delay ends, as the editor compares the screen of
  // those two moments.
  currentKey.mockReturnValue('playCamera');
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(save).not.toHaveBeenCalled();
  // `beforeEach` doesn't undo this spy, so later tests would go on seeing the camera screen.
  currentKey.mockRestore();
});

test('leaving the list of actions calls `onDoneEditDevices` if an action has changed', () => {
  const onDoneEditDevices = jest.fn();
  // Turns the stored form of an output into the form that the list edits, which includes details
  // of its device.
  const [action] = toOutputActions([storedOutputs[0]], devicesOfAllKinds);
  open(<DeviceOutputList deviceOutput={[action]} devDetail={action} {...{ onDoneEditDevices }} />);
  const changeDelay = (delay: number) => {
    pressAndCall(new RegExp(String(lamp.name)), 'onDoneEditDevice', { ...action, delay });
    act(() => jest.advanceTimersByTime(1000));
  };
  // Returning the same delay is no change, so leaving must not report anything. The delay of 5
  // below is one.
  changeDelay(0);
  press('Back');
  expect(onDoneEditDevices).not.toHaveBeenCalled();
  changeDelay(5);
  press('Back');
  // The second argument is the action as it was when the list opened, without the new delay.
  expect(onDoneEditDevices).toHaveBeenCalledWith([{ ...action, delay: 5 }], action);
});

test('saving a new rule requires a condition', async () => {
  open(<RuleEditor securityType />);
  fireEvent.changeText(screen.getByPlaceholderText('Rule name'), 'Night');
  pressAndCall('Add output device', 'onDoneSelectDevice', [lamp]);
  await pressDone();
  // The output has been added by now, so the message is due to the missing condition.
  expect(alert.mock.calls[0][0].message).toBe("Rule input or output can't be empty");
  pressAndCall('Add input device', 'onDoneSelectDevice', [sensor]);
  press(/^Motion/);
  // A sensor that was just picked has no state to compare with yet. The condition screen supplies
  // `cond` and `states`, and both must arrive in the saved rule.
  act(() => opened.at(-1)?.[1].onDone({ ...sensor, cond: 1, states: { PirAlarm: { pirAlarm: true } } }));
  await pressDone();
  // Type 2 comes from the `securityType` property, with which a new rule starts as a security
  // rule.
  expect(getSavedRecord()).toMatchObject({
    name: 'Night',
    type: 2,
    in: { logic: 0, devices: [{ devid: 'motion', cond: 1, states: { PirAlarm: { pirAlarm: true } } }] },
    out: { devices: [{ devid: lamp.devid }], scenes: [] },
  });
});

test('the automation editors hide "Done" and "Delete" from users without edit rights', () => {
  const time = { schedule: { starttime: '07:00', endtime: '07:00' } };
  const scene = createRecord(storedOutputs, { ruleid: 6 });
  // Refers to the scene above by its id, which is why that scene is passed to `open` as a known
  // rule.
  const rule = createRecord([], { type: 0, out: { devices: storedOutputs, scenes: [{ ruleid: 6 }] } });
  for (const editor of [
    <SceneEditor key="scene" scene={scene} />,
    <RuleEditor key="rule" rule={rule} />,
    <ScheduleEditor key="schedule" schedule={createRecord([storedOutputs[0]], { type: 3, in: time })} />,
  ]) {
    const { unmount } = open(editor, { isAdmin: false, rules: [scene] });
    // Hidden elements count as well, so a button that is merely invisible would fail the test.
    expect(screen.queryAllByText(/Done|Delete/, { includeHiddenElements: true }).length).toBe(0);
    // Queries search everything that is rendered, so each editor has to go before the next one
    // opens.
    unmount();
  }
});

test.each([
  [true, ['one']],
  [false, []],
])('leaving a changed rule asks only users who can save it (edit rights: %s)', (isAdmin, unsaved) => {
  const editor = <RuleEditor rule={createRecord(storedOutputs, { type: 2 })} />;
  // The key identifies the screen in `unsavedScreens`, which is why the first case expects "one".
  const context = { key: 'one', name: 'addOrEditRule' };
  open(<NavigationRouteContext value={context}>{editor}</NavigationRouteContext>, { isAdmin });
  fireEvent.press(screen.getByRole('switch', { name: 'Security' }));
  // Without edit rights the change is not registered, so leaving has nothing to ask about.
  expect([...unsavedScreens]).toEqual(unsaved);
});

test('saving a scene keeps its voice commands if the user has not changed them', async () => {
  const replaced = jest.replaceProperty(brandConfig, 'isVesk', true);
  // Covers both removing and assigning commands, so the first check fails if an untouched list is
  // sent again.
  const unlinked = () => dispatched.filter((type) => /^TESSO_(UNLINK|MAP)/.test(type));
  open(<SceneEditor scene={createRecord(storedOutputs)} />);
  await pressDone();
  expect(unlinked()).toEqual([]);
  // An empty selection counts as a change, unlike no selection at all. The list of actions covers
  // both saves, so the single entry below comes from the second.
  pressAndCall('Voice command', 'onDoneSelectTessoButton', []);
  await pressDone();
  expect(unlinked()).toEqual(['TESSO_UNLINK_BUTTON']);
  replaced.restore();
});

test('the voice command picker ticks the commands that belong to the scene', async () => {
  const replaced = jest.replaceProperty(brandConfig, 'isVesk', true);
  const { store } = open(<SceneEditor scene={createRecord(storedOutputs)} />);
  // The scene editor requests the commands itself, before the picker is opened.
  expect(dispatched).toContain('TESSO_GET_LIST_BUTTON');
  press('Voice command');
  const [, parameters] = opened.at(-1) ?? [];
  // The mocked router opens nothing, so the picker is rendered by hand with the parameters it
  // would get. It must share the editor's store to receive the list below.
  render(<SceneTessoButtonPicker {...parameters} />, withStore(store));
  const buttons = [
    { btn_id: 1, name: 'Good night', rule_id: '5' },
    { btn_id: 2, name: 'Good morning' },
  ];
  // The answer arrives after the picker has rendered, so the ticks must follow the store and not
  // just its first state.
  act(() => void store.dispatch(tessoGetListButtonSuccess(buttons)));
  const isTicked = (name: string) => screen.getByRole('checkbox', { name }).props.accessibilityState.checked;
  expect(['Good night', 'Good morning'].map(isTicked)).toEqual([true, false]);
  replaced.restore();
});

test('saving again after a lost response does not create a second schedule', async () => {
  // An older schedule for the same lamp, known from the start. The editor must not mistake it for
  // the one it tried to create.
  const others = [createRecord([storedOutputs[0]], { type: 3 })];
  const { report } = open(<ScheduleEditor device={lamp} />, { rules: others });
  for (let tries = 0; tries < 2; tries += 1) {
    save.mockResolvedValueOnce({ success: false, statusCode: 597 });
    await pressDone();
    // Until a matching schedule is reported, each attempt is sent as a new one, without an id.
    expect(getSavedRecord()?.ruleid).toBeUndefined();
  }
  // The cloud did create the schedule although its answer was lost. It now turns up with id 9 next
  // to the older one.
  act(() => void report([...others, { ...getSavedRecord(), ruleid: 9 } as RuleRecord]));
  await pressDone();
  // Saving with id 9 edits that schedule instead of adding another. The banner below still says
  // "Added", as that is what the user did.
  expect(getSavedRecord()).toMatchObject({ ruleid: 9, type: 3 });
  expect(banners.at(-1)).toBe('Schedule Added');
});

test('the condition editor for a cooker returns the chosen level', async () => {
  const onDone = jest.fn();
  open(<RuleInputStateEditor device={{ devid: 'hob', type: 'COOKER' }} onDone={onDone} />);
  fireEvent.press(screen.getByRole('radio', { name: 'Level 5' }));
  await pressDone();
  // The level is saved as a number, not as the text of its label.
  expect(onDone.mock.calls[0][0].states).toEqual({ TemperatureControl: { temperatureControl: 5 } });
  // "Less" makes sense for a level but not for on and off. Choosing "On" must remove the
  // comparison and set `cond` back to 0, or the rule would keep a comparison that the user can no
  // longer see.
  fireEvent.press(screen.getByRole('radio', { name: 'Less' }));
  fireEvent.press(screen.getByRole('radio', { name: 'On' }));
  expect(screen.queryByRole('radio', { name: 'Less' })).toBeNull();
  await pressDone();
  expect(onDone.mock.calls[1][0]).toMatchObject({ cond: 0, states: { OnOff: { on: true } } });
});

test('editing one of two conditions for the same device leaves the other unchanged', async () => {
  // Both conditions have the same `devid`, so the editor can't use it to tell which one was
  // edited.
  const [above, below] = [10, 30].map((temperature, index) => ({
    devid: 'motion',
    cond: index === 0 ? 4 : 2,
    states: { Temperature: { temperature } },
  }));
  const rule = createRecord(storedOutputs, { type: 0, in: { logic: 0, devices: [above, below] } });
  open(<RuleEditor rule={rule} />);
  // Opens the second row. Its callback must replace the second condition, even though the first
  // has the same device.
  fireEvent.press(screen.getAllByRole('button', { name: /^Motion/ })[1]);
  const [, { device, onDone }] = opened.at(-1) ?? [];
  act(() => onDone({ ...device, cond: 3 }));
  await pressDone();
  expect(getSavedRecord()?.in?.devices).toEqual([above, { ...below, cond: 3 }]);
});

test("a rule's notification offers the home's members, or says that there are none", () => {
  // She has a phone number but no email address, so she can be offered for push notifications and
  // not for emails.
  const anna = { userid: 7, enable: 1 as const, phone: '0901234567' };
  const { rerender } = open(<RuleNotificationEditor users={[anna]} />);
  fireEvent.press(screen.getByRole('switch', { name: 'Notification' }));
  press('Push notification');
  screen.getByRole('checkbox', { name: anna.phone });
  expect(screen.queryByText(emptyStrings.members)).toBeNull();
  press('Send email');
  screen.getByText(emptyStrings.emails);
  rerender(<RuleNotificationEditor users={[]} />);
  // Both sections are still open after the new render, and each shows the message once.
  expect(screen.getAllByText(emptyStrings.members)).toHaveLength(2);
});

test("a former member can be removed from a rule's notification", async () => {
  const anna = { userid: 7, enable: 1 as const, email: 'anna@example.com' };
  // The second address belongs to nobody in `users`. It needs a row of its own, or it could not be
  // unticked.
  const notify = { content: 'Open', push: [anna.email, 'ben@example.com'] };
  const onDone = jest.fn();
  open(<RuleNotificationEditor users={[anna]} notify={notify} onDone={onDone} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'ben@example.com' }));
  await pressDone();
  expect(onDone.mock.calls[0][0].push).toEqual([anna.email]);
});

test('notifications that were turned off on an alarm can be turned on again in the rule', async () => {
  // The text and the recipients are still there, yet the flag makes the switch start as off.
  const notify = { content: 'Open', push: ['anna@example.com'], notify_disabled: 1 as const };
  const onDone = jest.fn();
  open(<RuleNotificationEditor notify={notify} onDone={onDone} />);
  const toggle = screen.getByRole('switch', { name: 'Notification' });
  expect(toggle).not.toBeChecked();
  fireEvent.press(toggle);
  await pressDone();
  expect(onDone.mock.calls[0][0]).toMatchObject({ content: 'Open', push: notify.push });
  // The flag has to disappear and not just change, while the text and recipients come back
  // untouched.
  expect(onDone.mock.calls[0][0]).not.toHaveProperty('notify_disabled');
});

test('deletes the selected rule condition even if another user adds one meanwhile', async () => {
  // `cond` is the index here: 0 and 1 for the two conditions of the same sensor, and 2 for the
  // lamp. It is what tells the first two apart.
  const [first, second, added] = ['motion', 'motion', lamp.devid].map((devid, cond) => ({ devid, cond }));
  const ruleOf = (...devices: RuleInput[]) =>
    createRecord(storedOutputs, { type: 0, in: { logic: 0, devices } });
  const { rerender } = open(<RuleEditor rule={ruleOf(first, second)} />);
  fireEvent(screen.getAllByRole('button', { name: /^Motion/ })[1], 'longPress');
  // The third condition arrives between the long press and the choice in the menu, so the deletion
  // has to work on the new list.
  rerender(<RuleEditor rule={ruleOf(first, second, added)} />);
  fireEvent.press(screen.getByText(deviceStrings.deleteDevice));
  await act(() => jest.advanceTimersByTimeAsync(600));
  await pressDone();
  // The second condition is gone and the added one stays. Writing back the list from before the
  // menu opened would have lost it.
  expect(getSavedRecord()?.in?.devices).toEqual([first, added]);
});

test("changing a scene's delay in a rule keeps scenes that another user adds meanwhile", async () => {
  // The index becomes the id, so "Dinner" has id 0. An id of 0 must count as a valid scene.
  const scenes = ['Dinner', 'Night'].map((name, ruleid) => createRecord(storedOutputs, { ruleid, name }));
  const createSceneRule = (...ruleids: number[]) =>
    createRecord(storedOutputs, {
      type: 0,
      out: { scenes: ruleids.map((ruleid) => ({ ruleid, delay: 0 })) },
    });
  const { rerender } = open(<RuleEditor rule={createSceneRule(0)} />, { rules: scenes });
  fireEvent.press(screen.getByText(/^Dinner/));
  // "Night" joins the rule while the dialog for the delay of "Dinner" is open.
  rerender(<RuleEditor rule={createSceneRule(0, 1)} />);
  fireEvent.press(screen.getByText('Confirm'));
  await act(() => jest.advanceTimersByTimeAsync(600));
  // Confirming must change one delay in the current list. If the list from before were restored,
  // "Night" would be missing.
  screen.getByText(/^Night/);
});

test('the schedule editor shows the new action when another user changes the schedule', () => {
  const createSchedule = (output: OutputDevice) =>
    createRecord([output], { type: 3, in: { schedule: { starttime: '07:00' } } });
  const { rerender } = open(<ScheduleEditor schedule={createSchedule(storedOutputs[0])} />);
  expect(screen.getByRole('radio', { name: 'On' })).toBeChecked();
  // The first stored output switches the lamp on and the second switches it off. With no edits by
  // the user, the editor has to take over the new action.
  rerender(<ScheduleEditor schedule={createSchedule(storedOutputs[1])} />);
  expect(screen.getByRole('radio', { name: 'Off' })).toBeChecked();
});

test('schedules are deleted at once, in the editor and in the list', async () => {
  const remove = jest.spyOn(connection, 'deleteRules').mockResolvedValue({ success: true, statusCode: 200 });
  const schedule = createRecord([storedOutputs[0]], { type: 3 });
  const onBack = jest.fn();
  const { unmount } = open(<ScheduleEditor schedule={schedule} onBack={onBack} />);
  await act(async () => press('Delete schedule'));
  // From the outside in: the list of calls, the arguments of the one call, and the ids to delete.
  expect(remove.mock.calls).toEqual([[[5]]]);
  expect(back).toHaveBeenCalledTimes(1);
  expect(onBack).toHaveBeenCalledTimes(1);
  // Removes the editor so that its delete button can't be confused with the one in the list.
  unmount();
  open(<ScheduleList device={lamp} />, { rules: [schedule] });
  await act(async () => press('Delete'));
  expect(remove).toHaveBeenCalledTimes(2);
  // Covers both deletions: neither asks for confirmation.
  expect(alert).not.toHaveBeenCalled();
});

test('the switch of a schedule moves back if the change cannot be sent', async () => {
  const schedule = createRecord([storedOutputs[0]], { type: 3, in: { schedule: { starttime: '07:00' } } });
  open(<ScheduleList device={lamp} />, { rules: [schedule] });
  const pressSwitch = async () => {
    fireEvent.press(screen.getByRole('switch'));
    await act(() => jest.advanceTimersByTimeAsync(600));
  };
  // The first change fails and the second succeeds, so one test sees the switch both return and
  // stay.
  save.mockResolvedValueOnce({ success: false, statusCode: 597 });
  await pressSwitch();
  expect(screen.getByRole('switch')).toBeChecked();
  expect(banners).toEqual(["You don't have connection to cloud or locally"]);
  await pressSwitch();
  expect(screen.getByRole('switch')).not.toBeChecked();
  // The whole record is sent with `enable` changed, not the changed field alone.
  expect(getSavedRecord()).toEqual({ ...schedule, enable: 0 });
});

test('the list of schedules is empty if no device is selected', () => {
  // A schedule exists in the store, so the list is empty because of the missing device and not for
  // lack of data.
  open(<ScheduleList />, { rules: [createRecord([storedOutputs[0]], { type: 3 })] });
  expect(screen.getByText('Schedule device')).toBeOnTheScreen();
  expect(screen.queryByRole('switch')).toBeNull();
});

test('the overview of schedules includes devices without a room', () => {
  // `open` reports no rooms, so the lamp can't be reached through one.
  open(<ScheduleDeviceOverview />, { rules: [createRecord([storedOutputs[0]], { type: 3 })] });
  press(String(lamp.name));
  // The arrays must have the same length, so this also checks that a single screen was opened.
  expect(opened).toMatchObject([['schedule', { device: { devid: lamp.devid } }]]);
});
