import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes as Include } from '@contracts/v2.generated'
import { checkPermissions } from '@wisp/data'
import { useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../core/flags'
import type { NormalizedFinancialAddress } from './NormalizedFinancialAddress'
import { normalizeV1FinancialAddress, normalizeV2FinancialAddress } from './normalizeFinancialAddress'
import useListFinancialAddressesQuery from './useListFinancialAddressesQuery'
import useListFinancialAddressesV2Query from './useListFinancialAddressesV2Query'

type Options = {
  skip?: boolean
  /** A token narrowed to the permission to list addresses. */
  token?: CapabilityToken | null
  financialAccountId: string
  /** Fields that the V1 query should return unmasked. */
  includeFields?: readonly Include[]
  /** The currencies that the merchant can pay in at an address. */
  v2TopupSupportedCurrencies?: readonly string[]
  pollInterval?: number
}

const component = 'useListFinancialAddresses'
const keptStatuses = ['active', 'pending', 'failed', 'archived']

/** Lists an account's addresses from either API version, depending on a flag. */
export function useListFinancialAddresses({
  skip = false,
  token,
  financialAccountId,
  includeFields = [],
  v2TopupSupportedCurrencies: currencies = [],
  pollInterval,
}: Options) {
  const isV2 = useFlag('financial_address_v2_tillbook')
  const v2Token = skip ? undefined : checkPermissions(token, { Query_v2ListFinancialAddressesV2: true })
  const v1 = useListFinancialAddressesQuery({
    skip: skip || isV2,
    token,
    variables: {
      financialAccountId,
      includeFields: [...includeFields],
      includeAUBankAccountFields: currencies.includes('aud'),
      includeCABankAccountFields: currencies.includes('cad'),
    },
    pollInterval,
    component,
  })
  const v2 = useListFinancialAddressesV2Query({
    skip: !isV2 || !v2Token,
    token: v2Token,
    variables: { financialAccountId },
    pollInterval,
    component,
  })

  const { data, loading, error, refetch, startPolling, stopPolling } = isV2 ? v2 : v1
  const v1Records = isV2 ? undefined : v1.data?.v2ListFinancialAddresses?.data
  const v2Records = isV2 ? v2.data?.v2ListFinancialAddressesV2?.data : undefined
  // Memoized: the hooks that poll recompute whenever the array's identity changes.
  const financialAddresses = useMemo((): NormalizedFinancialAddress[] => {
    const addresses =
      v2Records?.map(normalizeV2FinancialAddress) ?? v1Records?.map(normalizeV1FinancialAddress) ?? []
    return addresses.filter(({ status }) => keptStatuses.includes(status))
  }, [v1Records, v2Records])
  return {
    financialAddresses,
    loading: loading && !data,
    /** Undefined when a refetch fails but earlier data is still available. */
    error: data ? undefined : error,
    hasNoFinancialAddresses: !loading && !error && financialAddresses.length === 0,
    refetch,
    startPolling,
    stopPolling,
  }
}
