/*
 * Sends a pause or resume change on mounting and reports the result through one of two callbacks.
 * The outer component only derives a key from the request; a new key remounts the inner component,
 * whose effect then sends the next change. Rerendering with the same action and rule id sends
 * nothing.
 */
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'
import { type ReactNode, useEffect } from 'react'
import { useSubmission } from '../../submission/useSubmission'
import type { ConversionRule } from './ConversionRule'
import usePauseConversionRuleMutation from './usePauseConversionRuleMutation'
import useResumeConversionRuleMutation from './useResumeConversionRuleMutation'
import { useSendRuleChange } from './useSendRuleChange'

export type RuleStatusRequest = {
  /** Anything but "pause" resumes the rule. */
  action: string
  rule: ConversionRule
}

type Props = {
  request: RuleStatusRequest
  onSuccess: (request: RuleStatusRequest) => void
  onFailure: (request: RuleStatusRequest) => void
  children: (result: RuleStatusRequest & { loading: boolean }) => ReactNode
}

/** Pauses or resumes a rule as soon as it is shown, once for each request. */
export function ToggleRuleStatusHeadless(props: Props) {
  const { action, rule } = props.request
  // The key joins action and id, as in "pause rule_1", so resuming the same rule afterwards counts
  // as a new request.
  return <ToggleRuleStatus key={`${action} ${rule.id}`} {...props} />
}

const component = 'ToggleRuleStatusHeadless'

function ToggleRuleStatus({ request, onSuccess, onFailure, children }: Props) {
  const { action, rule } = request
  const sendChange = useSendRuleChange()
  const [pause] = usePauseConversionRuleMutation({ component })
  const [resume] = useResumeConversionRuleMutation({ component })
  const { isSubmitting, submit } = useSubmission({
    send: (variables: { input: { id: string } }) =>
      sendChange<MutationOutcome<unknown>>(action === 'pause' ? pause({ variables }) : resume({ variables })),
    // Any status other than "succeeded" goes to `onFailure`.
    onOutcome: ({ status }) => (status === 'succeeded' ? onSuccess(request) : onFailure(request)),
  })
  // `submit` has to keep its identity between renders, or the effect would run again and repeat
  // the change. `void` discards the promise, since React accepts only a cleanup function or
  // undefined from an effect.
  useEffect(() => void submit({ input: { id: rule.id } }), [submit, rule.id])
  return children({ rule, action, loading: isSubmitting })
}
