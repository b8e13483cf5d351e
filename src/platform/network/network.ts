import NetInfo from '@react-native-community/netinfo';
import { type OnNetworkChange, skipUnchanged } from './network.types';

// Turns off the library's reachability requests. The connections to the app's servers detect lost servers themselves.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const onNetworkChange: OnNetworkChange = (listener) => {
  const tell = skipUnchanged(listener);
  return NetInfo.addEventListener(({ type, details }) => {
    const isSlow = type === 'cellular' && details.cellularGeneration === '2g';
    // Uses `type`, because the library's own `isConnected` is false for a network of unknown type.
    tell({ isConnected: type !== 'none', isFast: !isSlow });
  });
};
