/*
 * Turns the loose outcome fields of the add-funds flow into a result tagged by status and gives it
 * to the render function, so a success is sure to carry both the form values and a transfer id.
 */
import type { ReactNode } from 'react'
import type { AddFundsFormValues } from './addFundsRecords'

type Values = AddFundsFormValues | null | undefined

export type InboundTransferResult = { onClose: () => void } & (
  | { status: 'error'; formValues: Values; error: unknown }
  | { status: 'success'; formValues: AddFundsFormValues; inboundTransferId: string }
)

type Props = {
  formValues: Values
  inboundTransferId?: string | null
  error?: unknown
  onClose: () => void
  children: (result: InboundTransferResult) => ReactNode
}

/** How a transfer from a bank account ended. Shows nothing while neither outcome is there. */
export function AddFundsInboundTransferResultHeadless({
  formValues,
  inboundTransferId,
  error,
  onClose,
  children,
}: Props) {
  // Checked first, so an error wins even when an id is there too.
  if (error) return children({ status: 'error', formValues, error, onClose })
  if (!inboundTransferId || !formValues) return null
  return children({ status: 'success', formValues, inboundTransferId, onClose })
}
