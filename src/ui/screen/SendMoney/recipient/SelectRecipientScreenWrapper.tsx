/*
 * Runs the step in which a recipient is chosen, and decides where the flow goes next. A selection
 * arrives with a status: it ends in a toast, opens the payout details, or first covers the list
 * with the collection of identity details. The chosen recipient is handed on through the flow
 * context, and the id held in `pendingKycRecipientId` drives both the cover and the modal.
 */
import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useState } from 'react'
import showToast from '@/design-system/toast/showToast'
import {
  isValidRecipientEmail,
  type RecipientKycStatus,
  type RecipientSummary,
  useSendMoneyFlowContext,
} from '@/money-management'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useAccountId } from '@/session/records/useAccountId'
import { useSessionLoading } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useIsMounted } from '@/utils/useIsMounted'
import { useIntl } from '@wisp/intl'
import { closeSendMoneyFlow, getCreateRecipientHref } from '../frame/sendMoneyRoutes'
import { SendMoneyStep } from '../frame/SendMoneyStep'
import { CoveredByKyc, KycCollectionModal } from '../kyc/KycCollectionModal'
import { SelectRecipient } from './SelectRecipient'
import { selectRecipientMessages as messages } from './selectRecipientMessages'

/**
 * Defined outside the component, so that every render passes the same object.
 */
const permissions = { Query_v2SearchRecipientsInternal: true } as const

export function SelectRecipientScreenWrapper() {
  return (
    <SendMoneyStep step="select-recipient" permissions={permissions}>
      {(token, fullToken) => <SelectRecipientScreen token={token} fullToken={fullToken} />}
    </SendMoneyStep>
  )
}

/**
 * `token` serves the list and its search, while `fullToken` goes only to the identity modal.
 */
function SelectRecipientScreen({ token, fullToken }: Record<'token' | 'fullToken', CapabilityToken>) {
  // Both flags switch something off, so without them creating and sending abroad are allowed.
  const canCreate = !useHasFeatureFlag('ivro_mobile_disable_send_recipient_creation')
  const canSendAbroad = !useHasFeatureFlag('ivro_mobile_disable_international_send')
  const senderId = useAccountId()
  const livemode = !useSessionLoading().testMode
  const flow = useFlow()
  const { pendingKycRecipientId, onRecipientSelected, onKycComplete } = useSelectionOutcome()

  const onAddRecipient = (text: string) => {
    const recipientEmail = text.trim()
    router.navigate(getCreateRecipientHref(isValidRecipientEmail(recipientEmail) ? { recipientEmail } : {}))
  }
  // `onNoRecipient` replaces this step, so going back from the create step does not lead to an
  // empty list.
  return (
    <>
      <CoveredByKyc isCovered={pendingKycRecipientId !== null}>
        <SelectRecipient
          token={token}
          initialResultsLimit={5}
          searchResultsLimit={5}
          recipientTokenConfig={{ senderId, livemode }}
          onRecipientSelected={onRecipientSelected}
          onNoRecipient={() =>
            flow.openStep(getCreateRecipientHref({ animation: 'none' }), { replace: true })
          }
          onAddRecipient={onAddRecipient}
          onClose={closeSendMoneyFlow}
          recipientCreationEnabled={canCreate}
          internationalSendEnabled={canSendAbroad}
          pendingKycRecipientId={pendingKycRecipientId}
        />
      </CoveredByKyc>
      {pendingKycRecipientId !== null && <KycCollectionModal token={fullToken} onComplete={onKycComplete} />}
    </>
  )
}

function useSelectionOutcome() {
  const { formatMessage } = useIntl()
  const { setRecipient } = useSendMoneyFlowContext('select-recipient')
  const [pendingKycRecipientId, setPendingKycRecipientId] = useState<string | null>(null)
  const flow = useFlow()
  const { key } = useRoute()
  const navigation = useNavigation()
  // A check may end after the flow was closed, and must not open it again.
  const isOpen = useIsMounted()
  /** Whatever covers the flow, such as the password form. */
  const isCurrentStep = () => {
    // Compares route keys within this navigator only. A screen pushed outside it leaves the index
    // alone, so the step still counts as current. Without a state the result is false.
    const steps = navigation.getState()
    return steps?.routes[steps.index]?.key === key
  }

  const onRecipientSelected = (recipient: RecipientSummary, status: RecipientKycStatus) => {
    // Only the first of several answers counts: the next step is already about its recipient.
    if (!isOpen.current || !isCurrentStep()) return
    if (status === 'unsupported-network')
      return showToast('error', formatMessage(messages.unsupportedNetwork))
    if (status === 'unknown') return showToast('error', formatMessage(messages.unknownStatus))
    // Both refusals have returned by now, so they leave the context untouched. It is filled before
    // the next step opens, and also before the identity check, whose completion passes on no
    // recipient.
    setRecipient(recipient)
    if (status === 'kyc-required') setPendingKycRecipientId(recipient.id)
    else flow.openStep('/sendMoneyFlow/payoutDetails')
  }
  const onKycComplete = (isReady: boolean) => {
    // Uncovers the list in either case, so that after an unfinished check someone else can be
    // chosen.
    setPendingKycRecipientId(null)
    if (isReady) flow.openStep('/sendMoneyFlow/payoutDetails')
  }
  return { pendingKycRecipientId, onRecipientSelected, onKycComplete }
}
