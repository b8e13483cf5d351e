import NetInfo from '@react-native-community/netinfo';
import { type OnNetworkChange, skipUnchanged } from './network.types';

// Turns off the requests with which the library checks for internet access. The app doesn't need them, because its
// connections detect an unreachable server themselves.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const onNetworkChange: OnNetworkChange = (listener) => {
  const reportState = skipUnchanged(listener);
  return NetInfo.addEventListener(({ type, details }) => {
    const isSlow = type === 'cellular' && details.cellularGeneration === '2g';
    // Uses `type`, because the library's own `isConnected` is false for a network of unknown type.
    reportState({ isConnected: type !== 'none', isFast: !isSlow });
  });
};
