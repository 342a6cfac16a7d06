import type { CardListFragment } from '@/money-management/cards/record/cardFragments.generated'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import { balancesMessages } from '../../balancesMessages'
import { statusMessages } from '../cardStatus'

export type CardRow = Pick<
  CardListFragment,
  'id' | 'brand' | 'type' | 'status' | 'last4' | 'nickname' | 'cardholder' | 'spendUtilization'
>

export const getCardName = ({ nickname, cardholder }: Pick<CardRow, 'nickname' | 'cardholder'>): string =>
  nickname || cardholder.name

export function formatSpentThisMonth(intl: IntlObject, { spendUtilization }: CardRow): string | undefined {
  if (!spendUtilization?.currency) return undefined
  const { currency, lastMonth } = spendUtilization
  // The server leaves out a period in which nothing was spent. "Last month" is the one that is running.
  const amount = intl.formatCurrency(lastMonth?.total ?? 0, { currency })
  return intl.formatMessage(balancesMessages.cardsSpentThisMonth, { amount })
}

/** A status that the app does not know is shown as the server names it. */
export function formatCardStatus(intl: IntlObject, status: string): string {
  const known = lookUp(statusMessages, status)
  return known ? intl.formatMessage(known) : status
}
