import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import type { FxQuote } from '../price/FxQuote'
import type { ConversionRule } from './ConversionRule'

/** A rule before it is saved. Amounts are in minor units of the source currency. */
export type RuleConfiguration = {
  sourceCurrency: string
  destinationCurrency: string
  target: number | null
  /** What the estimate is for, and its costs. */
  targetAmount: number | null
  feeAmount: number | null
  taxAmount: number | null
  fxQuote: FxQuote | null
  /** "editable" if the user may change the minimum balance. */
  minimumBalanceAccess: string
  /** What always stays in the source currency. */
  minimumBalance: number
  /** What it was before. */
  initialMinimumBalance: number
}

export type ConversionRuleFlow = {
  mode: 'create' | 'edit'
  existingRule: ConversionRule | null
  ruleConfiguration: RuleConfiguration | null
  setRuleConfiguration: (configuration: RuleConfiguration) => void
  /** Forgets the edited rule too. */
  resetRuleConfiguration: () => void
}

export const ConversionRuleFlowContext = createContext<ConversionRuleFlow | null>(null)

type ProviderProps = {
  /** The rule to edit. A later change of it does not change the flow. */
  existingRule?: ConversionRule
  children: ReactNode
}

type State = Pick<ConversionRuleFlow, 'existingRule' | 'ruleConfiguration'>

/** Holds what the steps of creating or editing a rule share. */
export function ConversionRuleFlowProvider({ existingRule: edited, children }: ProviderProps) {
  const [state, setState] = useState<State>({ existingRule: edited ?? null, ruleConfiguration: null })
  const setters = useMemo(
    () => ({
      setRuleConfiguration: (ruleConfiguration: RuleConfiguration) =>
        setState((current) => ({ ...current, ruleConfiguration })),
      resetRuleConfiguration: () => setState({ existingRule: null, ruleConfiguration: null }),
    }),
    [],
  )
  const flow = useMemo(
    (): ConversionRuleFlow => ({ mode: state.existingRule ? 'edit' : 'create', ...state, ...setters }),
    [state, setters],
  )
  return <ConversionRuleFlowContext value={flow}>{children}</ConversionRuleFlowContext>
}

export function useConversionRuleFlowContext(): ConversionRuleFlow {
  const flow = useContext(ConversionRuleFlowContext)
  if (!flow) {
    throw new Error('[useConversionRuleFlowContext] must be used within ConversionRuleFlowProvider')
  }
  return flow
}

export type RuleOutcome = 'created' | 'updated'

export const outcomeOf = (flow: ConversionRuleFlow | null): RuleOutcome =>
  flow?.mode === 'edit' ? 'updated' : 'created'
