import { Body } from '@/ui';
import { SettingLists } from './SettingLists';

/** The last tab: the way to everything about the home and the account that isn't in the other tabs. */
export const Setting = () => (
  <Body>
    <SettingLists />
  </Body>
);
