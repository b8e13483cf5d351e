/**
 * Logins, codes and keys of demo mode. They only work in the simulated cloud and home. This module imports nothing, so
 * that it can be used without loading the rest of demo mode.
 */
export const demoSettings = {
  /** The account that "Demo mode" on the sign-in screen signs in with. */
  phonenumber: '1',
  password: '1',
  adminPassword: 'quelp',
  /** The token of every demo sign-in. It expires in 2100. The key that signed it no longer exists. */
  token: [
    'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCIsImtpZCI6ImRlbW8ifQ',
    'eyJpc3MiOiJkZW1vIiwiaWF0IjoxNTQwNjIzOTI2LCJleHAiOjQxMDI0NDQ4MDAsInVzZXJfaW5mbyI6eyJpZCI6Im' +
      'RlbW9fdXNlcmlkIiwibmFtZSI6IkRlbW8gVXNlciIsImhvbWUiOiJEZW1vIEhvbWUifSwiYWJvdXQiOiJPcGVucyB0' +
      'aGUgc2ltdWxhdGVkIGhvbWUgb2YgdGhlIGRlbW8gbW9kZSBidXQgbm8gcmVhbCBob21lIG9yIGFjY291bnQuIn0',
    'KifgkGCNkEgvi9nDj08LVxn2iQPrFmsk7sAJ8613N2E',
  ].join('.'),
  /** The code that confirms the deletion of a home. */
  verifyCode: '6170',
  pinCode: '8093',
  cameraPassword: 'qet70839',
  hubNetworkKey: 'mz3k9wq1bx7rv0dn6pt2yl5cf8gs4hj0',
  /** The PIN of a hub on a mobile network. */
  mobilePin: '60928',
  mobilePassword: 'quelp',
  /** Values from the responses of a hub in set-up mode. */
  setupToken: '4820915637',
  authorizedCode: '7351902846',
};
