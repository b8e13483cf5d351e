import type { RootState } from '../rootState';
import type { Id, TessoRecord } from '../types';

/** Returns the latest record of a voice speaker. */
export const getTessoDetail = (
  { tesso }: RootState,
  speaker: { tesso: { id: Id } },
): TessoRecord | undefined => tesso.tessoList.data.find(({ id }) => id === speaker.tesso.id);
