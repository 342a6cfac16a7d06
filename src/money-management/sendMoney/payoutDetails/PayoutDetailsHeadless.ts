/*
 * Loads the source accounts, the recipient and the recipient's payout methods, feeds them to the
 * payout details form and passes the outcome to a render function as loading, error or success.
 * `useFormData` merges the requests into filtered lists with a single error, and
 * `useNetworkOptions` turns a payout method into its networks, the first of which also decides the
 * amount limits. The status follows `details.initialized` rather than the requests, so a request
 * can change it only while the form is not initialized. Two small hooks keep warnings and the
 * event for a missing source from repeating.
 */
import { useIntl } from '@wisp/intl'
import { type ReactNode, useEffect, useMemo, useRef } from 'react'
import type { ReportsFns } from '@/observability/sinks'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { resolveFinancialAccountLabel } from '../../accounts/resolveFinancialAccountLabel'
import { isFirstLoad } from '../../core/isFirstLoad'
import { useAnalytics, useMetrics, useReports } from '../../core/scopedObservability'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import { getRecipientFromAccountOrId } from '../../recipients/recipientFromAccount'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import useListFinancialAccountsQuery from '../../transferSources/useListFinancialAccountsQuery'
import type { PayoutDetails } from '../flow/PayoutDetails'
import { useSendMoneyFlowContext } from '../flow/SendMoneyFlowContext'
import { isNetwork, type RecipientNetwork } from '../networks/RecipientNetwork'
import { usePayoutMethodNetworkLookup } from '../networks/usePayoutMethodNetworkLookup'
import { usePayoutNetworkEligibility } from '../networks/usePayoutNetworkEligibility'
import useRetrieveAccountQuery from '../networks/useRetrieveAccountQuery'
import {
  sendMoneyFlowAnalyticsEvents,
  sendMoneyFlowMetricsEvents,
} from '../selectRecipient/sendMoneyFlowEvents'
import { getAmountLimits, getDestinationAmountLimits } from './amountLimits'
import type { PayoutSourceAccount } from './defaultPayoutSource'
import type { InternationalSendConfig } from './InternationalSendConfig'
import useListRecipientPayoutMethodsQuery from './useListRecipientPayoutMethodsQuery'
import { NO_PAYOUT_METHODS_ERROR, type PayoutDetailsForm, usePayoutDetailsForm } from './usePayoutDetailsForm'
import { type PayoutFxState, usePayoutFx } from './usePayoutFx'

const component = 'PayoutDetailsHeadless'
const sourceTypes = ['storage', 'payments'] as const
/**
 * Created once, so the same object is passed on at every render.
 */
const noPayoutMethods = new Error(NO_PAYOUT_METHODS_ERROR)

type Options = {
  /** Narrowed to `Query_v2ListFinancialAccounts` and `Query_v2RoutingRetrieveAccount`. */
  token: CapabilityToken
  recipientToken: CapabilityToken
  recipientId: string
  /** `fetchRates` must keep its identity. */
  features: { stablecoinPayouts: { enabled: boolean }; internationalSend: InternationalSendConfig }
  onSubmitPayoutDetails: (details: PayoutDetails) => void
  /** The business's own currency, preferred for the source. */
  merchantCurrency?: string
  /**
   * Matched exactly against lower-case codes. Leaving it out adds no limit in
   * `isSourceCurrencyEnabled`; an empty list disables every currency there.
   */
  currencyAllowlist?: readonly string[]
  /** Waits for the current payout methods instead of starting with the cached ones. */
  refreshPayoutMethods?: boolean
}

export type PayoutDetailsState =
  | { status: 'loading' }
  | { status: 'error'; error: unknown; onRetry: () => void }
  | {
      status: 'success'
      form: PayoutDetailsForm
      payoutFx: PayoutFxState | undefined
      recipient: RecipientSummary
      /** The accounts that hold money, or could. Some of their currencies may not be enabled. */
      financialAccounts: readonly PayoutSourceAccount[]
      /** Whether any of them has a currency that is enabled. */
      hasSource: boolean
      isSourceCurrencyEnabled: (currency: string) => boolean
      onSourceChange: (financialAccountId: string, currency: string) => void
      payoutMethods: readonly OutboundDestination[]
      onPayoutMethodChange: (payoutMethodId: string) => void
      /** The networks to choose from for a payout method. */
      getNetworkOptions: (payoutMethodId: string) => RecipientNetwork[]
      onSubmitForm: () => void
    }

type Props = Options & { children: (result: PayoutDetailsState) => ReactNode }

