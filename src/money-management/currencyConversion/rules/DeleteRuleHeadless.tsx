import type { ReactNode } from 'react'
import { useSubmission } from '../../submission/useSubmission'
import type { ConversionRule } from './ConversionRule'
import useDeleteConversionRuleMutation from './useDeleteConversionRuleMutation'
import { useSendRuleChange } from './useSendRuleChange'

type Props = {
  rule: ConversionRule
  onRuleDeleted: () => void
  onRuleFailed: () => void
  children: (result: { rule: ConversionRule; loading: boolean; onConfirm: () => Promise<void> }) => ReactNode
}

/** Each rule has its own submission: one that is over, or lost its answer, would not delete the next rule. */
export function DeleteRuleHeadless(props: Props) {
  return <DeleteRule key={props.rule.id} {...props} />
}

function DeleteRule({ rule, onRuleDeleted, onRuleFailed, children }: Props) {
  const sendChange = useSendRuleChange()
  const [deleteRule] = useDeleteConversionRuleMutation({ component: 'DeleteRuleHeadless' })
  // A second request would fail, since the rule is gone: a deletion would look like a failure.
  const { isSubmitting, submit } = useSubmission({
    send: (variables: { input: { id: string } }) => sendChange(deleteRule({ variables })),
    onOutcome: ({ status }) => {
      if (status === 'succeeded') onRuleDeleted()
      else if (status === 'refused' || status === 'unknown') onRuleFailed()
    },
  })
  return children({
    rule,
    loading: isSubmitting,
    onConfirm: async () => {
      await submit({ input: { id: rule.id } })
    },
  })
}
