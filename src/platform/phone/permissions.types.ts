export type PermissionKind = 'camera' | 'location' | 'photo';
export type PermissionState = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface Permissions {
  check(kind: PermissionKind): Promise<PermissionState>;
  /**
   * Asks the user where that is still possible. Only the system knows: Android also calls it denied when its question was
   * closed without an answer, or once "Only this time" is over, and then asks again.
   */
  request(kind: PermissionKind): Promise<PermissionState>;
  /** Opens the app's page in the system settings. The settings of a web page are out of its reach. */
  openSettings?(): Promise<void>;
}
