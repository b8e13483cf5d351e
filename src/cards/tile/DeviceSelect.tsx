import { useCallback, useState } from 'react';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';
import { ContainerDevice, type TileLook } from './ContainerDevice';
import { Tick } from './Tick';

interface DeviceSelectProps extends Omit<TileLook, 'bottomTitle' | 'isActive' | 'loading' | 'renderRight'> {
  /** "muti": a press ticks the device or takes the tick away. "onePress": it leads on. */
  typeSelectMode?: 'muti' | 'onePress';
  /** What the tile starts with. It keeps the ticks itself unless one of the next two says otherwise. */
  isSelect?: boolean;
  /** The tick always is what `isSelect` says. */
  onlyOneSelect?: boolean;
  /** A new `isSelect` takes the place of the tile's own tick. */
  propsCanChangeSelect?: boolean;
  /** A press shows a spinner until its listener calls `done`. */
  selectLoading?: boolean;
  onChangeSelect?: (isSelect: boolean, done: () => void) => void;
  onPress?: () => void;
  deviceName?: string;
}

const palette = common();

/** The tile of a device that is chosen, not controlled. */
export function DeviceSelect({
  typeSelectMode = 'muti',
  isSelect = false,
  onlyOneSelect = false,
  propsCanChangeSelect = false,
  selectLoading = false,
  onChangeSelect,
  onPress,
  deviceName = 'Downlight',
  iconColorActive = palette.DEVICE_ICON_COLOR_ACTIVE,
  iconColorInactive = palette.DEVICE_ICON_COLOR_INACTIVE,
  ...look
}: DeviceSelectProps) {
  const [isTicked, setIsTicked] = useState(isSelect);
  const [isLoading, setIsLoading] = useState(false);
  const [seenSelect, setSeenSelect] = useState(isSelect);
  if (isSelect !== seenSelect) {
    setSeenSelect(isSelect);
    if (propsCanChangeSelect) setIsTicked(isSelect);
  }

  const isChoice = typeSelectMode === 'muti';
  const isChosen = onlyOneSelect ? isSelect : isTicked;

  const press = () => {
    if (isLoading) return;
    setIsLoading(selectLoading);
    onPress?.();
    if (!isChoice) return;
    onChangeSelect?.(!isTicked, () => setIsLoading(false));
    setIsTicked(!isTicked);
  };
  const mark = useCallback(
    () =>
      isChoice ? (
        <Tick isChosen={isChosen} chosenColor={iconColorActive} emptyColor={iconColorInactive} />
      ) : (
        <Icon name="more-horiz" size={24} color={iconColorInactive} />
      ),
    [isChoice, isChosen, iconColorActive, iconColorInactive],
  );

  return (
    <ContainerDevice
      {...look}
      role={isChoice ? 'checkbox' : 'button'}
      aria-checked={isChoice ? isChosen : undefined}
      bottomTitle={deviceName}
      rightTitle=""
      iconColorActive={iconColorActive}
      iconColorInactive="white"
      isActive={isChoice && isChosen}
      renderLoading
      loading={isLoading}
      renderRight={isLoading ? undefined : mark}
      onPress={press}
    />
  );
}
