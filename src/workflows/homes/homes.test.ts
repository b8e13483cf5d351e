/*
 * Runs the home workflows in a running app that talks to a fake cloud, while a small local HTTP
 * server takes the picture uploads. A test replaces some of the cloud's answers, dispatches an
 * action and waits for a banner, a callback or a screen, then compares the store, the screens and
 * the requests that the cloud received. Answers have to be set before the action that needs them
 * is dispatched. The picture server is shared by all tests, so a test that uploads a picture sets
 * `mediaAnswer` first.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { FakeHome } from '@tests/peers/fakeHome';
import { type Answer, createRefusal, HANG_UP, ok } from '@tests/peers/peer';
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { settings } from '@/platform/environment/settings';
import { addHome, editHome, refreshListHome } from '@/store/actions/homeActions';
import { commonStrings, homeStrings } from '@/strings';

const phone = setUpPhoneWithCloud();
/** The server that stores the cloud's pictures. */
const mediaHost = createServer((request, response) => {
  // Reads and drops the uploaded bytes, because 'end' isn't emitted until the body has been
  // consumed. The answer is looked up at that moment, so each test can set its own.
  request.resume().on('end', () => response.end(JSON.stringify(mediaAnswer)));
});
let mediaAnswer: Answer;
beforeAll(() => mediaHost.listen(0, '127.0.0.1'));
afterAll(() => mediaHost.close());
beforeEach(() => {
  // Port 0 lets the system choose a free port, so the URL can't be written down in advance and is
  // built from the port in use.
  settings.mediaUrl = `http://127.0.0.1:${(mediaHost.address() as AddressInfo).port}`;
});
/**
 * The workflow recognizes a taken domain by `data.error.domain` alone, so neither the status 309
 * nor the text 'Invalid' decides which message appears.
 */
const taken = { ...createRefusal(309, 'Invalid'), data: { error: { domain: ['taken'] } } };
/** The id of the sample home, under all names that the cloud uses for it. */
const ids = { id: 95, homeid: 95, home_id: 95 };
const picked = { sourceURL: 'data:image/png;base64,AAAA', filename: 'my home.png' };

test('adds a home with its picture', async () => {
  const app = await phone.signIn();
  // The form has to be the topmost screen, because the workflow goes back only from 'addHome'.
  app.screens.push('listHome', 'addHome');
  mediaAnswer = ok({ files: ['http://media/1.png'] });
  // Echoes the request, so the avatar in the store shows that the uploaded picture's URL was sent
  // instead of the picked data.
  phone.cloud.answer('/home/add-home', ({ body }) => ok({ id: 97, ...body }));
  app.dispatch(addHome({ name: 'Cabin', avatar: picked }));
  // Checked without waiting, so the overlay must already be there while the picture is being
  // uploaded.
  expect(app.screen.isLoading).toBe(true);
  await waitUntil(() => app.screens.at(-1) === 'listHome');
  expect(app.state().listHome.at(-1)).toMatchObject({ id: 97, name: 'Cabin', avatar: 'http://media/1.png' });
  expect(app.banners.at(-1)?.title).toBe(homeStrings.successAddHome);
});

test('pressing "Save" twice adds one home and shows one message', async () => {
  const app = await phone.signIn();
  app.screens.push('listHome', 'addHome');
  phone.cloud.answer('/home/add-home', taken);
  // Applies to one request, after which the refusal above counts again. A second request would
  // therefore show an error banner.
  phone.cloud.answer('/home/add-home', () => ok({ id: 97 }), 1);
  app.dispatch(addHome({ name: 'Cabin' }));
  app.dispatch(addHome({ name: 'Cabin' }));
  await waitUntil(() => app.banners.length);
  // Gives a second request time to finish. Without this, its banner could appear after the check.
  await phone.cloud.settle();
  expect(app.banners.map(({ title }) => title)).toEqual([homeStrings.successAddHome]);
  expect(app.state().listHome.map(({ id }) => id)).toEqual([95, 97]);
});

test.each(['add', 'edit'])(
  'the loading overlay covers the form until the cloud has responded: %s',
  async (task) => {
    const app = await phone.signIn();
    const release = phone.cloud.hold(`/home/${task}-home`, ok({ id: 97 }));
    const data = { name: 'Cabin' };
    app.dispatch(task === 'add' ? addHome(data) : editHome({ data, opened: app.state().listHome[0] }));
    // An edit fetches the list of homes before it sends the change, so this lets the workflow get
    // as far as the held request.
    await phone.cloud.settle();
    expect(app.screen.isLoading).toBe(true);
    release();
    await waitUntil(() => app.banners.length);
    expect(app.screen.isLoading).toBe(false);
  },
);

