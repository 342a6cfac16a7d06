import type { CardListFragment } from '@/money-management/cards/record/cardFragments.generated'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import type { IntlObject } from '@wisp/intl'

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
