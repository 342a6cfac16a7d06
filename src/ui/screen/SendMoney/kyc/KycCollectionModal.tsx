import { type ReactNode, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { useRecipientToken, useSendMoneyFlowContext } from '@/money-management'
import { decorativeProps } from '@/platform/accessibilityProps'
import { useAccountId } from '@/session/records/useAccountId'
import { useSessionLoading } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { KycCollection } from './KycCollection'

type Props = {
  token: CapabilityToken
  /** Gets whether the recipient can now be paid. */
  onComplete: (isReady: boolean) => void
}

/** Asks for the missing details of the flow's recipient. Covers the screen that it is drawn on: see `CoveredByKyc`. */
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

/** The screen beneath. It keeps its state, but a screen reader and the Tab key must not reach it while it is covered. */
export const CoveredByKyc = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <View style={styles.screen} {...(isCovered && decorativeProps)}>
    {children}
  </View>
)

const styles = StyleSheet.create({ screen: { flex: 1 } })
