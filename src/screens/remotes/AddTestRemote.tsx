import { StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { settings } from '@/platform/environment/settings';
import { deviceStrings } from '@/strings';
import { Body, Button } from '@/ui';

/** Developer screen that adds a remote, using a test blaster that belongs to no home. */
export const AddTestRemote = () => (
  <Body rightImage paddingLeft={false}>
    <View style={styles.middle}>
      <Button
        title={deviceStrings.chooseControl}
        onPress={() =>
          navigation.open('irV2ChoseTypeIrControl', { device: { devid: settings.testBlaster, type: 'IRV2' } })
        }
      />
    </View>
  </Body>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
