/*
 * Sends actions through the reducers of the signed-in account and of the home list, and compares
 * the states that they return. The account part follows a sign-in, a sign-out and a second
 * sign-in. The home part covers how a home's connection status is derived from its hubs, and how
 * reports, edits and deletions find their home when ids differ in field or type.
 */
import * as authActions from '../actions/authActions';
import * as homeActions from '../actions/homeActions';
import { changeInfoHomeAct, statusHomeAct } from '../actions/statusActions';
import type { AppAction } from '../appAction';
import type { HcRecord, HomeRecord } from '../types';
import { authenReducer } from './authen';
import { listHomeReducer } from './listHome';

test('keeps the account after a sign-out, but never its password', () => {
  const signIn = (data: object) => authActions.loginSuccess({ data: { password: 'pw', ...data } });
  const first = authenReducer(undefined, signIn({ email: 'a@b.co', username: 'a' }));
  expect(first).toMatchObject({ currentUser: { email: 'a@b.co', username: 'a' }, loginSuccess: true });
  expect(first.currentUser).not.toHaveProperty('password');

  const signedOut = authenReducer(first, authActions.logOut());
  expect(signedOut).toEqual({ ...first, loginSuccess: false });
  // The second account replaces the first one completely: neither its email address nor its
  // username is left over.
  expect(authenReducer(signedOut, signIn({ phonenumber: '1' })).currentUser).toEqual({ phonenumber: '1' });
});

const master = (is_connect: 0 | 1): HcRecord => ({ mac: 'M', is_master: 1, is_connect });

describe('home list', () => {
  // A set flag of the home itself is kept as it came, so 1 stays 1 although the master hub is
  // offline. Otherwise a connected master hub gives `true`, and a connected hub that isn't the
  // master doesn't count.
  test.each<[HomeRecord, unknown]>([
    [{ is_connect: 0, hcs: [master(1)] }, true],
    [{ is_connect: 1, hcs: [master(0)] }, 1],
    [{ hcs: [{ mac: 'S', is_connect: 1 }] }, false],
    [{ id: 1 }, false],
  ])('the connection status of the home %j is %p', (home, isConnected) => {
    expect(listHomeReducer([], homeActions.getListHomeSuccess([{ id: 1, ...home }]))[0].is_connect).toBe(
      isConnected,
    );
  });

  test('a new home is offline unless its master hub is connected', () => {
    const home = { id: 2, name: 'New' };
    // The new home has no hubs, so the `is_connect: 1` sent with it is ignored, unlike the flag in
    // a loaded list.
    const added = listHomeReducer([{ id: 1 }], homeActions.addHomeSuccess({ ...home, is_connect: 1 }));
    expect(added).toEqual([{ id: 1 }, { ...home, is_connect: false }]);
  });

  // The same home number in three forms: a string in `id`, a string in `homeid` and a number in
  // `home_id`.
  const homes: HomeRecord[] = [{ id: '7' }, { homeid: '7' }, { home_id: 7 }];
  test.each<[string, AppAction, HomeRecord[]]>([
    [
      'a report updates a home if any of its ids matches, as number or string',
      changeInfoHomeAct({ id: 7, home_id: 8, name: 'N' }),
      ['7', '7', 7].map((id) => ({ id, homeid: id, home_id: id, name: 'N' })),
    ],
    [
      'an edit updates only a home with the same id in the same field',
      homeActions.editHomeSuccess({ homeid: 7, home_id: 7, name: 'N' }),
      [homes[0], homes[1], { home_id: 7, homeid: 7, name: 'N' }],
    ],
    [
      'a deletion by a number ignores a home whose `homeid` is a string',
      homeActions.deleteHomeSuccess(7),
      [homes[1]],
    ],
    ['the deletion of an unknown home removes nothing', homeActions.deleteHomeSuccess(8), homes],
  ])('%s', (_name, action, expected) => {
    const next = listHomeReducer(homes, action);
    expect(next).toEqual(expected);
    // The list must be a new array even if the action removed nothing.
    expect(next).not.toBe(homes);
  });

  test("a home's connection status changes only with its master hub", () => {
    const state: HomeRecord[] = [{ id: 1, is_connect: true, hcs: [{ mac: 'S' }, master(1)] }, { id: 2 }];
    // Each report starts again from the same `state`. Its id '1' is a string and must still find
    // the home with the number 1.
    const report = (...hcs: HcRecord[]) => listHomeReducer(state, statusHomeAct({ id: '1', hcs }))[0];
    // The hub's new fields are merged into the known one, the unknown hub isn't added, and the
    // home stays connected because its master hub wasn't reported.
    expect(report({ mac: 'S', is_connect: 0, ip: 'x' }, { mac: 'unknown' })).toEqual({
      id: 1,
      is_connect: true,
      hcs: [{ mac: 'S', is_connect: 0, ip: 'x' }, master(1)],
    });
    expect(report({ mac: 'M', is_connect: 0 }).is_connect).toBe(false);
  });
});
