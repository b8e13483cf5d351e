import { useCallback, useEffect, useRef, useState } from 'react';
import { hubDiscovery } from '@/platform/network/hubDiscovery';
import type { DiscoveredHub } from '@/platform/network/hubDiscovery.types';

const SEARCH_MS = 5000;

/** Finds the hubs that announce themselves on the local network. Searches on mount and whenever `search` is called. */
export function useDiscoveredHubs() {
  const [hubs, setHubs] = useState<DiscoveredHub[]>([]);
  const [isSearching, setIsSearching] = useState(false);
  const isRunning = useRef(false);
  const stopTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const search = useCallback(() => {
    if (isRunning.current) return;
    setHubs([]);
    hubDiscovery.start();
    clearTimeout(stopTimer.current);
    stopTimer.current = setTimeout(hubDiscovery.stop, SEARCH_MS);
  }, []);

  useEffect(() => {
    const stopListening = hubDiscovery.listen({
      onSearching(isOn) {
        isRunning.current = isOn;
        setIsSearching(isOn);
      },
      onFound: (hub) => setHubs((known) => addOrUpdateHub(known, hub)),
    });
    search();
    return () => {
      clearTimeout(stopTimer.current);
      hubDiscovery.stop();
      stopListening();
    };
  }, [search]);

  return { hubs, isSearching, search };
}

/** Adds a hub to the list, or updates it in place if it was found before. */
const addOrUpdateHub = (known: DiscoveredHub[], hub: DiscoveredHub): DiscoveredHub[] =>
  known.some(({ host }) => host === hub.host)
    ? known.map((one) => (one.host === hub.host ? hub : one))
    : [...known, hub];
