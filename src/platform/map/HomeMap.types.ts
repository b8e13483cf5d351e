import type { Ref } from 'react';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

export interface HomeMapHandle {
  /** Does nothing before the map is there: it begins at the newest `start`. */
  moveTo(center: Coordinates, durationMs?: number): void;
}

export interface HomeMapProps {
  ref: Ref<HomeMapHandle>;
  /** What the map shows first. */
  start: Coordinates;
  /** Where the phone is: a dot on the map. */
  position?: Coordinates;
  /** The map stands still, after a finger or `moveTo` moved it. */
  onRest: (center: Coordinates) => void;
}

/** How much of the earth the map shows: a part of a town. */
export const SPAN = { latitudeDelta: 0.0922, longitudeDelta: 0.0421 };