test('a retry after a lost response updates the home that was added', async () => {
  const app = await phone.signIn();
  app.screens.push('listHome', 'addHome');
  phone.cloud.answer(
    '/home/add-home',
    ({ body }) => {
      // The cloud keeps the home but the phone gets no response. The home needs its domain and an
      // empty list of hubs, because the retry recognizes it by these.
      const home = phone.cloud.addHome(new FakeHome(97, body.name));
      Object.assign(home, { details: body }).config.hcs = [];
      return HANG_UP;
    },
    1,
  );
  app.dispatch(addHome({ name: 'Cabin', domain: 'cabin', mac: '' }));
  await waitUntil(() => app.banners.length);
  // From now on the cloud refuses the domain, as it would for a home that exists. The retry then
  // finds home 97 by 'cabin' and edits it, so 'Cabin' becomes 'Lodge' without a third home.
  phone.cloud.answer('/home/add-home', taken);
  app.dispatch(addHome({ name: 'Lodge', domain: 'cabin', mac: '' }));
  await waitUntil(() => app.banners.length > 1);
  expect(app.banners.map(({ title }) => title)).toEqual([
    homeStrings.errorAddHome,
    homeStrings.successAddHome,
  ]);
  expect(app.screens.at(-1)).toBe('listHome');
  expect(app.state().listHome.at(-1)).toMatchObject({ id: 97, name: 'Lodge', domain: 'cabin' });
  // Checks the cloud's own record, because the store would show 'Lodge' even if the edit had never
  // been sent.
  expect(phone.cloud.homes.at(-1)?.details).toMatchObject({ name: 'Lodge' });

  // The home is in the list now, so its domain counts as taken.
  app.dispatch(addHome({ name: 'Hut', domain: 'cabin', mac: '' }));
  await waitUntil(() => app.banners.length > 2);
  expect(app.banners.at(-1)?.title).toBe(commonStrings.errorAddHome2);
});

test('adding a home closes no other screen if the user has left the form', async () => {
  const app = await phone.signIn();
  // The form is already gone here. Going back regardless would close the list of homes.
  app.screens.push('listHome');
  phone.cloud.answer('/home/add-home', ok({ id: 97 }));
  app.dispatch(addHome({ name: 'Cabin' }));
  await waitUntil(() => app.banners.length);
  expect(app.screens.at(-1)).toBe('listHome');
});

// A taken domain has its own text, another refusal shows the cloud's message, and a response that
// isn't JSON leads to the general text.
test.each<[Answer, string]>([
  [taken, commonStrings.errorAddHome2],
  [createRefusal(309, 'No such hub'), 'No such hub'],
  ['<html>', 'Could not add home'],
])('shows why a home was not added, and keeps the form open', async (answer, title) => {
  const app = await phone.signIn();
  app.screens.push('addHome');
  phone.cloud.answer('/home/add-home', answer);
  app.dispatch(addHome({ name: 'Cabin' }));
  await waitUntil(() => app.banners.length);
  expect(app.banners).toEqual([{ title, type: 'error', autoHide: true }]);
  expect(app.screens.at(-1)).toBe('addHome');
});

test('saves a home without its new picture when the picture could not be uploaded', async () => {
  const app = await phone.signIn();
  mediaAnswer = createRefusal(500);
  phone.cloud.answer('/home/edit-home', ok());
  const data = { name: 'Old mill', avatar: picked };
  // `onDoneEdit` is called when the edit succeeds or the home is gone, but not after a failed
  // request, so a refused edit would let this test time out.
  await new Promise<unknown>((onDoneEdit) =>
    app.dispatch(editHome({ data, opened: app.state().listHome[0], onDoneEdit })),
  );
  // The exact comparison proves that no avatar is sent, neither the picked data nor an empty
  // value.
  expect(phone.cloud.sentTo('/home/edit-home')).toEqual([{ ...ids, name: 'Old mill' }]);
  expect(app.toasts).toEqual([commonStrings.errorUploadAvatar]);
  expect(app.state().listHome[0].name).toBe('Old mill');
  expect(app.screen.isLoading).toBe(false);
});

test('renaming a home keeps the address and time zone that another user has changed meanwhile', async () => {
  const app = await phone.signIn();
  const [opened] = app.state().listHome;
  const moved = {
    address_info: { name: 'Tokyo', geometry: { location: { lat: 35, lng: 139 } } },
    timezone: 'Asia/Tokyo',
  };
  // Changes the cloud's record after the app has loaded it, so the record in the store is
  // outdated.
  phone.cloud.home.details = moved;
  phone.cloud.answer('/home/edit-home', ok());
  const data = { name: 'Old mill', address_info: opened.address_info, timezone: 'Asia/Ho_Chi_Minh' };
  await new Promise<unknown>((onDoneEdit) => app.dispatch(editHome({ data, opened, onDoneEdit })));
  // The name differs from the opened record, so the edit wins. The address doesn't, so Tokyo
  // stays, and because its location differs from the form's, the time zone comes from the cloud as
  // well.
  expect(phone.cloud.sentTo('/home/edit-home')).toEqual([{ ...ids, ...data, ...moved }]);
});

