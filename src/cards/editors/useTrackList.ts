import { useCallback, useEffect, useState } from 'react';
import { speaker } from '@/connection/commands/speaker';
import type { Id } from '@/store/types';

/** Asks the speaker for its tracks. They come later, with its states. */
export function useTrackList(devid: Id) {
  const [isLoading, setIsLoading] = useState(false);
  const load = useCallback(() => {
    setIsLoading(true);
    const done = () => setIsLoading(false);
    speaker.getPlayListUSB(devid).then(done, done);
  }, [devid]);
  useEffect(load, [load]);
  return { isLoading, load };
}
