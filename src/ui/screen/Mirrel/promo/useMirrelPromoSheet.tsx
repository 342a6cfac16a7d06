/*
 * Decides whether and when the promotion sheet appears, and handles its waitlist request. Once an
 * account is known, its flag is read from device storage, and an account that has not dismissed
 * the sheet becomes the open one. `present` then starts a timer that opens the sheet through its
 * ref, unless another modal is up. Closing the sheet or joining the waitlist clears the open
 * account and stores the flag.
 */
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { z } from 'zod'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useModalPresentation } from '@/design-system/modal/modalPresentation'
import { AppLogger } from '@/observability/AppLogger'
import { runAfterAndroidInteractions } from '@/platform/interactions'
import { useHasGate } from '@/session/access/Gates'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useSessionData } from '@/session/records/useSession'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { useBusy } from '@/utils/useBusy'
import { useLatest } from '@/utils/useLatest'
import { joinMirrelWaitlist } from './joinMirrelWaitlist'
import { MirrelPromoSheetContent } from './MirrelPromoSheetContent'

type MirrelPromo = {
  /** Shows the sheet after half a second, to eligible users who have not dismissed it. */
  present: () => void
  /** Cancels a sheet that has not appeared yet. */
  cancel: () => void
  /**
   * The caller must render this. While it is null the ref is empty, and a timer that fires does
   * nothing.
   */
  MirrelPromoSheet: ReactElement | null
}

const delayMs = 500

const getMirrelPromoStorage = (accountToken: string) =>
  createDeviceStorage(`mirrelPromoSheet:dismissed:${accountToken}`, z.boolean())

/** The promotion of the assistant, which an account sees once on each device. */
export function useMirrelPromoSheet(): MirrelPromo {
  const { track } = useAnalytics()
  const { sessionInfo } = useSessionData()
  const accountToken = sessionInfo?.account.token
  const email = sessionInfo?.user.email
  const hasGate = useHasGate('mobile_mirrel_promo')
  // The flag's hook stands before `&&` so that it runs on every render; after `hasGate` it would
  // be skipped without the gate and break React's order of hooks.
  const isOffered = !useHasFeatureFlag('ivro_mobile_disable_mirrel_promo') && hasGate

  /** Holds an account's token, so that it never applies to the next account. */
  const [openAccount, setOpenAccount] = useState<string>()
  const [accessRequested, setAccessRequested] = useState(false)
  const [isReady, setIsReady] = useState(false)
  const { isBusy, run } = useBusy()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const modals = useLatest(useModalPresentation())

  useEffect(() => runAfterAndroidInteractions(() => setIsReady(true)), [])
  useEffect(() => {
    if (!accountToken) return
    let isCurrent = true
    const read = async () => {
      const isDismissed = await getMirrelPromoStorage(accountToken).read(false)
      if (isCurrent && !isDismissed) setOpenAccount(accountToken)
    }
    void read()
    // A slow read for the previous account must not open the sheet after a switch. `void` makes
    // the cleanup return nothing.
    return () => void (isCurrent = false)
  }, [accountToken])

  const cancel = () => clearTimeout(timer.current)
  const present = () => {
    if (!isOffered || !accountToken || openAccount !== accountToken) return
    // Each call restarts the delay: calls at 0 and 400 ms open the sheet at 900 ms, not at 500.
    cancel()
    timer.current = setTimeout(() => {
      // iOS would not show it beside another sheet, and it would count as open until the app restarts.
      if (!modals.current.hasPresentedModal) sheet.current?.present()
    }, delayMs)
  }

  const closeForGood = () => {
    // Comes before the write, so `present` stops working at once even if storage fails. The sheet
    // stays mounted, which keeps the confirmation visible after joining.
    setOpenAccount(undefined)
    if (!accountToken) return
    getMirrelPromoStorage(accountToken)
      .update(true)
      .catch((error: unknown) =>
        AppLogger.error('MirrelPromoSheet: failed to persist waitlist dismissal', {
          error,
          stage: 'dismissal_persistence',
        }),
      )
  }

  const join = async () => {
    if (!email) return
    try {
      await joinMirrelWaitlist(email)
      setAccessRequested(true)
      void track('mirrel_promo.register_succeeded')
      closeForGood()
    } catch (error) {
      // Lets "HTTP 503" through to analytics and replaces any other message, such as
      // "registration_rejected", with a general reason.
      const reason = error instanceof Error && /^HTTP \d+$/.test(error.message) ? error.message : undefined
      void track('mirrel_promo.register_failed', { error_message: reason ?? 'registration_failed' })
      AppLogger.error('MirrelPromoSheet: failed to join waitlist', { error, stage: 'registration' })
    }
  }

  return {
    present,
    cancel,
    MirrelPromoSheet:
      isReady && isOffered ? (
        <MirrelPromoSheetContent
          ref={sheet}
          accessRequested={accessRequested}
          isLoading={isBusy}
          onPresent={() => void track('mirrel_promo.shown')}
          onDismiss={() => {
            // After a successful request, closing is no refusal. The flag is then written a second
            // time with the same value.
            if (!accessRequested) void track('mirrel_promo.dismissed')
            closeForGood()
          }}
          onJoinWaitlist={() => void run(join)}
        />
      ) : null,
  }
}
