import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { useVoiceOver } from './useVoiceOver.ios';

test('returns true if VoiceOver was already on when the app started', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const { result } = renderHook(useVoiceOver);
  await act(async () => {});
  expect(result.current).toBe(true);
});
