/*
 * Shows the rule list alone, or on tablets beside a stack of camera panes. The tablet layout has
 * one flag, which the left stack sets through `onFill`; it hides the right half and drops the left
 * padding.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { Body } from '@/ui';
import { isTablet } from '@/ui/layout';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { PaneStack } from '@/ui/panes/PaneStack';
import { SecurityRuleList } from './rules/SecurityRuleList';

/** Screen for the home's security. Tablets show the cameras on the left and the rules on the right. */
export const Security = (_props: { fromScreen?: string }) =>
  isTablet ? <SecurityTablet /> : <SecurityRuleList />;

function SecurityTablet() {
  // The right half is hidden by its style, not unmounted, so its component state survives.
  const [isFull, setIsFull] = useState(false);
  const changeFull = (next: boolean) => {
    // Must come before the state change, because it animates only the next layout.
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setIsFull(next);
  };
  return (
    <Body paddingLeft={!isFull}>
      <View style={styles.split}>
        <View style={styles.half}>
          <PaneStack name="cameraStack" side="left" leadsBack onFill={changeFull} />
        </View>
        <View style={isFull ? styles.hidden : styles.half}>
          <PaneStack name="securityStack" />
        </View>
      </View>
    </Body>
  );
}

const styles = StyleSheet.create({
  split: { flex: 1, flexDirection: 'row' },
  half: { flex: 1 },
  hidden: { display: 'none' },
});
