/*
 * Runs the form step that picks a rule's currency pair, target and minimum balance, and leaves the
 * drawing to its children function. The values start from the flow context and are then held here;
 * each render derives the eligible pairs, the errors and the estimate from them. Continuing writes
 * the result into the flow context and then calls onConfigured. The step needs the flow provider
 * above it, because the context hook throws without one.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import { type ReactNode, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { lookUp } from '@/utils/lookUp'
import { useDebouncedText } from '@/utils/useDebouncedText'
import type { AvailableBalancesResult } from '../availability/useRetrieveAvailableBalancesForCurrencyConversion'
import { useConversionRuleDestinationEstimate } from '../price/useConversionRuleDestinationEstimate'
import { configureRuleMessages as messages } from './configureRuleMessages'
import { MINIMUM_BALANCE_MAX, MINIMUM_BALANCE_MIN, TARGET_AMOUNT_MAX } from './ConversionRule'
import { type ConversionRuleFlow, useConversionRuleFlowContext } from './ConversionRuleFlowContext'
import {
  type CurrencyPair,
  type DisabledRuleCurrencies,
  getDisabledConversionRuleCurrencies,
  getEligibleCurrencyPairs,
  isPairEnabled,
  isSamePair,
} from './ruleCurrencies'
import type { AllConversionRules } from './useAllConversionRules'

/** Amounts are in minor units of the source currency. */
export type RuleValues = {
  sourceCurrency: string | undefined
  destinationCurrency: string | undefined
  /** Null for a rule without a target. */
  target: number | null
  /** Null while the field is empty. */
  minimumBalance: number | null
}

export type ConfigureRuleResult = Pick<ConversionRuleFlow, 'mode' | 'existingRule'> &
  DisabledRuleCurrencies & {
    eligibleCurrencyPairs: readonly CurrencyPair[]
    values: RuleValues
    /** Another source currency clears everything else. */
    onChange: (changes: Partial<RuleValues>) => void
    canEditMinimumBalance: boolean
    /** Undefined while unknown. */
    destinationAmount: number | undefined
    feeAmount: number | undefined
    taxAmount: number | undefined
    isEstimating: boolean
    /** Texts, after the first attempt to continue. */
    errors: Partial<Record<'currencies' | 'target' | 'minimumBalance', string>>
    /** Stores the configuration, unless something is missing or still being estimated. */
    onContinue: () => void
  }

type Props = {
  /** For the fee estimate. */
  token: CapabilityToken | null | undefined
  merchantCountry: string | undefined
  availableBalancesResult: Pick<AvailableBalancesResult, 'balances'>
  rulesResult: Pick<AllConversionRules, 'rules'>
  /** "editable" if the user may change minimum balances. */
  minimumBalanceAccess: string
  /** What the payments balance keeps now, by currency. */
  minimumBalances: Readonly<Record<string, number>>
  /** Shows the review. */
  onConfigured: () => void
  children: (result: ConfigureRuleResult) => ReactNode
}

const estimateDelay = 300

