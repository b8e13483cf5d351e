/*
 * Renders a search button that opens an overlay with a text field and, below it, a list of
 * results. A press measures the button in the window, stores that area as the overlay's origin and
 * sets `isOpen`, to which the overlay reacts by opening itself. Closing starts at the overlay's
 * handle instead, and `isOpen` follows in `onClose`, after the overlay has shrunk. No query is
 * kept here: typed text reaches the caller through the inherited text field props, and the results
 * come back in `searchData`.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  FlatList,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import type { Rect } from '@/handles/overlays';
import { device } from '@/platform/device';
import { Blur } from '../Blur';
import { ButtonIcon } from '../buttons';
import { inputTextStyle } from '../fonts';
import { selectionColor } from '../inputs/selectionColor';
import { overlayPaddingTop } from '../layout';
import { PressArea } from '../press/PressArea';
import { screenSize } from '../screenSize';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';
import { OverlayFromOrigin, type OverlayFromOriginHandle } from './OverlayFromOrigin';

interface SearchHandle {
  closeSearch(): void;
}

/** The inherited props go to the text field. */
interface SearchProps<Item extends { title: string }> extends Omit<TextInputProps, 'ref' | 'style'> {
  ref?: Ref<SearchHandle>;
  /**
   * Style of the wrapper around the button. The button's own corner radius of 10 wins over a
   * radius set here.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Width of the field and of each result. The default leaves 32 free beside it and stops at 342:
   * a screen 360 wide gives 328, one 400 wide gives 342.
   */
  widthInput?: number;
  /**
   * Half of this height is the corner radius, so the field has round ends: 45 gives a radius of
   * 22.5.
   */
  heightInput?: number;
  inputBackgroundColor?: ColorValue;
  /**
   * Controls the blur behind the field and the results. The overlay's own blur isn't affected,
   * because the value isn't passed on to it.
   */
  blurOverlay?: boolean;
  /** The results to show. The caller does the search. */
  searchData?: readonly Item[];
  /**
   * Called by the icon inside the open field. For the submit key of the keyboard, pass
   * `onSubmitEditing`, which goes to the text field.
   */
  onSearch?: () => void;
  onPressSearchItem?: (item: Item, index: number) => void;
}

const palette = common();

/**
 * Search button that opens a text field over the screen, with the results below it. To filter a list on the screen, use
 * `SearchInput`.
 */
export function Search<Item extends { title: string }>({
  ref,
  style,
  placeholder = '',
  widthInput = Math.min(342, screenSize.width - 32),
  heightInput = 45,
  inputBackgroundColor = 'transparent',
  blurOverlay = true,
  searchData = [],
  onSearch,
  onPressSearchItem,
  ...textInputProps
}: SearchProps<Item>) {
  const button = useRef<View>(null);
  const overlay = useRef<OverlayFromOriginHandle>(null);
  const [origin, setOrigin] = useState<Rect>();
  // Has to return to false after each closing. The overlay opens from an effect that runs when
  // this value changes, so a value that stayed true would make the next press do nothing.
  const [isOpen, setIsOpen] = useState(false);
  // The empty dependency list is enough, because `overlay.current` is only read when `closeSearch`
  // is called.
  useImperativeHandle(ref, () => ({ closeSearch: () => overlay.current?.close() }), []);

  // Measures at each press, because scrolling or a layout change may have moved the button. The
  // result arrives in a callback, which sets the origin together with `isOpen`, so that the
  // overlay grows out of the current position.
  const open = () =>
    button.current?.measureInWindow((x, y, width, height) => {
      setOrigin({ x, y, width, height });
      setIsOpen(true);
    });
  // Shared by the field and the result rows. It fills its parent, and the parents clip it with
  // `overflow: 'hidden'`, which gives the blur the field's round ends.
  const background = (
    <>
      {blurOverlay && <Blur />}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
    </>
  );

  // The overlay removes its children when it has closed, so the text field mounts anew at each
  // opening and `autoFocus` brings up the keyboard again. Props after the spread win over the
  // caller's. `keyboardShouldPersistTaps` lets the first tap on a result count while the keyboard
  // is open.
  return (
    <View ref={button} style={[style, styles.button]}>
      <ButtonIcon iconName="search" accessibilityLabel={uiStrings.search} onPress={open} />
      <OverlayFromOrigin
        ref={overlay}
        label={uiStrings.search}
        isOpen={isOpen}
        origin={origin}
        onClose={() => setIsOpen(false)}
      >
        <View style={styles.panel}>
          <View
            style={[
              styles.field,
              {
                width: widthInput,
                height: heightInput,
                borderRadius: heightInput / 2,
                backgroundColor: inputBackgroundColor,
              },
            ]}
          >
            {background}
            <TextInput
              {...textInputProps}
              autoFocus
              autoCorrect={false}
              underlineColorAndroid="transparent"
              placeholder={placeholder}
              placeholderTextColor={palette.INPUT_COLOR_TEXT}
              selectionColor={selectionColor}
              style={styles.input}
            />
            <ButtonIcon iconName="search" accessibilityLabel={uiStrings.search} onPress={onSearch} />
          </View>
          {searchData.length > 0 && (
            <FlatList
              data={searchData}
              keyExtractor={(_item, index) => String(index)}
              keyboardShouldPersistTaps="always"
              style={styles.results}
              renderItem={({ item, index }) => (
                <PressArea
                  onPress={() => {
                    // This only starts the animation, so `onPressSearchItem` runs while the
                    // overlay is still shrinking.
                    overlay.current?.close();
                    onPressSearchItem?.(item, index);
                  }}
                  style={[
                    styles.result,
                    { width: widthInput },
                    index < searchData.length - 1 && styles.separated,
                  ]}
                >
                  {background}
                  <Text style={styles.text}>{item.title}</Text>
                </PressArea>
              )}
            />
          )}
        </View>
      </OverlayFromOrigin>
    </View>
  );
}

/**
 * Used for the results and, spread after `inputTextStyle`, for the field, where it wins over equal
 * keys.
 */
const text = {
  color: palette.INPUT_COLOR_TEXT,
  fontSize: palette.FONT_SIZE_TITLE,
  fontWeight: palette.FONT_WEIGHT_TITLE,
};
/**
 * `box-none` on the panel lets taps beside the field and the results through to the backdrop,
 * which closes the overlay. `flexGrow: 0` keeps a short list from filling the free space below it.
 */
const styles = StyleSheet.create({
  button: { borderRadius: 10 },
  panel: { flex: 1, alignItems: 'center', paddingTop: overlayPaddingTop, pointerEvents: 'box-none' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.26)', pointerEvents: 'none' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    marginTop: device.os === 'android' ? 32 : 16,
    marginBottom: 3,
    paddingLeft: 24,
    paddingRight: 16,
  },
  // Needs `position`, because the absolutely positioned blur would otherwise cover the text field.
  input: { position: 'relative', flex: 1, minWidth: 0, ...inputTextStyle, ...text },
  results: { flexGrow: 0, marginTop: 20, borderRadius: 10 },
  result: { height: 50, justifyContent: 'center', paddingHorizontal: 25, overflow: 'hidden' },
  separated: { borderBottomWidth: 1, borderBottomColor: 'rgba(255, 255, 255, 0.2)' },
  text,
});
