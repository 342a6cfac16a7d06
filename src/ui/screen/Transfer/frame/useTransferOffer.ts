import { type FlowFilter, useFlowProviders } from '@/money-management/transfer/flows/selectFlows'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useV1ExternalBankAccounts } from './useV1ExternalBankAccounts'

type Options = {
  token: CapabilityToken
  merchantCountry: string
  defaultCurrency: string
  isConversion: boolean
}

const conversions: FlowFilter = { only: ['v1.currency-conversion', 'v2.currency-conversion'] }

/** The accounts that money can be moved between, and the ways to do it. */
export function useTransferOffer({ isConversion }: Options) {
  const externalAccounts = useV1ExternalBankAccounts()
  const flows = useFlowProviders({ providers: [], flowFilter: isConversion ? conversions : undefined })
  return {
    flows,
    paymentMethods: externalAccounts.paymentMethods,
    loading: externalAccounts.loading,
    hasError: Boolean(externalAccounts.error),
  }
}
