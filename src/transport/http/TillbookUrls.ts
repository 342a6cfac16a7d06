import { settings } from '@/platform/settings'

const apiPath = /^\/(ajax|v1|graphql)(\/|\?|$)/

// In production both are one host. The local backend serves the pages from a second origin.
const path = (target: string) => `${apiPath.test(target) ? settings.tillbook : settings.pages}${target}`

/** URLs of Tillbook's web app: its endpoints and its pages. */
export const TillbookUrls = {
  /** `target` begins with a slash. */
  path,
  signIn: path('/login'),
  signUp: path('/register'),
  /** A web page that the app only links to, under the account's path (its `test/` path in test mode). */
  merchantPath: (accountToken: string, target: string, testMode: boolean) =>
    path(`/${encodeURIComponent(accountToken)}/${testMode ? 'test/' : ''}${target}`),
  twoFactorSetup: (accountToken: string) =>
    path(`/${encodeURIComponent(accountToken)}/settings/two_factor_setup`),
  // In the fragment, so that the token never appears in a server's access log.
  webAuthnChallenge: (bearerToken: string) =>
    path(`/webauthn_challenge#token=${encodeURIComponent(bearerToken)}`),
  acfChallenge: ({ scaResource }: { scaResource?: string } = {}) =>
    path(`/acf_challenge${scaResource ? `?sca_resource=${encodeURIComponent(scaResource)}` : ''}`),
  webViewCookieDomain: new URL(settings.pages).hostname,
  isTillbookHost: (hostname: string) => hosts.has(hostname.toLowerCase()),
  /** Whether a web URL is on one of our servers. A local backend shares "localhost" with anything else on the machine. */
  isTillbookOrigin: ({ protocol, hostname, port, origin }: URL) =>
    hostname === 'localhost' || port
      ? ownUrls.some((own) => own.origin === origin)
      : ['https:', 'http:'].includes(protocol) && hosts.has(hostname),
}

const ownUrls = [settings.tillbook, settings.pages].map((address) => new URL(address))
const hosts = new Set(ownUrls.map(({ hostname }) => hostname))
