export type ServerType = 'develop' | 'staging' | 'product';

/** Values that are set before the rest of the app loads. Changing one requires a restart. */
export const launchSettings = {
  typeServer: 'product' as ServerType,
  /** Whether the sign-in screen offers its hidden server switch. */
  isAllowChangeSever: false,
  /** Id of the user who was signed in when the app restarted itself. This user stays signed in. */
  user: null as string | null,
};
