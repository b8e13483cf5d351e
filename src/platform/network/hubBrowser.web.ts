import type { HubBrowser } from './hubBrowser.types';

/** A page has no way to ask the local network who is there. */
export const hubBrowser: HubBrowser = {
  isSupported: false,
  start() {},
  stop() {},
  listen: () => () => {},
};
