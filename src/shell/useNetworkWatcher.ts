import { useEffect } from 'react';
import { connection } from '@/connection';
import { showBanner } from '@/handles/feedback';
import type { NotifyOptions } from '@/handles/overlays';
import { onNetworkChange } from '@/platform/network/network';
import { commonStrings } from '@/strings';

const BANNER_MS = 4000;

/** Informs the user and the connection when the phone loses its network or regains it. */
export function useNetworkWatcher() {
  useEffect(
    () =>
      onNetworkChange(({ isConnected, isFast }) => {
        if (!isConnected) {
          notify(commonStrings.lostConnectInternet, 'warning');
          updateConnection(false);
        } else if (isFast) {
          updateConnection(true);
          notify(commonStrings.internetConnected);
        } else {
          notify(commonStrings.slowConnectInternet, 'warning');
        }
      }),
    [],
  );
}

const notify = (title: string, type?: NotifyOptions['type']) =>
  showBanner(title, { type, timeDissmiss: BANNER_MS });

const updateConnection = (isOnline: boolean) => {
  if (connection.isReady) connection.onConnectedInternet(isOnline);
};
