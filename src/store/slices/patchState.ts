/** Returns a copy of the state with these fields, or the same object if it already has these values. */
export const patchState = <State extends object>(state: State, fields: Partial<State>): State => {
  const isNew = (Object.keys(fields) as (keyof State)[]).some(
    (field) => !(field in state) || !Object.is(state[field], fields[field]),
  );
  return isNew ? { ...state, ...fields } : state;
};
