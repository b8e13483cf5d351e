import { type ReactNode, type Ref, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import { Blur } from '../Blur';
import { Icon } from '../Icon';
import { isTablet, tabbarHeightContain } from '../layout';
import { insetFocusRing } from '../press/focusRing';
import { PressArea } from '../press/PressArea';
import { windowSize } from '../screenSize';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';
import { SlideModal, type SlideModalProps } from './SlideModal';
import { type SheetHandle, useSheet } from './useSheet';

export interface ActionSheetOption {
  title?: string;
  leftIconName?: string;
  /** Shows the option in red. For options that delete something. */
  isDanger?: boolean;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
}

export interface SheetColours {
  background: ColorValue;
  text: ColorValue;
  /** The colour of the title and of the button below the options. */
  strongText: ColorValue;
  icon: ColorValue;
  separator: ColorValue;
}

/** The inherited props go to the `SlideModal`, where they override the sheet's defaults. */
interface ActionSheetProps extends Partial<Omit<SlideModalProps, 'isOpen' | 'margin' | 'children'>> {
  ref?: Ref<SheetHandle>;
  title?: string;
  message?: string;
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  /** Replaces title and message. */
  renderTitle?: ReactNode;
  options?: readonly ActionSheetOption[];
  renderOption?: (option: ActionSheetOption) => ReactNode;
  /** Replaces all options. */
  renderMiddle?: () => ReactNode;
  renderCheckSelect?: boolean;
  /** Index of the ticked option. */
  checkSelect?: number;
  colorCheckSelect?: ColorValue;
  /** The caption of the button that only closes the sheet. */
  bottomTitle?: string;
  bottomStyle?: StyleProp<TextStyle>;
  renderBottomButton?: ReactNode;
  /** Whether the sheet has the width `widthActionSheet`. */
  defaultWidth?: boolean;
  /** Only used with `defaultWidth`. Default: at most the width of a pane. */
  widthActionSheet?: number;
  /** 'owner' centres the sheet over the component that renders it (default on tablets), 'center' in the window. */
  position?: 'owner' | 'center';
  /** Replaces the theme's colours. */
  colours?: SheetColours;
  /** A change to true opens the sheet, and a change to false closes it. The initial value is ignored. */
  isOpen?: boolean;
  onHide?: () => void;
}

/**
 * Time from a press on an option to the option's action. Longer than the sheet takes to close, so that the action can
 * open another overlay.
 */
const ACTION_DELAY_MS = 350;

const palette = common();
const themeColours: SheetColours = {
  // Dark enough for ticks and red options to stand out.
  background: '#3C3E43',
  text: palette.ACTION_SHEET_COLOR_TEXT,
  strongText: palette.ACTION_SHEET_COLOR_TEXT_ACTIVE,
  icon: palette.COLOR_ICON_NORMAL,
  separator: palette.ACTION_SHEET_COLOR_SEPARATOR,
};
const phoneWidth = Math.min(400, windowSize.width - 40);
const narrowWidth = isTablet ? (windowSize.width - tabbarHeightContain - 40) / 2 : phoneWidth;
const TABLET_WIDTH = Math.min(512, windowSize.width - 32);
/** Margin around each sheet. */
const MARGIN = isTablet ? 16 : windowSize.width * 0.05;
const exampleOptions: ActionSheetOption[] = [{ title: 'title1' }, { title: 'title2' }, { title: 'title3' }];

/** A list of choices that slides up over the screen. */
export function ActionSheet({
  ref,
  title,
  message,
  titleStyle,
  messageStyle,
  renderTitle,
  options = exampleOptions,
  renderOption,
  renderMiddle,
  renderCheckSelect = false,
  checkSelect = 0,
  colours = themeColours,
  colorCheckSelect = colours.strongText,
  bottomTitle,
  bottomStyle,
  renderBottomButton,
  defaultWidth = false,
  widthActionSheet = narrowWidth,
  position = isTablet ? 'owner' : 'center',
  isOpen,
  onHide,
  ...slideModalProps
}: ActionSheetProps) {
  const { isShown, hide } = useSheet({ ref, isOpen, onHide });
  const width = defaultWidth ? widthActionSheet : isTablet ? TABLET_WIDTH : phoneWidth;
  const { owner, left } = usePositionOverOwner(isShown && position === 'owner', width);
  const actionTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(actionTimer.current), []);

  const choose = ({ onPress }: ActionSheetOption) => {
    hide();
    clearTimeout(actionTimer.current);
    actionTimer.current = setTimeout(() => onPress?.(), ACTION_DELAY_MS);
  };

  const renderContent = (option: ActionSheetOption) =>
    renderOption?.(option) ?? (
      <View
        style={[
          styles.option,
          renderCheckSelect && styles.besideCheck,
          !!option.leftIconName && styles.withIcon,
        ]}
      >
        {!!option.leftIconName && (
          <Icon name={option.leftIconName} size={24} color={colours.icon} style={styles.optionIcon} />
        )}
        <Text
          numberOfLines={2}
          style={[
            styles.optionText,
            { color: colours.text },
            !!option.leftIconName && styles.besideIcon,
            option.isDanger && styles.danger,
            option.style,
          ]}
        >
          {option.title}
        </Text>
      </View>
    );

  const sheet = (
    <SlideModal
      isOpen={isShown}
      from="bottom"
      margin={MARGIN}
      label={[title ?? uiStrings.choose, message].filter(Boolean).join(', ')}
      onClose={hide}
      {...slideModalProps}
    >
      <View style={[styles.sheet, position === 'owner' ? { left } : styles.atCenter, { width }]}>
        <View style={styles.block}>
          <Blur />
          {renderTitle ?? <SheetTitle {...{ title, message, titleStyle, messageStyle, colours }} />}
          <ScrollView style={styles.options}>
            {renderMiddle?.() ??
              options.map((option, index) => (
                <View
                  // biome-ignore lint/suspicious/noArrayIndexKey: options are identified by their position
                  key={index}
                  style={[
                    styles.row,
                    !renderOption && { backgroundColor: colours.background },
                    index < options.length - 1 && [
                      styles.separated,
                      { borderBottomColor: colours.separator },
                    ],
                  ]}
                >
                  <PressArea
                    feedback="fade"
                    activeOpacity={0.8}
                    onPress={() => choose(option)}
                    {...(renderCheckSelect && { role: 'radio', 'aria-checked': checkSelect === index })}
                    style={styles.pressable}
                  >
                    {renderContent(option)}
                  </PressArea>
                  {renderCheckSelect && checkSelect === index && (
                    <View style={styles.check}>
                      <Icon name="done" size={20} color={colorCheckSelect} />
                    </View>
                  )}
                </View>
              ))}
          </ScrollView>
        </View>
        {renderBottomButton ??
          (!!bottomTitle && (
            <PressArea
              feedback="fade"
              activeOpacity={0.8}
              onPress={hide}
              style={[styles.bottomButton, { backgroundColor: colours.background }]}
            >
              <Text numberOfLines={1} style={[styles.bottomText, { color: colours.strongText }, bottomStyle]}>
                {bottomTitle}
              </Text>
            </PressArea>
          ))}
      </View>
    </SlideModal>
  );
  return (
    <>
      {position === 'owner' && <View ref={owner} style={styles.owner} />}
      {sheet}
    </>
  );
}

