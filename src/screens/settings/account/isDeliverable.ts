import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';

const CHECK_CREDIT_USED_UP = 402;

/** Asks the checking service whether mail reaches the address. Without an answer there is nothing to say. */
export async function isDeliverable(email: string): Promise<boolean | undefined> {
  // Builds without a service go by the look of the address.
  if (!settings.emailCheckUrl) return true;
  let isFine: boolean | undefined;
  try {
    const answer = await fetch(brandConfig.getUrlCheckEmail(email));
    if (answer.status === CHECK_CREDIT_USED_UP) isFine = true;
    const { status } = await answer.json();
    isFine = status === 1 || status === -1;
  } catch (error) {
    // The address of the service holds its key, and some errors tell the address.
    console.warn('No check of the e-mail address:', (error as Error).name);
  }
  return isFine;
}
