/*
 * Connects one card's wallet button to a PushProvisioning object that lives as long as the
 * component. The object reports progress through show; the hook returns that view split into
 * flags, along with whether the card can be added and a function that starts the attempt.
 */
import { useEffect, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { useMetrics } from '@/observability/useMetrics'
import { ApplePushProvisioning } from '@/platform/walletProvisioning'
import { useSession } from '@/session/records/useSession'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { useLatest } from '@/utils/useLatest'
import { useCardRights } from '../useCardRights'
import { type ProvisioningCard, type ProvisioningView, PushProvisioning } from './PushProvisioning'

const idle = (cardId: string): ProvisioningView => ({ cardId, state: 'idle', error: null })

/** Adds one card to the phone's wallet. Unmounting gives up a running attempt. */
export function useApplePushProvisioning(card: ProvisioningCard) {
  const { cardId, primaryAccountIdentifier } = card
  const { testMode, sessionInfo } = useSession()
  const latestFetch = useLatest(useKelmorFetch(testMode, sessionInfo?.account.token))
  const { track } = useAnalytics()
  const { increment } = useMetrics()
  const [shown, show] = useState(() => idle(cardId))
  // The lazy initializer creates the object once. A new one on each render would lose track of a
  // running attempt.
  const [provisioning] = useState(
    () =>
      new PushProvisioning({
        // Reads the ref at the time of the call, so a request uses the fetch of the latest render
        // and not the one from the first.
        fetch: (...request) => latestFetch.current(...request),
        track,
        increment,
        show,
      }),
  )
  useEffect(() => provisioning.listen(), [provisioning])

  const { canReadSensitive } = useCardRights()
  const canAddCard = canReadSensitive && ApplePushProvisioning.canAddCard(primaryAccountIdentifier)
  useEffect(() => {
    AppLogger.info('[useApplePushProvisioning] canAddCard evaluated', {
      canAddCard,
      primaryAccountIdentifier: primaryAccountIdentifier || '(empty)',
      cardId,
    })
  }, [canAddCard, primaryAccountIdentifier, cardId])

  // The stored view can belong to an earlier card. If card A ended in success and the hook now
  // gets card B, B starts as idle instead of inheriting A's result.
  const { state, error } = shown.cardId === cardId ? shown : idle(cardId)
  return {
    canAddCard,
    startProvisioning: () => provisioning.start(card),
    state,
    isLoading: state === 'loading',
    isSuccess: state === 'success',
    isCanceled: state === 'canceled',
    isError: state === 'error',
    error,
  }
}
