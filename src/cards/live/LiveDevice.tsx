import { memo, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getComponentDevice } from '@/cards';
import { DeviceCamera } from '@/cards/kinds/DeviceCamera';
import { TileErrorBoundary } from '@/cards/tile/TileErrorBoundary';
import {
  getActiveStatusDevice,
  getDefaultIconDevice,
  getDeviceName,
  getStatusDeviceFromVal,
} from '@/devices';
import { getDeviceKey } from '@/store/automations/outputActions';
import { useAppSelector } from '@/store/hooks';
import * as deviceSelectors from '@/store/selectors/deviceSelectors';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { selectLocations } from '@/store/selectors/lookups';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { createCardCallbacks, type DeviceOpeners } from './createCardCallbacks';
import { useIsFirstStatePending } from './useIsFirstStatePending';
import { viewCamera } from './viewCamera';

interface LiveDeviceProps {
  /** A device or an IR remote. */
  device: DeviceRecord;
  width: number;
  /** Shown instead of the device's name. */
  title?: string;
  /** Whether to show the device's room below its name. */
  withRoom?: boolean;
  /** Whether a long press opens a menu with schedule, history and information. */
  moreMenu?: boolean;
  /** Called on a long press, even if the menu opens. */
  onLongPress?: () => void;
  /** Pass a stable object, because the tile re-renders for a new one. */
  openers?: DeviceOpeners;
  /** Whether the tile grows while it is pressed. iOS only. */
  scaleOnPress?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tile that shows a device's live state and controls the device. It re-renders only when its own device reports. */
export const LiveDevice = memo((tile: LiveDeviceProps) => (
  // The key resets the tile's state when a list shows another device in its place.
  <TileErrorBoundary key={getDeviceKey(tile.device)} width={tile.width}>
    <LiveTile {...tile} />
  </TileErrorBoundary>
));

function LiveTile({
  device,
  width,
  title,
  withRoom = false,
  moreMenu = true,
  onLongPress,
  openers,
  scaleOnPress,
  style,
}: LiveDeviceProps) {
  const states = useAppSelector((state) => deviceSelectors.statusDeviveSelector(state, device));
  const version = useAppSelector((state) => deviceSelectors.versionStatusDeviveSelector(state, device));
  const isOffline = useAppSelector((state) => deviceSelectors.checkDeviceOfflineSelector(state, device));
  const room = useAppSelector((state) =>
    withRoom ? (selectLocations(state).roomOf(device)?.name ?? '') : undefined,
  );
  const pin = useAppSelector(getPinCode);
  const isFirstStatePending = useIsFirstStatePending(!!states);
  const callbacks = useMemo(() => createCardCallbacks(device, openers), [device, openers]);

  const status = getStatusDeviceFromVal(device, states);
  if (device.type === 'CAMERA' || device.typeDevice === 'CAMERA') {
    return (
      <DeviceCamera
        width={width}
        rightTitle={device.type === 'CAMERA' ? status : ' '}
        isOffline={isOffline}
        bottomTitle={device.name?.trim() || deviceStrings.camera}
        onPress={() => viewCamera(device)}
        styleContainer={style}
      />
    );
  }
  const Card = getComponentDevice(device);
  const name = title ?? getDeviceName(device);
  return (
    <Card
      {...callbacks}
      device={device}
      deviceId={getDeviceKey(device)}
      isFirstStatePending={isFirstStatePending}
      states={states}
      verisonStates={version}
      isOffline={isOffline}
      isActive={getActiveStatusDevice(device, states ?? device.states)}
      width={width}
      iconName={getDefaultIconDevice(device, states)}
      deviceName={room === undefined ? name : `${name}\n${room}`}
      statusTitle={status}
      loadingTitle={deviceStrings.loading}
      isProtectedDevice={device.protected === 1}
      currentPinCode={pin}
      moreMenu={moreMenu}
      scaleOnPress={scaleOnPress}
      onLongPress={onLongPress}
      renderLoading={device.type === 'DOORLOCK'}
      style={style}
    />
  );
}
