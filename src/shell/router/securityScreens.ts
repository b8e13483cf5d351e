import { lazyScreen } from './lazyScreen';

/** The screens of the home's security, its members and its door locks. */
export const securityScreens = {
  security: lazyScreen(() => import('@/screens/security/Security').then(({ Security }) => Security)),
  litSecurity: lazyScreen(() =>
    import('@/screens/security/rules/SecurityRuleList').then(({ SecurityRuleList }) => SecurityRuleList),
  ),
  securityDevices: lazyScreen(() =>
    import('@/screens/security/SecurityMenu').then(({ SecurityMenu }) => SecurityMenu),
  ),
  listDeviceSecurity: lazyScreen(() =>
    import('@/screens/security/ListDeviceSecurity').then(({ ListDeviceSecurity }) => ListDeviceSecurity),
  ),
  listProtectedDevices: lazyScreen(() =>
    import('@/screens/security/ListProtectedDevices').then(
      ({ ListProtectedDevices }) => ListProtectedDevices,
    ),
  ),
  createPinCode: lazyScreen(() =>
    import('@/screens/security/pin/CreatePinCode').then(({ CreatePinCode }) => CreatePinCode),
  ),
  createPinCode2: lazyScreen(() =>
    import('@/screens/security/pin/CreatePinCode').then(({ CreatePinCode }) => CreatePinCode),
  ),
  changePinCode: lazyScreen(() =>
    import('@/screens/security/pin/ChangePinCode').then(({ ChangePinCode }) => ChangePinCode),
  ),
  forgotPinCode: lazyScreen(() =>
    import('@/screens/security/pin/ForgotPinCode').then(({ ForgotPinCode }) => ForgotPinCode),
  ),
  userConfig: lazyScreen(() =>
    import('@/screens/members/UserConfigTabs').then(({ UserConfigTabs }) => UserConfigTabs),
  ),
  addOrEditUser: lazyScreen(() =>
    import('@/screens/members/UserDetail').then(({ UserDetail }) => UserDetail),
  ),
  selectTypeUser: lazyScreen(() =>
    import('@/screens/members/SelectTypeUser').then(({ SelectTypeUser }) => SelectTypeUser),
  ),
  selectDecentralization: lazyScreen(() =>
    import('@/screens/members/MemberRights').then(({ MemberRights }) => MemberRights),
  ),
  lockSetting: lazyScreen(() =>
    import('@/screens/security/locks/LockSetting').then(({ LockSetting }) => LockSetting),
  ),
  lockUser: lazyScreen(() => import('@/screens/security/locks/LockUser').then(({ LockUser }) => LockUser)),
  lockSecurity: lazyScreen(() =>
    import('@/screens/security/locks/LockSecurity').then(({ LockSecurity }) => LockSecurity),
  ),
};
