/*
 * Checks, row by row, which sent commands `getUnansweredCommands` keeps after a single report.
 */
import type { States } from '@/store/types';
import { getUnansweredCommands, type SentCommands } from './unansweredCommands';

const speed = (value: number) => ({ command: 'Speed', params: { speed: value } });
const turn = (on: boolean) => ({ command: 'OnOff', params: { on } });
/**
 * `value` is unknown so that a row can report the string '3', which has to match the number 3 in a
 * command.
 */
const at = (value: unknown, on = true): States => ({ OnOff: { on }, Speed: { speed: value } });

// If no command matches, the first one counts as answered: 2.9 matches neither 3 nor 1, so only
// `speed(1)` is left. A match further on also drops everything before it.
test.each<[string, sent: SentCommands, States, left: SentCommands]>([
  [
    'matches the first command does not answer the later ones',
    [speed(3), speed(1), turn(false)],
    at(3),
    [speed(1), turn(false)],
  ],
  [
    'matches the first command does not answer a later command of unknown effect',
    [speed(3), undefined],
    at('3'),
    [undefined],
  ],
  ['matches all commands answers all of them', [speed(3), turn(true)], at(3), []],
  [
    'matches the second command also answers the first one',
    [speed(3), speed(1), speed(2)],
    at(1),
    [speed(2)],
  ],
  ['differs slightly from the first command still answers it', [speed(3), speed(1)], at(2.9), [speed(1)]],
  ['differs from a single sent command still answers that command', [speed(3)], at(0), []],
])('a report that %s', (_name, sent, states, left) =>
  expect(getUnansweredCommands(sent, states)).toEqual(left),
);
