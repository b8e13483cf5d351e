import type { ActionRecord } from '../types';

type Argument<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

/** A creator whose action always has a `payload` field, also when called with nothing. */
export const withPayload =
  <Payload = undefined>(type: string) =>
  (...[payload]: Argument<Payload>): ActionRecord => ({ type, payload });

/** A creator whose action is its type alone. */
export const bare = (type: string) => (): ActionRecord => ({ type });

/** Of a paged list: called with true when there is no further page, else with nothing once the page is in. */
export type PageDone = (isEnd?: boolean) => void;