/** Asks how much to send to a recipient, from where, and how. */
export const PayoutDetailsHeadless = ({ children, ...options }: Props) => children(usePayoutDetails(options))

function usePayoutDetails({
  recipientId,
  features,
  onSubmitPayoutDetails,
  merchantCurrency,
  currencyAllowlist,
  ...access
}: Options): PayoutDetailsState {
  const { internationalSend } = features
  const { payoutDetails, initialFinancialAccountId } = useSendMoneyFlowContext('payout-details')
  const reportWarning = useReportWarningOnce()
  const data = useFormData({ recipientId, ...access })
  const { financialAccounts, payoutMethods, account } = data
  const getNetworkOptions = useNetworkOptions(data, internationalSend)
  // The first option stands for the payout method both in the form and in the source limits, so
  // the two work with the same network. Null when the method has none.
  const getNetwork = (payoutMethodId: string) => getNetworkOptions(payoutMethodId)[0] ?? null

  const payout = {
    recipientCountry: account?.legal_entity_data?.country,
    internationalSend,
    reportWarning,
  }
  const details = usePayoutDetailsForm({
    financialAccounts,
    payoutMethods,
    ready: data.isReady,
    getNetwork,
    merchantCurrency,
    getAmountLimits: (payoutMethodId, sourceCurrency) =>
      getAmountLimits({
        ...payout,
        payoutMethodId,
        sourceCurrency,
        supportedPayoutMethods: payoutMethods,
        getNetwork,
      }),
    getDestinationAmountLimits: (sourceCurrency, destinationCurrency) =>
      getDestinationAmountLimits({ ...payout, sourceCurrency, destinationCurrency }),
    initialFinancialAccountId,
    initialPayoutDetails: payoutDetails,
    currencyAllowlist,
    onSubmit: onSubmitPayoutDetails,
    internationalSendEnabled: internationalSend.enabled,
    merchantDefaultCurrency: internationalSend.enabled
      ? internationalSend.merchantDefaultCurrency
      : undefined,
    stablecoinPayoutsEnabled: features.stablecoinPayouts.enabled,
  })
  // `usePayoutFx` is called even without `fetchRates`, because hooks must run in the same order at
  // every render. In that case its result is left out of the state below.
  const fetchRates = internationalSend.enabled ? internationalSend.fetchRates : undefined
  const payoutFx = usePayoutFx({ form: details.form, fetchRates })

  const isSourceCurrencyEnabled = (currency: string) =>
    details.isSourceCurrencyEnabled(currency) && (currencyAllowlist?.includes(currency) ?? true)
  // The amount does not matter: an account with a usd balance of 0 still counts as a source if usd
  // is enabled.
  const hasSource = financialAccounts.some(({ balance }) =>
    balance.available.some(({ currency }) => isSourceCurrencyEnabled(currency)),
  )
  // Before the form is initialized the accounts may simply not have arrived, and an empty list
  // looks the same as having no source.
  useReportMissingSource(details.initialized && !hasSource)

  // Once the form is there, a later failure must not take away what was typed.
  if (!details.initialized) {
    return data.error ? { status: 'error', error: data.error, onRetry: data.retry } : { status: 'loading' }
  }
  return {
    status: 'success',
    form: details.form,
    payoutFx: fetchRates && payoutFx,
    recipient: getRecipientFromAccountOrId(account, recipientId),
    financialAccounts,
    hasSource,
    isSourceCurrencyEnabled,
    onSourceChange: details.handleSourceChange,
    payoutMethods,
    onPayoutMethodChange: details.handlePayoutMethodChange,
    getNetworkOptions,
    onSubmitForm: () => void details.handleSubmit(),
  }
}

