/*
 * Derives the names, currencies and amounts that flows show, for rows and details alike. An
 * account can be a tagged object, a plain string, null or undefined, so the guards at the top sort
 * out its type before the formatters read further fields. The formatters return undefined or null
 * where there is nothing to say and mostly leave the replacement text to their callers.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import { formatBankAccount, formatCryptoAddress } from '@/intl/displayFormatters'
import {
  type CardoraSide,
  type FlowAccount,
  type FlowListRow,
  type MappedFlow,
  type MoneyAmount,
  type NetworkProfileSide,
  resolveFinancialAccountLabel,
  signFlowAmount,
} from '@/money-management'
import { flowRowMessages as messages } from './flowMessages'
import { DASH } from './FlowRowView'

/**
 * `typeof null` is 'object' as well, hence the `?.`. Strings, null and undefined all give
 * undefined here, so the guards built on this reject them.
 */
const typeOf = (account: FlowAccount) => (typeof account === 'object' ? account?.type : undefined)

export const isNetworkBusinessProfile = (account: FlowAccount): account is NetworkProfileSide =>
  typeOf(account) === 'network-business-profile'

/**
 * Matches by prefix: any type that starts with `cardora-` counts, without being listed here.
 */
const isCardoraAccount = (account: FlowAccount): account is CardoraSide =>
  typeOf(account)?.startsWith('cardora-') ?? false

/**
 * Drops a Cardora side so that the general label code treats it like a missing account.
 */
export const toNonCardoraAccount = (account: FlowAccount) => (isCardoraAccount(account) ? undefined : account)

/** Whether the flow's row has to look up a card and a merchant. */
export const isCardoraFlow = ({ flow, fields }: MappedFlow) =>
  flow.type === 'cardora_authorization' || isCardoraAccount(fields?.to) || isCardoraAccount(fields?.from)

export type FormatAccountLabel = (account: FlowAccount) => string | undefined

/**
 * Binds the formatter to the current `intl`. The function is a new one on each call of the hook,
 * so it is no stable dependency for an effect or a memo.
 */
export function useFormatAccountLabel(): FormatAccountLabel {
  const intl = useIntl()
  return (account) => formatAccountLabel(intl, account)
}

function formatAccountLabel(intl: IntlObject, account: FlowAccount): string | undefined {
  // A string is its own label, even an empty one, and null becomes undefined.
  if (!account || typeof account === 'string') return account ?? undefined
  switch (account.type) {
    case 'financial-account':
      return resolveFinancialAccountLabel({ ...account, intl })
    case 'payments':
    case 'pull-funds-source':
      return intl.formatMessage(messages.paymentsBalance)
    case 'refunds':
      return intl.formatMessage(messages.refundsBalance)
    case 'zorvak':
      return intl.formatMessage(messages.zorvak)
    case 'bank-account':
      return formatBankAccount({ bankName: account.bankName, last4: account.last4 ?? '' })
    case 'crypto-wallet':
      return formatCryptoAddress(account.address)
    case 'network-business-profile':
    case 'zorvak-balance-debit-agreement':
      return intl.formatMessage(messages.externalAccount)
    // Types not named above, the Cardora ones among them, have no label here; callers put a dash
    // in their place.
    default:
      return undefined
  }
}

/** In upper case; only a financial account can have one. */
export const getAccountCurrency = (account: FlowAccount) =>
  typeof account === 'object' && account?.type === 'financial-account'
    ? account.currency?.toUpperCase()
    : undefined

/** "USD to EUR"; null unless both sides have a currency. */
export function getCurrencyConversionLabel(intl: IntlObject, from: FlowAccount, to: FlowAccount) {
  // `map` keeps the order, so `usd` on the sending side and `eur` on the receiving side become
  // "USD to EUR". One side that is not a financial account is enough to give null.
  const [fromCurrency, toCurrency] = [from, to].map(getAccountCurrency)
  return fromCurrency && toCurrency
    ? intl.formatMessage(messages.currencyConversion, { fromCurrency, toCurrency })
    : null
}

/**
 * A missing currency, NaN or an infinite value gives a dash and never reaches `formatCurrency`.
 */
export const formatFlowAmount = (intl: IntlObject, value: number, currency: string | undefined) =>
  currency && Number.isFinite(value) ? intl.formatCurrency(value, { currency }) : DASH

/** A row's amount: negative for a debit, with "+" for a credit. Empty for a flow that has only a fee. */
export function useComputeFlowAmount(
  amount: MoneyAmount | null | undefined,
  transactionType: FlowListRow['transactionType'] | undefined,
) {
  const intl = useIntl()
  if (!amount) return { normalizedAmount: null, formattedAmount: '' }
  // The number keeps its sign for the detail's parameters, while the text is for the row. A credit
  // shown as "$12.00" becomes "+$12.00", but a dash gets no plus, as there is no amount to mark.
  const normalizedAmount = signFlowAmount(amount.value, transactionType)
  const text = formatFlowAmount(intl, normalizedAmount, amount.currency)
  return {
    normalizedAmount,
    formattedAmount: transactionType === 'credit' && text !== DASH ? `+${text}` : text,
  }
}
