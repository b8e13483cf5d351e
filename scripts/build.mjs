import { run } from './run.mjs';

/** Where the web build looks for its cloud. The browser tests lead it from there to their own. */
export const CLOUD_PORT = 4710;

/** With which it links to first-generation hubs. */
export const HUB_PASSWORD = 'brokers123';

const fakeCloud = {
  EXPO_PUBLIC_PRODUCT_API_URL: `http://127.0.0.1:${CLOUD_PORT}`,
  EXPO_PUBLIC_PRODUCT_SOCKET_URL: 'ws://127.0.0.1',
  EXPO_PUBLIC_PRODUCT_SOCKET_PORT: String(CLOUD_PORT),
  EXPO_PUBLIC_PRODUCT_API_KEY_WEB: 'test-key',
  EXPO_PUBLIC_PUSH_URL: `http://127.0.0.1:${CLOUD_PORT}/push`,
  EXPO_PUBLIC_MAPS_URL: `http://127.0.0.1:${CLOUD_PORT}`,
  EXPO_PUBLIC_HUB_BROKER_PASSWORD: HUB_PASSWORD,
};

/** An app that does nothing, to measure the start of this one against. */
const exportEmptyApp = () =>
  run(
    'npx',
    ['expo', 'export', '--platform', 'web', '--output-dir', '../../../dist/empty'],
    {
      EXPO_OFFLINE: '1',
      CI: '1',
    },
    'scripts/bench/emptyApp',
  );

const exportTo = (folder, platform, settings) =>
  run('npx', ['expo', 'export', '--platform', platform, '--output-dir', `dist/${folder}`], {
    EXPO_OFFLINE: '1',
    CI: '1',
    // The developer's own settings aren't meant for the tests.
    EXPO_NO_DOTENV: '1',
    ...settings,
  });

export const exportApp = (platform) => exportTo(platform, platform, platform === 'web' ? fakeCloud : {});

/** The development pages. They also have what no screen of the app shows. */
export const GALLERIES = ['kit', 'cards', 'metering'];

export const exportGallery = (name) => exportTo(`gallery-${name}`, 'web', { EXPO_PUBLIC_GALLERY: name });

/** They look at the web build. One after the other: each wants the machine for itself. */
export async function runBenchmarks(env) {
  const empty = await exportEmptyApp();
  if (empty.code !== 0) return empty;
  return run('npx', ['jest', '--ci', '--config', 'scripts/bench/jest.config.js', '--runInBand'], env);
}
