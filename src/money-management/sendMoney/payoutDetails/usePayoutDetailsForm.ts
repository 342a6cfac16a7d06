/*
 * Holds the form of a payout and turns it into the details that are handed on. Once `ready` is
 * true, an effect fills the form a single time, from earlier details where they still fit and
 * otherwise from a default source. From then on the change handlers keep account, currencies,
 * method and network consistent: a change of currency on either side empties both amounts, while
 * other changes keep them and validate again. Submitting runs the resolver, checks that nothing is
 * missing and builds the result. No rate is fetched here; `estimatedRate` stays null until other
 * code writes it into the form.
 */
import { useIntl } from '@wisp/intl'
import { useEffect, useState } from 'react'
import { useForm, type UseFormReturn } from 'react-hook-form'
import { useLatest } from '@/utils/useLatest'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import { isStablecoinCurrency } from '../../stablecoins/stablecoins'
import type { PayoutDetails } from '../flow/PayoutDetails'
import type { RecipientNetwork } from '../networks/RecipientNetwork'
import {
  type PayoutSourceAccount,
  resolveInitialSourceCurrency,
  selectDefaultPayoutSource,
} from './defaultPayoutSource'
import { computeDestinationAmount, shouldPerformFX } from './payoutAmounts'
import {
  type PayoutDetailsContext,
  type PayoutDetailsFormValues,
  payoutDetailsResolver,
} from './payoutDetailsResolver'

/** Keeps its identity while its values change: read them with `useWatch` and `useFormState`. */
export type PayoutDetailsForm = UseFormReturn<PayoutDetailsFormValues, PayoutDetailsContext>

/**
 * `isNoPayoutMethodsError` recognises the error by this exact text, so it must be the whole
 * message, with nothing added.
 */
export const NO_PAYOUT_METHODS_ERROR = '[PayoutDetailsHeadless] Recipient has no payout methods'

export const isNoPayoutMethodsError = (error: unknown): boolean =>
  error instanceof Error && error.message === NO_PAYOUT_METHODS_ERROR

/**
 * What has a meaning only for one pair of currencies. It is spread last into a reset when a
 * currency changes, because 5_000 cents would otherwise be read as 5_000 yen.
 */
const nothingEntered = {
  amount: 0,
  destinationAmount: 0,
  lockedField: 'source',
  estimatedRate: null,
} as const

const defaultValues: PayoutDetailsFormValues = {
  financialAccountId: '',
  currency: 'usd',
  network: null,
  payoutMethodId: '',
  destinationCurrency: 'usd',
  ...nothingEntered,
}

/** A payout method receives its own currency, and while sending abroad is off the one that is sent. */
export function resolveDestinationCurrency(
  payoutMethod: OutboundDestination,
  fallbackCurrency: string,
  internationalSendEnabled: boolean,
  merchantDefaultCurrency: string | undefined,
): string {
  if (!internationalSendEnabled) return fallbackCurrency
  // A card takes the currency of the business and its own list is not read. A bank account takes
  // the first of its currencies. With neither, the fallback applies: a source in 'usd' then
  // arrives as 'usd'.
  const own = payoutMethod.card ? merchantDefaultCurrency : payoutMethod.bankAccount?.supportedCurrencies?.[0]
  return own ?? fallbackCurrency
}

type Options = Omit<PayoutDetailsContext, 'intl'> & {
  payoutMethods: readonly OutboundDestination[]
  /** The form is filled in once, when this is first true. */
  ready: boolean
  /**
   * Null means that there is no network for the method, and a payout without one is not submitted.
   */
  getNetwork: (payoutMethodId: string) => RecipientNetwork | null
  /** Preferred for the source. */
  merchantCurrency?: string | undefined
  initialFinancialAccountId?: string | undefined
  /** Entered before, and restored. */
  initialPayoutDetails?: PayoutDetails | null
  currencyAllowlist?: readonly string[] | undefined
  onSubmit: (details: PayoutDetails) => void
  /** Whether money may arrive in another currency. */
  internationalSendEnabled: boolean
  /** What cards receive. */
  merchantDefaultCurrency?: string | undefined
  /**
   * When absent, coins are off: they are left out of the default source, ignored by
   * `handleSourceChange` and refused on submit.
   */
  stablecoinPayoutsEnabled?: boolean
}

