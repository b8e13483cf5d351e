import { createBareApp } from '../../tests/peers/bareApp';
import { measure } from './measure';

const DEVICES = 1000;

/** Creates a home with 1,000 devices. Returns a function that prepares a report with new states for some of them. */
function createReporter() {
  const { connection, message, state } = createBareApp();
  const devids = Array.from({ length: DEVICES }, (_, index) => `02:00:00:00:00:01_zwave-${index}-1-0`);
  const devices = devids.map((devid) => ({
    devid,
    type: 'LIGHT',
    name: 'Light',
    traits: [{ name: 'OnOff' }],
  }));
  connection.onConfig(message('sync', [{ type: 'devices', data: devices }]));
  const report = (count: number, run: number) => {
    const states = { OnOff: { on: run % 2 === 0 }, Brightness: { brightness: run % 100 } };
    const data = devids.slice(0, count).map((devid) => ({ devid, status: 1, states }));
    const pushed = message('status', [{ type: 'devices', data }]);
    return () => {
      connection.onStatus(pushed);
      connection._processStatus();
    };
  };
  report(DEVICES, 1)();
  expect(Object.keys(state().homeStatus.devices)).toHaveLength(DEVICES);
  return report;
}

test.each([
  ['Status of 1,000 devices into the store', DEVICES, 24],
  ['Status of one device among 1,000', 1, 1],
])('%s', (name, count, limitMs) => {
  const report = createReporter();
  const messages = Array.from({ length: 220 }, (_, run) => report(count, run));
  measure(name, limitMs, 200, (run) => messages[run]());
});
