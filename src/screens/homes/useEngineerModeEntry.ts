import { useEffect, useRef } from 'react';
import { settings } from '@/platform/environment/settings';
import { changeEngineerMode } from '@/store/actions/configActions';
import { useAppDispatch } from '@/store/hooks';
import { homeStrings } from '@/strings';
import { askForText } from '@/ui/dialog/askForText';

const TAP_COUNT = 3;
const TAP_TIMEOUT_MS = 400;

/** Hidden entry to engineer mode: three quick taps, then the installers' key. Returns the handler for a tap. */
export function useEngineerModeEntry(): () => void {
  const dispatch = useAppDispatch();
  const tapSeries = useRef<{ taps: number; end?: ReturnType<typeof setTimeout> }>({ taps: 0 }).current;
  useEffect(() => () => clearTimeout(tapSeries.end), [tapSeries]);

  return () => {
    tapSeries.taps += 1;
    clearTimeout(tapSeries.end);
    tapSeries.end = setTimeout(() => {
      if (tapSeries.taps === TAP_COUNT) askForKey(() => dispatch(changeEngineerMode()));
      tapSeries.taps = 0;
    }, TAP_TIMEOUT_MS);
  };
}

const askForKey = (onMatch: () => void): void =>
  askForText({
    title: homeStrings.inputEngineerKey,
    placeholder: homeStrings.engineerKey,
    isPassword: true,
    maxLength: 15,
    onConfirm(typed) {
      // A build without a key has no engineer mode.
      if (settings.engineerKey && typed === settings.engineerKey) onMatch();
    },
  });
