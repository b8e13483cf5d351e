/** The whole state, a slice a key. */
export interface RootState {
  [slice: string]: unknown;
}
