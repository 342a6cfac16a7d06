import { type ReactNode, useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes as Include } from '@contracts/v2.generated'
import { checkPermissions } from '@wisp/data'
import { FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP } from '../holdra/financialAddressConfig'
import { useV2TopupSupportedCurrencies } from '../holdra/useV2TopupSupportedCurrencies'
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
  /** Of the listing, else of the last request: "timeout", "request_failed" or the server's own. */
  error: unknown
  currency: string
  addresses: NormalizedFinancialAddress[] | null
  /** Null when the user may not ask for one; beside an error always a function, for a way to try again. */
  requestAddress: RequestFinancialAddress | null
  isRequestingAddress: boolean
  addressProvisioningPending: boolean
  pendingAddressProvisioningTypes: CredentialType[]
}

export type FinancialAddressDetailsHeadlessProps = {
  token: CapabilityToken | null | undefined
  financialAccountId: string
  currency: string
  merchantCountry?: string | null
  /** Account numbers are asked for in full in live mode only. */
  isLivemode?: boolean
  children: (result: { addressDetails: AddressDetails }) => ReactNode
}

const listPermissions = {
  Query_v2ListFinancialAddresses: true,
  Query_v2ListFinancialAddressesV2: true,
} as const
const createPermissions = {
  Mutation_v2CreateFinancialAddress: true,
  Mutation_v2CreateFinancialAddressV2: true,
} as const

/** At which bank accounts and wallets one currency of an account can be received. */
export function FinancialAddressDetailsHeadless({
  token,
  financialAccountId,
  currency,
  merchantCountry,
  isLivemode = false,
  children,
}: FinancialAddressDetailsHeadlessProps) {
  const listToken = checkPermissions(token, listPermissions)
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
  const request = useRequestFinancialAddress({
    createToken: checkPermissions(token, createPermissions),
    allAddresses: financialAddresses,
    financialAccountId,
    currency,
    ...requestPolling,
  })
  // The watch over them starts again with a new list.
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

const alwaysIncluded: readonly Include[] = [
  'credentials_us_bank_account_account_number',
  'credentials_gb_bank_account_account_number',
  'credentials_sepa_bank_account_iban',
]

function includedFields(isLivemode: boolean, currencies: readonly string[]): Include[] {
  if (!isLivemode) return []
  const own = currencies.flatMap(
    (currency) => FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP[currency] ?? [],
  )
  return [...alwaysIncluded, ...own]
}

type Parts = {
  currency: string
  listing: ReturnType<typeof useListFinancialAddresses>
  request: ReturnType<typeof useRequestFinancialAddress>
  provisioning: ReturnType<typeof useFinancialAddressProvisioning>
}

const doNothing = () => {}

/** One record for as long as it says the same: its readers compare it by identity. */
function useAddressDetails({ currency, listing, request, provisioning }: Parts): AddressDetails {
  const { financialAddresses, loading: isLoading, error: listingError } = listing
  const { onRequestFinancialAddress, isRequestingFinancialAddress } = request
  const { requestTimedOut, requestFailed, requestError } = request
  const { addressProvisioningPending, pendingAddressProvisioningTypes } = provisioning
  const error = useMemo((): unknown => {
    if (listingError) return listingError
    if (requestTimedOut) return new Error('timeout')
    return requestError ?? (requestFailed ? new Error('request_failed') : null)
  }, [listingError, requestTimedOut, requestError, requestFailed])
  const addresses = useMemo(
    () =>
      financialAddresses.filter(
        (address) => address.status === 'active' && currencyKeyOf(address) === currency,
      ),
    [financialAddresses, currency],
  )
  return useMemo(() => {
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
