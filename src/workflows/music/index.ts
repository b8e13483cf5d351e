import type { Handler } from '../effects';

export const loadUsbPlaylist: Handler = function* () {};
export const loadHubMusic: Handler = function* () {};
export const loadTrackDetails: Handler = function* () {};
