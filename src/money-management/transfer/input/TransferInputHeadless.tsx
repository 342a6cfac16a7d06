/*
 * Supplies the input step with its data through a children function. Source, destination and
 * active flow come from the flow context, while the note and the navigation callbacks belong to
 * the caller and are passed through.
 */
import type { ReactNode } from 'react'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import type { InternalNote } from './useInternalNote'

export type TransferInputResult = {
  /**
   * Without internalNote here, the chosen flow takes no note and the field should not be drawn.
   */
  fields: { internalNote?: Pick<InternalNote, 'value' | 'onChange'> }
  isFlowReady: boolean
  onNext: () => void
  onBack?: () => void
}

type Props = {
  internalNote: InternalNote
  onNext: () => void
  onBack?: () => void
  children: (result: TransferInputResult) => ReactNode
}

export function TransferInputHeadless({ internalNote, onNext, onBack, children }: Props) {
  const { activeFlow, source, destination } = useTransferFlowContext('input')
  const { isAccepted, value, onChange } = internalNote
  return children({
    fields: isAccepted ? { internalNote: { value, onChange } } : {},
    // The two can be valid each and still not fit together.
    isFlowReady: Boolean(source && destination && activeFlow),
    onNext,
    onBack,
  })
}
