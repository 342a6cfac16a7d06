/*
 * Looks up an account's financial addresses and gives its render function a filter that picks the
 * returning currencies out of a selection. A flag decides which of two response shapes is
 * requested, and both are then read as pairs of status and currency.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../../core/flags'
import useListExistingFinancialAddressCurrenciesQuery from './operations/useListExistingFinancialAddressCurrenciesQuery'

type Selection = { selectedCurrencies: readonly string[]; enabledCurrencies: readonly string[] }

type Props = {
  token: CapabilityToken
  financialAccountId: string
  skip: boolean
  children: (result: {
    isLoading: boolean
    getReturningCurrencies: (selection: Selection) => string[]
  }) => ReactNode
}

/** Finds the currencies that an account no longer holds but still has an active address for. A failed lookup finds none. */
export function PreviouslyAddedCurrenciesHeadless({ token, financialAccountId, skip, children }: Props) {
  const isV2 = useFlag('financial_address_v2_tillbook')
  // Without a token for both queries the lookup is skipped, and the filter finds nothing.
  const listToken = checkPermissions(token, {
    Query_v2ListFinancialAddresses: true,
    Query_v2ListFinancialAddressesV2: true,
  })
  const { data, loading } = useListExistingFinancialAddressCurrenciesQuery(
    listToken && !skip
      ? {
          token: listToken,
          variables: { financialAccountId, useFinancialAddressV2Shape: isV2 },
          component: 'PreviouslyAddedCurrenciesHeadless',
        }
      : { skip: true },
  )
  // A crypto wallet has no bank account to take a currency from, so it counts as `usdc`.
  const addresses = isV2
    ? data?.v2FinancialAddresses?.data.map(({ status, type, bankAccount }) => ({
        status,
        currency: type === 'crypto_wallet' ? 'usdc' : bankAccount?.currency,
      }))
    : data?.legacyFinancialAddresses?.data
  // Undefined addresses make this falsy, so nothing counts as returning. Currencies are compared
  // as spelled.
  const hasActiveAddress = (wanted: string) =>
    addresses?.some(({ status, currency }) => status === 'active' && currency === wanted)

  // A reload that still has earlier data does not count as loading.
  return children({
    isLoading: loading && !data,
    getReturningCurrencies: ({ selectedCurrencies, enabledCurrencies }) =>
      selectedCurrencies.filter(
        (currency) => !enabledCurrencies.includes(currency) && hasActiveAddress(currency),
      ),
  })
}
