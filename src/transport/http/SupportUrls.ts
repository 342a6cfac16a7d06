import { settings } from '@/platform/settings'

const path = (target: string) => `${settings.support}${target}`

/** Pages of the support site. */
export const SupportUrls = {
  /** `target` begins with a slash. */
  path,
  /** The support chat. */
  universalHelp: path('/universal-help'),
  /** Signs in to the support site and continues to `url`. The help screen recognises "/login" in its path. */
  universalHelpLogin: (url: string) => path(`/universal-help/login?redirect=${encodeURIComponent(url)}`),
}

/** Where help ends up when the chat cannot be shown. */
export const SUPPORT_SITE_CONTACT_FALLBACK_URL = path('/support/contact')
