/** Cookies that requests and web pages share with the web Tillbook, which sets them under the same names. */
export const CookieNames = {
  session: '__Host-session',
  authToken: '__Host-auth_token',
  machineIdentifier: 'machine_identifier',
  privateMachineIdentifier: 'private_machine_identifier',
  cid: 'cid',
  secureSid: '__Secure-sid',
} as const
