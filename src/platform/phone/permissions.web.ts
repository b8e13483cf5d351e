import type { PermissionKind, PermissionState, Permissions } from './permissions.types';

const STATES: Record<string, PermissionState> = {
  granted: 'authorized',
  denied: 'denied',
  prompt: 'undetermined',
};

async function check(kind: PermissionKind): Promise<PermissionState> {
  // The browser's file picker needs no permission.
  if (kind === 'photo') return 'authorized';
  const name = (kind === 'location' ? 'geolocation' : 'camera') as PermissionName;
  try {
    return STATES[(await navigator.permissions.query({ name })).state];
  } catch {
    return 'undetermined';
  }
}

/** Functions that briefly use a feature. A browser asks for the permission when a page uses the feature. */
const promptFor = {
  photo: async () => {},
  location: () => new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)),
  camera: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
  },
};

export const permissions: Permissions = {
  check,
  request: (kind) =>
    promptFor[kind]().then(
      () => 'authorized',
      () => check(kind),
    ),
};
