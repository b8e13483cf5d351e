/*
 * Feeds `unanswered` one list of commands and one report per row, and compares the commands left
 * over, in order.
 */
import type { States } from '@/store/types';
import { type Told, unanswered } from './unanswered';

const speed = (value: number) => ({ command: 'Speed', params: { speed: value } });
const turn = (on: boolean) => ({ command: 'OnOff', params: { on } });
/**
 * A report always carries both states, with `on` true by default. So `at(3)` also confirms
 * `turn(true)`, but leaves `turn(false)` waiting.
 */
const at = (value: unknown, on = true): States => ({ OnOff: { on }, Speed: { speed: value } });

test.each<[string, told: Told, States, left: Told]>([
  ['answers the first command', [speed(3), speed(1), turn(false)], at(3), [speed(1), turn(false)]],
  ['overtakes a command that is still to come', [speed(3), undefined], at('3'), [undefined]],
  ['answers several at once', [speed(3), turn(true)], at(3), []],
  ['follows one that was lost', [speed(3), speed(1), speed(2)], at(1), [speed(2)]],
  ['is not quite what was asked for', [speed(3), speed(1)], at(2.9), [speed(1)]],
  ['of a device that goes its own way', [speed(3)], at(0), []],
])('a report that %s', (_name, told, states, left) => expect(unanswered(told, states)).toEqual(left));
