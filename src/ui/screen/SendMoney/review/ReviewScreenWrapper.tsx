/*
 * Connects the review to the rest of the flow: it gates the step by permission, reads the draft
 * payout from the flow context, decides which optional features the user gets, and passes the
 * outcome on. Success and failure take the same path, which is to store the outcome, report that
 * balances may have changed, and open the result.
 */
import { useSendMoneyFlowContext } from '@/money-management'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useSessionData } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkPermissions } from '@wisp/data'
import { closeSendMoneyFlow } from '../frame/sendMoneyRoutes'
import { SendMoneyStep } from '../frame/SendMoneyStep'
import { useFetchRates } from '../useExchangeRatesLazyQuery'
import { ReviewPayout } from './ReviewPayout'

/**
 * What the step can't do without. Fees and recipient notices are checked separately below, so
 * lacking those rights turns a feature off and doesn't block the payout.
 */
const permissions = { Query_v2RoutingRetrieveAccount: true, Mutation_v2CreateOutboundPayment: true } as const

export function ReviewScreenWrapper() {
  return (
    <SendMoneyStep step="review" permissions={permissions}>
      {(token, fullToken) => <ReviewScreen token={token} fullToken={fullToken} />}
    </SendMoneyStep>
  )
}

function ReviewScreen({ token, fullToken }: Record<'token' | 'fullToken', CapabilityToken>) {
  const { recipientId, payoutDetails, setPayoutDetails, setPayoutSuccess, setPayoutError } =
    useSendMoneyFlowContext('review')
  const merchantCountry = useSessionData().sessionInfo?.account.address?.country ?? null
  // The flag disables, so having it means no international payouts. Rates are then not fetched
  // either, as the fetcher is passed only with the feature on.
  const canSendAbroad = !useHasFeatureFlag('ivro_mobile_disable_international_send')
  // Not the account's own workspace: test data may lie in another one.
  const workspaceId = fullToken.ID
  const fetchRates = useFetchRates('ReviewPayout')
  const flow = useFlow()
  const moneyMoved = useMoneyMoved()
  const feeToken = checkPermissions(fullToken, { Query_v2EstimateFees: true })
  const settingsToken = checkPermissions(fullToken, { Query_v2RetrieveAccountCommunicationSettings: true })
  // `as const` keeps the type at literal `false`, which sets this shape apart from the enabled
  // ones that carry a token.
  const off = { enabled: false } as const
  return (
    <ReviewPayout
      token={token}
      features={{
        fees: feeToken ? { enabled: true, token: feeToken } : off,
        recipientNotification:
          settingsToken && workspaceId ? { enabled: true, token: settingsToken, workspaceId } : off,
        internationalSend: canSendAbroad ? { enabled: true, fetchRates } : off,
      }}
      recipientId={recipientId}
      payoutDetails={payoutDetails}
      onPayoutDetailsChange={setPayoutDetails}
      merchantCountry={merchantCountry}
      onSuccess={(result) => {
        // Stored before the route changes, so that the outcome is in the flow context when the
        // result opens.
        setPayoutSuccess(result)
        moneyMoved()
        flow.showResult('/sendMoneyFlow/result')
      }}
      onError={(error) => {
        setPayoutError(error)
        // A refusal may mean that the balance has changed.
        moneyMoved()
        // Success and failure share this route, so the stored outcome has to tell them apart.
        flow.showResult('/sendMoneyFlow/result')
      }}
      approvalModal={{ onClose: flow.close }}
      onClose={closeSendMoneyFlow}
    />
  )
}
