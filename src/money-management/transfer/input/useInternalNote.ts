import { useState } from 'react'
import type { TransferFlowKind } from '../flows/TransferFlowDefinition'
import { useTransferFlowContext } from '../state/useTransferFlowContext'

const kindsWithNote: ReadonlySet<TransferFlowKind | undefined> = new Set([
  'v1.payout',
  'v2.financial-account-transfer',
  'v2.outbound-transfer',
] as const)

export type InternalNote = {
  value: string | null
  onChange: (text: string | null) => void
  /** Whether the chosen flow sends a note. */
  isAccepted: boolean
  /** Call it before the review, which shows only what is stored. */
  store: () => void
}

/**
 * The note while it is typed. Keep it above the flow's input steps: choosing another account can replace the step, and
 * the text must be there again after the next choice.
 */
export function useInternalNote(): InternalNote {
  const { activeFlow, internalNote, setInternalNote } = useTransferFlowContext('input')
  const [value, onChange] = useState(internalNote ?? null)
  const isAccepted = kindsWithNote.has(activeFlow?.flow)
  // The review would show a note that this kind never sends.
  return { value, onChange, isAccepted, store: () => setInternalNote(isAccepted && value ? value : null) }
}
