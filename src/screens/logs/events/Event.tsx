import { StyleSheet, View } from 'react-native';
import { dashboardStrings } from '@/strings';
import { Body, CustomNavBar, TabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PaneStack } from '@/ui/panes/PaneStack';
import { AccountLogList } from './AccountLogList';
import { DeviceLogList } from './DeviceLogList';
import { RuleLogList } from './RuleLogList';

/** Screen with the logs of the home. */
export const Event = () => (isTablet ? <EventTablet /> : <EventPhone />);

const EventPhone = () => (
  <Body>
    <CustomNavBar title={dashboardStrings.event} />
    <TabView>
      <AccountLogList tabLabel={dashboardStrings.account} />
      <RuleLogList tabLabel={dashboardStrings.rule} />
      <DeviceLogList tabLabel={dashboardStrings.device} />
    </TabView>
  </Body>
);

/** Shows the logs of accounts and rules on the left, and of devices on the right. A pressed rule opens on the left. */
const EventTablet = () => (
  <Body>
    <View style={styles.split}>
      <View style={styles.half}>
        <PaneStack name="eventStack" side="left" leadsBack />
      </View>
      <View style={styles.half}>
        <CustomNavBar title={dashboardStrings.eventDevices} back={false} />
        <TabView>
          <DeviceLogList tabLabel={dashboardStrings.device} />
        </TabView>
      </View>
    </View>
  </Body>
);

/** First screen of the left half on a tablet. */
export const EventSystem = () => (
  <Body>
    <CustomNavBar title={dashboardStrings.eventSystem} />
    <TabView>
      <AccountLogList tabLabel={dashboardStrings.account} />
      <RuleLogList tabLabel={dashboardStrings.rule} />
    </TabView>
  </Body>
);

const styles = StyleSheet.create({
  split: { flex: 1, flexDirection: 'row' },
  half: { flex: 1 },
});
