/*
 * Checks which paths the table keeps for the cloud, including set-up URLs under the other scheme.
 */
import { API_STATUS_CALLTO_SEVER, API_TYPES } from './endpoints';

test('account requests are sent only to the cloud, never to a hub', () => {
  expect(API_STATUS_CALLTO_SEVER[API_TYPES.PUSH_CONFTROL]).toBe(false);
  for (const path of [API_TYPES.LOGIN, API_TYPES.GET_LIST_HOME, API_TYPES.CHANGE_PASSOWRD])
    expect(API_STATUS_CALLTO_SEVER[path]).toBe(true);
  // The table holds set-up URLs under both schemes.
  expect(API_STATUS_CALLTO_SEVER['http://192.168.150.1:3001/user/login']).toBe(true);
  expect(API_STATUS_CALLTO_SEVER['https://192.168.150.1:3001/tesso']).toBe(true);
});
