type Argument<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];
type Action<Type, Payload> = undefined extends Payload
  ? { type: Type; payload?: Payload }
  : { type: Type; payload: Payload };

/** Makes an action creator whose actions always have a `payload` field, even if it's called without an argument. */
export const withPayload =
  <Type extends string>(type: Type) =>
  <Payload = undefined>() =>
  (...[payload]: Argument<Payload>) =>
    ({ type, payload }) as Action<Type, Payload>;

/** Makes an action creator whose actions have only a `type`. */
export const withoutPayload =
  <Type extends string>(type: Type) =>
  (): { type: Type; payload?: undefined } => ({ type });

/**
 * Called when the request for a page of a list has ended, even if it failed. `isEnd` is true if the list has no more
 * pages.
 */
export type OnPageLoaded = (isEnd?: boolean) => void;
