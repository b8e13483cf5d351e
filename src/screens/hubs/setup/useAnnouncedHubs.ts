import { useCallback, useEffect, useRef, useState } from 'react';
import { hubBrowser } from '@/platform/network/hubBrowser';
import type { AnnouncedHub } from '@/platform/network/hubBrowser.types';

const SEARCH_MS = 5000;

/** Finds the hubs that announce themselves on the local network. Searches on mount and whenever `search` is called. */
export function useAnnouncedHubs() {
  const [hubs, setHubs] = useState<AnnouncedHub[]>([]);
  const [isSearching, setIsSearching] = useState(false);
  const isRunning = useRef(false);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);

  const search = useCallback(() => {
    if (isRunning.current) return;
    setHubs([]);
    hubBrowser.start();
    clearTimeout(end.current);
    end.current = setTimeout(hubBrowser.stop, SEARCH_MS);
  }, []);

  useEffect(() => {
    const stopListening = hubBrowser.listen({
      onSearching(isOn) {
        isRunning.current = isOn;
        setIsSearching(isOn);
      },
      onFound: (hub) => setHubs((known) => withHub(known, hub)),
    });
    search();
    return () => {
      clearTimeout(end.current);
      hubBrowser.stop();
      stopListening();
    };
  }, [search]);

  return { hubs, isSearching, search };
}

/** Adds a hub to the list, or updates it in place if it was found before. */
const withHub = (known: AnnouncedHub[], hub: AnnouncedHub): AnnouncedHub[] =>
  known.some(({ host }) => host === hub.host)
    ? known.map((one) => (one.host === hub.host ? hub : one))
    : [...known, hub];
