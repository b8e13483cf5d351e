import { type Ref, useCallback, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { Rect } from '@/handles/overlays';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { PopupLayer } from './PopupLayer';

export interface MenuButton {
  iconName: string;
  title?: string;
  /** Label for screen readers, for buttons without a title. */
  accessibilityLabel?: string;
  onPress?: () => void;
}

type MoreMenuOptions = {
  /** Position of the pressed element on the screen. */
  origin: Rect;
  buttons: MenuButton[];
};

interface MoreMenuHandle {
  show(options: MoreMenuOptions): void;
}

const BUTTON_WIDTH = 84;
const HEIGHT = 64;
const GAP = 8;
const STATUS_BAR_HEIGHT = 40;
const palette = common();

/** Menu of buttons beside the pressed element. It is opened through its ref. */
export function MoreMenu({ ref }: { ref?: Ref<MoreMenuHandle> }) {
  const [isOpen, setIsOpen] = useState(false);
  const [options, setOptions] = useState<MoreMenuOptions>();
  const close = useCallback(() => setIsOpen(false), []);

  useImperativeHandle(
    ref,
    () => ({
      show(newOptions) {
        setOptions(newOptions);
        setIsOpen(true);
      },
    }),
    [],
  );

  return <MenuBar isOpen={isOpen} options={options} onClose={close} />;
}

interface MenuBarProps {
  isOpen: boolean;
  options?: MoreMenuOptions;
  onClose: () => void;
}

/** Like `MoreMenu`, but opened and closed through props. */
export function MenuBar({ isOpen, options, onClose }: MenuBarProps) {
  const windowWidth = useWindowDimensions().width;
  return (
    <PopupLayer isOpen={isOpen} label={uiStrings.choose} onClose={onClose}>
      {options && (
        <View style={[styles.bar, getMenuPosition(options, windowWidth)]}>
          {options.buttons.map(({ iconName, title, accessibilityLabel = title ?? iconName, onPress }) => (
            <PressArea
              key={iconName}
              accessibilityLabel={accessibilityLabel}
              onPress={() => {
                onClose();
                onPress?.();
              }}
              style={styles.button}
            >
              <Icon name={iconName} size={28} color={palette.COLOR_ICON_NORMAL} />
              {!!title && (
                <Text numberOfLines={1} style={styles.title}>
                  {title}
                </Text>
              )}
            </PressArea>
          ))}
        </View>
      )}
    </PopupLayer>
  );
}

/**
 * Places the menu above the pressed element, or below it near the top of the screen. The menu never extends beyond the
 * sides of the window.
 */
function getMenuPosition({ origin, buttons }: MoreMenuOptions, windowWidth: number) {
  const width = buttons.length * BUTTON_WIDTH;
  const centred = origin.x + (origin.width - width) / 2;
  const above = origin.y - HEIGHT - GAP;
  return {
    width,
    left: Math.max(GAP, Math.min(centred, windowWidth - width - GAP)),
    top: above > STATUS_BAR_HEIGHT ? above : origin.y + origin.height + GAP,
  };
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    height: HEIGHT,
    flexDirection: 'row',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: palette.BACKGROUND_GRADIENT1,
  },
  button: { width: BUTTON_WIDTH, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: Math.min(palette.FONT_SIZE_SMALL, 13), color: palette.COLOR_TEXT_NORMAL },
});
