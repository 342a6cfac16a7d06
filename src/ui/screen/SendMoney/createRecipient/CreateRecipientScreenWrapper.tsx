/*
 * Runs the step of the send-money flow that creates a recipient. A feature flag and the step's
 * permissions come first, then the form, then the collection of KYC details. The new recipient
 * travels through the flow's context, and the KYC result decides whether the flow goes on to the
 * payout details or back to the recipient list.
 */
import { useState } from 'react'
import { type RecipientNetworksInternationalSend, useSendMoneyFlowContext } from '@/money-management'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkPermissions } from '@wisp/data'
import { closeSendMoneyFlow } from '../frame/sendMoneyRoutes'
import { SendMoneyStep } from '../frame/SendMoneyStep'
import { CoveredByKyc, KycCollectionModal } from '../kyc/KycCollectionModal'
import { useSendFlowMerchantConfigFlags } from '../useSendFlowMerchantConfigFlags'
import { CreateRecipientWithAcf } from './CreateRecipient'

const permissions = { Mutation_v2CreateAccount: true } as const
const list = '/sendMoneyFlow/selectRecipient'

export function CreateRecipientScreenWrapper() {
  const isDisabled = useHasFeatureFlag('ivro_mobile_disable_send_recipient_creation')
  // Returns ahead of the step, so neither the permission check nor the form is mounted when
  // creation is switched off.
  if (isDisabled) return <RedirectTo path={list} />
  return (
    <SendMoneyStep step="create-recipient" permissions={permissions}>
      {(token, fullToken) => <CreateRecipientScreen token={token} fullToken={fullToken} />}
    </SendMoneyStep>
  )
}

/**
 * The form works with `token`; the KYC modal and the check for international sending need
 * `fullToken`.
 */
function CreateRecipientScreen({ token, fullToken }: Record<'token' | 'fullToken', CapabilityToken>) {
  const { recipientEmail = '' } = useRouteParams('/sendMoneyFlow/createRecipient')
  const { setRecipient } = useSendMoneyFlowContext('create-recipient')
  // `||` turns an empty country into undefined as well, which also switches international sending
  // off below.
  const merchantCountry = useCurrentAccount().address?.country || undefined
  const internationalSend = useInternationalSend(fullToken, merchantCountry)
  const flow = useFlow()
  // One flag both covers the form and mounts the KYC modal, so the two cannot get out of step.
  const [isCollectingKyc, setIsCollectingKyc] = useState(false)
  return (
    <>
      <CoveredByKyc isCovered={isCollectingKyc}>
        <CreateRecipientWithAcf
          token={token}
          merchantCountry={merchantCountry ?? null}
          initialCountry={merchantCountry}
          features={{ internationalSend }}
          initialEmail={recipientEmail}
          onRecipientCreated={(recipient) => {
            // Stored before KYC starts, so that the context already holds the recipient when the
            // payout details open.
            setRecipient(recipient)
            setIsCollectingKyc(true)
          }}
          onClose={closeSendMoneyFlow}
        />
      </CoveredByKyc>
      {isCollectingKyc && (
        <KycCollectionModal
          token={fullToken}
          onComplete={(isReady) => {
            // Replaces this screen, so that going back does not lead to the form of a recipient
            // that already exists.
            if (isReady) return flow.openStep('/sendMoneyFlow/payoutDetails', { replace: true })
            // Opened when there were no recipients yet, this screen has no list beneath to go back to.
            setIsCollectingKyc(false)
            router.dismissTo(list)
          }}
        />
      )}
    </>
  )
}

/**
 * International sending needs three things: the flag that disables it is off, the token grants the
 * query, and the merchant's country is known. If one is missing, the result is just `enabled:
 * false`. The hooks run before that return, since React needs them in the same order on each
 * render.
 */
function useInternationalSend(
  fullToken: CapabilityToken,
  merchantCountry: string | undefined,
): RecipientNetworksInternationalSend {
  const isDisabled = useHasFeatureFlag('ivro_mobile_disable_international_send')
  const sendFlowMerchantConfigFlags = useSendFlowMerchantConfigFlags()
  const token = checkPermissions(fullToken, {
    Query_v2RetrieveRecipientConfigurationSupportableCapabilities: true,
  })
  if (isDisabled || !token || !merchantCountry) return { enabled: false }
  return { enabled: true, sendFlowMerchantConfigFlags, merchantCountry, token }
}
