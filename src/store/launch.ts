export type ServerType = 'develop' | 'staging' | 'product';

/** What is settled before anything else of the app loads; a change takes effect through a restart. */
export const launch = {
  typeServer: 'product' as ServerType,
  /** The sign-in screen offers its hidden server switch. */
  isAllowChangeSever: false,
  /** Who was signed in when the app restarted itself, and stays so. */
  user: null as string | null,
};
