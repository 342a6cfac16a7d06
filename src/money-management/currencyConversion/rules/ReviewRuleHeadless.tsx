/*
 * Saves a configured rule in two steps, first the changed minimum balance and then the rule
 * itself. Both run inside one submission: its preparation saves the balance and passes the result
 * on with the variables, and the outcome handler reports it together with the fate of the rule. A
 * balance that could not be saved does not stop the rule.
 */
import { type ReactNode, useState } from 'react'
import type { OpenapiPostV1CurrencyConversionsRulesInput } from '@contracts/v1.generated'
import { useSubmission } from '../../submission/useSubmission'
import {
  type ConversionRuleFlow,
  type RuleConfiguration,
  useConversionRuleFlowContext,
} from './ConversionRuleFlowContext'
import useCreateConversionRuleMutation from './useCreateConversionRuleMutation'
import { useSendRuleChange } from './useSendRuleChange'

export type ReviewRuleResult = Pick<ConversionRuleFlow, 'mode' | 'existingRule'> & {
  ruleConfiguration: RuleConfiguration | null
  /** Saves the minimum balance, if it changed, and then the rule. */
  onRuleConfirmed: () => Promise<void>
  onBackToEdit: () => void
  isSubmitting: boolean
}

type Props = {
  ruleConfiguration: RuleConfiguration | null
  onRuleConfirmed: (result: { minimumBalanceFailed: boolean }) => void
  onBackToEdit: () => void
  onRuleFailed: (result: { minimumBalanceSaved: boolean }) => void
  /** Must not reject. */
  updateMinimumBalance: (currency: string, minimumBalance: number) => Promise<{ success: boolean }>
  children: (result: ReviewRuleResult) => ReactNode
}

type Variables = {
  input: OpenapiPostV1CurrencyConversionsRulesInput
  /** Undefined if there was nothing to save. */
  isMinimumBalanceSaved: boolean | undefined
  /** Added by the submission. */
  idempotencyKey?: string
}

/** Saves a rule, and the minimum balance that was chosen with it. */
export function ReviewRuleHeadless({
  ruleConfiguration,
  onRuleConfirmed,
  onBackToEdit,
  onRuleFailed,
  updateMinimumBalance,
  children,
}: Props) {
  const { mode, existingRule } = useConversionRuleFlowContext()
  const sendChange = useSendRuleChange()
  const [createRule] = useCreateConversionRuleMutation({ component: 'ReviewRuleHeadless' })
  /** By this step. */
  const [savedMinimumBalance, setSavedMinimumBalance] = useState<number>()

  // Gives undefined if there was nothing to save, otherwise whether the update succeeded.
  async function saveMinimumBalance({
    minimumBalanceAccess,
    minimumBalance,
    initialMinimumBalance,
    sourceCurrency,
  }: RuleConfiguration) {
    // Compares with what this step saved last, if anything. With an initial 500 and a chosen 800,
    // a first attempt may save 800 and then fail on the rule; the next attempt compares 800 with
    // 800 and does not send the balance again.
    const isChanged = minimumBalance !== (savedMinimumBalance ?? initialMinimumBalance)
    if (minimumBalanceAccess !== 'editable' || !isChanged) return undefined
    const { success } = await updateMinimumBalance(sourceCurrency, minimumBalance)
    // Recorded only on success, so a failed update is tried again with the next confirmation.
    if (success) setSavedMinimumBalance(minimumBalance)
    return success
  }

  const { state, isSubmitting, submit, startOver } = useSubmission({
    send: ({ input, idempotencyKey }: Variables) =>
      sendChange(createRule({ variables: { input, idempotencyKey } })),
    // The strict comparisons keep undefined apart: with nothing to save, the balance is reported
    // neither as failed nor as saved. Any other status calls neither callback.
    onOutcome: ({ status, variables: { isMinimumBalanceSaved } }) => {
      if (status === 'succeeded') onRuleConfirmed({ minimumBalanceFailed: isMinimumBalanceSaved === false })
      else if (status === 'refused' || status === 'unknown')
        onRuleFailed({ minimumBalanceSaved: isMinimumBalanceSaved === true })
    },
  })

  async function confirm() {
    if (!ruleConfiguration) return
    // A rule replaces the earlier one of its pair, so one that may have arrived can be sent again, even changed.
    if (state.status === 'unknown') startOver()
    // The balance is saved inside the callback and not before submit, so that it belongs to the
    // submission and its result reaches onOutcome through the variables.
    await submit(async () => {
      const isMinimumBalanceSaved = await saveMinimumBalance(ruleConfiguration)
      const { sourceCurrency, destinationCurrency, target } = ruleConfiguration
      const input = { source_currency: sourceCurrency, destination_currency: destinationCurrency, target }
      return { input, isMinimumBalanceSaved }
    })
  }

  return children({
    mode,
    existingRule,
    ruleConfiguration,
    onRuleConfirmed: confirm,
    onBackToEdit,
    isSubmitting,
  })
}
