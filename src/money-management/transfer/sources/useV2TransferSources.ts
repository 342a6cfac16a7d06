/*
 * Combines two queries, payout methods and financial accounts, into one list of transfer
 * endpoints. Both use the same token or are skipped together, and their loading and error states
 * are merged into one.
 */
import { useIntl } from '@wisp/intl'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../../core/flags'
import useListPayoutMethodsQuery from '../../payouts/settings/useListPayoutMethodsQuery'
import { buildFinancialAccounts, buildPayoutMethods } from '../../transferSources/buildTransferSources'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import useListFinancialAccountsQuery from '../../transferSources/useListFinancialAccountsQuery'

/**
 * The currency must be named even when it is still unknown, so a caller cannot forget it by
 * accident.
 */
type Options = { skip: true } | { token: CapabilityToken; defaultCurrency: string | undefined }

const component = 'useV2TransferSources'

const transferAccountTypes = [
  'storage',
  'payments',
  'accrued_fees',
  'multiprocessor_settlement',
  'credit',
  'savings',
] as const

/** The business's bank accounts, then the currencies of its financial accounts. */
export function useV2TransferSources(options: Options) {
  const intl = useIntl()
  const isFiltered = useFlag('mmc_enable_financial_account_types_filter')
  const { token, defaultCurrency } = 'token' in options ? options : {}
  const request = token ? { token, component } : { skip: true, component }
  const methods = useListPayoutMethodsQuery(request)
  // With the flag off no types are sent and the request is left unfiltered.
  const accounts = useListFinancialAccountsQuery({
    ...request,
    variables: isFiltered ? { types: [...transferAccountTypes] } : {},
  })
  const usableMethods = methods.data?.v2ListPayoutMethods?.data.filter(({ archived }) => !archived)
  // The queries need only the token, but the list also waits for the default currency, which
  // buildPayoutMethods requires. Until then it is empty even if loading is false.
  const sources: TransferEndpoint[] =
    token && defaultCurrency
      ? [
          ...buildPayoutMethods(intl, usableMethods, defaultCurrency),
          ...buildFinancialAccounts(intl, accounts.data?.v2ListFinancialAccounts?.data),
        ]
      : []
  // Loading lasts until both queries are done. If both fail, the payout methods' error hides the
  // other.
  return {
    sources,
    loading: methods.loading || accounts.loading,
    error: methods.error ?? accounts.error,
  }
}
