/*
 * Runs the speaker, IR and lock commands through the real connection against a fake cloud and
 * checks what arrives there. The tests share one cloud and one signed-in app, so the list of sent
 * requests grows from test to test. Each test therefore counts from a starting length or searches
 * for its own request. The IR tests also play the blaster's part by reporting changes from the
 * fake home.
 */
import { startFakeClock, stopFakeClock } from '@tests/peers/clock';
import { FakeCloud } from '@tests/peers/fakeCloud';
import { createRefusal } from '@tests/peers/peer';
import { sampleDevice } from '@tests/peers/sampleHome';
import { type SignedInApp, startSignedInApp } from '@tests/peers/signedInApp';
import { pause, waitUntil } from '@tests/peers/waitUntil';
import { API_TYPES } from '@/store/protocol/endpoints';
import { connection } from '..';
import type { ConnectionManager } from '../ConnectionManager';
import { irApi } from './irApi';
import { lock } from './lock';
import { speaker } from './speaker';

const { blaster, doorLock, speaker: radio } = sampleDevice;

let cloud: FakeCloud;
let app: SignedInApp;

beforeAll(async () => {
  // The cloud has to be running before the app signs in to it, and the clock is sped up only after
  // the sign-in is done. Teardown closes the app before it stops the cloud.
  cloud = await FakeCloud.start();
  app = await startSignedInApp(cloud, { connection: connection as ConnectionManager });
  // Speeds up the clock, because every command takes two seconds.
  startFakeClock(20);
});
afterAll(async () => {
  app.close();
  stopFakeClock();
  await cloud.stop();
});

/**
 * Evaluated anew on each call, so it can be polled. It holds the first object of each control
 * request since the cloud started.
 */
const sentObjects = () => cloud.sentTo(API_TYPES.PUSH_CONFTROL).map(({ payload }) => payload.objects[0]);

test("a speaker's mute, channel and loop commands send the next value", async () => {
  const before = sentObjects().length;
  // Pairs of a started call and the params it should send. Mute "0" gives "1", and an unknown mute
  // gives "0" for the speaker but "1" for a slave. Channel "2" wraps to "0", loop mode 2 wraps to
  // -1, and "-1" moves on to 0.
  const sent = [
    [speaker.play(radio, 'pause'), { controller: 'pause' }],
    [speaker.mute(radio, '0'), { mute: '1' }],
    [speaker.mute(radio), { mute: '0' }],
    [
      speaker.muteSlave(radio, 'ip'),
      { configCmd: 'setSlaveVolume', value: { ip: 'ip', speaker: { mute: '1' } } },
    ],
    [speaker.changeChannel(radio, '2'), { changeChannel: '0' }],
    [speaker.changeChannelMaster(radio, '0'), { configCmd: 'setMasterChannel', value: 1 }],
    [speaker.loop(radio, 2), { loopMode: -1 }],
    [speaker.loop(radio, '-1'), { loopMode: 0 }],
  ] as const;
  await Promise.all(sent.map(([call]) => call));
  const arrived = sentObjects()
    .slice(before)
    .map(({ execution }) => execution.params);
  // Parallel commands arrive in any order.
  expect(arrived).toHaveLength(sent.length);
  // `arrayContaining` alone would accept additional commands, which is why the length is compared
  // as well.
  expect(arrived).toEqual(expect.arrayContaining(sent.map(([, params]) => params)));
});

test('a speaker command for a scene is returned instead of being sent', () => {
  const before = sentObjects().length;
  expect(speaker.play(radio, 'play', true)).toEqual({
    command: 'PlayController',
    params: { controller: 'resume' },
  });
  // The channel stays 2 here, while the sending form would have moved on to 0.
  expect(speaker.changeChannel(radio, 2, true).params).toEqual({ changeChannel: '2' });
  expect(sentObjects()).toHaveLength(before);
});

test("joining a speaker group resolves with the hub's report", async () => {
  const { data } = await speaker.joinGroup(radio, 'master', ['slave']);
  expect(data.objects[0].data[0].states.ConfigSpeaker.configCmd).toBe('joinToGroup');
});

describe('learning a remote key', () => {
  const report = (irConfig: string, buttonId: string, irId?: number) =>
    cloud.home.change(blaster, { IrConfig: { irConfig, buttonId, irId } });

  test('waits until the IR blaster reports that key', async () => {
    cloud.answer(API_TYPES.PUSH_CONFTROL, { success: true, statusCode: 200 }, 1);
    let learned: unknown;
    // Not awaited, because the promise stays pending until the matching report, which the test
    // sends further down.
    void irApi.learn(blaster, 'tv__buttonId__tv_power').then((result) => {
      learned = result;
    });
    // The reports must come after the command has reached the cloud, as they would from a real
    // blaster.
    await waitUntil(() => sentObjects().at(-1)?.reqid?.startsWith('irLearn'));
    // Two near misses: the right action for another button, then the right button with another
    // action. The differing `irId` values show which report ended the wait.
    report('learn', 'tv__buttonId__tv_mute', 1);
    report('delete', 'tv__buttonId__tv_power', 2);
    await pause(50);
    expect(learned).toBeUndefined();
    report('learn', 'tv__buttonId__tv_power', 3);
    expect(await waitUntil(() => learned)).toMatchObject({ success: true, data: { irId: 3 } });
    // Success has to clear both entries of the handshake, the one by blaster and action and the
    // one by `reqid`.
    expect(connection._handlerLearnIR).toEqual({});
  });

  test('fails when the hub reports an error', async () => {
    cloud.answer(API_TYPES.PUSH_CONFTROL, { success: true, statusCode: 200 }, 1);
    const learning = irApi.learn(blaster, 'a');
    // Searches by button, because the requests of earlier tests are still in the list.
    const { reqid } = await waitUntil(() =>
      sentObjects().find(({ execution }) => execution.params.buttonId === 'a'),
    );
    // The notice names no blaster or button. The `reqid` in `status_code` is what ties it to the
    // waiting call.
    const notice = { type: 'error', content: 'Too far away', status_code: reqid };
    cloud.home.push('status', { cmd: 'status', objects: [{ type: 'msg', data: [notice] }] });
    expect(await learning).toEqual({ success: false });

    // Here the cloud itself refuses, so `irApi` resolves with that response, including
    // `isErrorShown`, without waiting for a report.
    cloud.answer(API_TYPES.PUSH_CONFTROL, createRefusal(500), 1);
    expect(await irApi.delete(blaster, 'b')).toMatchObject({ success: false, isErrorShown: true });
    expect(connection._handlerLearnIR).toEqual({});
  });
});

test("a door lock's PIN code never appears in the debug log", async () => {
  app.store.dispatch({ type: 'CHANGE_MODE_LOG', payload: true });
  const before = app.actions.length;
  await lock.setPinCode(doorLock, 1, '290417');
  const lines = app.actions.slice(before).filter(({ type }) => type === 'CHANGE_LOG_STATUS');
  // Proves that logging was on. With no log lines the next check would pass without testing
  // anything.
  expect(lines.length).toBeGreaterThan(1);
  expect(JSON.stringify(lines)).not.toContain('290417');
});
