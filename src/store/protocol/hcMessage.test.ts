/*
 * Checks the format of request ids and of hub messages.
 */
import { createMessage, createReqid } from './hcMessage';

test("a request id for first-generation hubs has four parts, even if the phone's name contains a dash", () => {
  expect(createReqid()).toMatch(/^android-Test Phone-\d+-0$/);
});

test('a message always contains a list of objects', () => {
  const floors = { type: 'floors', data: [] };
  expect(createMessage('get', floors)).toEqual({ cmd: 'get', objects: [floors] });
  expect(createMessage('get', [floors, floors], 'id').objects).toHaveLength(2);
  // An empty id counts as no id, so the key has to be absent, not just empty.
  expect(createMessage('get', floors, '')).not.toHaveProperty('reqid');
});
