import { ID_FIELDS, type RecordType } from '../protocol/hcMessageKeys';
import { findRecord } from '../selectors/lookups';

/** A hub that hasn't reported a change by then hasn't taken it. */
const REPORTED_AFTER_MS = 60_000;

/** By the record that the store held: once the hub reports the change, the store holds another one. */
const changed = new WeakMap<object, { record: object; until: number }>();

/** A stored record with what has been sent since the hub last reported it. */
export function withSent<Held extends object>(held: Held): Held {
  const change = changed.get(held);
  return change && Date.now() < change.until ? (change.record as Held) : held;
}

export function noteSent(type: RecordType, records: readonly object[], changes: readonly object[]): void {
  const until = Date.now() + REPORTED_AFTER_MS;
  for (const change of changes) {
    const held = findRecord(type, records, (change as Record<string, unknown>)[ID_FIELDS[type]]);
    if (held) changed.set(held, { record: { ...withSent(held), ...change }, until });
  }
}
