import { AppLogger } from '@/observability/AppLogger'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { homeHref } from '../homeHref'
import {
  classifyTarget,
  classifyTargetForNewUI,
  type DeepLinkHref,
  getTargetTestMode,
  readOfferLink,
} from './classifyTarget'
import { moveLink, type PendingLink } from './deepLinkIntentStore'
import type { deepLinkMessages } from './deepLinkMessages'
import { linkRoutes } from './parseDeepLink'
import { type ConfirmEmail, verifyEmailFromDeepLink } from './verifyEmailFromDeepLink'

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
  closeFlows: () => Promise<void>
  navigate: (href: DeepLinkHref) => void
  showMessage: (name: keyof typeof deepLinkMessages) => void
  showError: (error: unknown) => void
  /** Whether this run must stop, because a newer link has arrived or the link has to wait again. */
  isStale: () => boolean
}

/** "deferred" and "aborted_newer_link" leave the link pending; the others end it. */
export type DeepLinkOutcome =
  'navigated' | 'consumed' | 'unavailable' | 'failed' | 'deferred' | 'aborted_newer_link'

/** Takes a link one step further: to its account, to its mode, or to its target. After a switch it must run again. */
export async function processDeepLink(
  dependencies: DeepLinkDependencies,
  pending: PendingLink,
): Promise<DeepLinkOutcome> {
  const { initialSession, newUI, testMode } = dependencies
  const { link } = pending
  if (dependencies.isStale()) return 'aborted_newer_link'
  if (link.kind === 'acf_email') {
    if (!dependencies.forwardAcfEmailLink(link.originalUrl)) dependencies.showMessage('acfEmailLinkInvalid')
    return 'consumed'
  }

  const account = link.targetAccountToken ?? readOfferLink(link.originalUrl)?.accountToken
  if (account && account !== initialSession.account.token) {
    return switchOnce('account', () => dependencies.switchAccount(account), dependencies, pending)
  }

  // A shortcut names its tab, in either look.
  const classify = newUI && link.kind !== 'shortcut' ? classifyTargetForNewUI : classifyTarget
  const target = classify(link, isCardholderOnlyUser(initialSession.user))
  if (target.kind === 'unrecognized') return 'consumed'
  if (target.kind === 'unavailable') return 'unavailable'

  const targetMode = getTargetTestMode(link) ?? testMode
  // A test-only account has no live mode to switch to.
  if (targetMode !== testMode && (targetMode || !initialSession.account.test_mode_only)) {
    return switchOnce('mode', () => dependencies.setTestMode(targetMode), dependencies, pending)
  }

  switch (target.kind) {
    case 'path':
      await dependencies.closeFlows()
      if (dependencies.isStale()) return 'aborted_newer_link'
      dependencies.navigate(target.href)
      return 'navigated'
    case 'web_page':
      return dependencies.openExternalUrl(target.url).then(
        () => 'consumed',
        () => 'failed',
      )
    case 'email_verification':
      return verifyEmail(target.token, dependencies, pending)
  }
}

/** The switch itself makes this run stale, so what follows it here happens regardless. */
async function switchOnce(
  what: 'account' | 'mode',
  start: () => Promise<SessionInfo | undefined>,
  { navigate, showMessage }: DeepLinkDependencies,
  pending: PendingLink,
): Promise<DeepLinkOutcome> {
  // A switch that reported success without arriving would otherwise be repeated for ever.
  const wasTried = pending.progress[what]
  pending.progress[what] = true
  // The app's phase is not enough: a new mode is in effect a moment before it says "transitioning".
  moveLink(pending, 'switching')
  try {
    const session = wasTried ? undefined : await start()
    if (session) {
      // The open screens show records of the previous account or mode, and the link may yet end without navigating.
      navigate(homeHref(isCardholderOnlyUser(session.user)))
      moveLink(pending, 'waiting')
      return 'deferred'
    }
  } catch (error) {
    AppLogger.warn('[DeepLinkProcessor] Failed:', error)
  }
  showMessage(what === 'account' ? 'accountSwitchFailed' : 'modeSwitchFailed')
  return 'failed'
}

async function verifyEmail(
  token: string,
  dependencies: DeepLinkDependencies,
  { progress }: PendingLink,
): Promise<DeepLinkOutcome> {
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
