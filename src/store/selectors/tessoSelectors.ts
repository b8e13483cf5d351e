import type { RootState } from '../rootState';
import type { Id, TessoRecord } from '../types';

/** A voice speaker as it is now. */
export const getTessoDetail = (
  { tesso }: RootState,
  speaker: { tesso: { id: Id } },
): TessoRecord | undefined => tesso.tessoList.data.find(({ id }) => id === speaker.tesso.id);
