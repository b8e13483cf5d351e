import { device } from '@/platform/device';

/** How long the editors of scenes and rules wait for another press of "Done". */
export const DONE_DELAY_MS = device.platform === 'android' ? 500 : 300;
