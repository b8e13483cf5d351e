import { useEffect, useRef } from 'react';
import { settings } from '@/platform/environment/settings';
import { changeEngineerMode } from '@/store/actions/configActions';
import { useAppDispatch } from '@/store/hooks';
import { homeStrings } from '@/strings';
import { askForText } from '@/ui/dialog/askForText';

const TAPS = 3;
const PAUSE_MS = 400;

/** Hidden entry to engineer mode: three quick taps, then the installers' key. Returns the handler for a tap. */
export function useEngineerModeEntry(): () => void {
  const dispatch = useAppDispatch();
  const series = useRef<{ taps: number; end?: ReturnType<typeof setTimeout> }>({ taps: 0 }).current;
  useEffect(() => () => clearTimeout(series.end), [series]);

  return () => {
    series.taps += 1;
    clearTimeout(series.end);
    series.end = setTimeout(() => {
      if (series.taps === TAPS) askForKey(() => dispatch(changeEngineerMode()));
      series.taps = 0;
    }, PAUSE_MS);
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
