import { useCallback, useEffect, useState } from 'react';
import { speaker } from '@/connection/commands/speaker';
import type { Id } from '@/store/types';

/** Requests the speaker's track list. The tracks arrive later with the speaker's state, not in the response. */
export function useLoadTrackList(devid: Id) {
  const [isLoading, setIsLoading] = useState(false);
  const load = useCallback(() => {
    setIsLoading(true);
    const stopLoading = () => setIsLoading(false);
    speaker.getPlayListUSB(devid).then(stopLoading, stopLoading);
  }, [devid]);
  useEffect(load, [load]);
  return { isLoading, load };
}
