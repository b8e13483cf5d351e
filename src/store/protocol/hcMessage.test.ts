import { createMessage, createReqid } from './hcMessage';

test('a request id of the first-generation links has four parts, whatever the phone is called', () => {
  expect(createReqid()).toMatch(/^android-Test Phone-\d+-0$/);
});

test('a message always holds a list, and a request id only when there is one', () => {
  const floors = { type: 'floors', data: [] };
  expect(createMessage('get', floors)).toEqual({ cmd: 'get', objects: [floors] });
  expect(createMessage('get', [floors, floors], 'id').objects).toHaveLength(2);
  expect(createMessage('get', floors, '')).not.toHaveProperty('reqid');
});
