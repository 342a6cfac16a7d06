/*
 * Decides which networks an existing payout method can be offered, by joining what the merchant
 * may do, what the recipient's account supports and what the bank account accepts. The merchant's
 * disallowed features and a map of delivery schemes are prepared on render. The returned function
 * then looks up one method and runs the shared derivation over these facts, keeping the enabled
 * networks in the order in which the derivation lists them.
 */
import { useCallback, useMemo } from 'react'
import { isTillbookFeatureEnabled } from '../../holdra/moneyMovementFeatures'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import type { InternationalSendConfig } from '../payoutDetails/InternationalSendConfig'
import { NO_MERCHANT_CONFIG_FLAGS } from '../rules/merchantConfigFlags'
import { US_COUNTRY_CODE } from '../rules/moneyMovementConstants'
import { useResolveMerchantConfiguration } from '../rules/useResolveMerchantConfiguration'
import { deriveRecipientNetworkStatuses } from './deriveRecipientNetworkStatuses'
import type { RecipientNetwork } from './RecipientNetwork'
import type { RetrieveAccountQuery } from './useRetrieveAccountQuery.generated'

type PayoutMethodsData = {
  v2ListPayoutMethods: {
    data: readonly Pick<OutboundDestination, 'id' | 'bankAccount'>[]
  } | null
}

type Options = {
  internationalSend: InternationalSendConfig
  accountData: RetrieveAccountQuery | undefined
  payoutMethodsData: PayoutMethodsData | undefined
  /**
   * The returned function depends on this array, so it should keep its identity between renders. A
   * new array each time would give a new function each time.
   */
  payoutMethods: readonly OutboundDestination[]
}

/** Finds the networks that may be offered for a payout method: `local`, `wire` or `card`. */
export function usePayoutNetworkEligibility({
  internationalSend,
  accountData,
  payoutMethodsData,
  payoutMethods,
}: Options) {
  const isInternational = internationalSend.enabled
  const { disallowedFeatures } = useResolveMerchantConfiguration({
    merchantCountry: isInternational ? internationalSend.merchantCountry : US_COUNTRY_CODE,
    cryptoDisabled: true,
    borderlessCryptoEnabled: false,
    isCorvaneUserWithSfaOnboardingEnabled: false,
    flags: isInternational ? internationalSend.sendFlowMerchantConfigFlags : NO_MERCHANT_CONFIG_FLAGS,
  })
  // The delivery schemes are read from the query's list and matched to `payoutMethods` by id, so
  // the two lists need not have the same order or length.
  const schemesById = useMemo(
    () =>
      new Map(
        payoutMethodsData?.v2ListPayoutMethods?.data.map(({ id, bankAccount }) => [
          id,
          bankAccount?.enabledDeliverySchemes,
        ]),
      ),
    [payoutMethodsData],
  )

  // Stable identity: the payout-details form starts again with another function.
  const getEligibleNetworks = useCallback(
    (payoutMethodId?: string): RecipientNetwork[] => {
      // Leaving the id out means the first method. An id that is not found gives no method, and so
      // no networks, and does not fall back to the first.
      const method =
        payoutMethodId === undefined
          ? payoutMethods[0]
          : payoutMethods.find(({ id }) => id === payoutMethodId)
      // With international sending off the result is empty, not `local`. Other types of payout
      // method also end here, before any facts are gathered.
      if (!isInternational || !method || !['bank_account', 'card'].includes(method.type)) return []
      const { id, type, bankAccount, card } = method
      const account = accountData?.v2RetrieveAccount
      const isEnabled = (feature: string) => isTillbookFeatureEnabled(feature, disallowedFeatures)
      // A bank account that is missing from the query's list gets no delivery schemes. While the
      // account is still loading, its features and country are undefined, and the result follows
      // once the data arrives and the function is made anew.
      return deriveRecipientNetworkStatuses({
        supportableFeatures: account?.configuration?.supportable_features?.recipient_data,
        recipientFeatures: account?.configuration?.recipient_data?.features,
        destination: bankAccount
          ? { type, bankAccount: { enabledDeliverySchemes: schemesById.get(id) ?? [] } }
          : { type, card: card ?? null },
        recipientCountry: account?.legal_entity_data?.country,
        domesticWiresEnabled: isEnabled('domestic-wires'),
        crossBorderWiresEnabled: isEnabled('cross-border-wires'),
        payoutToCardsEnabled: isEnabled('instant-payouts'),
        instantToBankEnabled: false,
        cryptoEnabled: false,
      })
        .filter(({ enabled }) => enabled)
        .map(({ network }) => network)
    },
    [isInternational, accountData, disallowedFeatures, schemesById, payoutMethods],
  )
  return { getEligibleNetworks }
}
