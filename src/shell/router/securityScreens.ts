import { lazyScreen } from './lazyScreen';

/** The screens of the home's security, its members and its door locks. */
export const securityScreens = {
  security: lazyScreen(() => import('@/screens/security/Security').then(({ Security }) => Security)),
  litSecurity: lazyScreen(() =>
    import('@/screens/security/rules/SecurityRuleList').then(({ SecurityRuleList }) => SecurityRuleList),
  ),
};
