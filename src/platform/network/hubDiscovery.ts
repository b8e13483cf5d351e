import Zeroconf, { type Service } from 'react-native-zeroconf';
import type { HubDiscovery } from './hubDiscovery.types';

const SERVICE = ['duvuzozazerez', 'tcp', 'local.'] as const;

let zeroconf: Zeroconf | undefined;
const open = (): Zeroconf => {
  zeroconf ??= new Zeroconf();
  return zeroconf;
};

export const hubDiscovery: HubDiscovery = {
  isSupported: true,
  start: () => open().scan(...SERVICE),
  stop: () => open().stop(),
  listen({ onSearching, onFound }) {
    const begin = () => onSearching(true);
    const end = () => onSearching(false);
    const resolve = ({ host, txt }: Service) => {
      if (txt?.mac) onFound({ host, mac: txt.mac });
    };
    const browser = open();
    browser.on('start', begin).on('stop', end).on('error', end).on('resolved', resolve);
    return () => {
      browser.off('start', begin).off('stop', end).off('error', end).off('resolved', resolve);
    };
  },
};
