import NetInfo from '@react-native-community/netinfo';
import { type OnNetworkChange, onlyChanges } from './network.types';

// Whether the app's own servers answer is for their links to find out.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const onNetworkChange: OnNetworkChange = (listener) => {
  const tell = onlyChanges(listener);
  return NetInfo.addEventListener(({ type, details }) => {
    const isSlow = type === 'cellular' && details.cellularGeneration === '2g';
    // The library's own word is no for a network of unknown kind.
    tell({ isConnected: type !== 'none', isFast: !isSlow });
  });
};
