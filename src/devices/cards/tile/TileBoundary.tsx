/*
 * Renders its children until one of them throws while rendering, then shows a square with the
 * unknown icon in their place.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { UNKNOWN_ICON } from '@/devices/vocabulary';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';

interface TileBoundaryProps {
  width: number;
  children: ReactNode;
}

/** A tile that can't be drawn costs its own place, not the whole screen. */
export class TileBoundary extends Component<TileBoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  /**
   * React calls this when a descendant throws during rendering; errors in event handlers don't
   * come here.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    const { width, children } = this.props;
    // Nothing sets the flag back, so the square stays until the boundary is mounted anew.
    if (!this.state.hasFailed) return children;
    // The square is as high as it is wide, with an icon a third of that: a width of 90 gives 30.
    return (
      <View style={[styles.tile, { width, height: width }]}>
        <Icon name={UNKNOWN_ICON} size={width / 3} color={palette.DEVICE_ICON_COLOR_INACTIVE} />
      </View>
    );
  }
}

const palette = common();

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  },
});
