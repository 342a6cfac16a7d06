/*
 * Gathers the accounts and balances for a transfer and the flows that can move money between them.
 * Three lists supply the payment methods, while the payout settings and the convertible balances
 * only shape which flows apply and which failures count. The result folds five requests into one
 * loading and one error state for the layout.
 */
import {
  getValidSources,
  useFlowProviders,
  useRetrieveAvailableBalancesForCurrencyConversion,
  useV1BalanceTransferSources,
  useV1CurrencyConversionProvider,
  useV1PayoutProvider,
  useV1V2BalanceTransferProvider,
  useV2CurrencyConversionProvider,
  useV2FinancialAccountTransferProvider,
  useV2OutboundTransferProvider,
  useV2TransferSources,
  useV2V1BalanceTransferProvider,
} from '@/money-management'
import type { FlowFilter } from '@/money-management/transfer/flows/selectFlows'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useConversionRights } from '@/ui/records/balance/useConversionRights'
import usePayoutSettingsQuery from '@/ui/records/payout/usePayoutSettingsQuery'
import { useV1ExternalBankAccounts } from './useV1ExternalBankAccounts'

type Options = {
  token: CapabilityToken
  merchantCountry: string
  defaultCurrency: string
  isConversion: boolean
}

/**
 * Limits the offer to the two conversion flows when the user came to convert.
 */
const conversions: FlowFilter = { only: ['v1.currency-conversion', 'v2.currency-conversion'] }

/** The accounts that money can be moved between, and the ways to do it. */
export function useTransferOffer({ token, merchantCountry, defaultCurrency, isConversion }: Options) {
  const gateway = useV2TransferSources({ token, defaultCurrency })
  const balances = useV1BalanceTransferSources({ token })
  const external = useV1ExternalBankAccounts()
  const settings = usePayoutSettingsQuery({ component: 'TransferFlowLayout' })
  const convertible = useRetrieveAvailableBalancesForCurrencyConversion()

  // Used twice: for the filter below and for the v2 conversion provider. Both must see the same
  // value, or a flow could be offered for an account that the list leaves out.
  const hasPaymentsAccounts = useHasFeatureFlag('vellast_fa_enable_private_preview')
  // Without the preview, the payments account is the payments balance, which would be offered twice.
  const accounts = hasPaymentsAccounts
    ? gateway.sources
    : gateway.sources.filter(
        (endpoint) => endpoint.type !== 'financial-account' || endpoint.financialAccount.type !== 'payments',
      )

  const conversionRights = useConversionRights(token)
  // These are hooks, so each must be called on every render and in this order. A plain conversion
  // is therefore narrowed by `flowFilter` afterwards, not by skipping providers. While the payout
  // settings are missing, manual payouts count as off.
  const flows = useFlowProviders({
    providers: [
      useV2FinancialAccountTransferProvider({ token }),
      useV2OutboundTransferProvider({ token, merchantCountry }),
      useV1V2BalanceTransferProvider({ token }),
      useV2V1BalanceTransferProvider({ token }),
      useV1PayoutProvider({
        token,
        defaultCurrency,
        isMerchantOnManualPayouts: settings.data?.ajaxSettingsPayouts?.onManualPayouts ?? false,
        bankAccountsForCurrencyCheck: external.bankAccountsForCurrencyCheck,
        bankAccountsLoading: external.loading,
        enableV2BankAccounts: false,
        isPlexaContext: false,
        isMCAUser: false,
      }),
      useV1CurrencyConversionProvider(conversionRights),
      useV2CurrencyConversionProvider({
        ...conversionRights,
        hasVellastPaymentsFaPrivatePreview: hasPaymentsAccounts,
      }),
    ],
    flowFilter: isConversion ? conversions : undefined,
  })
  // An error in one of these three fails the whole offer. The settings and the convertible
  // balances are left out because their errors matter only in some cases.
  const lists = [gateway, balances, external]
  const paymentMethods = [...accounts, ...balances.sources, ...external.paymentMethods]
  // Without the setting, payouts are left out. If nothing else is on offer, that must not read as having no accounts.
  const lacksPayouts = Boolean(settings.error) && getValidSources(flows, paymentMethods).length === 0
  // Loading lasts until all five requests are done. When converting, a failed convertible request
  // is an error and failed settings are ignored. Otherwise it is the reverse, and failed settings
  // count only if no valid source is left. For example, with just a payments balance and settings
  // that answer 500, the flow reports an error; with another usable source it opens without
  // payouts.
  return {
    flows,
    paymentMethods,
    loading: lists.some(({ loading }) => loading) || settings.loading || convertible.loading,
    hasError: lists.some(({ error }) => error) || (isConversion ? convertible.hasError : lacksPayouts),
  }
}
