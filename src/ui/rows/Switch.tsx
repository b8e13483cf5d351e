import { useEffect, useRef, useState } from 'react';
import { Animated, type ColorValue, Easing, Pressable, StyleSheet, View } from 'react-native';
import { nativeDriver } from '../motion/animation';
import { useSwipeAccessibilityActions } from '../press/swipeActions';

export interface SwitchProps {
  checked?: boolean;
  onChange?: (event: { checked: boolean }) => void;
  /** Called on each press, even while the switch is locked. */
  onPress?: () => void;
  /** Whether the switch is locked. A press then doesn't move it. */
  disabled?: boolean;
  onColor: ColorValue;
  offColor?: ColorValue;
  thumbOnColor: ColorValue;
  thumbOffColor?: ColorValue;
  trackSize?: number;
  trackLength?: number;
  thumbRadius?: number;
  accessibilityLabel?: string;
}

const MOVE_MS = 150;

/** A switch that moves as soon as it is pressed. If the parent re-renders it with the old `checked`, it moves back. */
export function Switch(props: SwitchProps) {
  const {
    checked = false,
    onChange,
    onPress,
    disabled = false,
    onColor,
    offColor = 'rgba(0, 0, 0, 0.35)',
    thumbOnColor,
    thumbOffColor = '#d0d2d6',
    trackSize = 25,
    trackLength = 43,
    thumbRadius = 11.5,
    accessibilityLabel,
  } = props;
  const [isOn, setIsOn] = useState(checked);
  const [seenProps, setSeenProps] = useState(props);
  if (props !== seenProps) {
    setSeenProps(props);
    if (checked !== isOn) setIsOn(checked);
  }

  const position = useRef(new Animated.Value(isOn ? 1 : 0)).current;
  useEffect(() => {
    Animated.timing(position, {
      toValue: isOn ? 1 : 0,
      duration: MOVE_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: nativeDriver,
    }).start();
  }, [isOn, position]);

  const press = () => {
    onPress?.();
    if (disabled) return;
    setIsOn(!isOn);
    onChange?.({ checked: !isOn });
  };

  const gap = trackSize / 2 - thumbRadius;
  return (
    <Pressable
      role="switch"
      aria-checked={isOn}
      accessibilityLabel={accessibilityLabel}
      {...useSwipeAccessibilityActions()}
      hitSlop={12}
      onPress={press}
      style={[styles.switch, { width: trackLength, height: trackSize, borderRadius: trackSize / 2 }]}
    >
      <View
        style={[
          StyleSheet.absoluteFill,
          { borderRadius: trackSize / 2, backgroundColor: isOn ? onColor : offColor },
        ]}
      />
      <Animated.View
        style={[
          styles.thumb,
          {
            width: thumbRadius * 2,
            height: thumbRadius * 2,
            borderRadius: thumbRadius,
            backgroundColor: isOn ? thumbOnColor : thumbOffColor,
            transform: [
              {
                translateX: position.interpolate({
                  inputRange: [0, 1],
                  outputRange: [gap, trackLength - thumbRadius * 2 - gap],
                }),
              },
            ],
          },
        ]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  switch: { justifyContent: 'center' },
  thumb: { boxShadow: '0 0 1px rgba(0, 0, 0, 0.6), 0 1px 4px rgba(0, 0, 0, 0.5)' },
});
