import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { useRecipientToken, useSendMoneyFlowContext } from '@/money-management'
import { useAccountId } from '@/session/records/useAccountId'
import { useSessionLoading } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { KycCollection } from './KycCollection'

type Props = {
  token: CapabilityToken
  /** Gets whether the recipient can now be paid. */
  onComplete: (isReady: boolean) => void
}

/** Asks for the missing details of the flow's recipient. Covers the screen that it is drawn on. */
export function KycCollectionModal({ token, onComplete }: Props) {
  const { recipientId } = useSendMoneyFlowContext('kyc-collection')
  const senderId = useAccountId()
  const livemode = !useSessionLoading().testMode
  const getRecipientToken = useRecipientToken({ senderId, livemode })
  const recipientToken = useMemo(() => getRecipientToken(recipientId), [getRecipientToken, recipientId])
  return (
    <Surface style={StyleSheet.absoluteFill}>
      <KycCollection
        recipientId={recipientId}
        token={token}
        recipientToken={recipientToken}
        merchantId={senderId}
        livemode={livemode}
        onKycComplete={onComplete}
      />
    </Surface>
  )
}
