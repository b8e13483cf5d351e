import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { useVoiceOver } from './useVoiceOver.ios';

test('VoiceOver counts also when it spoke before the app was opened', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const { result } = renderHook(useVoiceOver);
  await act(async () => {});
  expect(result.current).toBe(true);
});
