import { settingStrings } from '@/strings';
import { TabView } from '@/ui';
import { SettingAccountTab } from './SettingAccountTab';
import { SettingGeneralTab } from './SettingGeneralTab';
import { UserHeader } from './UserHeader';

/** Whose settings they are, and the two lists of them. */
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
