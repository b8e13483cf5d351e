interface NetworkState {
  isConnected: boolean;
  isFast: boolean;
}

/** Tells of every change until the returned function is called. A fast connection is taken for granted at first. */
export type OnNetworkChange = (listener: (state: NetworkState) => void) => () => void;

/** Passes on only what differs from the state before. */
export function onlyChanges(listener: (state: NetworkState) => void): (state: NetworkState) => void {
  let last: NetworkState = { isConnected: true, isFast: true };
  return (state) => {
    const isNew =
      state.isConnected !== last.isConnected || (state.isConnected && state.isFast !== last.isFast);
    last = state;
    if (isNew) listener(state);
  };
}
