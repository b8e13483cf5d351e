import { type CircleMarker, circleMarker, type Map as LeafletMap, map as showMap, tileLayer } from 'leaflet';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { settings } from '../environment/settings';
import { type Coordinates, DEFAULT_MAP_SPAN, type HomeMapProps } from './HomeMap.types';
import { addMapStyles } from './mapStyles';

const DOT = { radius: 7, color: 'white', weight: 2, fillColor: '#1A73E8', fillOpacity: 1 };

/** Loads its tiles from `settings.mapTilesUrl`. Without that URL the map is blank, but can still be moved. */
export function HomeMap({ ref, start, position, onMoveEnd }: HomeMapProps) {
  const frame = useRef<View>(null);
  const map = useRef<LeafletMap>(undefined);
  const dot = useRef<CircleMarker>(undefined);
  const latestProps = useLatestRef({ start, onMoveEnd });

  useImperativeHandle(ref, () => ({
    moveTo: (center, durationMs = 0) =>
      map.current?.flyToBounds(toBounds(center), { animate: durationMs > 0, duration: durationMs / 1000 }),
  }));

  useEffect(() => {
    addMapStyles();
    const leafletMap = showMap(frame.current as unknown as HTMLElement, { zoomControl: false });
    leafletMap.attributionControl.setPrefix(false);
    map.current = leafletMap;
    if (settings.mapTilesUrl)
      tileLayer(settings.mapTilesUrl, { attribution: settings.mapTilesCredit }).addTo(leafletMap);
    leafletMap.on('moveend', () => {
      const { lat, lng } = leafletMap.getCenter().wrap();
      latestProps.current.onMoveEnd({ latitude: lat, longitude: lng });
    });
    leafletMap.fitBounds(toBounds(latestProps.current.start));
    return () => void leafletMap.remove();
  }, []);

  useEffect(() => {
    if (!position || !map.current) return;
    const place: [number, number] = [position.latitude, position.longitude];
    dot.current = dot.current?.setLatLng(place) ?? circleMarker(place, DOT).addTo(map.current);
  }, [position]);

  return <View ref={frame} style={styles.map} />;
}

const toBounds = ({ latitude, longitude }: Coordinates): [number, number][] => [
  [latitude - DEFAULT_MAP_SPAN.latitudeDelta / 2, longitude - DEFAULT_MAP_SPAN.longitudeDelta / 2],
  [latitude + DEFAULT_MAP_SPAN.latitudeDelta / 2, longitude + DEFAULT_MAP_SPAN.longitudeDelta / 2],
];

const styles = StyleSheet.create({
  // Keeps the map's layers, which have high z-indexes, below the views that lie over the map.
  map: { ...StyleSheet.absoluteFill, zIndex: 0, backgroundColor: '#D5DADD' },
});
