interface NetworkState {
  isConnected: boolean;
  isFast: boolean;
}

/**
 * Calls the listener whenever the network state changes, until the returned function is called. The assumed initial
 * state is connected and fast, so the listener isn't called at the start if the network is in that state.
 */
export type OnNetworkChange = (listener: (state: NetworkState) => void) => () => void;

/** Wraps the listener so that it is called only when the state has changed. */
export function skipUnchanged(listener: (state: NetworkState) => void): (state: NetworkState) => void {
  let last: NetworkState = { isConnected: true, isFast: true };
  return (state) => {
    const isNew =
      state.isConnected !== last.isConnected || (state.isConnected && state.isFast !== last.isFast);
    last = state;
    if (isNew) listener(state);
  };
}
