import { useEffect, useEffectEvent } from 'react'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { useBiometricInteractionSnapshot } from '@/security/biometrics/BiometricInteractionContext'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { forwardAcfEmailLink, useIsAcfChallengeOpen } from '@/security/stepUp/acfEmailLinks'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'
import { useConfirmEmailAction } from '@/session/records/operations/sessionActions'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { useSession } from '@/session/records/useSession'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { useIntl } from '@wisp/intl'
import { homeHref } from '../homeHref'
import { isLeaveGuardHolding, useIsLeaveGuardHolding } from '../useLeaveGuard'
import { useOpenUrl } from '../useOpenUrl'
import { type DeepLinkHref, modalPathWithoutQuery } from './classifyTarget'
import {
  clearPersistedIntent,
  getPersistedIntent,
  type PendingLink,
  usePendingLink,
} from './deepLinkIntentStore'
import { deepLinkMessages } from './deepLinkMessages'
import { closeFlows, navigateFromDeepLink } from './navigateFromDeepLink'
import { type DeepLinkDependencies, type DeepLinkOutcome, processDeepLink } from './processDeepLink'
import { useWaitBehindFlow } from './useWaitBehindFlow'

/** Opens the pending link as soon as nothing speaks against it. Mounted once, by the signed-in layout. */
export function useDeepLinkProcessor(): void {
  const phase = useAppPhase()
  const openable = useOpenableLink()
  const getDependencies = useDependencies()

  const run = useEffectEvent(async (pending: PendingLink, signal: AbortSignal) => {
    if (phase.kind !== 'signed_in') return
    const { link } = pending
    // The store knows of a newer link, and a guard of its own change, before React has rendered either.
    const isReplaced = () => getPersistedIntent() !== link
    const isStale = () =>
      signal.aborted || isReplaced() || (link.kind !== 'acf_email' && isLeaveGuardHolding())

    const outcome = await processDeepLink(getDependencies(phase.session, isStale), pending).catch(
      (error: unknown): DeepLinkOutcome => {
        if (isStale()) return 'aborted_newer_link'
        AppLogger.warn('[DeepLinkProcessor] Failed:', error)
        navigate(homeHref(isCardholderOnlyUser(phase.session.user)))
        return 'failed'
      },
    )
    if (outcome === 'deferred')
      AppLogger.info('[DeepLinkProcessor] Deferring (state machine handles re-trigger)')
    else AppLogger.info('[DeepLinkProcessor] Complete', { outcome })
    if (outcome === 'deferred' || outcome === 'aborted_newer_link' || isReplaced()) return
    // Even if the run was cancelled meanwhile: a link that has had its effect must not run again.
    clearPersistedIntent()
  })

  useEffect(() => {
    if (!openable) return undefined
    const controller = new AbortController()
    // On the next tick: when the layout has just mounted, its navigators have not yet reported their state.
    const timer = setTimeout(() => void run(openable, controller.signal))
    return () => {
      clearTimeout(timer)
      controller.abort()
    }
  }, [openable])
}

/** The pending link, unless it has to wait. */
function useOpenableLink(): PendingLink | null {
  const { kind } = useAppPhase()
  const pending = usePendingLink()
  const { hasLoaded, hasError } = useFeatureFlagV2()
  // On iOS, a modal screen opened now would lie above the cover of the locked app.
  const { hasUnlockIntent: isLocked } = useBiometricInteractionSnapshot()
  const { reauthenticating, presentation } = useReauthContext()
  const isChallengeOpen = useIsAcfChallengeOpen()
  const isGuarded = useIsLeaveGuardHolding()
  useWaitBehindFlow(pending, isGuarded)

  if (kind !== 'signed_in' || pending?.state !== 'waiting' || !(hasLoaded || hasError)) return null
  // Opening a link closes every screen. A challenge's own link closes none, and the challenge is waiting for it.
  const isUserBusy = isGuarded || isChallengeOpen || reauthenticating || presentation !== null
  return (isLocked || isUserBusy) && pending.link.kind !== 'acf_email' ? null : pending
}

function navigate(href: DeepLinkHref): void {
  const path = modalPathWithoutQuery(typeof href === 'string' ? href : href.pathname)
  AppLogger.info('[DeepLinkProcessor] Navigating', { path })
  navigateFromDeepLink(href)
}

function refuseAcfEmailLink(): boolean {
  AppLogger.info(
    '[DeepLinkProcessor] [acf] email link not forwarded: ivro_disable_mobile_reauth_acf_webview is ON',
  )
  return false
}

function useDependencies() {
  const intl = useIntl()
  const newUI = useNewUI()
  const isAcfWebViewOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  const { testMode, setTestMode, switchAccount, refreshAccount } = useSession()
  const confirmEmail = useConfirmEmailAction()
  const getErrorMessage = useGetErrorMessage()
  const { openUrlExternal } = useOpenUrl()

  return (initialSession: SessionInfo, isStale: () => boolean): DeepLinkDependencies => ({
    newUI,
    initialSession,
    testMode,
    switchAccount: (accountToken) => switchAccount(accountToken, { skipRouteToHome: true }),
    setTestMode: (mode) => setTestMode(mode, { skipSwitchingGuard: true }),
    refreshAccount,
    confirmEmail,
    forwardAcfEmailLink: isAcfWebViewOff ? refuseAcfEmailLink : forwardAcfEmailLink,
    openExternalUrl: openUrlExternal,
    closeFlows,
    navigate,
    showMessage: (name) => showToast('error', intl.formatMessage(deepLinkMessages[name])),
    showError: (error) => {
      const text = getErrorMessage(error)
      if (text) showToast('error', text)
    },
    isStale,
  })
}
