/*
 * Connects an amount field to the transfer flow: it reads the amount, source and limits from the
 * context and writes edits back to it.
 */
import type { ReactNode } from 'react'
import type { MinMaxAmountByCurrency } from '../../sendMoney/rules/amountLimits'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import type { TransferAmount } from '../validation/useAmountFieldValidation'

export type TransferAmountFieldResult = {
  amount: TransferAmount
  onChange: (amount: Pick<TransferAmount, 'value'>) => void
  source: TransferEndpoint | null | undefined
  minMaxMapByCurrency: MinMaxAmountByCurrency
}

/**
 * A shared constant, so the limits keep their identity while no flow is active.
 */
const noLimits: MinMaxAmountByCurrency = {}

export function TransferAmountFieldHeadless({
  children,
}: {
  children: (result: TransferAmountFieldResult) => ReactNode
}) {
  const { activeFlow, amount, setAmountValue, source } = useTransferFlowContext('input')
  return children({
    amount,
    // Only the value is taken over; the field cannot change the currency.
    onChange: ({ value }) => setAmountValue(value),
    source,
    minMaxMapByCurrency: activeFlow?.minMaxAmountByCurrency ?? noLimits,
  })
}