/** The step that chooses what a rule converts. In edit mode the currencies stay. */
export function ConfigureRuleHeadless({
  token,
  merchantCountry,
  availableBalancesResult,
  rulesResult,
  minimumBalanceAccess,
  minimumBalances,
  onConfigured,
  children,
}: Props) {
  const intl = useIntl()
  const flow = useConversionRuleFlowContext()
  const { mode, existingRule } = flow
  // Read once, on mount: minimum balances that arrive later do not replace what is in the form.
  const [values, setValues] = useState(() => getInitialValues(flow, minimumBalances))
  const [hasTried, setHasTried] = useState(false)
  const { sourceCurrency, destinationCurrency, target } = values

  // Without this balance the eligible pairs are worked out from an empty map.
  const payments = availableBalancesResult.balances.find(({ type }) => type === 'balance_type')
  const eligibleCurrencyPairs = getEligibleCurrencyPairs({
    sourceToDestinationCurrencies: payments?.sourceToDestinationCurrencies ?? {},
    existingRule,
  })
  const disabled = getDisabledConversionRuleCurrencies({
    eligibleCurrencyPairs,
    rules: rulesResult.rules,
    existingRule,
  })

  // Typing "100" must not ask three times.
  const settledTarget = useDebouncedText(String(target ?? ''), estimateDelay)
  // An empty text and "0" both become undefined here, since Number gives 0 for each, so a rule
  // without a target or with a target of zero gets no estimate.
  const { loading, destinationAmount, feeAmount, taxAmount, fxQuote } = useConversionRuleDestinationEstimate({
    token,
    sourceCurrency,
    destinationCurrency,
    targetAmount: Number(settledTarget) || undefined,
    country: merchantCountry,
    componentName: 'ConfigureRuleHeadless',
  })
  // The estimate also counts as pending while the debounced text lags behind the field. With 10000
  // typed and 1000 settled, the amounts at hand still belong to 1000 and must not be stored.
  const isEstimating = loading || settledTarget !== String(target ?? '')

  const canEditMinimumBalance = minimumBalanceAccess === 'editable'
  // Falls back to 0 for a currency without a known minimum, whereas the form value falls back to
  // null and shows an empty field.
  const initialMinimumBalance = lookUp(minimumBalances, sourceCurrency) ?? 0
  // Users who may not edit keep the current minimum, whatever the form state holds. It is never
  // null for them, so an empty field cannot stop them from continuing.
  const minimumBalance = canEditMinimumBalance ? values.minimumBalance : initialMinimumBalance
  const pair = sourceCurrency && destinationCurrency ? { sourceCurrency, destinationCurrency } : undefined
  // Checked on each render and not only on selection, because a pair restored from the flow may no
  // longer be eligible or enabled.
  const isPairChosen =
    pair !== undefined &&
    eligibleCurrencyPairs.some((eligible) => isSamePair(eligible, pair)) &&
    isPairEnabled(pair, disabled)
  // Computed in full from the start; hasTried only decides whether the children see them. The
  // amounts are checked once a source currency is chosen, as the messages format their limits in
  // it.
  const errors = {
    ...(!isPairChosen && { currencies: intl.formatMessage(messages.currencies) }),
    ...(sourceCurrency &&
      getAmountErrors(intl, sourceCurrency, target, minimumBalance, canEditMinimumBalance)),
  }

  // Stops silently while an estimate is pending, as there is no error text for that. An estimate
  // that failed does not stop it: loading is over then, and the missing costs are stored as null.
  function onContinue() {
    setHasTried(true)
    if (!pair || minimumBalance === null || isEstimating || Object.keys(errors).length > 0) return
    // Keeps the new and the initial minimum side by side, so that the review can tell whether
    // there is a change to save.
    flow.setRuleConfiguration({
      ...pair,
      target,
      targetAmount: target,
      feeAmount: feeAmount ?? null,
      taxAmount: taxAmount ?? null,
      fxQuote: fxQuote ?? null,
      minimumBalanceAccess,
      minimumBalance,
      initialMinimumBalance,
    })
    onConfigured()
  }

  return children({
    mode,
    existingRule,
    eligibleCurrencyPairs,
    ...disabled,
    values: { ...values, minimumBalance },
    // Merges changes into the latest state, so several calls in a row do not lose each other's
    // fields.
    onChange: (changes) =>
      setValues((current) => {
        const source = changes.sourceCurrency ?? current.sourceCurrency
        // The changes are spread last, so a destination sent together with a new source survives
        // the clearing. A new source alone leaves destination and target empty and loads that
        // currency's own minimum balance.
        return source === current.sourceCurrency
          ? { ...current, ...changes }
          : { ...emptyValues(source, minimumBalances), ...changes }
      }),
    canEditMinimumBalance,
    destinationAmount,
    feeAmount,
    taxAmount,
    isEstimating,
    errors: hasTried ? errors : {},
    onContinue,
  })
}

const emptyValues = (
  sourceCurrency: string | undefined,
  minimumBalances: Readonly<Record<string, number>>,
): RuleValues => ({
  sourceCurrency,
  destinationCurrency: undefined,
  target: null,
  minimumBalance: lookUp(minimumBalances, sourceCurrency) ?? null,
})

/**
 * A stored configuration wins over the existing rule, so coming back from the review shows what
 * was chosen and not what was saved before. Without either, the form starts empty.
 */
function getInitialValues(
  { existingRule, ruleConfiguration }: ConversionRuleFlow,
  minimumBalances: Readonly<Record<string, number>>,
): RuleValues {
  if (ruleConfiguration) {
    const { sourceCurrency, destinationCurrency, target, minimumBalance } = ruleConfiguration
    return { sourceCurrency, destinationCurrency, target, minimumBalance }
  }
  const empty = emptyValues(existingRule?.source_currency, minimumBalances)
  return existingRule
    ? { ...empty, destinationCurrency: existingRule.destination_currency, target: existingRule.target }
    : empty
}

function getAmountErrors(
  intl: IntlObject,
  currency: string,
  target: number | null,
  minimumBalance: number | null,
  canEditMinimumBalance: boolean,
) {
  const format = (amount: number) => intl.formatCurrency(amount, { currency })
  const isWithin = (amount: number, minimum: number, maximum: number) =>
    amount >= minimum && amount <= maximum
  // Null means no target and is valid, and so is zero; both limits are included.
  const isTargetValid = target === null || isWithin(target, 0, TARGET_AMOUNT_MAX)
  // An empty field counts as 0, which is below the minimum of 1 and so gives an error. For users
  // who may not edit, the check is left out, since a current minimum of 0 would block them with an
  // error they could not resolve.
  const isMinimumValid =
    !canEditMinimumBalance || isWithin(minimumBalance ?? 0, MINIMUM_BALANCE_MIN, MINIMUM_BALANCE_MAX)
  return {
    ...(!isTargetValid && {
      target: intl.formatMessage(messages.target, { maximum: format(TARGET_AMOUNT_MAX) }),
    }),
    ...(!isMinimumValid && {
      minimumBalance: intl.formatMessage(messages.minimumBalance, {
        minimum: format(MINIMUM_BALANCE_MIN),
        maximum: format(MINIMUM_BALANCE_MAX),
      }),
    }),
  }
}
