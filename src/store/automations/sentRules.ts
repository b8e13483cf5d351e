import type { RuleRecord } from '../types';

/** A hub that hasn't reported a change by then hasn't taken it. */
const REPORTED_AFTER_MS = 60_000;

/** By the record that the store held: once the hub reports the change, the store holds another one. */
const changed = new WeakMap<object, { record: RuleRecord; until: number }>();

/** A stored record with what has been sent since the hub last reported it. */
export function withSent<Held extends Partial<RuleRecord>>(held: Held): Held | RuleRecord {
  const change = changed.get(held);
  return change && Date.now() < change.until ? change.record : held;
}

export function noteSent(rules: RuleRecord[], changes: Partial<RuleRecord>[]): void {
  const until = Date.now() + REPORTED_AFTER_MS;
  for (const change of changes) {
    const held = rules.find(({ ruleid }) => ruleid === change.ruleid);
    if (held) changed.set(held, { record: { ...withSent(held), ...change }, until });
  }
}
