type Argument<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];
type Action<Type, Payload> = undefined extends Payload
  ? { type: Type; payload?: Payload }
  : { type: Type; payload: Payload };

/** A creator whose action always has a `payload` field, also when called with nothing. */
export const withPayload =
  <Type extends string>(type: Type) =>
  <Payload = undefined>() =>
  (...[payload]: Argument<Payload>) =>
    ({ type, payload }) as Action<Type, Payload>;

/** A creator whose action is its type alone. */
export const bare =
  <Type extends string>(type: Type) =>
  (): { type: Type; payload?: undefined } => ({ type });

/** The callback of a paged list: called with true when there is no further page, without it once the page is in. */
export type PageDone = (isEnd?: boolean) => void;
