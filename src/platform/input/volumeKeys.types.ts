export type VolumeKey = 'UP' | 'DOWN';

/** Hears the phone's volume keys until the returned function is called. The phone's own volume changes as usual. */
export type OnVolumeKey = (listener: (key: VolumeKey) => void) => () => void;
