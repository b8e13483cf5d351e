import { memo } from 'react';
import { ActivityIndicator, type DimensionValue, StyleSheet, Text, View } from 'react-native';
import { vibrateIfEnabled } from '@/cards/control/vibrateIfEnabled';
import { Icon } from '@/ui';
import { insetFocusRing } from '@/ui/press/focusRing';
import { PressArea } from '@/ui/press/PressArea';
import { useStableHandlers } from '@/ui/press/useStableHandlers';
import { screenSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import type { SceneBaseProps } from './Scene';
import { type SceneHandlers, useSceneCard } from './useSceneCard';

interface SceneCustomProps extends SceneBaseProps, SceneHandlers {
  width?: DimensionValue;
  height?: number;
  titleTime?: string;
  titleRepeate?: string;
  /** Whether the list is being edited. A chevron then shows that a press opens the scene instead of running it. */
  selectMode?: boolean;
  /** Whether a press shows a spinner that blocks the next press. */
  hasLoading?: boolean;
  firstBorder?: boolean;
  lastBorder?: boolean;
  borderRadius?: boolean;
  /** Whether the scene is open beside the list. */
  isCurrent?: boolean;
}

const palette = common();
const RADIUS = 10;

/** Row of a scene in a list, with the time and the days of its timer. */
export function SceneCustom({ onPress, onChange, onLongPress, ...rowProps }: SceneCustomProps) {
  return <SceneRow {...rowProps} {...useStableHandlers({ onPress, onChange, onLongPress })} />;
}

const SceneRow = memo(function SceneRow({
  title,
  titleTime,
  titleRepeate,
  iconName,
  isControl = false,
  selectMode = false,
  hasLoading = true,
  timeoutLoading = 1000,
  width = screenSize.width - 32,
  height = 85,
  backgroundColorActive = palette.SCENE_THEME_BACKGROUND_ACTIVE,
  backgroundColorInactive = palette.SCENE_THEME_BACKGROUND_INACTIVE,
  iconColorActive = palette.SCENE_THEME_ICON_ACTIVE,
  iconColorInactive = palette.SCENE_THEME_ICON_INACTIVE,
  titleColorActive = palette.SCENE_THEME_ICON_ACTIVE,
  titleColorInactive = palette.SCENE_THEME_ICON_INACTIVE,
  firstBorder = false,
  lastBorder = false,
  borderRadius = false,
  isCurrent = false,
  style,
  ...handlers
}: SceneCustomProps) {
  const card = useSceneCard(timeoutLoading, handlers);
  const isActive = card.isActive && !isControl;
  const color = isActive ? titleColorActive : titleColorInactive;
  const rowStyle = [
    styles.row,
    { width, minHeight: height, backgroundColor: isActive ? backgroundColorActive : backgroundColorInactive },
    (firstBorder || borderRadius) && styles.curvedTop,
    (lastBorder || borderRadius) && styles.curvedBottom,
    isCurrent && styles.current,
    style,
  ];

  const isRunning = hasLoading && card.isLoading;
  const press = () => {
    if (isRunning) return;
    handlers.onPress?.();
    if (!isControl || selectMode) {
      card.toggle();
    } else {
      vibrateIfEnabled();
      card.startSpinner();
    }
  };
  return (
    <PressArea
      feedback="fade"
      activeOpacity={0.6}
      aria-busy={isRunning}
      onPress={press}
      onLongPress={isRunning ? undefined : handlers.onLongPress}
      isCurrent={isCurrent}
      style={rowStyle}
    >
      <Icon
        name={iconName}
        size={52}
        color={isActive ? iconColorActive : iconColorInactive}
        style={styles.icon}
      />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </Text>
        {[titleTime, titleRepeate].map(
          (line, index) =>
            !!line && (
              // biome-ignore lint/suspicious/noArrayIndexKey: a line is identified by its position
              <Text key={index} numberOfLines={1} style={[styles.line, { color }]}>
                {line}
              </Text>
            ),
        )}
      </View>
      {selectMode && <Icon name="chevron-right" size={24} color={iconColorInactive} />}
      {isRunning && (
        <View style={[StyleSheet.absoluteFill, styles.spinner]}>
          <ActivityIndicator aria-hidden size="large" color={palette.COLOR_ICON_NORMAL} />
        </View>
      )}
    </PressArea>
  );
});

const styles = StyleSheet.create({
  row: {
    ...insetFocusRing,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 12,
    overflow: 'hidden',
    userSelect: 'none',
  },
  current: { boxShadow: [{ inset: true, offsetX: 0, offsetY: 0, spreadDistance: 3, color: 'white' }] },
  curvedTop: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  curvedBottom: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  icon: { marginHorizontal: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
  line: { fontSize: palette.FONT_SIZE_SMALL },
  spinner: { alignItems: 'center', justifyContent: 'center' },
});
