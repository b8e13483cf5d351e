/*
 * Draws the box of a dialog from `content`: custom content or a heading with a message, and below
 * it a row of up to three buttons. It keeps no state. A press is only reported through
 * `onPressButton`, and the caller decides when the action runs and whether the dialog closes. The
 * caller also drives `opacity`, which fades the blur, the shade and the contents together.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { AlertButton } from '@/handles/overlays';
import { Blur } from '../Blur';
import { insetFocusRing } from '../press/focusRing';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';

export type ButtonPosition = 'left' | 'middle' | 'right';

interface DialogContent {
  title?: string;
  message?: string;
  /**
   * Takes precedence over `title`, `message` and `renderMessage`, but the buttons still appear
   * below it.
   */
  renderContent?: () => ReactNode;
  leftButton?: AlertButton;
  middleButton?: AlertButton;
  rightButton?: AlertButton;
}

interface DialogBoxProps {
  /** Prefix for the element ids of the title and the message. */
  id: string;
  content: DialogContent;
  /**
   * Replaces only the message. The title stays above it.
   */
  renderMessage?: () => ReactNode;
  width: number;
  /**
   * An animated value instead of a number, so that the fade doesn't need a render for each frame.
   */
  opacity: Animated.AnimatedInterpolation<number>;
  blurView: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Gets the whole button, because `Alert` reads `unHide` and `dontClose` from it as well as
   * `onPress`.
   */
  onPressButton: (position: ButtonPosition, button: AlertButton) => void;
}

const palette = common();

/** The box of a dialog: a title and a message, or custom content, above a row of buttons. */
export function DialogBox({
  id,
  content,
  renderMessage,
  width,
  opacity,
  blurView,
  style,
  onPressButton,
}: DialogBoxProps) {
  const { leftButton, middleButton, rightButton } = content;

  // `hasNeighbour` says whether there is a button further left, which calls for a separating line.
  // With a left and a right button only, the right one draws the line. `!!` turns an empty text
  // into false, since React Native accepts strings only inside a `Text`.
  const renderButton = (position: ButtonPosition, button: AlertButton | undefined, hasNeighbour: boolean) =>
    !!button?.text && (
      <PressArea
        feedback="fade"
        onPress={() => onPressButton(position, button)}
        style={[
          styles.button,
          hasNeighbour && { borderLeftWidth: 1, borderLeftColor: palette.ALERT_COLOR_SEPARATOR },
        ]}
      >
        <Text numberOfLines={2} style={styles.buttonText}>
          {button.text}
        </Text>
      </PressArea>
    );

  // `style` comes last, so it can override the width and the background. The ids of the title and
  // the message must keep their suffixes, because `Alert` builds the same ids for its
  // accessibility labels.
  return (
    <View style={[styles.box, { width, backgroundColor: palette.ALERT_BACKGROUND_COLOR }, style]}>
      {blurView && (
        <>
          <Blur amount={40} opacity={opacity} />
          <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity }]} />
        </>
      )}
      <Animated.View style={{ opacity }}>
        {content.renderContent ? (
          content.renderContent()
        ) : (
          <View style={styles.texts}>
            {!!content.title && (
              <Text id={`${id}title`} role="heading" style={styles.title}>
                {content.title}
              </Text>
            )}
            <View id={`${id}message`}>
              {renderMessage
                ? renderMessage()
                : !!content.message && (
                    <Text style={[styles.message, !!content.title && styles.belowTitle]}>
                      {content.message}
                    </Text>
                  )}
            </View>
          </View>
        )}
        {(leftButton || middleButton || rightButton) && (
          <View style={[styles.buttons, { width, borderTopColor: palette.ALERT_COLOR_SEPARATOR }]}>
            {renderButton('left', leftButton, false)}
            {renderButton('middle', middleButton, !!leftButton)}
            {renderButton('right', rightButton, !!(leftButton || middleButton))}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * `overflow` clips the blur to the rounded corners, and `flex: 1` gives the buttons equal widths.
 * The shade lets touches through.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 12, overflow: 'hidden' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)', pointerEvents: 'none' },
  texts: { alignItems: 'center', padding: 16 },
  title: {
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.ALERT_COLOR_TEXT,
    textAlign: 'center',
  },
  message: {
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    color: palette.ALERT_COLOR_TEXT,
    textAlign: 'center',
  },
  belowTitle: { marginTop: 4 },
  buttons: { flexDirection: 'row', minHeight: 42, borderTopWidth: 1 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 4,
    ...insetFocusRing,
  },
  buttonText: {
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.ALERT_COLOR_TEXT,
    textAlign: 'center',
  },
});
