import { run } from './run.mjs';

/** The web build that the browser tests open: its cloud is the fake one that they start on this port. */
export const FAKE_CLOUD_PORT = 4710;
export const WEB_BUILD = 'dist/web';

const fakeCloud = {
  EXPO_PUBLIC_PRODUCT_API_URL: `http://127.0.0.1:${FAKE_CLOUD_PORT}`,
  EXPO_PUBLIC_PRODUCT_SOCKET_URL: 'ws://127.0.0.1',
  EXPO_PUBLIC_PRODUCT_SOCKET_PORT: String(FAKE_CLOUD_PORT),
  EXPO_PUBLIC_PRODUCT_API_KEY_WEB: 'test-key',
};

export const exportApp = (platform) =>
  run('npx', ['expo', 'export', '--platform', platform, '--output-dir', `dist/${platform}`], {
    EXPO_OFFLINE: '1',
    CI: '1',
    // The developer's own settings are for his builds, not for the tests.
    EXPO_NO_DOTENV: '1',
    ...(platform === 'web' ? fakeCloud : {}),
  });
