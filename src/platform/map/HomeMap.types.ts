import type { Ref } from 'react';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

export interface HomeMapHandle {
  /** Moves the centre of the map. Does nothing while the map loads, because the map will open at the latest `start`. */
  moveTo(center: Coordinates, durationMs?: number): void;
}

export interface HomeMapProps {
  ref: Ref<HomeMapHandle>;
  /** The centre of the map when it opens. */
  start: Coordinates;
  /** The phone's position, shown as a dot. */
  position?: Coordinates;
  /** Called with the map's new centre when a gesture or `moveTo` has finished. */
  onMoveEnd: (center: Coordinates) => void;
}

/** Size of the visible area in degrees. It shows a part of a town. */
export const DEFAULT_MAP_SPAN = { latitudeDelta: 0.0922, longitudeDelta: 0.0421 };
