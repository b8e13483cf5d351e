import { readFileSync } from 'node:fs';
import { isRefused } from './native/modules';
import type { NativeApi } from './nativeApi';
import type { System } from './phoneEnvironment';
import type { Accepted } from './sources/accepted';

const read = (system: System): NativeApi => JSON.parse(readFileSync(`dist/phones/${system}.json`, 'utf8'));
const { props, modules, expo } = read('android');

/**
 * The accepted values are parsed from the libraries' source code. If an update breaks the parsing, the fake phone
 * accepts any value, and this test fails.
 */
test.each<[string, Accepted | undefined, known: unknown, unknown: unknown]>([
  ["React Native's own views", props.View.accessibilityRole, 'header', 'heading'],
  ['views with a spec', props.RNSScreen.stackAnimation, 'fade', 'fall'],
  ['views without a spec', props.RCTVLCPlayer.paused, true, 'true'],
  ["Expo's views in Kotlin", props.ViewManagerAdapter_ExpoCamera.facing, 'back', 'up'],
  ["Expo's views in Swift", read('ios').props.ViewManagerAdapter_ExpoCamera.facing, 'back', 'up'],
  ['functions with a spec', modules.Vibration.vibrate.accepted?.[0], 30, '30'],
  ['functions without a spec', modules.TcpSockets.write.accepted?.[0], 1, '1'],
  ["Expo's functions", expo.ExpoSecureStore.functions.getValueWithKeyAsync.accepted?.[0], 'key', 1],
])('the fake phone refuses invalid values for %s', (_, accepted, validValue, invalidValue) => {
  expect([isRefused(validValue, accepted), isRefused(invalidValue, accepted)]).toEqual([false, true]);
});
