import { type OnNetworkChange, skipUnchanged } from './network.types';

/** Undefined in browsers that don't measure the speed. */
const { connection } = navigator as Navigator & { connection?: EventTarget & { effectiveType: string } };

export const onNetworkChange: OnNetworkChange = (listener) => {
  const tell = skipUnchanged(listener);
  const read = () =>
    tell({ isConnected: navigator.onLine, isFast: !connection?.effectiveType.endsWith('2g') });
  const targets: [EventTarget | undefined, string][] = [
    [window, 'online'],
    [window, 'offline'],
    [connection, 'change'],
  ];
  for (const [target, event] of targets) target?.addEventListener(event, read);
  read();
  return () => {
    for (const [target, event] of targets) target?.removeEventListener(event, read);
  };
};