/** Returns the position that centres the sheet over its owner, which may be only a part of a tablet's window. */
function usePositionOverOwner(isShown: boolean, width: number) {
  const owner = useRef<View>(null);
  const [ownerCentre, setOwnerCentre] = useState(windowSize.width / 2);
  useLayoutEffect(() => {
    if (isShown) owner.current?.measureInWindow((x, _y, ownerWidth) => setOwnerCentre(x + ownerWidth / 2));
  }, [isShown]);
  const maxLeft = windowSize.width - 2 * MARGIN - width;
  return { owner, left: Math.max(0, Math.min(ownerCentre - width / 2 - MARGIN, maxLeft)) };
}

function SheetTitle({
  title,
  message,
  titleStyle,
  messageStyle,
  colours,
}: Pick<ActionSheetProps, 'title' | 'message' | 'titleStyle' | 'messageStyle'> & { colours: SheetColours }) {
  if (!title) return null;
  return (
    <View
      style={[styles.titles, { backgroundColor: colours.background, borderBottomColor: colours.separator }]}
    >
      <Text numberOfLines={1} style={[styles.title, { color: colours.strongText }, titleStyle]}>
        {title}
      </Text>
      {!!message && (
        <Text numberOfLines={1} style={[styles.message, { color: colours.text }, messageStyle]}>
          {message}
        </Text>
      )}
    </View>
  );
}

const ROW_HEIGHT = isTablet ? 65 : 52;
const fontSize = isTablet ? palette.FONT_SIZE_TITLE_TABLET : palette.FONT_SIZE_TITLE;
const RADIUS = 12;

const styles = StyleSheet.create({
  // In a low window the options shrink and scroll, so that the button below them stays visible.
  sheet: { marginTop: 'auto', maxHeight: '100%', borderRadius: RADIUS, overflow: 'hidden' },
  owner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  atCenter: { alignSelf: 'center' },
  block: { flexShrink: 1, borderRadius: RADIUS, overflow: 'hidden' },
  titles: {
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingBottom: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: { marginTop: 12, fontSize, fontWeight: '500' },
  message: { marginTop: 4, marginBottom: 10, fontSize: 13 },
  options: { flexGrow: 0, flexShrink: 1, maxHeight: 500 },
  row: { height: ROW_HEIGHT, paddingTop: StyleSheet.hairlineWidth },
  separated: { borderBottomWidth: StyleSheet.hairlineWidth },
  pressable: { flex: 1, ...insetFocusRing },
  option: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  besideCheck: { paddingHorizontal: 36 },
  withIcon: { flexDirection: 'row', justifyContent: 'flex-start', paddingLeft: 0 },
  optionIcon: { marginHorizontal: 16 },
  optionText: { flexShrink: 1, textAlign: 'center', fontSize },
  besideIcon: { paddingRight: 8 },
  danger: { color: palette.COLOR_TEXT_DANGER },
  check: {
    position: 'absolute',
    top: 0,
    right: 12,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  bottomButton: {
    alignItems: 'center',
    justifyContent: 'center',
    height: ROW_HEIGHT,
    marginTop: 12,
    marginBottom: isTablet ? 0 : 24,
    borderRadius: RADIUS,
    overflow: 'hidden',
    ...insetFocusRing,
  },
  bottomText: { fontSize, fontWeight: 'bold' },
});
