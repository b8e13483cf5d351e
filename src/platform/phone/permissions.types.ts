export type PermissionKind = 'camera' | 'location' | 'photo';
export type PermissionState = 'authorized' | 'denied' | 'restricted' | 'undetermined';

export interface Permissions {
  check(kind: PermissionKind): Promise<PermissionState>;
  /** Asks the user where that is still possible. */
  request(kind: PermissionKind): Promise<PermissionState>;
  /** Opens the app's page in the system settings. The settings of a web page are out of its reach. */
  openSettings?(): Promise<void>;
}
