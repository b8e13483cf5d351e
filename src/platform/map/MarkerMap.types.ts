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
  /** The region that the map shows when it opens. */
  start: Region;
  markers: readonly MapMarker[];
  /** Shows the phone's position, and a button that moves the map there. */
  showsPosition?: boolean;
  onPressMarker?: (marker: MapMarker) => void;
  /** Called repeatedly while the map moves. */
  onRegionChange?: (region: Region) => void;
}
