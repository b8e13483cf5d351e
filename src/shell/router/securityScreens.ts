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
};