function useFormData({
  token,
  recipientToken,
  recipientId,
  refreshPayoutMethods,
}: Pick<Options, 'token' | 'recipientToken' | 'recipientId' | 'refreshPayoutMethods'>) {
  const intl = useIntl()
  const notifyOnNetworkStatusChange = true
  const accounts = useListFinancialAccountsQuery({
    token,
    variables: { types: [...sourceTypes] },
    component,
    notifyOnNetworkStatusChange,
  })
  const recipient = useRetrieveAccountQuery({
    token,
    variables: { account_id: recipientId },
    component,
    notifyOnNetworkStatusChange,
  })
  // No recipient id is passed, just the recipient's token. Spreading `undefined` or `false` adds
  // no key, so without the option no fetch policy is handed over at all.
  const methods = useListRecipientPayoutMethodsQuery({
    token: recipientToken,
    component,
    notifyOnNetworkStatusChange,
    ...(refreshPayoutMethods && { fetchPolicy: 'network-only' }),
  })
  const accountRecords = accounts.data?.v2ListFinancialAccounts?.data
  // Only open accounts remain. Currencies are put in lower case because later steps compare them
  // exactly: 'USD' becomes 'usd' and then matches an allowlist entry 'usd'. An account without a
  // balance is kept, with an empty list. The memo keeps the list's identity until the records or
  // `intl` change.
  const financialAccounts = useMemo(
    () =>
      (accountRecords ?? [])
        .filter(({ status }) => status === 'open')
        .map(({ id, type, displayName, balance }): PayoutSourceAccount => ({
          id,
          displayName: resolveFinancialAccountLabel({ intl, displayName, accountType: type }),
          balance: {
            available: (balance?.available ?? []).map(({ value }) => ({
              currency: value.currency.toLowerCase(),
              value: value.value,
            })),
          },
        })),
    [accountRecords, intl],
  )
  const methodRecords = methods.data?.v2ListPayoutMethods?.data
  // A method without a `usageStatus` is kept; it takes an explicit 'invalid' for payments, or
  // being archived, to remove it.
  const payoutMethods = useMemo(
    () =>
      (methodRecords ?? []).filter(
        ({ archived, usageStatus }) => !archived && usageStatus?.payments !== 'invalid',
      ),
    [methodRecords],
  )

  const requests = [accounts, recipient, methods]
  const isLoading = isFirstLoad(accounts) || recipient.loading || methods.loading
  // `methodRecords` is undefined when no list came, which is not the same as an empty one. A list
  // of nothing but archived methods does count as empty, because the filtered list is measured.
  const hasNoMethods = !isLoading && methodRecords !== undefined && payoutMethods.length === 0
  // A request's own error goes before the lack of payout methods, and among several errors the
  // first in the order of `requests` wins.
  const failure = requests.find(({ error }) => error)?.error ?? (hasNoMethods ? noPayoutMethods : undefined)
  // A failure is held back until loading is over, so `isReady` and `error` are both unset in the
  // meantime.
  const error = isLoading ? undefined : failure
  return {
    financialAccounts,
    payoutMethods,
    payoutMethodsData: methods.data,
    accountData: recipient.data,
    account: recipient.data?.v2RetrieveAccount,
    isReady: !isLoading && !error,
    error,
    // All the requests are repeated, even those that succeeded. Rejections are caught so that they
    // do not go unhandled; the state reads failures from each request's `error`.
    retry: () => requests.forEach(({ refetch }) => void refetch().catch(() => {})),
  }
}

/** While sending abroad is off, a bank transfer is the only way. */
function useNetworkOptions(
  { accountData, payoutMethodsData, payoutMethods, account }: ReturnType<typeof useFormData>,
  internationalSend: InternationalSendConfig,
): (payoutMethodId: string) => RecipientNetwork[] {
  // Both lookups are set up whatever the setting, since hooks may not be called conditionally; the
  // returned function chooses between them.
  const { getEligibleNetworks } = usePayoutNetworkEligibility({
    internationalSend,
    accountData,
    payoutMethodsData,
    payoutMethods,
  })
  const { getPayoutMethodNetworks } = usePayoutMethodNetworkLookup({
    payoutMethodsData,
    accountData,
    recipientFeatures: account?.configuration?.recipient_data?.features,
  })
  return (payoutMethodId) => {
    if (internationalSend.enabled) return getEligibleNetworks(payoutMethodId)
    const bankNetworks: string[] = getPayoutMethodNetworks(payoutMethodId)
    return bankNetworks.filter(isNetwork)
  }
}

/** The limits are looked up at every key press. */
function useReportWarningOnce(): ReportsFns['warning'] {
  const { warning } = useReports()
  const reported = useRef(new Set<string>())
  return (message, options) => {
    // The extras are part of the key: the same message for 'usd' and then for 'eur' is sent twice,
    // but a second time for 'usd' is not. Other options play no part in the comparison.
    const key = JSON.stringify([message, options?.extras])
    if (reported.current.has(key)) return
    reported.current.add(key)
    warning(message, options)
  }
}

function useReportMissingSource(isMissing: boolean): void {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const isReported = useRef(false)
  useEffect(() => {
    if (!isMissing || isReported.current) return
    // Not reset while the component is mounted, so a source that appears and vanishes again causes
    // no second event.
    isReported.current = true
    analytics.action(sendMoneyFlowAnalyticsEvents.payout_details.events.no_valid_sources)
    metrics.increment(sendMoneyFlowMetricsEvents.payout_details.events.no_valid_sources)
  }, [isMissing, analytics, metrics])
}
