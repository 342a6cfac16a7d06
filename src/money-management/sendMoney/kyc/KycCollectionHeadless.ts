import { type ReactNode, useCallback, useEffect, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useAnalytics } from '../../core/scopedObservability'
import { useGetRecipientKycStatus } from '../../recipients/access/useGetRecipientKycStatus'
import { sendMoneyFlowAnalyticsEvents } from '../selectRecipient/sendMoneyFlowEvents'

type Recipient = {
  token: CapabilityToken
  /** Of the recipient's account. */
  recipientToken: CapabilityToken
  /** The sender. */
  merchantId: string
  livemode: boolean
}

export type KycCollectionResult = Recipient & {
  recipientAccountId: string
  /** Call it when the form has closed. */
  onComplete: (result?: { needsKycRecheck?: boolean }) => Promise<void>
}

type Props = Recipient & {
  recipientId: string
  /** Called once, with whether the recipient can now be paid. */
  onKycComplete: (isReady: boolean) => void
  children: (result: KycCollectionResult) => ReactNode
}

function createCompletion() {
  let isShown = false
  let hasBegun = false
  return {
    watch: () => {
      isShown = true
      return () => {
        isShown = false
      }
    },
    /** False from the second time on: the form can report its exit twice, and the caller would go back two screens. */
    begin: () => !hasBegun && (hasBegun = true),
    /** The flow may have been closed during the check, and must not open again. */
    canReport: () => isShown,
  }
}

/** Finds out, after the form for a recipient's details, whether the recipient can be paid. */
export function KycCollectionHeadless({
  recipientId,
  onKycComplete,
  token,
  recipientToken,
  merchantId,
  livemode,
  children,
}: Props) {
  const analytics = useAnalytics()
  const getRecipientKycStatus = useGetRecipientKycStatus()
  const [completion] = useState(createCompletion)
  useEffect(() => completion.watch(), [completion])

  const onComplete = useCallback(
    async (result?: { needsKycRecheck?: boolean }) => {
      if (!completion.begin()) return
      analytics.action(sendMoneyFlowAnalyticsEvents.kyc_collection.events.completed)
      const isReady =
        !result?.needsKycRecheck || (await getRecipientKycStatus(recipientId, recipientToken)) === 'ready'
      if (completion.canReport()) onKycComplete(isReady)
    },
    [completion, analytics, getRecipientKycStatus, onKycComplete, recipientId, recipientToken],
  )
  return children({
    token,
    recipientToken,
    merchantId,
    livemode,
    recipientAccountId: recipientId,
    onComplete,
  })
}
