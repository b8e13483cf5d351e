import { StyleSheet, View } from 'react-native';
import { dashboardStrings } from '@/strings';
import { Body, CustomNavBar, TabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PaneStack } from '@/ui/panes/PaneStack';
import { AccountLogList } from './AccountLogList';
import { DeviceLogList } from './DeviceLogList';
import { RuleLogList } from './RuleLogList';

/** What happened in the home. */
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

/** What an entry at the left leads to opens there, beside the devices' log. */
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

/** The first screen of a tablet's left half. */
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
