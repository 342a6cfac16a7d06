/*
 * Computes everything a conversion form shows and leaves the rendering to `children`. The typed
 * side comes from the flow context, the quote derives the other side, and the resulting source
 * amount drives the fee estimate, the total and the limits. All of this is recalculated on each
 * render, so a new quote or fee takes effect without being copied into state. Edits write the
 * amounts back to the flow, and `onNext` stores the complete price before moving on.
 */
import { message, useIntl } from '@wisp/intl'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useDebouncedText } from '@/utils/useDebouncedText'
import { useRetrieveAvailableBalancesForCurrencyConversion } from '../../currencyConversion/availability/useRetrieveAvailableBalancesForCurrencyConversion'
import { useIsFeeInclusive } from '../../currencyConversion/flow/useIsFeeInclusive'
import {
  calculateTotalAmount,
  resolveConversionFeeAndTax,
  sumTaxAmount,
} from '../../currencyConversion/price/conversionAmounts'
import { type FxQuote, isFxQuoteForPair } from '../../currencyConversion/price/FxQuote'
import { isMissingFee } from '../../currencyConversion/price/isMissingFee'
import {
  useCurrencyConversionFeeEstimate,
  V1_CURRENCY_CONVERSION_PRODUCT_FEATURE,
  V2_CURRENCY_CONVERSION_PRODUCT_FEATURE,
} from '../../currencyConversion/price/useCurrencyConversionFeeEstimate'
import { useFxQuote } from '../../currencyConversion/price/useFxQuote'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { EnteredAmount } from '../state/TransferFlowContext'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import { describeConversionLimit, describeMissingAmount } from './conversionLimits'
import { applyQuote, type ConversionValues } from './conversionValues'

const quoteFailed = message({
  id: 'money_management_common.currency_conversion.input.quote_failed',
  defaultMessage: 'The exchange rate could not be loaded.',
})
const feeFailed = message({
  id: 'money_management_common.currency_conversion.input.fee_failed',
  defaultMessage: 'The foreign exchange fee could not be loaded.',
})

export type CurrencyConversionInputResult = {
  source: TransferEndpoint | null | undefined
  values: Pick<ConversionValues, 'amount' | 'destinationAmount'>
  /**
   * Undefined until there is a quote for the current pair with a rate above zero.
   */
  fxQuote: FxQuote | undefined
  fxLoading: boolean
  validationErrorMessage: string | undefined
  /** Set after the exchange rate or the fee could not be loaded. */
  retry: (() => void) | undefined
  /**
   * Also true while nothing has been entered, when there may be no message to show.
   */
  isFormInvalid: boolean
  feeWithoutTax: number | undefined
  taxAmount: { value: number; currency: string } | undefined
  isFeeInclusive: boolean
  /**
   * True from the first keystroke, before the debounced request has started.
   */
  isFeeEstimatePending: boolean
  onSourceAmountChange: (value: number) => void
  onDestinationAmountChange: (value: number | null) => void
  onNext: () => void
}

type Props = {
  merchantCountry: string
  /** For the fee estimate. Without it, the fee comes from the exchange rate's basis points. */
  token: CapabilityToken | null | undefined
  /** Whether the step is on top. Returning from the review fetches a new exchange rate: the last may have expired. */
  isFocused: boolean
  onNext: () => void
  children: (result: CurrencyConversionInputResult) => ReactNode
}

const FEE_DELAY_MS = 300

/**
 * Prices a conversion while its amount is typed on either side. The price is stored only by `onNext`, so that nothing
 * arrives later beneath the review.
 */
