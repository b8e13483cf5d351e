/*
 * Draws a dimmed layer with a text field and two buttons, and holds no state of its own. The owner
 * keeps the text, decides what cancelling and confirming do, and closes the dialog by no longer
 * rendering it. While it is mounted, it traps the focus and takes over the hardware back button.
 * Both effects are set up once and hand their cleanup to React.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { useFocusReturn } from '@/platform/input/focusReturn';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { trapFocus } from '@/platform/input/trapFocus';
import { dialogAccessibilityProps } from '@/platform/views/dialogAccessibilityProps';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { inputTextStyle } from '@/ui/fonts';
import { KeyBoardScroll } from '@/ui/keyboard/KeyBoardScroll';
import { PressArea } from '@/ui/press/PressArea';
import { colours } from './colours';

interface NameDialogProps {
  title: string;
  description: string;
  /**
   * The field is controlled, so the owner must store what onChangeText reports and pass it back
   * here, or typing has no effect.
   */
  value: string;
  onChangeText: (text: string) => void;
  cancelText: string;
  /**
   * Runs for the cancel button and for the hardware back button alike.
   */
  onCancel: () => void;
  okText: string;
  /**
   * Runs for the OK button and when the keyboard submits the field. The text has not been checked,
   * and nothing here blocks a second call while the first is still being handled, so the owner
   * must do both.
   */
  onOk: () => void;
}

/** Dialog that asks for a name. It is rendered within the screen, so that the loading overlay covers it. */
export function NameDialog({
  title,
  description,
  value,
  onChangeText,
  cancelText,
  onCancel,
  okText,
  onOk,
}: NameDialogProps) {
  const view = useRef<View>(null);
  useFocusReturn();
  // A layout effect runs when the ref is already set but before the dialog is painted. What
  // trapFocus returns becomes the cleanup on unmount.
  useLayoutEffect(() => trapFocus(view.current), []);
  // The back handler below is registered once, while owners may pass a new onCancel on each
  // render. Reading it through the ref avoids calling an outdated one.
  const latestOnCancel = useLatestRef(onCancel);
  useEffect(
    () =>
      onHardwareBack(() => {
        latestOnCancel.current();
        return true;
      }),
    [],
  );
  // The texts also serve as React keys below, so the two buttons need different texts.
  const buttons = [
    { text: cancelText, onPress: onCancel },
    { text: okText, onPress: onOk },
  ];
  // `submitBehavior="submit"` keeps the field focused after Enter, so a rejected name can be
  // corrected straight away. The description is shown above the field and is also its placeholder
  // and its accessibility label.
  return (
    <View ref={view} {...dialogAccessibilityProps} aria-label={title} style={styles.layer}>
      <KeyBoardScroll contentContainerStyle={styles.middle}>
        <View style={styles.box}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.description}>{description}</Text>
          <TextInput
            autoFocus
            value={value}
            onChangeText={onChangeText}
            onSubmitEditing={onOk}
            submitBehavior="submit"
            returnKeyType="done"
            placeholder={description}
            placeholderTextColor={colours.note}
            accessibilityLabel={description}
            style={styles.field}
          />
          <View style={styles.buttons}>
            {buttons.map(({ text, onPress }) => (
              <PressArea key={text} onPress={onPress} style={styles.button}>
                <Text style={styles.buttonText}>{text}</Text>
              </PressArea>
            ))}
          </View>
        </View>
      </KeyBoardScroll>
    </View>
  );
}

/**
 * `flexGrow: 1` on `middle` lets the scroll content fill the screen, so the box is centred but can
 * still scroll when space is short. In `field`, the shared input style is spread last and
 * overrides equal keys before it.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  box: {
    width: '100%',
    maxWidth: 360,
    padding: 20,
    gap: 12,
    borderRadius: 12,
    backgroundColor: colours.page,
  },
  title: { color: colours.text, fontSize: 18, fontWeight: 'bold' },
  description: { color: colours.note, fontSize: 14 },
  field: {
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colours.field,
    color: colours.text,
    fontSize: 16,
    ...inputTextStyle,
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  button: { minWidth: 72, padding: 12, alignItems: 'center', borderRadius: 8, overflow: 'hidden' },
  buttonText: { color: colours.accent, fontSize: 16, fontWeight: '600' },
});