test("the second edit of a home still sends the home's ids and its time zone", async () => {
  const app = await phone.signIn();
  const timezone = 'Asia/Ho_Chi_Minh';
  // This cloud doesn't store the time zone, so its list of homes lacks it.
  phone.cloud.answer('/home/edit-home', ok());
  // The second round opens the record that the first one stored. Its time zone is then unchanged
  // and missing from the cloud's list, so the edited value has to fill the gap.
  for (const name of ['Old mill', 'New mill']) {
    const [opened] = app.state().listHome;
    await new Promise<unknown>((onDoneEdit) =>
      app.dispatch(editHome({ data: { name, timezone }, opened, onDoneEdit })),
    );
  }
  expect(phone.cloud.sentTo('/home/edit-home').at(-1)).toEqual({ ...ids, name: 'New mill', timezone });
});

test('editing a home that another user has deleted removes it from the list', async () => {
  const app = await phone.signIn();
  const [opened] = app.state().listHome;
  // An empty list proves that the home is gone, whereas a failed request for the list would let
  // the edit go ahead.
  phone.cloud.homes.length = 0;
  app.dispatch(editHome({ data: { name: 'Old mill' }, opened }));
  await waitUntil(() => app.banners.length);
  // The notice names the home as it was opened, not with the new name that was never saved.
  expect(app.banners.map(({ title }) => title)).toEqual([homeStrings.homeNotListed('Sample home')]);
  expect(app.state().listHome).toEqual([]);
  expect(phone.cloud.sentTo('/home/edit-home')).toEqual([]);
});

test('a failed refresh keeps the list of homes', async () => {
  const app = await phone.signIn();
  // The callback also runs after a failed refresh, so this resolves in both cases.
  const refresh = () =>
    new Promise<void>((onDoneRefresh) => app.dispatch(refreshListHome({ onDoneRefresh })));
  // Makes the cloud differ from the store, so that `is_connect` tells whether a refresh was
  // applied: 1 before, 0 after.
  phone.cloud.home.config.hcs[0].is_connect = 0;
  phone.cloud.answer('/home/list-by-user', '<html>', 1);
  await refresh();
  expect(app.state().listHome[0].hcs?.[0].is_connect).toBe(1);
  await refresh();
  expect(app.state().listHome[0].hcs?.[0].is_connect).toBe(0);
  expect(app.banners).toEqual([]);
});

test('the home stays open if the response to a refresh contains no list of homes', async () => {
  const app = await phone.signIn();
  // Succeeds but has no `data`. Taken for an empty list, it would close the home.
  phone.cloud.answer('/home/list-by-user', ok());
  await new Promise<void>((onDoneRefresh) => app.dispatch(refreshListHome({ onDoneRefresh })));
  expect(app.state().listHome).toHaveLength(1);
  expect(app.screens.at(-1)).toBe('tabbar');
});

test('a home that was deleted elsewhere closes at the next start', async () => {
  const app = await phone.signIn();
  phone.cloud.homes.length = 0;
  // The next start reads what was stored, so the app mustn't close before its state has been
  // written.
  await phone.waitUntilStored();
  app.close();
  const next = await phone.start();
  await waitUntil(() => next.banners.length);
  expect(next.banners[0].title).toBe(homeStrings.homeNotListed('Sample home'));
  await phone.cloud.settle();
  await phone.waitUntilStored();
  expect(next.screens).toEqual(['listHome']);
  // The id is kept in two places with different empty values, undefined and -1. The next start
  // looks up this one to reopen a home.
  expect(next.state().config.current_home_id).toBeUndefined();
  expect(next.state().homeStatus.current_home_id).toBe(-1);
});

test('the pull-to-refresh spinner disappears even if a second refresh starts', async () => {
  const app = await phone.signIn();
  phone.cloud.answer('/home/list-by-user', '<html>');
  const onDoneRefresh = jest.fn();
  app.dispatch(refreshListHome({ onDoneRefresh }));
  // Has no callback of its own, so the single call counted below must come from the first refresh.
  app.dispatch(refreshListHome());
  await phone.cloud.settle();
  expect(onDoneRefresh).toHaveBeenCalledTimes(1);
});
