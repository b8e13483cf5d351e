import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { fetchJson, SHORT_TIMEOUT_MS } from '@/platform/network/fetchJson';

/**
 * Asks the checking service whether the address can receive email. Resolves to true if the service gives no clear
 * answer. A wrong address is noticed later, because the user has to enter a code that is sent to it.
 */
export async function isEmailDeliverable(email: string): Promise<boolean> {
  // Builds without a service accept every address with a valid format.
  if (!settings.emailCheckUrl) return true;
  try {
    const { status } = await fetchJson(brandConfig.getUrlCheckEmail(email), SHORT_TIMEOUT_MS);
    return typeof status !== 'number' || status === 1 || status === -1;
  } catch (error) {
    // Logs only the name of the error. Its message may contain the service's URL, which includes the key.
    console.warn('No check of the e-mail address:', (error as Error).name);
    return true;
  }
}
