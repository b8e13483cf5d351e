import type { ActionRecord } from '../types';

/** A creator whose action always has a `payload` field, also when called with nothing. */
export const withPayload =
  <Payload = void>(type: string) =>
  (payload: Payload): ActionRecord => ({ type, payload });

/** A creator whose action is its type alone. */
export const bare = (type: string) => (): ActionRecord => ({ type });
