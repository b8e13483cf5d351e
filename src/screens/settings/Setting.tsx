import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { settingStrings } from '@/strings';
import { Body } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PaneStack } from '@/ui/panes/PaneStack';
import { SettingLists } from './SettingLists';

/** Settings tab. It links to everything about the home and the account that isn't in the other tabs. */
export const Setting = () => (isTablet ? <SettingTabletSplit /> : <SettingPhone />);

const SettingPhone = () => (
  <Body>
    <SettingLists />
  </Body>
);

/** Opens screens beside the list. A camera may fill the whole window. */
function SettingTabletSplit() {
  const [isFull, setIsFull] = useState(false);
  return (
    <Body paddingLeft={!isFull}>
      <View style={styles.split}>
        <View style={isFull ? styles.hidden : styles.half}>
          <SettingLists />
        </View>
        <View style={styles.half}>
          <PaneStack name="rightNaviagtionSetting" hint={settingStrings.chooseSetting} onFill={setIsFull} />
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
