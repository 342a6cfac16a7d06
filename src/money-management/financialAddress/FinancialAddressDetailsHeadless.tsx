/*
 * Loads an account's financial addresses, follows requested and automatically provisioned ones,
 * and hands one result object to a render function. The token is checked separately for listing
 * and creating, so a reader can see addresses without being able to request one. The unfiltered
 * list goes to the request and provisioning hooks, which need pending and failed entries; only
 * afterwards is it narrowed to active addresses in the chosen currency. Both hooks get a polling
 * controller made from the same list query, and provisioning is skipped while a request runs.
 */
import { type ReactNode, useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes as Include } from '@contracts/v2.generated'
import { checkPermissions } from '@wisp/data'
import { FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP } from '../holdra/financialAddressConfig'
import { useV2TopupSupportedCurrencies } from '../holdra/useV2TopupSupportedCurrencies'
import { addressCreatePermissions, addressListPermissions, unmaskedAddressFields } from './addressAccess'
import { getAutoProvisioningTargets } from './getAutoProvisioningTargets'
import {
  type CredentialType,
  currencyKeyOf,
  type NormalizedFinancialAddress,
} from './NormalizedFinancialAddress'
import { useFinancialAddressPollingControllers } from './useFinancialAddressPollingControllers'
import { useFinancialAddressProvisioning } from './useFinancialAddressProvisioning'
import { useListFinancialAddresses } from './useListFinancialAddresses'
import { type RequestFinancialAddress, useRequestFinancialAddress } from './useRequestFinancialAddress'

export type AddressDetails = {
  isLoading: boolean
  /** The list query's error, or else the last address request's: "timeout", "request_failed" or a server error. */
  error: unknown
  currency: string
  /**
   * Null only while the list is loading; an empty array means that no active address matches the
   * currency.
   */
  addresses: NormalizedFinancialAddress[] | null
  /**
   * Null when the user may not request an address. With an error it is always a function, so the UI can offer retry.
   */
  requestAddress: RequestFinancialAddress | null
  /**
   * False as soon as there is an error, even if the request hook still reports a request.
   */
  isRequestingAddress: boolean
  addressProvisioningPending: boolean
  pendingAddressProvisioningTypes: CredentialType[]
}

export type FinancialAddressDetailsHeadlessProps = {
  token: CapabilityToken | null | undefined
  financialAccountId: string
  currency: string
  merchantCountry?: string | null
  /** Full account numbers are requested only in live mode. */
  isLivemode?: boolean
  children: (result: { addressDetails: AddressDetails }) => ReactNode
}

/** Provides the bank accounts and wallets at which an account can receive one currency. */
export function FinancialAddressDetailsHeadless({
  token,
  financialAccountId,
  currency,
  merchantCountry,
  isLivemode = false,
  children,
}: FinancialAddressDetailsHeadlessProps) {
  // Without a list token the query is skipped, so no list request is sent for a user who may not
  // read addresses.
  const listToken = checkPermissions(token, addressListPermissions)
  const topupCurrencies = useV2TopupSupportedCurrencies(merchantCountry)
  const listing = useListFinancialAddresses({
    skip: !listToken,
    token: listToken,
    financialAccountId,
    includeFields: includedFields(isLivemode, topupCurrencies),
    v2TopupSupportedCurrencies: topupCurrencies,
  })
  const { financialAddresses } = listing
  const { requestPolling, provisioningPolling } = useFinancialAddressPollingControllers(listing)
  // Takes all addresses, not just the shown ones: a request is settled by finding its address in
  // the list, and one that failed would be missing from the active addresses.
  const request = useRequestFinancialAddress({
    createToken: checkPermissions(token, addressCreatePermissions),
    allAddresses: financialAddresses,
    financialAccountId,
    currency,
    ...requestPolling,
  })
  // Memoized: a new array would recompute the provisioning state.
  const autoProvisioningTargets = useMemo(() => getAutoProvisioningTargets(currency), [currency])
  const provisioning = useFinancialAddressProvisioning({
    financialAddresses,
    loading: listing.loading,
    autoProvisioningTargets,
    skip: request.isRequestingFinancialAddress,
    ...provisioningPolling,
  })
  const addressDetails = useAddressDetails({ currency, listing, request, provisioning })
  return children({ addressDetails })
}

function includedFields(isLivemode: boolean, currencies: readonly string[]): Include[] {
  // Outside live mode nothing extra is requested, whatever the top-up currencies are.
  if (!isLivemode) return []
  // A currency without an entry in the map adds no fields instead of failing.
  const own = currencies.flatMap(
    (currency) => FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP[currency] ?? [],
  )
  return [...unmaskedAddressFields, ...own]
}

type Parts = {
  currency: string
  listing: ReturnType<typeof useListFinancialAddresses>
  request: ReturnType<typeof useRequestFinancialAddress>
  provisioning: ReturnType<typeof useFinancialAddressProvisioning>
}

/**
 * One shared function, so `requestAddress` keeps its identity when the result is rebuilt.
 */
const doNothing = () => {}

/** Returns the same object while its contents are unchanged: consumers compare it by identity. */
function useAddressDetails({ currency, listing, request, provisioning }: Parts): AddressDetails {
  const { financialAddresses, loading: isLoading, error: listingError } = listing
  const { onRequestFinancialAddress, isRequestingFinancialAddress } = request
  const { requestTimedOut, requestFailed, requestError } = request
  const { addressProvisioningPending, pendingAddressProvisioningTypes } = provisioning
  // The first match wins: list error, timeout, server error, then the generic failure. Memoized
  // because a new `Error` on each render would also change the identity of the result.
  const error = useMemo((): unknown => {
    if (listingError) return listingError
    if (requestTimedOut) return new Error('timeout')
    return requestError ?? (requestFailed ? new Error('request_failed') : null)
  }, [listingError, requestTimedOut, requestError, requestFailed])
  // Matches on the currency of the balance, not on what payers send: an address with currency
  // "usd" and settlement currency "usdc" appears under "usdc" and is left out under "usd".
  const addresses = useMemo(
    () =>
      financialAddresses.filter(
        (address) => address.status === 'active' && currencyKeyOf(address) === currency,
      ),
    [financialAddresses, currency],
  )
  return useMemo(() => {
    // While loading, errors and request state are held back, so consumers see one plain loading
    // state.
    if (isLoading) return stillLoading(currency)
    return {
      isLoading,
      error,
      currency,
      addresses,
      requestAddress: onRequestFinancialAddress ?? (error ? doNothing : null),
      isRequestingAddress: !error && isRequestingFinancialAddress && onRequestFinancialAddress !== null,
      addressProvisioningPending,
      pendingAddressProvisioningTypes,
    }
  }, [
    isLoading,
    error,
    currency,
    addresses,
    onRequestFinancialAddress,
    isRequestingFinancialAddress,
    addressProvisioningPending,
    pendingAddressProvisioningTypes,
  ])
}

/**
 * Builds a new empty array on each call; the memo in `useAddressDetails` keeps the result stable.
 */
const stillLoading = (currency: string): AddressDetails => ({
  isLoading: true,
  error: null,
  currency,
  addresses: null,
  requestAddress: null,
  isRequestingAddress: false,
  addressProvisioningPending: false,
  pendingAddressProvisioningTypes: [],
})
