import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { askService, SHORT_WAIT_MS } from '@/platform/network/askService';

/**
 * Asks the checking service whether mail reaches the address. Only a clear no counts as one: the code that the cloud
 * sends there tells anyway.
 */
export async function isDeliverable(email: string): Promise<boolean> {
  // Builds without a service go by the look of the address.
  if (!settings.emailCheckUrl) return true;
  try {
    const { status } = await askService(brandConfig.getUrlCheckEmail(email), SHORT_WAIT_MS);
    return typeof status !== 'number' || status === 1 || status === -1;
  } catch (error) {
    // The address of the service holds its key, and some errors tell the address.
    console.warn('No check of the e-mail address:', (error as Error).name);
    return true;
  }
}
