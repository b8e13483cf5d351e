export type VolumeKey = 'UP' | 'DOWN';

/**
 * Calls the listener for each press of a volume key until the returned function is called. The phone's own volume
 * changes as usual.
 */
export type OnVolumeKey = (listener: (key: VolumeKey) => void) => () => void;
