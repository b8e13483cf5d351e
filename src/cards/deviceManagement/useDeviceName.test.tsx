import { act, renderHook } from '@testing-library/react-native';
import type { DeviceRecord } from '@/store/types';
import { useDeviceName } from './useDeviceName';

const rename = jest.fn(async (_device: DeviceRecord, _name: string) => ({
  success: true,
  isDone: true,
  canClose: true,
}));
beforeEach(() => rename.mockClear());

function openField(stored = 'Lamp') {
  const { result, rerender } = renderHook(
    (name: string) => useDeviceName({ devid: 'lamp', type: 'LIGHT', name }, { rename }),
    { initialProps: stored },
  );
  const enter = () => act(() => result.current.begin());
  enter();
  return {
    enter,
    shown: () => result.current.name,
    type: (text: string) => act(() => result.current.setName(text)),
    /** Another user renames the device. */
    renameElsewhere: (name: string) => rerender(name),
    leave: () => act(() => result.current.save()),
  };
}

test('a typed device name is saved even if another user renames the device meanwhile', async () => {
  const field = openField();
  field.type('Desk');
  field.renameElsewhere('Table');
  expect(field.shown()).toBe('Desk');
  await field.leave();
  expect(rename.mock.calls).toMatchObject([[{ name: 'Table' }, 'Desk']]);
});

test("an unchanged name field shows another user's new name when the field loses the focus", async () => {
  const field = openField();
  field.renameElsewhere('Table');
  expect(field.shown()).toBe('Lamp');
  await field.leave();
  expect(field.shown()).toBe('Table');
  expect(rename).not.toHaveBeenCalled();
});

test('a new device name can be changed back before the home has reported it', async () => {
  const field = openField();
  field.type('Desk');
  await field.leave();
  field.enter();
  await field.leave();
  expect(field.shown()).toBe('Desk');
  field.enter();
  field.type('Lamp');
  await field.leave();
  expect(rename.mock.calls.map(([, name]) => name)).toEqual(['Desk', 'Lamp']);
});

test('a refused device name is sent again when the user next leaves the field', async () => {
  rename.mockResolvedValueOnce({ success: false, isDone: false, canClose: false });
  const field = openField('');
  field.type('Desk');
  for (const _visit of [1, 2, 3]) {
    await field.leave();
    field.enter();
  }
  expect(rename.mock.calls.map(([, name]) => name)).toEqual(['Desk', 'Desk']);
});
