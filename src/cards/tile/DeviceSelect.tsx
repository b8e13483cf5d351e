import { useCallback, useState } from 'react';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';
import { Checkmark } from './Checkmark';
import { ContainerDevice, type TileBaseProps } from './ContainerDevice';

interface DeviceSelectProps
  extends Omit<TileBaseProps, 'bottomTitle' | 'isActive' | 'loading' | 'renderRight'> {
  /** "muti": a press selects or deselects the device. "onePress": a press only calls `onPress`. */
  typeSelectMode?: 'muti' | 'onePress';
  /**
   * Whether the device is selected at first. Later changes of this prop are ignored unless `onlyOneSelect` or
   * `propsCanChangeSelect` is set.
   */
  isSelect?: boolean;
  /** Whether the check mark always shows `isSelect`, whatever the user presses. */
  onlyOneSelect?: boolean;
  /** Whether a later change of `isSelect` overrides the user's choice. */
  propsCanChangeSelect?: boolean;
  /** Whether a press shows a spinner until `onChangeSelect` calls `done`. */
  selectLoading?: boolean;
  onChangeSelect?: (isSelect: boolean, done: () => void) => void;
  onPress?: () => void;
  deviceName?: string;
}

const palette = common();

/** Tile for selecting a device instead of controlling it. */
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
  ...tileProps
}: DeviceSelectProps) {
  const [isChecked, setIsChecked] = useState(isSelect);
  const [isLoading, setIsLoading] = useState(false);
  const [previousSelect, setPreviousSelect] = useState(isSelect);
  if (isSelect !== previousSelect) {
    setPreviousSelect(isSelect);
    if (propsCanChangeSelect) setIsChecked(isSelect);
  }

  const isChoice = typeSelectMode === 'muti';
  const isChosen = onlyOneSelect ? isSelect : isChecked;

  const press = () => {
    if (isLoading) return;
    setIsLoading(selectLoading);
    onPress?.();
    if (!isChoice) return;
    onChangeSelect?.(!isChecked, () => setIsLoading(false));
    setIsChecked(!isChecked);
  };
  const renderCheckmark = useCallback(
    () =>
      isChoice ? (
        <Checkmark isChosen={isChosen} chosenColor={iconColorActive} emptyColor={iconColorInactive} />
      ) : (
        <Icon name="more-horiz" size={24} color={iconColorInactive} />
      ),
    [isChoice, isChosen, iconColorActive, iconColorInactive],
  );

  return (
    <ContainerDevice
      {...tileProps}
      role={isChoice ? 'checkbox' : 'button'}
      aria-checked={isChoice ? isChosen : undefined}
      bottomTitle={deviceName}
      rightTitle=""
      iconColorActive={iconColorActive}
      iconColorInactive="white"
      isActive={isChoice && isChosen}
      renderLoading
      loading={isLoading}
      renderRight={isLoading ? undefined : renderCheckmark}
      onPress={press}
    />
  );
}