/** The form of a payout: from which account and currency, to which payout method, and how much. */
export function usePayoutDetailsForm(options: Options) {
  const { financialAccounts, payoutMethods, ready, getNetwork, getAmountLimits, getDestinationAmountLimits } =
    options
  const { internationalSendEnabled, merchantDefaultCurrency, stablecoinPayoutsEnabled = false } = options
  const intl = useIntl()
  // The context is passed anew on each render, so the resolver checks against the present accounts
  // and limits. The `onTouched` mode reacts to the user's input, but `setValue` does not validate
  // by default, which is why the code below calls `trigger` itself.
  const form: PayoutDetailsForm = useForm<PayoutDetailsFormValues, PayoutDetailsContext>({
    mode: 'onTouched',
    defaultValues,
    resolver: payoutDetailsResolver,
    context: { financialAccounts, getAmountLimits, getDestinationAmountLimits, intl },
  })
  const { getValues, reset, setValue, trigger } = form
  const isSourceCurrencyEnabled = (currency: string) =>
    stablecoinPayoutsEnabled || !isStablecoinCurrency(currency)

  const [initialized, setInitialized] = useState(false)
  // Going through `useLatest` keeps the options out of the effect's dependencies, and the effect
  // still reads the newest ones when `ready` turns true.
  const getLatestInitialValues = useLatest(() => getInitialValues(options, isSourceCurrencyEnabled))
  useEffect(() => {
    // After the first filling, new accounts or methods must not overwrite what the user has
    // entered.
    if (initialized || !ready) return
    const values = getLatestInitialValues.current()
    reset(values)
    // A restored amount may no longer fit the balance or the limits, so its error shows at once.
    // With 0 there is nothing to complain about yet.
    if (values.amount !== 0) void trigger('amount')
    // oxlint-disable-next-line react/set-state-in-effect
    setInitialized(true)
  }, [initialized, ready, getLatestInitialValues, reset, trigger])

  /** Another account or method may have another limit. */
  const validateAgain = () => {
    if (getValues('amount') !== 0) void trigger('amount')
  }

  return {
    form,
    initialized,
    isSourceCurrencyEnabled,
    handlePayoutMethodChange: (payoutMethodId: string) => {
      const method = payoutMethods.find(({ id }) => id === payoutMethodId)
      // An unknown id leaves the form as it was.
      if (!method) return
      const values = getValues()
      const network = getNetwork(payoutMethodId)
      const destinationCurrency = resolveDestinationCurrency(
        method,
        values.currency,
        internationalSendEnabled,
        merchantDefaultCurrency,
      )
      if (destinationCurrency !== values.destinationCurrency) {
        // One reset replaces all fields together, so no half-changed pair of currencies is seen.
        // `nothingEntered` has to come last to override the amounts in `values`.
        return reset({ ...values, payoutMethodId, network, destinationCurrency, ...nothingEntered })
      }
      // The arriving currency is the same, so the amounts stay. The new method must be in the form
      // before validation, since the resolver reads it from there.
      setValue('payoutMethodId', payoutMethodId)
      setValue('network', network)
      validateAgain()
    },
    handleSourceChange: (financialAccountId: string, currency: string) => {
      if (!isSourceCurrencyEnabled(currency)) return
      const values = getValues()
      if (currency !== values.currency) {
        // While sending abroad is on, the arriving currency belongs to the payout method and
        // stays. While it is off, it must follow the source, or the two sides would differ.
        const destinationCurrency = internationalSendEnabled ? values.destinationCurrency : currency
        return reset({ ...values, financialAccountId, currency, destinationCurrency, ...nothingEntered })
      }
      setValue('financialAccountId', financialAccountId)
      validateAgain()
    },
    handleSubmit: () =>
      form.handleSubmit((values) => {
        // A method chosen before its network was known has null in the form, so `getNetwork` is
        // asked once more.
        const network = values.network ?? getNetwork(values.payoutMethodId)
        const { financialAccountId, payoutMethodId, amount, currency } = values
        // The resolver reports no error while the account or the method is empty, so such a payout
        // gets this far and is stopped here, without a message.
        const isComplete = financialAccountId && payoutMethodId && amount && network
        if (!isComplete || !isSourceCurrencyEnabled(currency)) return
        options.onSubmit(toPayoutDetails({ ...values, network }, financialAccounts, payoutMethods))
      })(),
  }
}

