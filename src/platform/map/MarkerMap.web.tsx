import { type Map as LeafletMap, map as showMap, tileLayer } from 'leaflet';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { settings } from '../environment/settings';
import { watchPosition } from '../phone/position';
import type { Coordinates } from './HomeMap.types';
import type { MarkerMapProps } from './MarkerMap.types';
import { addMapStyles } from './mapStyles';

/** Loads its tiles from `settings.mapTilesUrl`. Without that URL the map is blank, but still shows the markers. */
export function MarkerMap({
  start,
  markers,
  showsPosition = false,
  onPressMarker,
  onRegionChange,
}: MarkerMapProps) {
  const frame = useRef<View>(null);
  const [map, setMap] = useState<LeafletMap>();
  const [, redraw] = useState(0);
  const latestProps = useLatestRef({ start, onRegionChange });

  useEffect(() => {
    addMapStyles();
    const leafletMap = showMap(frame.current as unknown as HTMLElement, {
      zoomControl: false,
      // Zooming isn't animated, because the markers are separate views over the map and would jump to their new places
      // only after the animation.
      zoomAnimation: false,
    });
    leafletMap.attributionControl.setPrefix(false);
    if (settings.mapTilesUrl)
      tileLayer(settings.mapTilesUrl, { attribution: settings.mapTilesCredit }).addTo(leafletMap);
    const { latitude, longitude, latitudeDelta, longitudeDelta } = latestProps.current.start;
    leafletMap.fitBounds([
      [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
      [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
    ]);
    leafletMap.on('move resize', () => {
      redraw((count) => count + 1);
      const center = leafletMap.getCenter().wrap();
      const bounds = leafletMap.getBounds();
      latestProps.current.onRegionChange?.({
        latitude: center.lat,
        longitude: center.lng,
        latitudeDelta: bounds.getNorth() - bounds.getSouth(),
        longitudeDelta: bounds.getEast() - bounds.getWest(),
      });
    });
    setMap(leafletMap);
    return () => void leafletMap.remove();
  }, []);

  const [ownPosition, setOwnPosition] = useState<Coordinates>();
  useEffect(
    () => (showsPosition ? watchPosition(({ coords }) => setOwnPosition(coords)) : undefined),
    [showsPosition],
  );
  const getViewPosition = ({ latitude, longitude }: Coordinates) => {
    const { x = 0, y = 0 } = map?.latLngToContainerPoint([latitude, longitude]) ?? {};
    return { left: x, top: y };
  };

  return (
    <View style={StyleSheet.absoluteFill}>
      <View ref={frame} style={styles.map} />
      {map &&
        markers.map((marker) => (
          <Pressable
            key={marker.id}
            role="button"
            onPress={() => onPressMarker?.(marker)}
            style={[styles.marker, getViewPosition(marker.coordinate)]}
          >
            {marker.view}
          </Pressable>
        ))}
      {map && ownPosition && <View style={[styles.ownPosition, getViewPosition(ownPosition)]} />}
      {map && ownPosition && (
        <Pressable
          role="button"
          accessibilityLabel="My location"
          onPress={() => map.panTo([ownPosition.latitude, ownPosition.longitude])}
          style={styles.button}
        >
          <Text>◎</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { ...StyleSheet.absoluteFill, zIndex: 0, backgroundColor: '#D5DADD' },
  marker: { position: 'absolute', transform: 'translate(-50%, -100%)' },
  ownPosition: {
    position: 'absolute',
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: 'white',
    backgroundColor: '#1A73E8',
    transform: 'translate(-50%, -50%)',
    pointerEvents: 'none',
  },
  button: {
    position: 'absolute',
    top: 16,
    right: 16,
    padding: 12,
    borderRadius: 24,
    backgroundColor: 'white',
  },
});
