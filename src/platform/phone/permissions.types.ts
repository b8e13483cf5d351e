export type PermissionKind = 'camera' | 'location' | 'photo';
export type PermissionState = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface Permissions {
  check(kind: PermissionKind): Promise<PermissionState>;
  /**
   * Asks the user for the permission, if the system still allows that. Call it even if `check` returns "denied":
   * Android also returns that after its dialog was closed without an answer, or once "Only this time" has expired, and
   * then shows the dialog again.
   */
  request(kind: PermissionKind): Promise<PermissionState>;
  /** Opens the app's page in the system settings. Undefined in browsers, because a web page can't open its settings. */
  openSettings?(): Promise<void>;
}
