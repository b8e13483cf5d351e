import type { HubDiscovery } from './hubDiscovery.types';

/** A web page can't discover devices on the local network. */
export const hubDiscovery: HubDiscovery = {
  isSupported: false,
  start() {},
  stop() {},
  listen: () => () => {},
};
