import { MemberRights } from '@/screens/members/MemberRights';
import { SelectTypeUser } from '@/screens/members/SelectTypeUser';
import { UserConfigTabs } from '@/screens/members/UserConfigTabs';
import { UserDetail } from '@/screens/members/UserDetail';
import { ListDeviceSecurity } from '@/screens/security/ListDeviceSecurity';
import { ListProtectedDevices } from '@/screens/security/ListProtectedDevices';
import { LockSecurity } from '@/screens/security/locks/LockSecurity';
import { LockSetting } from '@/screens/security/locks/LockSetting';
import { LockUser } from '@/screens/security/locks/LockUser';
import { ChangePinCode } from '@/screens/security/pin/ChangePinCode';
import { CreatePinCode } from '@/screens/security/pin/CreatePinCode';
import { ForgotPinCode } from '@/screens/security/pin/ForgotPinCode';
import { SecurityRuleList } from '@/screens/security/rules/SecurityRuleList';
import { Security } from '@/screens/security/Security';
import { SecurityMenu } from '@/screens/security/SecurityMenu';

/** The screens of the home's security, its members and its door locks. */
export const securityScreens = {
  security: () => Security,
  litSecurity: () => SecurityRuleList,
  securityDevices: () => SecurityMenu,
  listDeviceSecurity: () => ListDeviceSecurity,
  listProtectedDevices: () => ListProtectedDevices,
  createPinCode: () => CreatePinCode,
  createPinCode2: () => CreatePinCode,
  changePinCode: () => ChangePinCode,
  forgotPinCode: () => ForgotPinCode,
  userConfig: () => UserConfigTabs,
  addOrEditUser: () => UserDetail,
  selectTypeUser: () => SelectTypeUser,
  selectDecentralization: () => MemberRights,
  lockSetting: () => LockSetting,
  lockUser: () => LockUser,
  lockSecurity: () => LockSecurity,
};
