/*
 * Turns a transaction row, whose amount and times arrive as text, into display strings and the
 * parameters of its detail route. The currency is normalized first, because scaling the amount
 * depends on it; the resulting minor units then feed both the shown amount and the route. Values
 * that are missing or unreadable end as `UNKNOWN_VALUE` where they are displayed.
 */
import { type IntlObject, toMinorUnits, UNKNOWN_VALUE } from '@wisp/intl'
import { getEffectiveTransactionCategoryLabel, type TransactionListRow } from '@/money-management'
import type { DetailRouteParams } from '@/navigation/DetailRouteParams'
import { vlfaStatusMessages } from './vlfaMessages'

/**
 * `Object.hasOwn` rather than `in`, so that an inherited name such as "constructor" does not count
 * as a status.
 */
export const isVLFAStatusWithBadge = (
  status: string | undefined,
): status is keyof typeof vlfaStatusMessages =>
  status !== undefined && Object.hasOwn(vlfaStatusMessages, status)

/**
 * "CURRENCY_USD" and "USD" both become "usd"; empty text stays empty.
 */
export const normalizeVLFACurrency = (currency: string) => currency.replace(/^CURRENCY_/, '').toLowerCase()

/**
 * `Math.round` sends halves upward: -0.125 dollars is -12.5 cents and becomes -12, while 12.5
 * would become 13. NaN passes through.
 */
export const vlfaMajorToMinorUnits = (amount: number, currency: string) =>
  Math.round(toMinorUnits(amount, currency))

/** Reads Unix seconds or a date text. 0 means none. */
export function parseVLFATimestampMs(text: string | undefined): number {
  // Missing text shares the value 0 with "0" and negative seconds, so callers need just one test,
  // `time > 0`.
  if (!text) return 0
  const seconds = Number(text)
  // A date parser would read "0" as the year 2000.
  if (Number.isFinite(seconds)) return Math.max(seconds, 0) * 1000
  // Reached by text that is no finite number, such as "2024-03-06T01:30:00Z". Unreadable text
  // parses to NaN, which becomes 0.
  return Date.parse(text) || 0
}

/** In UTC, like the server's reports, and marked so: the business may have another day. */
export function formatVLFATime(
  intl: IntlObject,
  text: string | undefined,
  style: 'medium-year?-month-day' | 'medium-month-day-time',
) {
  // Undefined leaves the fallback to the caller.
  const time = parseVLFATimestampMs(text)
  return time > 0 ? `${intl.formatDateTime(time, { style, timeZone: 'UTC' })} UTC` : undefined
}

/** NaN for empty text, which `Number` reads as 0. */
export const parseVLFAAmount = (text: string | undefined) => (text?.trim() ? Number(text) : NaN)

/**
 * Takes minor units, not the row's major amount. An empty currency or a NaN amount gives the
 * placeholder.
 */
export const formatVLFAAmount = (intl: IntlObject, minorUnits: number, currency: string | undefined) =>
  currency && Number.isFinite(minorUnits) ? intl.formatCurrency(minorUnits, { currency }) : UNKNOWN_VALUE

export function getVLFATransactionListItemData(row: TransactionListRow, intl: IntlObject) {
  const currency = normalizeVLFACurrency(row.currency)
  const amount = parseVLFAAmount(row.amount)
  const minorUnits = vlfaMajorToMinorUnits(amount, currency)
  // False for zero and for NaN, so neither gets a plus sign.
  const isCredit = amount > 0
  // The sign is dropped for the list: a debit shows as "$0.12", and a credit gets its "+" below.
  const amountText = formatVLFAAmount(intl, Math.abs(minorUnits), currency)
  const label = getEffectiveTransactionCategoryLabel({
    category: row.category,
    flow: { type: row.flow_type },
    amount: { value: amount },
    description: row.description,
  })
  // A category without a known label is shown as its raw text.
  const categoryLabel = label ? intl.formatMessage(label) : row.category || UNKNOWN_VALUE
  // `amountValue` keeps the sign that the list text drops, so the detail screen can show
  // "-$12.50". Empty description, counterparty and void time are left out instead of being passed
  // as empty text.
  const detailRouteParams: DetailRouteParams<'activity'> = {
    activityId: row.id,
    detailKind: 'transaction',
    simplifiedType: categoryLabel,
    amountValue: String(minorUnits),
    amountCurrency: currency,
    ...(row.description && { description: row.description }),
    ...(row.counterparty_name && { counterparty: row.counterparty_name }),
    financialAccountType: row.financial_account_type,
    financialAccountId: row.financial_account_id,
    created: row.created,
    postedAt: row.posted_at,
    ...(row.void_at && { voidAt: row.void_at }),
    status: row.status,
  }
  // The posting time wins over the creation time. A row without an id gets no route parameters,
  // since there is nothing to open.
  return {
    categoryLabel,
    secondaryLine: row.description || row.counterparty_name || undefined,
    formattedTime:
      formatVLFATime(intl, row.posted_at || row.created, 'medium-year?-month-day') ?? UNKNOWN_VALUE,
    displayAmount: isCredit && amountText !== UNKNOWN_VALUE ? `+${amountText}` : amountText,
    isCredit,
    status: row.status,
    detailRouteParams: row.id ? detailRouteParams : undefined,
  }
}
