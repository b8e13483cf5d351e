import type { ReactNode } from 'react';
import type { Coordinates } from './HomeMap.types';

export interface Region extends Coordinates {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker {
  id: number;
  coordinate: Coordinates;
  view: ReactNode;
}

export interface MarkerMapProps {
  /** What the map shows first. */
  start: Region;
  markers: readonly MapMarker[];
  /** Shows where the phone is, with a button that leads there. */
  showsPosition?: boolean;
  onPressMarker?: (marker: MapMarker) => void;
  /** Again and again while the map moves. */
  onRegionChange?: (region: Region) => void;
}
