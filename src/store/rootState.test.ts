import * as authActions from './actions/authActions';
import * as homeActions from './actions/homeActions';
import { actionTypes } from './actionTypes';
import type { AppAction } from './appAction';
import { type RootState, rootReducer } from './rootState';

const initial = rootReducer(undefined, { type: '' });

test('an action that no reducer handles returns the same state object', () => {
  for (const type of [actionTypes.SHOW_WEATHER, 'CHANGE_STATE'])
    expect(rootReducer(initial, { type, payload: { status: 1, progress: 5 } } as never)).toBe(initial);
});

describe('the state of the selected home is reset', () => {
  const marked = Object.fromEntries(
    Object.entries(initial).map(([key, slice]) => [
      key,
      Array.isArray(slice) ? [...slice, { id: 'mark' }] : { ...slice, mark: true },
    ]),
  ) as unknown as RootState;
  const resetBy = (action: AppAction) => {
    const next = rootReducer(marked, action);
    return Object.keys(initial).filter(
      (key) => !JSON.stringify(next[key as keyof RootState]).includes('mark'),
    );
  };
  const homeBound = ['homeConfig', 'homeStatus', 'settings', 'events', 'speakers', 'notifi', 'irv2'];

  test('when another home is selected', () => {
    expect(resetBy(homeActions.selectHome({ id: 5 })).sort()).toEqual([...homeBound].sort());
  });

  test('on sign-out, together with the list of homes, the hub set-up and the update state', () => {
    expect(resetBy(authActions.logOut()).sort()).toEqual(
      [...homeBound, 'listHome', 'hcConfig', 'codepush', 'tesso'].sort(),
    );
  });
});
