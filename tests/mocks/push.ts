import type { Push } from '@/platform/phone/push.types';

/** A phone without a push service. */
export const push: Push = {
  listen: () => () => {},
  setSubscription: async () => true,
  reportId: () => {},
};
