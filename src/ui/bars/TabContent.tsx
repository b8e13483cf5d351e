/*
 * Stacks a tab's icon and label for both tab bars, taking the label's colours and size from the
 * bar's props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { device } from '@/platform/device';
import type { TabBarProps } from './tabs';

interface TabContentProps {
  bar: TabBarProps;
  label: string;
  isActive: boolean;
  /** Icon of the tab. A tab without one shows its label. */
  icon?: ReactNode;
}

const LABEL_SIZE = device.os === 'ios' ? 12 : 11;

export function TabContent({ bar, label, isActive, icon }: TabContentProps) {
  // `bar.titleStyle` comes last, so it can override the tint, the size and the margin set before
  // it.
  const text = (
    <Text
      numberOfLines={1}
      style={[
        styles.label,
        {
          color: isActive ? bar.activeTintColor : bar.inactiveTintColor,
          fontSize: bar.titleSize ?? LABEL_SIZE,
        },
        icon ? styles.belowIcon : undefined,
        bar.titleStyle,
      ]}
    >
      {label}
    </Text>
  );
  // With an icon, the label appears only if `hasLabel` is set.
  return (
    <>
      {icon}
      {(!icon || bar.hasLabel) && text}
    </>
  );
}

const styles = StyleSheet.create({
  label: { fontWeight: '500' },
  belowIcon: { marginBottom: 2 },
});
