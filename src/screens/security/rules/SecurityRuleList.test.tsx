/*
 * Checks which fields the swipe action of a security rule sends, for rules whose notifications are
 * turned off. Both cases start with enable set to 1, yet the offered action differs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { configureStore } from '@/store/configureStore';
import { ruleStrings } from '@/strings';
import { SecurityRuleList } from './SecurityRuleList';

/**
 * With notifications silenced and no device to switch, the rule counts as off, so the action is to
 * enable it. The siren in the second case keeps it on.
 */
const notify = { push: ['anna@example.com'], content: 'Window open' };
const silenced = { notify: { ...notify, notify_disabled: 1 } };
const siren = { devid: 'siren', delay: 0, execution: [] };

test.each([
  [
    'enabling a rule turns on its notifications after the user has turned them off',
    silenced,
    ruleStrings.enable,
    { enable: 1, out: { notify } },
  ],
  [
    'a rule that also switches a device can be disabled while its notifications are off',
    { ...silenced, devices: [siren] },
    ruleStrings.disable,
    { enable: 0 },
  ],
])('%s', async (_, out, action, changes) => {
  const save = jest.spyOn(connection, 'addOrEditRule').mockResolvedValue({ success: true });
  const rule = { ruleid: 4, name: 'Window', type: 2, enable: 1, out };
  const store = configureStore(function* () {});
  store.dispatch({ type: 'config-rules', cmd: 'sync', payload: [rule] });
  render(<SecurityRuleList />, withStore(store));
  screen.getByText(ruleStrings.notificationsOff);
  await act(async () => void fireEvent.press(screen.getByText(action)));
  // Only the rule's id and the changed fields are sent, not its name or type.
  expect(save.mock.lastCall?.[0]).toEqual([{ ruleid: 4, ...changes }]);
});
