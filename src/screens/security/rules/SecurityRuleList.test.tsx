import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { configureStore } from '@/store/configureStore';
import { ruleStrings } from '@/strings';
import { SecurityRuleList } from './SecurityRuleList';

test('enabling a rule turns on its notifications after the user has turned them off', async () => {
  const save = jest.spyOn(connection, 'addOrEditRule').mockResolvedValue({ success: true });
  const notify = { push: ['anna@example.com'], content: 'Window open' };
  const rule = {
    ruleid: 4,
    name: 'Window',
    type: 2,
    enable: 1,
    out: { notify: { ...notify, notify_disabled: 1 } },
  };
  const store = configureStore(function* () {});
  store.dispatch({ type: 'config-rules', cmd: 'sync', payload: [rule] });
  render(<SecurityRuleList />, withStore(store));
  screen.getByText(ruleStrings.notificationsOff);
  await act(async () => void fireEvent.press(screen.getByText(ruleStrings.enable)));
  expect(save.mock.calls[0][0]).toEqual([{ ruleid: 4, enable: 1, out: { notify } }]);
});
