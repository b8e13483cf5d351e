import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ActionSheet } from './ActionSheet';
import type { SheetHandle } from './useSheet';

const calls: string[] = [];
const note = (call: string) => () => void calls.push(call);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function open() {
  jest.useFakeTimers();
  calls.length = 0;
  const sheet = createRef<SheetHandle>();
  const { unmount } = render(
    <ActionSheet
      ref={sheet}
      bottomTitle="Cancel"
      onHide={note('hidden')}
      options={[
        { title: 'Name', onPress: note('name') },
        { title: 'Type', onPress: note('type') },
      ]}
    />,
  );
  act(() => sheet.current?.show());
  return unmount;
}

test('an option acts after the sheet has closed, and of two quick presses only the last one counts', () => {
  open();
  press('Name');
  wait(100);
  press('Type');
  wait(349);
  expect(calls).toEqual(['hidden', 'hidden']);
  expect(screen.queryByText('Name')).toBeNull();
  wait(1);
  expect(calls).toEqual(['hidden', 'hidden', 'type']);
});

test('the bottom button only closes the sheet, and unmounting the sheet cancels the chosen option', () => {
  const unmount = open();
  press('Cancel');
  wait(1000);
  expect(calls).toEqual(['hidden']);
  unmount();
  const unmountChosen = open();
  press('Name');
  unmountChosen();
  wait(1000);
  expect(calls).toEqual(['hidden']);
});
