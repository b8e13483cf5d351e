export type PermissionKind = 'camera' | 'location' | 'photo';
export type PermissionState = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface Permissions {
  check(kind: PermissionKind): Promise<PermissionState>;
  /**
   * Asks the user for the permission, if the system still allows that. Call it even if `check` returns "denied",
   * because Android may still show its dialog: `check` also returns "denied" after the user has closed the dialog
   * without an answer, or once "Only this time" has expired.
   */
  request(kind: PermissionKind): Promise<PermissionState>;
  /** Opens the app's page in the system settings. Undefined in browsers, because a web page can't open its settings. */
  openSettings?(): Promise<void>;
}
