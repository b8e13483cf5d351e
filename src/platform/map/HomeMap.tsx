import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView from 'react-native-maps';
import { type HomeMapProps, SPAN } from './HomeMap.types';

/** The phone's own map. It finds the dot for the phone's position by itself. */
export function HomeMap({ ref, start, onRest }: HomeMapProps) {
  const map = useRef<MapView>(null);
  useImperativeHandle(ref, () => ({
    moveTo: (center, durationMs = 0) => map.current?.animateToRegion({ ...center, ...SPAN }, durationMs),
  }));
  return (
    <MapView
      ref={map}
      initialRegion={{ ...start, ...SPAN }}
      showsUserLocation
      showsMyLocationButton
      onRegionChangeComplete={onRest}
      style={StyleSheet.absoluteFill}
    />
  );
}
