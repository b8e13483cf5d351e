/** The record with these fields laid over it, or the record itself when it holds them all already. */
export const patch = <State extends object>(state: State, fields: Partial<State>): State => {
  const isNew = (Object.keys(fields) as (keyof State)[]).some(
    (field) => !(field in state) || !Object.is(state[field], fields[field]),
  );
  return isNew ? { ...state, ...fields } : state;
};
