/*
 * Answers, for a payout method's id, which networks the payout-details form can use, from data
 * that the caller has already loaded. The method is found first, then platform wallets and
 * anything that is not a bank account are settled at once. For a bank account, the recipient's
 * features and the caller's flags go through the shared derivation, and what is enabled is reduced
 * to the form's own networks.
 */
import { useCallback } from 'react'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import {
  deriveRecipientNetworkStatuses,
  type RecipientFeatureStatuses,
  type RecipientNetworkFacts,
} from './deriveRecipientNetworkStatuses'
import { type PayoutDetailsFormNetwork, toPayoutDetailsFormNetwork } from './payoutDetailsFormNetworks'

type Account = {
  configuration?: { supportable_features?: { recipient_data?: readonly string[] | null } | null } | null
  legal_entity_data?: { country?: string | null } | null
}

type Options = {
  payoutMethodsData: { v2ListPayoutMethods: { data: readonly OutboundDestination[] } | null } | undefined
  accountData: { v2RetrieveAccount: Account | null } | undefined
  recipientFeatures: RecipientFeatureStatuses | null | undefined
}

/** Finds the bank networks over which one of the recipient's payout methods can be paid now. */
export function usePayoutMethodNetworkLookup({ payoutMethodsData, accountData, recipientFeatures }: Options) {
  const getPayoutMethodNetworks = useCallback(
    (payoutMethodId: string, options: Partial<RecipientNetworkFacts> = {}): PayoutDetailsFormNetwork[] => {
      const destination = payoutMethodsData?.v2ListPayoutMethods?.data.find(({ id }) => id === payoutMethodId)
      // Must come before the check of the type, because such a wallet can itself have the type
      // `bank_account`.
      if (destination?.networkBusinessProfileWallet) return ['profile_fa_to_fa']
      if (destination?.type !== 'bank_account') return []
      const account = accountData?.v2RetrieveAccount
      // The place of `...options` matters: a caller may switch on wires or replace the facts above
      // it, but cannot switch on cards, instant transfers or crypto, which are set after it.
      const statuses = deriveRecipientNetworkStatuses({
        supportableFeatures: account?.configuration?.supportable_features?.recipient_data,
        recipientFeatures,
        destination,
        recipientCountry: account?.legal_entity_data?.country,
        domesticWiresEnabled: false,
        crossBorderWiresEnabled: false,
        ...options,
        payoutToCardsEnabled: false,
        instantToBankEnabled: false,
        cryptoEnabled: false,
      })
      return statuses.flatMap(({ network, enabled }) => {
        const bankNetwork = enabled && toPayoutDetailsFormNetwork(network)
        return bankNetwork ? [bankNetwork] : []
      })
    },
    [payoutMethodsData, accountData, recipientFeatures],
  )
  return { getPayoutMethodNetworks }
}
