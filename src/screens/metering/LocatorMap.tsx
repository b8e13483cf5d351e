import { type Ref, useImperativeHandle, useRef } from 'react';
import { MarkerMap } from '@/platform/map/MarkerMap';
import type { Region } from '@/platform/map/MarkerMap.types';
import { peopleMarkers, startRegion } from './demoPeople';

export interface LocatorMapHandle {
  /** Returns the region that the map showed last. */
  getCurrentHomePosition(): Region;
}

interface LocatorMapProps {
  ref?: Ref<LocatorMapHandle>;
  /** Called when the map has stopped moving. */
  showMarkers?: (region: Region) => void;
}

const IDLE_DELAY_MS = 100;

/** Map with the family members and the phone's position. */
export function LocatorMap({ ref, showMarkers }: LocatorMapProps) {
  const region = useRef<Region>({
    latitude: 19.72825,
    longitude: 72.4324,
    latitudeDelta: 5,
    longitudeDelta: 5,
  });
  const idleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useImperativeHandle(ref, () => ({ getCurrentHomePosition: () => region.current }), []);
  return (
    <MarkerMap
      start={startRegion}
      markers={peopleMarkers}
      showsPosition
      onRegionChange={(moved) => {
        region.current = moved;
        clearTimeout(idleTimer.current);
        idleTimer.current = setTimeout(() => showMarkers?.(moved), IDLE_DELAY_MS);
      }}
    />
  );
}
