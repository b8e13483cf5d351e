import { settingStrings } from '@/strings';
import { TabView } from '@/ui';
import { SettingAccountTab } from './SettingAccountTab';
import { SettingGeneralTab } from './SettingGeneralTab';
import { UserHeader } from './UserHeader';

/** Header with the signed-in user, and the two tabs of settings. */
export function SettingLists() {
  return (
    <>
      <UserHeader />
      <TabView>
        <SettingGeneralTab tabLabel={settingStrings.general} />
        <SettingAccountTab tabLabel={settingStrings.myAccout} />
      </TabView>
    </>
  );
}
