import type { States } from '@/store/types';
import { getUnansweredCommands, type SentCommands } from './unansweredCommands';

const speed = (value: number) => ({ command: 'Speed', params: { speed: value } });
const turn = (on: boolean) => ({ command: 'OnOff', params: { on } });
const at = (value: unknown, on = true): States => ({ OnOff: { on }, Speed: { speed: value } });

test.each<[string, told: SentCommands, States, left: SentCommands]>([
  [
    'matches the first command leaves the later ones unanswered',
    [speed(3), speed(1), turn(false)],
    at(3),
    [speed(1), turn(false)],
  ],
  [
    'matches the first command leaves one that no report can match unanswered',
    [speed(3), undefined],
    at('3'),
    [undefined],
  ],
  ['matches all commands leaves none unanswered', [speed(3), turn(true)], at(3), []],
  [
    'matches the second command also answers the first one',
    [speed(3), speed(1), speed(2)],
    at(1),
    [speed(2)],
  ],
  ['differs slightly from the first command still answers it', [speed(3), speed(1)], at(2.9), [speed(1)]],
  ['does not match the only command still answers it', [speed(3)], at(0), []],
])('a report that %s', (_name, told, states, left) =>
  expect(getUnansweredCommands(told, states)).toEqual(left),
);
