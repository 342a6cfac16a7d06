import type { ReactNode } from 'react'
import type { MappedFlow } from '../../flows/FlowListRow'
import type { CardTransactionInfo } from './cardTransactionFields'
import { useCardTransactionInfo } from './useCardTransactionInfo'

type CardTransactionItemHeadlessProps = {
  flow: MappedFlow
  /** The account's. */
  timeZone: string | undefined
  children: (info: CardTransactionInfo) => ReactNode
}

/** What the row of a card's flow shows. A flow only has the id of what it paid for, so each row looks that up. */
export function CardTransactionItemHeadless({ flow, timeZone, children }: CardTransactionItemHeadlessProps) {
  return children(useCardTransactionInfo(flow, timeZone))
}