export function CurrencyConversionInputHeadless({
  merchantCountry,
  token,
  isFocused,
  onNext,
  children,
}: Props) {
  const intl = useIntl()
  const flow = useTransferFlowContext('input')
  const { source, destination, activeFlow, lastEditedField } = flow
  // Keeps the form from asking for an amount before the user has typed anything.
  const [hasEdited, setHasEdited] = useState(false)
  const isV2 = activeFlow?.flow === 'v2.currency-conversion'
  const sourceCurrency = source?.currency ?? ''
  const destinationCurrency = destination?.currency ?? ''
  const { balances } = useRetrieveAvailableBalancesForCurrencyConversion()
  const isFeeInclusive = useIsFeeInclusive(source)

  const latest = useFxQuote({ sourceCurrency, destinationCurrency, isV2 })
  // After a change of currency, the last quote may still be for the previous pair and must not
  // price the new one.
  const isForPair = isFxQuoteForPair(latest.fxQuote, sourceCurrency, destinationCurrency)
  // A missing or unreadable rate becomes NaN, which fails this comparison just as zero does.
  const hasRate = Number(latest.fxQuote?.baseRate) > 0
  const fxQuote = isForPair && hasRate ? latest.fxQuote : undefined
  // A quote for this pair without a usable rate counts as failed, since waiting would not help.
  // One for another pair does not, because the right one may still be on its way.
  const hasQuoteFailed = latest.status === 'error' || (isForPair && !hasRate)
  useRefetchOnReturn(isFocused, latest.refreshFxQuote)

  // Currencies come from the endpoints rather than the stored amounts, so they match the pair
  // being quoted.
  const entered: ConversionValues = {
    lastEditedField,
    amount: { ...flow.amount, currency: sourceCurrency },
    destinationAmount: { value: flow.destinationAmount?.value, currency: destinationCurrency },
  }
  const { amount, destinationAmount } = applyQuote(entered, fxQuote)

  const estimate = useSettledFeeEstimate({
    token,
    amount,
    country: merchantCountry,
    pricingCurrency: fxQuote?.pricingCurrency ?? undefined,
    productFeature: isV2 ? V2_CURRENCY_CONVERSION_PRODUCT_FEATURE : V1_CURRENCY_CONVERSION_PRODUCT_FEATURE,
  })
  const { currencyConversionFee } = estimate
  // Takes the fee estimate where there is one, and otherwise the basis points of the quote.
  const price = resolveConversionFeeAndTax({ currencyConversionFee, targetAmount: amount.value, fxQuote })
  const taxAmount = sumTaxAmount(currencyConversionFee?.taxes)

  // Only the typed side decides whether an amount is missing; the other may simply be waiting for
  // a rate.
  const typed = lastEditedField === 'source' ? amount : destinationAmount
  const describeProblem = (): string | undefined => {
    // Zero counts as missing too.
    if (!typed.value) return hasEdited ? describeMissingAmount(intl) : undefined
    // The other side is unknown until the exchange rate has arrived.
    if (!source || typeof amount.value !== 'number') return undefined
    // Limits apply to the source amount and to what leaves the balance: 19,950 plus a fee of 60
    // makes 20,010. If the fee is already included, the total is the amount itself.
    const total = calculateTotalAmount({ sourceAmount: amount.value, fee: price.totalFee })
    return describeConversionLimit(intl, {
      balances,
      source,
      destinationCurrency,
      amount: amount.value,
      total: isFeeInclusive ? amount.value : total,
    })
  }
  const problem = describeProblem()

  // The quote comes first, because without it there is no price at all. A failure also replaces
  // any message about the amount.
  const getFailure = () => {
    if (hasQuoteFailed) return { text: quoteFailed, retry: () => void latest.refreshFxQuote() }
    // The exchange rate's basis points contain no tax.
    if (estimate.hasFailed) return { text: feeFailed, retry: estimate.retry }
    return undefined
  }
  const failure = getFailure()

  // Stores both sides together, so the flow never pairs a new amount with the old counterpart.
  // Typing 1,800 to receive at a rate of 0.9 also sets the source to 2,000.
  const edit = (field: ConversionValues['lastEditedField'], value: number | null) => {
    setHasEdited(true)
    // Replaces the value but keeps the currency of the side.
    const change = (side: EnteredAmount): EnteredAmount => ({ ...side, value })
    const changed = applyQuote(
      field === 'source'
        ? { lastEditedField: field, amount: change(amount), destinationAmount }
        : { lastEditedField: field, amount, destinationAmount: change(destinationAmount) },
      fxQuote,
    )
    flow.setLastEditedField(field)
    flow.setAmountValue(changed.amount.value)
    flow.setDestinationAmountValue(changed.destinationAmount.value)
  }

  return children({
    source,
    values: { amount, destinationAmount },
    fxQuote,
    fxLoading: latest.status === 'loading',
    validationErrorMessage: failure ? intl.formatMessage(failure.text) : problem,
    retry: failure?.retry,
    isFormInvalid: failure !== undefined || !typed.value || problem !== undefined,
    feeWithoutTax: price.feeAmount,
    taxAmount,
    isFeeInclusive,
    isFeeEstimatePending: estimate.isPending,
    onSourceAmountChange: (value) => edit('source', value),
    onDestinationAmountChange: (value) => edit('destination', value),
    onNext: () => {
      const { feeAmount, totalFee } = price
      // Without a full price, nothing is stored and the review does not open. The fees are
      // compared with undefined because a fee of 0 is valid.
      if (!fxQuote || feeAmount === undefined || totalFee === undefined) return
      flow.setFxQuote(fxQuote)
      // Written again because the quote may have changed since the last edit, and with it the
      // derived side.
      flow.setAmountValue(amount.value)
      flow.setDestinationAmountValue(destinationAmount.value)
      flow.setCurrencyConversionFee({ fee: totalFee, feeWithoutTax: feeAmount, taxAmount })
      // Must come last, so that the review finds the price already stored.
      onNext()
    },
  })
}

/**
 * Refetches only when focus returns. The ref starts as false, so the first render does not fetch a
 * second time, and neither does a new `refetch` function while the step stays on top.
 */
function useRefetchOnReturn(isFocused: boolean, refetch: () => Promise<void>): void {
  const wasCovered = useRef(false)
  useEffect(() => {
    if (isFocused && wasCovered.current) void refetch()
    // Updated after the check, which needs the state from before this change.
    wasCovered.current = !isFocused
  }, [isFocused, refetch])
}

/**
 * The component name is filled in by the hook below.
 */
type EstimateOptions = Omit<Parameters<typeof useCurrencyConversionFeeEstimate>[0], 'componentName'>

/** Waits until the amount has settled: typing "100" must not ask three times. */
function useSettledFeeEstimate({ amount, ...options }: EstimateOptions) {
  // Compared as text, so an unknown amount is an empty string; it is then sent on as 0.
  const settled = useDebouncedText(String(amount.value ?? ''), FEE_DELAY_MS)
  // The previous estimate stays visible while a new one loads, so callers have to look at
  // `isPending` to know whether it fits the amount.
  const { currencyConversionFee, loading, error, refetch } = useCurrencyConversionFeeEstimate({
    ...options,
    amount: { ...amount, value: Number(settled) },
    componentName: 'CurrencyConversionInputHeadless',
    keepPreviousWhileLoading: true,
  })
  return {
    currencyConversionFee,
    isPending: loading || settled !== String(amount.value ?? ''),
    // A currency without a price costs what the exchange rate says.
    hasFailed: error !== undefined && !isMissingFee(error),
    // The rejection is swallowed here because a failure is read from `error`.
    retry: () => void refetch().catch(() => {}),
  }
}
