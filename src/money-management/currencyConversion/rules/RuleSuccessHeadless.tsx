/*
 * Gives a render function the data for a success screen, from one of two sources. With a
 * `ruleConfiguration`, the outcome comes from the flow and the destination amount is worked out at
 * once from the stored figures. With a `rule`, the caller names the outcome and the amount comes
 * from an estimate that may still be loading. The presence of the `ruleConfiguration` key picks
 * the first path, even when its value is null.
 */
import { type ReactNode, useContext } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { calculateEstimatedDestinationAmount } from '../price/conversionAmounts'
import { useConversionRuleDestinationEstimate } from '../price/useConversionRuleDestinationEstimate'
import type { ConversionRule } from './ConversionRule'
import { ConversionRuleFlowContext, outcomeOf, type RuleConfiguration } from './ConversionRuleFlowContext'

type Callbacks = { onDone: () => void; onSecondaryAction: () => void }

export type RuleSuccessResult = Callbacks & {
  outcome: string
  sourceCurrency: string
  destinationCurrency: string
  /** Amounts in minor units; undefined when unknown. */
  sourceAmount: number | undefined
  destinationAmount: number | undefined
  destinationAmountLoading: boolean
  minimumBalanceFailed: boolean
}

type Props = Callbacks & {
  minimumBalanceFailed?: boolean
  /** For the fee estimate. */
  token: CapabilityToken | null | undefined
  merchantCountry: string | undefined
  children: (result: RuleSuccessResult) => ReactNode
} & (
    | { ruleConfiguration: RuleConfiguration | null }
    /** Shows a rule outside the flow. */
    | { rule: ConversionRule; outcome: string }
  )

export function RuleSuccessHeadless(props: Props) {
  const { onDone, onSecondaryAction, minimumBalanceFailed = false, token, merchantCountry, children } = props
  // Plain `useContext` does not throw without a provider, so this component can also stand outside
  // a flow.
  const flow = useContext(ConversionRuleFlowContext)
  const rule = 'ruleConfiguration' in props ? undefined : props.rule
  // Hooks have to run on every render, so this one is called on both paths. With a configuration
  // the rule fields are all undefined, and no request goes out.
  const estimate = useConversionRuleDestinationEstimate({
    token,
    sourceCurrency: rule?.source_currency,
    destinationCurrency: rule?.destination_currency,
    // Nothing is worth nothing: no rate is needed.
    targetAmount: rule?.target || undefined,
    country: merchantCountry,
    componentName: 'RuleSuccessHeadless',
  })
  const shared = { onDone, onSecondaryAction, minimumBalanceFailed }
  if (!('ruleConfiguration' in props)) {
    // A target of 0 or null is reported as not loading, whatever the hook says, because no amount
    // will follow.
    return children({
      ...shared,
      outcome: props.outcome,
      sourceCurrency: props.rule.source_currency,
      destinationCurrency: props.rule.destination_currency,
      sourceAmount: props.rule.target ?? undefined,
      destinationAmount: estimate.destinationAmount,
      destinationAmountLoading: estimate.loading && Boolean(props.rule.target),
    })
  }
  const configuration = props.ruleConfiguration
  return children({
    ...shared,
    outcome: outcomeOf(flow),
    sourceCurrency: configuration?.sourceCurrency ?? '',
    destinationCurrency: configuration?.destinationCurrency ?? '',
    sourceAmount: configuration?.target ?? undefined,
    destinationAmount: configuration ? getReviewedDestinationAmount(configuration) : undefined,
    destinationAmountLoading: false,
  })
}

function getReviewedDestinationAmount({
  target,
  targetAmount,
  feeAmount,
  taxAmount,
  ...configuration
}: RuleConfiguration): number | undefined {
  // The check is for null, not falsiness, so an amount of 0 is still calculated. For 10,000 with a
  // fee of 50 and a base rate of 0.9 the result is 8,955, which is 9,950 × 0.9.
  if (target === null || targetAmount === null) return undefined
  return calculateEstimatedDestinationAmount({
    ...configuration,
    targetAmount,
    feeAmount: feeAmount ?? undefined,
    taxAmount: taxAmount ?? undefined,
  })
}
