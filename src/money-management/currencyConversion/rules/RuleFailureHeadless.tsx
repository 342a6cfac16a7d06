/*
 * Passes the outcome read from the rule flow to a render function, along with the retry and done
 * callbacks. It must be rendered inside the flow's provider, because the context hook throws
 * without one.
 */
import type { ReactNode } from 'react'
import { outcomeOf, type RuleOutcome, useConversionRuleFlowContext } from './ConversionRuleFlowContext'

type Callbacks = { onRetry: () => void; onDone: () => void }

type Props = Callbacks & {
  /** Whether this attempt saved the minimum balance although the rule failed. */
  minimumBalanceSaved?: boolean
  children: (result: Callbacks & { outcome: RuleOutcome; minimumBalanceSaved: boolean }) => ReactNode
}

export function RuleFailureHeadless({ onRetry, onDone, minimumBalanceSaved = false, children }: Props) {
  const outcome = outcomeOf(useConversionRuleFlowContext())
  return children({ outcome, onRetry, onDone, minimumBalanceSaved })
}
