import { API_STATUS_CALLTO_SEVER, API_TYPES } from './endpoints';

test('the tables are whole, and only seven paths may be served by a hub', () => {
  expect(Object.keys(API_TYPES)).toHaveLength(120);
  expect(new Set(Object.values(API_TYPES)).size).toBe(118);
  const flags = Object.values(API_STATUS_CALLTO_SEVER);
  expect(flags).toHaveLength(119);
  expect(flags.filter((cloudOnly) => !cloudOnly)).toHaveLength(7);
  expect(API_STATUS_CALLTO_SEVER['http://192.168.150.1:3001/user/login']).toBe(true);
  expect(API_STATUS_CALLTO_SEVER['https://192.168.150.1:3001/tesso']).toBe(true);
});
