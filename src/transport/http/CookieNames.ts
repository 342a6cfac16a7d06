/** Cookies that requests and web views share with Tillbook's web app, which sets them under the same names. */
export const CookieNames = {
  session: '__Host-session',
  authToken: '__Host-auth_token',
  machineIdentifier: 'machine_identifier',
  privateMachineIdentifier: 'private_machine_identifier',
  cid: 'cid',
  secureSid: '__Secure-sid',
} as const
