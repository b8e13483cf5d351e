import Zeroconf, { type Service } from 'react-native-zeroconf';
import type { HubDiscovery } from './hubDiscovery.types';

const SERVICE = ['duvuzozazerez', 'tcp', 'local.'] as const;

let zeroconf: Zeroconf | undefined;
const getZeroconf = (): Zeroconf => {
  zeroconf ??= new Zeroconf();
  return zeroconf;
};

export const hubDiscovery: HubDiscovery = {
  isSupported: true,
  start: () => getZeroconf().scan(...SERVICE),
  stop: () => getZeroconf().stop(),
  listen({ onSearching, onFound }) {
    const begin = () => onSearching(true);
    const end = () => onSearching(false);
    const resolve = ({ host, txt }: Service) => {
      if (txt?.mac) onFound({ host, mac: txt.mac });
    };
    const scanner = getZeroconf();
    scanner.on('start', begin).on('stop', end).on('error', end).on('resolved', resolve);
    return () => {
      scanner.off('start', begin).off('stop', end).off('error', end).off('resolved', resolve);
    };
  },
};
