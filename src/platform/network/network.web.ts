import { type OnNetworkChange, skipUnchanged } from './network.types';

/** Undefined in browsers that don't measure the speed of the network. */
const { connection } = navigator as Navigator & { connection?: EventTarget & { effectiveType: string } };

export const onNetworkChange: OnNetworkChange = (listener) => {
  const reportState = skipUnchanged(listener);
  const readState = () =>
    reportState({ isConnected: navigator.onLine, isFast: !connection?.effectiveType.endsWith('2g') });
  const targets: [EventTarget | undefined, string][] = [
    [window, 'online'],
    [window, 'offline'],
    [connection, 'change'],
  ];
  for (const [target, event] of targets) target?.addEventListener(event, readState);
  readState();
  return () => {
    for (const [target, event] of targets) target?.removeEventListener(event, readState);
  };
};
