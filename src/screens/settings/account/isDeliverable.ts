import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';

const LONGEST_WAIT_MS = 5000;

/**
 * Asks the checking service whether mail reaches the address. Only a clear no counts as one: the code that the cloud
 * sends there tells anyway.
 */
export async function isDeliverable(email: string): Promise<boolean> {
  // Builds without a service go by the look of the address.
  if (!settings.emailCheckUrl) return true;
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), LONGEST_WAIT_MS);
  try {
    const answer = await fetch(brandConfig.getUrlCheckEmail(email), { signal: waiting.signal });
    const { status } = await answer.json();
    return typeof status !== 'number' || status === 1 || status === -1;
  } catch (error) {
    // The address of the service holds its key, and some errors tell the address.
    console.warn('No check of the e-mail address:', (error as Error).name);
    return true;
  } finally {
    clearTimeout(timer);
  }
}
