import { memo, type ReactNode, useContext } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { ButtonIcon } from '../buttons';
import { PanePositionContext } from '../panes/panePosition';
import { windowSize } from '../screenSize';
import { uiStrings } from '../uiStrings';
import { portraitBar, ribbonWidth } from './barHeight';
import { TITLE_MEASURE_MARGIN } from './FittedTitle';
import { ScreenTitle } from './ScreenTitle';
import { useScreenBackHandler } from './useScreenBackHandler';

interface CustomNavBarProps {
  title?: string;
  /** Whether to show a back button. It stays hidden where a pane has no screen to go back to. */
  back?: boolean;
  leftIconName?: string;
  /** Called by the left button instead of going back. */
  onLeft?: () => void;
  /** Renders custom content, for headers without a `title`. */
  renderTitle?: () => ReactNode;
  renderRight?: () => ReactNode;
}

const BACK_ICON = 'arrow-back';

const goBack = () => {
  Keyboard.dismiss();
  navigation.back();
};

/** The header of a screen. */
export const CustomNavBar = memo(function CustomNavBar({
  title,
  back = true,
  leftIconName = BACK_ICON,
  onLeft = goBack,
  renderTitle,
  renderRight,
}: CustomNavBarProps) {
  const panePosition = useContext(PanePositionContext);
  const hasBackButton = (panePosition?.hasBackButton ?? true) && back;
  // `AppRoot` shows a ribbon in the window's top right corner. A header in that corner leaves room for it.
  const isUnderRibbon = panePosition?.side !== 'left' && !panePosition?.isInOverlay;
  useScreenBackHandler(onLeft === goBack || leftIconName !== BACK_ICON ? undefined : onLeft);
  return (
    <View style={styles.bar}>
      {hasBackButton && (
        <ButtonIcon
          iconName={leftIconName}
          accessibilityLabel={leftIconName === 'menu' ? uiStrings.menu : uiStrings.back}
          onPress={onLeft}
          style={styles.back}
        />
      )}
      {renderTitle?.()}
      {!!title && (
        <View
          style={[
            styles.titleArea,
            !hasBackButton && styles.aboveList,
            !renderRight && isUnderRibbon && styles.besideRibbon,
          ]}
        >
          <ScreenTitle title={title} />
        </View>
      )}
      {renderRight && (
        <View style={[styles.right, isUnderRibbon && { marginRight: ribbonWidth }]}>{renderRight()}</View>
      )}
    </View>
  );
});

/** Whether to use narrow gaps, so that a short title fits beside two buttons on the smallest phones. */
const isNarrow = windowSize.width < 360;

/** Aligns the title and the right part with the back arrow. */
const besideArrow = { marginTop: 14 - TITLE_MEASURE_MARGIN, marginBottom: -TITLE_MEASURE_MARGIN };

const styles = StyleSheet.create({
  bar: { ...portraitBar, width: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  back: { marginRight: isNarrow ? 4 : 14, marginTop: 14 },
  titleArea: {
    flex: 1,
    ...besideArrow,
    paddingLeft: isNarrow ? 4 : 16,
    paddingRight: isNarrow ? 4 : 8,
  },
  // Aligns a title without a back arrow with the content below the header.
  aboveList: { paddingLeft: 8 },
  besideRibbon: { marginRight: Math.max(ribbonWidth - 8, 0) },
  right: { ...besideArrow, marginLeft: 'auto', alignItems: 'flex-end', justifyContent: 'center' },
});