function getInitialValues(
  options: Options,
  isSourceCurrencyEnabled: (currency: string) => boolean,
): PayoutDetailsFormValues {
  const { financialAccounts, payoutMethods, getNetwork, merchantCurrency, currencyAllowlist } = options
  // Removes coins that may not be sent, then accounts with nothing left: one that holds just
  // 'usdc' drops out while coins are off, and cannot become the default.
  const eligibleAccounts = financialAccounts
    .map((account) => ({
      ...account,
      balance: {
        available: account.balance.available.filter(({ currency }) => isSourceCurrencyEnabled(currency)),
      },
    }))
    .filter(({ balance }) => balance.available.length > 0)
  const fallback = selectDefaultPayoutSource({
    financialAccounts: eligibleAccounts,
    payoutMethods,
    merchantCurrency,
    initialFinancialAccountId: options.initialFinancialAccountId,
    currencyAllowlist,
    getNetwork,
  })

  const earlier = options.initialPayoutDetails
  // Earlier details in a currency that may not be sent are dropped as a whole, together with their
  // account and method.
  const restored = earlier && isSourceCurrencyEnabled(earlier.amount.currency) ? earlier : undefined
  const findMethod = (wanted: string | undefined) => payoutMethods.find(({ id }) => id === wanted)
  // Searched among all accounts and not just the eligible ones, so an earlier choice stands even
  // where the default would skip it.
  const restoredAccount = financialAccounts.find(({ id }) => id === restored?.financialAccountId)
  const restoredMethod = findMethod(restored?.payoutMethodId)
  const payoutMethod = restoredMethod ?? findMethod(fallback.payoutMethodId)
  const payoutMethodId = payoutMethod?.id ?? ''
  const currency = resolveInitialSourceCurrency({
    defaultCurrency: fallback.currency,
    initialCurrency: restored?.amount.currency,
    hasInitialPayoutMethod: restoredMethod !== undefined,
    initialFinancialAccount: restoredAccount,
    payoutMethod,
    merchantCurrency,
    currencyAllowlist,
  })
  const destinationCurrency = payoutMethod
    ? resolveDestinationCurrency(
        payoutMethod,
        currency,
        options.internationalSendEnabled,
        options.merchantDefaultCurrency,
      )
    : currency
  // When the earlier payout method is gone, the currencies may be others, in which the figures mean something else.
  const arriving =
    restored?.destinationAmount?.currency === destinationCurrency ? restored.destinationAmount : undefined
  // An earlier amount survives only in its own currency: 300 in 'gbp' becomes 0 when the source is
  // now 'usd'. The lock is kept only along with an arriving amount, since an empty locked side
  // gives nothing to derive the other from. The earlier rate is not reused.
  return {
    financialAccountId: restoredAccount?.id ?? fallback.financialAccountId,
    currency,
    payoutMethodId,
    network: getNetwork(payoutMethodId),
    amount: restored?.amount.currency === currency ? restored.amount.value : 0,
    destinationCurrency,
    destinationAmount: arriving?.value ?? 0,
    lockedField: (arriving && restored?.lockedField) ?? 'source',
    estimatedRate: null,
  }
}

/**
 * Looks the account and method up again by id, because the form holds nothing but their ids. The
 * caller has already made sure of a network.
 */
function toPayoutDetails(
  values: PayoutDetailsFormValues & { network: string },
  financialAccounts: readonly PayoutSourceAccount[],
  payoutMethods: readonly OutboundDestination[],
): PayoutDetails {
  const { financialAccountId, payoutMethodId, network, amount, currency, destinationCurrency } = values
  const { lockedField, estimatedRate } = values
  const displayName = financialAccounts.find(({ id }) => id === financialAccountId)?.displayName
  // Dollars and dollar coins are worth the same. There is no rate, and only one amount to type.
  const destinationAmount = shouldPerformFX(currency, destinationCurrency)
    ? values.destinationAmount
    : (computeDestinationAmount(amount, currency, destinationCurrency, 1) ?? 0)
  // The second amount and the lock are left out when both currencies are equal. From 'usdc' to
  // 'usd' they are present, 2_500_000 giving 250, but a null rate is omitted. A method no longer
  // in the list is handed on as null.
  return {
    amount: { value: amount, currency },
    ...(destinationCurrency !== currency && {
      destinationAmount: { value: destinationAmount, currency: destinationCurrency },
      ...(estimatedRate !== null && { estimatedRate }),
      lockedField,
    }),
    financialAccountId,
    payoutMethodId,
    network,
    ...(displayName && { financialAccountDisplayName: displayName }),
    payoutMethod: payoutMethods.find(({ id }) => id === payoutMethodId) ?? null,
  }
}
