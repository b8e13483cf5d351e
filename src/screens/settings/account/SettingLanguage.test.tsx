/*
 * Checks that one press on a language row reaches the store, the checked radio and the heading
 * without rendering the screen anew from the test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { configureStore } from '@/store/configureStore';
import { setStringsLanguage } from '@/strings';
import { SettingLanguage } from './SettingLanguage';

// The strings' language is shared by the module and not held in the test's store, so a later test
// would otherwise start in Vietnamese.
afterEach(() => setStringsLanguage('en'));

test('choosing a language changes the texts at once', () => {
  const store = configureStore(function* () {});
  render(<SettingLanguage />, withStore(store));
  fireEvent.press(screen.getByText('Tiếng Việt'));
  screen.getByRole('heading', { name: 'Ngôn ngữ' });
  expect(screen.getByRole('radio', { name: 'Tiếng Việt' })).toBeChecked();
  expect(store.getState().config.language).toBe('vi');
});
