import { device } from '@/platform/device';

/**
 * `autoComplete` for hidden fields outside the account's own forms. With any other value, even "off", desktop browsers
 * fill in the account's password, and offer to replace the saved one with the typed text.
 */
export const secretAutoComplete = device.platform === 'web' ? 'one-time-code' : undefined;
