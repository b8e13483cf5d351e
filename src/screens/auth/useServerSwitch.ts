import { useRef } from 'react';
import { showBanner } from '@/handles/feedback';
import { changeServerType } from '@/store/actions/configActions';
import { useAppDispatch } from '@/store/hooks';
import { launchSettings } from '@/store/launchSettings';

/** Server that a long press selects after 0, 1 or 2 short presses. `undefined` keeps the current server. */
const SERVER_TYPES = ['product', 'develop', undefined] as const;

/** Hidden gesture that changes the server: short presses on "Remember me", then a long one. */
export function useServerSwitch() {
  const dispatch = useAppDispatch();
  const presses = useRef(0);
  return {
    countPress() {
      presses.current = (presses.current + 1) % SERVER_TYPES.length;
    },
    change() {
      const type = SERVER_TYPES[presses.current];
      if (!launchSettings.isAllowChangeSever || !type) return;
      launchSettings.typeServer = type;
      dispatch(changeServerType(type));
    },
  };
}

export const showServerType = (): void =>
  showBanner(`Server is running in ${launchSettings.typeServer} mode`, { timeDismiss: 4000 });
