/*
 * Connects the payout details step to the session, the send money flow and the navigation. The
 * step wrapper hands over a capability token, and the inner screen then gathers the recipient,
 * currency and international settings for PayoutDetails. Submitted details are put into the flow's
 * context before the review route opens.
 */
import { useMemo } from 'react'
import {
  CURRENCY_ALLOWLIST,
  type InternationalSendConfig,
  useRecipientToken,
  useSendMoneyFlowContext,
} from '@/money-management'
import { router } from '@/navigation/router'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useAccountId } from '@/session/records/useAccountId'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useSessionLoading } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { closeSendMoneyFlow } from '../frame/sendMoneyRoutes'
import { SendMoneyStep } from '../frame/SendMoneyStep'
import { useFetchRates } from '../useExchangeRatesLazyQuery'
import { useSendFlowMerchantConfigFlags } from '../useSendFlowMerchantConfigFlags'
import { PayoutDetails } from './PayoutDetails'

/**
 * Kept outside the component so that each render passes the same object.
 */
const permissions = { Query_v2ListFinancialAccounts: true, Query_v2RoutingRetrieveAccount: true } as const

export function PayoutDetailsScreenWrapper() {
  return (
    <SendMoneyStep step="payout-details" permissions={permissions}>
      {(token) => <PayoutDetailsScreen token={token} />}
    </SendMoneyStep>
  )
}

/**
 * Its hooks first run when the step calls its render function with a token, not when the wrapper
 * mounts.
 */
function PayoutDetailsScreen({ token }: { token: CapabilityToken }) {
  const { recipientId, setPayoutDetails } = useSendMoneyFlowContext('payout-details')
  const getRecipientToken = useRecipientToken({
    senderId: useAccountId(),
    livemode: !useSessionLoading().testMode,
  })
  // Memoized: a new token would restart the request for the payout methods.
  const recipientToken = useMemo(() => getRecipientToken(recipientId), [getRecipientToken, recipientId])
  const merchantCurrency = useDefaultCurrency()
  const internationalSend = useInternationalSend(merchantCurrency)
  return (
    <PayoutDetails
      token={token}
      recipientToken={recipientToken}
      recipientId={recipientId}
      features={{ stablecoinPayouts: { enabled: false }, internationalSend }}
      onSubmitPayoutDetails={(details) => {
        // The details travel by context, not in the route, so they are set before navigating.
        setPayoutDetails(details)
        router.navigate('/sendMoneyFlow/review')
      }}
      onClose={closeSendMoneyFlow}
      merchantCurrency={merchantCurrency}
      currencyAllowlist={CURRENCY_ALLOWLIST}
      refreshPayoutMethods
    />
  )
}

function useInternationalSend(merchantDefaultCurrency: string): InternationalSendConfig {
  const isDisabled = useHasFeatureFlag('ivro_mobile_disable_international_send')
  const merchantCountry = useCurrentAccount().address?.country
  const sendFlowMerchantConfigFlags = useSendFlowMerchantConfigFlags()
  const fetchRates = useFetchRates('PayoutDetailsUi')
  // Comes after the hooks, which must run on each render whatever the flag says. An account
  // without a country counts as disabled too, because the enabled config has to carry one. Check
  // enabled before reading the other fields, as the disabled form has none of them.
  if (isDisabled || !merchantCountry) return { enabled: false }
  return { enabled: true, fetchRates, merchantDefaultCurrency, merchantCountry, sendFlowMerchantConfigFlags }
}
