import { AppLogger } from '@/observability/AppLogger'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createStore } from '@/storage/createStore'
import { homeHref } from '../homeHref'
import {
  classifyTarget,
  classifyTargetForNewUI,
  type DeepLinkHref,
  getTargetTestMode,
  readOfferLink,
} from './classifyTarget'
import type { deepLinkMessages } from './deepLinkMessages'
import type { ParsedDeepLink } from './ParsedDeepLink'
import { linkRoutes } from './parseDeepLink'
import { type ConfirmEmail, type EmailVerification, verifyEmailFromDeepLink } from './verifyEmailFromDeepLink'

export type DeepLinkDependencies = {
  newUI: boolean
  initialSession: SessionInfo
  testMode: boolean
  /** Both switches resolve with the new session; on failure they reject or resolve with nothing. */
  switchAccount: (accountToken: string) => Promise<SessionInfo | undefined>
  setTestMode: (testMode: boolean) => Promise<SessionInfo | undefined>
  refreshAccount: () => Promise<void>
  confirmEmail: ConfirmEmail
  forwardAcfEmailLink: (url: string) => boolean
  openExternalUrl: (url: string) => Promise<void>
  navigate: (href: DeepLinkHref) => void
  showMessage: (name: keyof typeof deepLinkMessages) => void
  showError: (error: unknown) => void
  /** Whether this run must stop, because a newer link has arrived or the link has to wait again. */
  isStale: () => boolean
}

/** "deferred" and "aborted_newer_link" leave the link pending; the others end it. */
export type DeepLinkOutcome =
  'navigated' | 'consumed' | 'unavailable' | 'failed' | 'deferred' | 'aborted_newer_link'

/** What must happen at most once per link. Kept outside React, because every switch remounts the processor. */
type Progress = { account?: true; mode?: true; verification?: Promise<EmailVerification> | undefined }
const progressByLink = new WeakMap<ParsedDeepLink, Progress>()

/** The link whose switch is under way. A new mode is in effect a moment before the app's phase says "transitioning". */
export const switchingLink = createStore<ParsedDeepLink | null>(null)

/** Takes a link one step further: to its account, to its mode, or to its target. After a switch it must run again. */
export async function processDeepLink(
  dependencies: DeepLinkDependencies,
  link: ParsedDeepLink,
): Promise<DeepLinkOutcome> {
  const { initialSession, newUI, testMode } = dependencies
  if (dependencies.isStale()) return 'aborted_newer_link'
  if (link.kind === 'acf_email') {
    if (!dependencies.forwardAcfEmailLink(link.originalUrl)) dependencies.showMessage('acfEmailLinkInvalid')
    return 'consumed'
  }

  const account = link.targetAccountToken ?? readOfferLink(link.originalUrl)?.accountToken
  if (account && account !== initialSession.account.token) {
    return switchOnce('account', () => dependencies.switchAccount(account), dependencies, link)
  }

  // A shortcut names its tab, in either look.
  const classify = newUI && link.kind !== 'shortcut' ? classifyTargetForNewUI : classifyTarget
  const target = classify(link, isCardholderOnlyUser(initialSession.user))
  if (target.kind === 'unrecognized') return 'consumed'
  if (target.kind === 'unavailable') return 'unavailable'

  const targetMode = getTargetTestMode(link) ?? testMode
  // A test-only account has no live mode to switch to.
  if (targetMode !== testMode && (targetMode || !initialSession.account.test_mode_only)) {
    return switchOnce('mode', () => dependencies.setTestMode(targetMode), dependencies, link)
  }

  switch (target.kind) {
    case 'path':
      dependencies.navigate(target.href)
      return 'navigated'
    case 'web_page':
      return dependencies.openExternalUrl(target.url).then(
        () => 'consumed',
        () => 'failed',
      )
    case 'email_verification':
      return verifyEmail(target.token, dependencies, link)
  }
}

function progressOf(link: ParsedDeepLink): Progress {
  const progress = progressByLink.get(link) ?? {}
  progressByLink.set(link, progress)
  return progress
}

/** The switch itself makes this run stale, so what follows it here happens regardless. */
async function switchOnce(
  what: 'account' | 'mode',
  start: () => Promise<SessionInfo | undefined>,
  { navigate, showMessage }: DeepLinkDependencies,
  link: ParsedDeepLink,
): Promise<DeepLinkOutcome> {
  const progress = progressOf(link)
  // A switch that reported success without arriving would otherwise be repeated for ever.
  const wasTried = progress[what]
  progress[what] = true
  switchingLink.set(link)
  try {
    const session = wasTried ? undefined : await start()
    if (session) {
      // The open screens show records of the previous account or mode, and the link may yet end without navigating.
      navigate(homeHref(isCardholderOnlyUser(session.user)))
      return 'deferred'
    }
  } catch (error) {
    AppLogger.warn('[DeepLinkProcessor] Failed:', error)
  } finally {
    if (switchingLink.getState() === link) switchingLink.set(null)
  }
  showMessage(what === 'account' ? 'accountSwitchFailed' : 'modeSwitchFailed')
  return 'failed'
}

async function verifyEmail(
  token: string,
  dependencies: DeepLinkDependencies,
  link: ParsedDeepLink,
): Promise<DeepLinkOutcome> {
  const progress = progressOf(link)
  // A token works once, so a run that resumes the link must not send it again.
  const verification = await (progress.verification ??= verifyEmailFromDeepLink(
    token,
    dependencies.confirmEmail,
  ))
  if (verification.status === 'failed') progress.verification = undefined
  if (verification.status === 'verified') await dependencies.refreshAccount()
  if (dependencies.isStale()) return 'aborted_newer_link'

  switch (verification.status) {
    case 'verified':
      if (isCardholderOnlyUser(dependencies.initialSession.user)) return 'consumed'
      dependencies.navigate(linkRoutes.activation)
      return 'navigated'
    case 'failed':
      dependencies.showError(verification.error)
      return 'failed'
    case 'expired':
      dependencies.showMessage('verificationLinkExpired')
      return 'failed'
    case 'malformed':
      dependencies.showMessage('verificationLinkMalformed')
      return 'failed'
  }
}
