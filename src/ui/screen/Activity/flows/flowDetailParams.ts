/*
 * Gathers what a flow's detail needs into flat string parameters and provides the handler that
 * opens the detail with them. `buildFlowDetailParams` does the general work; the Cardora version
 * calls it and then overwrites both sides with card and merchant. The result goes to the function
 * from `useOpenFlowDetail`, which starts the navigation.
 */
import { formatLast4Cards } from '@/intl/displayFormatters'
import {
  type CardTransactionInfo,
  type MappedFlow,
  type MoneyAmount,
  signFlowAmount,
} from '@/money-management'
import { useOpenDetail } from '@/navigation/openDetail'
import { type FormatAccountLabel, getAccountCurrency, toNonCardoraAccount } from './flowLabels'
import { DASH } from './FlowRowView'

/** Everything that a flow's detail shows: it does not fetch the flow again. */
export type FlowDetailParams = {
  flowId: string
  flowType: string
  simplifiedType: string
  /** Signed minor units. */
  amountValue?: string
  amountCurrency?: string
  /** Minor units, without a sign. */
  feeValue?: string
  feeCurrency?: string
  from: string
  to: string
  fromCurrency?: string
  toCurrency?: string
  created?: string
  status?: string
}

export function buildFlowDetailParams(
  { id, flow, fields }: MappedFlow,
  formatLabel: FormatAccountLabel,
  simplifiedType: string,
  fees?: MoneyAmount,
  signedAmount?: number | null,
): FlowDetailParams {
  const { amount, transactionType, from, to, created, status } = fields ?? {}
  // A signed amount from the caller comes first, and `??` lets a signed 0 count as one. Otherwise
  // the sign is worked out from the transaction type. Without any amount, `value` and
  // `amountValue` stay undefined.
  const value = signedAmount ?? (amount ? signFlowAmount(amount.value, transactionType) : undefined)
  return {
    flowId: id,
    flowType: flow.type,
    simplifiedType,
    amountValue: value?.toString(),
    amountCurrency: amount?.currency,
    feeValue: fees && String(Math.abs(fees.value)),
    feeCurrency: fees?.currency,
    from: formatLabel(toNonCardoraAccount(from)) ?? DASH,
    to: formatLabel(toNonCardoraAccount(to)) ?? DASH,
    fromCurrency: getAccountCurrency(from),
    toCurrency: getAccountCurrency(to),
    created,
    status,
  }
}

export function buildCardoraFlowDetailParams(
  item: MappedFlow,
  simplifiedType: string,
  { card, merchant, declined }: Pick<CardTransactionInfo, 'card' | 'merchant' | 'declined'>,
): FlowDetailParams {
  // A card or merchant that is missing gives a dash, so the detail has text for both sides.
  const cardLabel = card.value ? `${card.value.name} ${formatLast4Cards(card.value.last4)}` : DASH
  const merchantLabel = merchant.value?.name ?? DASH
  // `declined` is spread last, so whatever it holds replaces the flow's fields of the same name.
  // The copies leave the flow in the list unchanged.
  const row = item.fields && declined ? { ...item, fields: { ...item.fields, ...declined } } : item
  // A credit runs from merchant to card and anything else from card to merchant. The formatter
  // passed below returns undefined because both of its labels are overwritten anyway.
  const isRefund = item.fields?.transactionType === 'credit'
  return {
    ...buildFlowDetailParams(row, () => undefined, simplifiedType),
    from: isRefund ? merchantLabel : cardLabel,
    to: isRefund ? cardLabel : merchantLabel,
  }
}

/** A flow row's `onPress`. Undefined for a user who may not open details. */
export function useOpenFlowDetail() {
  // `flowId` is taken out and passed as `activityId`, the name used with the 'activity' detail;
  // the other parameters keep theirs.
  const openDetail = useOpenDetail()
  return openDetail
    ? ({ flowId, ...params }: FlowDetailParams) => openDetail('activity', { activityId: flowId, ...params })
    : undefined
}
