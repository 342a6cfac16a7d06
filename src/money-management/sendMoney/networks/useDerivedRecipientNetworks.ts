/*
 * Works out what to offer for a recipient who does not exist yet, so it starts from the country
 * and not from an account. In international mode the country's capabilities are queried and then
 * narrowed by the merchant's configuration. Otherwise the answer is fixed to `local` and no
 * request is made. Loading, error and retry are passed on from the same query.
 */
import { useCallback, useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { type MerchantConfigFlags, NO_MERCHANT_CONFIG_FLAGS } from '../rules/merchantConfigFlags'
import { US_COUNTRY_CODE } from '../rules/moneyMovementConstants'
import { useResolveMerchantConfiguration } from '../rules/useResolveMerchantConfiguration'
import { deriveRecipientPayoutMethods } from './deriveRecipientPayoutMethods'
import { isNetwork, type RecipientNetwork } from './RecipientNetwork'
import useRetrieveRecipientConfigurationSupportableCapabilitiesQuery from './useRetrieveRecipientConfigurationSupportableCapabilitiesQuery'

export type RecipientNetworksInternationalSend =
  | { enabled: false }
  | {
      enabled: true
      sendFlowMerchantConfigFlags: MerchantConfigFlags
      merchantCountry: string
      token: CapabilityToken | undefined
    }

/**
 * Used when international sending is off, since the hooks below run in both modes and still need a
 * merchant country and flags.
 */
const domestic = {
  sendFlowMerchantConfigFlags: NO_MERCHANT_CONFIG_FLAGS,
  merchantCountry: US_COUNTRY_CODE,
  token: undefined,
}
/**
 * One shared array, so the result keeps the same `networks` between renders.
 */
const localOnly: readonly RecipientNetwork[] = ['local']

type Options = {
  internationalSend?: RecipientNetworksInternationalSend | undefined
  /** The recipient's. Empty until it has been chosen. */
  country: string
}

/** The networks over which a new recipient in this country can be paid. */
export function useDerivedRecipientNetworks({ internationalSend, country }: Options) {
  const isInternational = internationalSend?.enabled === true
  const { token, merchantCountry, sendFlowMerchantConfigFlags } = isInternational
    ? internationalSend
    : domestic
  // An empty country cannot be looked up. The same condition guards the retry, so that it does not
  // send a query that was meant to be skipped.
  const skip = !isInternational || country === ''
  const { data, loading, error, refetch } = useRetrieveRecipientConfigurationSupportableCapabilitiesQuery({
    token,
    variables: { country },
    skip,
    component: 'CreateRecipientHeadless',
    notifyOnNetworkStatusChange: true,
  })
  const merchantConfiguration = useResolveMerchantConfiguration({
    merchantCountry,
    cryptoDisabled: true,
    borderlessCryptoEnabled: false,
    isCorvaneUserWithSfaOnboardingEnabled: false,
    flags: sendFlowMerchantConfigFlags,
  })
  const onRetryNetworks = useCallback(async () => {
    // A further failure shows in `networksError`.
    if (!skip) await refetch().catch(() => {})
  }, [skip, refetch])

  return useMemo(() => {
    // Empty while loading, when skipped and after a failure without data, so `networks` is then
    // `[]` in international mode. Callers need `networksLoading` and `networksError` to tell these
    // apart.
    const capabilities =
      data?.v2RetrieveRecipientConfigurationSupportableCapabilities?.supportable_capabilities?.recipient ?? []
    const offered = deriveRecipientPayoutMethods({
      capabilities,
      merchantConfiguration,
      recipientCountry: country,
      canSendPayoutLink: false,
      hasExistingCardDestination: false,
      hasCryptoCapability: false,
      borderlessCryptoEnabled: false,
    })
    // `isNetwork` narrows the offered methods to networks, and crypto wallets are then dropped
    // even if the country supports them.
    return {
      networks: isInternational
        ? offered.filter(isNetwork).filter((network) => network !== 'crypto_wallet')
        : localOnly,
      networksLoading: loading,
      networksError: error ?? null,
      onRetryNetworks,
    }
  }, [isInternational, loading, error, onRetryNetworks, merchantConfiguration, data, country])
}
