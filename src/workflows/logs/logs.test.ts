import { ok } from '@tests/peers/peer';
import { type RunningApp, setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import * as eventLogActions from '@/store/actions/eventLogActions';
import { selectHome } from '@/store/actions/homeActions';
import type { AppAction } from '@/store/appAction';

const phone = setUpPhoneWithCloud();
const load = (app: RunningApp, create: (onDone: () => void) => AppAction) =>
  new Promise<boolean | undefined>((onDone) => app.dispatch(create(onDone as () => void)));

test.each([
  ['log-account', 'logAccount', eventLogActions.getLogAccount, eventLogActions.loadMoreLogAccount],
  ['log-hc', 'logHc', eventLogActions.getLogHc, eventLogActions.loadMoreLogHc],
  ['log-rule', 'logRule', eventLogActions.getLogRule, eventLogActions.loadMoreLogRule],
  ['log-device', 'devices', eventLogActions.getLogDevices, eventLogActions.loadMoreLogDevices],
  [
    'log-device',
    'device',
    (onDone?: () => void) => eventLogActions.getLogDevice({ devid: 'lamp', onDone }),
    (onDone?: () => void) => eventLogActions.loadMoreLogDevice({ devid: 'lamp', onDone }),
  ],
] as const)('loads /log/%s page by page into the log `%s`', async (path, name, first, more) => {
  phone.cloud.answer(`/log/${path}`, ({ body }) => ok({ data: [{ id: body.page }], totalPage: 2 }));
  const app = await phone.signIn();
  expect(await load(app, first)).toBeUndefined();
  expect(await load(app, more)).toBeUndefined();
  expect(await load(app, more)).toBe(true);
  expect(app.state().events[name]).toMatchObject({ data: [{ id: 1 }, { id: 2 }], option: { page: 2 } });
  const device = name === 'device' ? { device_id: 'lamp' } : {};
  expect(phone.cloud.sentTo(`/log/${path}`)).toEqual(
    [1, 2].map((page) => ({ page, page_size: 30, home_id: 95, ...device })),
  );
});

test('a response for the previous home doesn’t appear in the log of the next one', async () => {
  const app = await phone.signIn();
  const release = phone.cloud.hold('/log/log-hc', ok({ data: [{ id: 1 }], totalPage: 1 }));
  app.dispatch(eventLogActions.getLogHc());
  await waitUntil(() => phone.cloud.sentTo('/log/log-hc').length);
  app.dispatch(selectHome(app.state().listHome[0]));
  release();
  await phone.cloud.settle();
  expect(app.state().events.logHc.data).toEqual([]);
});
