import type { HubBrowser } from './hubBrowser.types';

/** A web page can't discover devices on the local network. */
export const hubBrowser: HubBrowser = {
  isSupported: false,
  start() {},
  stop() {},
  listen: () => () => {},
};
