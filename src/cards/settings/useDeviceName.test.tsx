import { act, renderHook } from '@testing-library/react-native';
import { useDeviceName } from './useDeviceName';

const rename = jest.fn(async () => ({ success: true, isDone: true, isOver: true }));
beforeEach(() => rename.mockClear());

function openField() {
  const { result, rerender } = renderHook(
    (name: string) => useDeviceName({ devid: 'lamp', type: 'LIGHT', name }, { rename }),
    { initialProps: 'Lamp' },
  );
  act(() => result.current.begin());
  return {
    shown: () => result.current.name,
    type: (text: string) => act(() => result.current.setName(text)),
    /** Somebody else names the device. */
    hear: (name: string) => rerender(name),
    leave: () => act(() => result.current.save()),
  };
}

test('what is typed stays when somebody else names the device, and is saved', async () => {
  const field = openField();
  field.type('Desk');
  field.hear('Table');
  expect(field.shown()).toBe('Desk');
  await field.leave();
  expect(rename.mock.calls).toMatchObject([[{ name: 'Table' }, 'Desk']]);
});

test('who has typed nothing leaves the new name as it is', async () => {
  const field = openField();
  field.hear('Table');
  expect(field.shown()).toBe('Lamp');
  await field.leave();
  expect(field.shown()).toBe('Table');
  expect(rename).not.toHaveBeenCalled();
});
