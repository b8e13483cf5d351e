import { StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import type { MarkerMapProps } from './MarkerMap.types';

/** The phone's native map with a view at the position of each marker. */
export const MarkerMap = ({
  start,
  markers,
  showsPosition = false,
  onPressMarker,
  onRegionChange,
}: MarkerMapProps) => (
  <MapView
    initialRegion={start}
    loadingEnabled
    loadingIndicatorColor="#000"
    showsUserLocation={showsPosition}
    showsMyLocationButton={showsPosition}
    followsUserLocation={false}
    onRegionChange={onRegionChange}
    style={StyleSheet.absoluteFill}
  >
    {markers.map((marker) => (
      <Marker key={marker.id} coordinate={marker.coordinate} onPress={() => onPressMarker?.(marker)}>
        {marker.view}
      </Marker>
    ))}
  </MapView>
);
