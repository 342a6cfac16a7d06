import type { V2FlowSearchFlowSearchFlowType } from '@contracts/v2.generated'
import type { MoneyAmount } from '../balances/MoneyAmount'
import type { FlowRecord } from './useSearchFlowsQuery'

export const V2FlowSearchFlowSearchFlowTypeEnum = {
  bankweave_fee: 'bankweave_fee',
  adjustment: 'adjustment',
  inbound_transfer: 'inbound_transfer',
  outbound_payment: 'outbound_payment',
  outbound_transfer: 'outbound_transfer',
  earned_credit: 'earned_credit',
  received_credit: 'received_credit',
  received_debit: 'received_debit',
  tax_fund: 'tax_fund',
  currency_conversion: 'currency_conversion',
  debit_dispute: 'debit_dispute',
  payout_link: 'payout_link',
  payout_intent: 'payout_intent',
  cardora_authorization: 'cardora_authorization',
  crypto_investment_deposit: 'crypto_investment_deposit',
  crypto_investment_withdrawal: 'crypto_investment_withdrawal',
} as const satisfies { [Type in V2FlowSearchFlowSearchFlowType]: Type }

export const FlowStatusEnum = {
  canceled: 'canceled',
  failed: 'failed',
  processing: 'processing',
  succeeded: 'succeeded',
  pending: 'pending',
  scheduled: 'scheduled',
} as const

export type FlowStatus = keyof typeof FlowStatusEnum

type Text = string | null | undefined

export type FinancialAccountSide = {
  type: 'financial-account'
  /** Only where the side has a currency of its own: in a conversion, an investment or a stablecoin transfer. */
  currency?: string
  displayName?: Text
  fundsHoldingStructure?: Text
  fundsUsageType?: Text
}

export type NetworkProfileSide = {
  type: 'network-business-profile'
  networkBusinessProfile?: Text
  accountId?: Text
}

/** These have no label: a card row looks up the card and the merchant behind the id. */
export type CardoraSide =
  | { type: 'cardora-authorization'; authorizationId: string; field: 'card' | 'merchant' }
  | { type: 'cardora-transaction'; transactionId: string; field: 'card' | 'merchant' }
  | { type: 'cardora-dispute'; disputeId: string }

/** One side of a flow: a descriptor, a name that is shown as it is, or nothing when the side cannot be named. */
export type FlowAccount =
  | FinancialAccountSide
  | NetworkProfileSide
  | CardoraSide
  | { type: 'zorvak' | 'payments' | 'refunds' }
  | { type: 'bank-account'; bankName: Text; last4: Text; sortCode?: Text }
  | { type: 'crypto-wallet'; address: string; network: Text }
  | { type: 'zorvak-balance-debit-agreement'; debitAgreementId: string }
  | { type: 'pull-funds-source'; accountId: string }
  | Text

/** What every kind of flow is turned into. */
export type FlowListRow = {
  /** The id of the kind's own object. A conversion's two legs share it, so lists use the flow's id. */
  id: string
  created: string
  /** With the sign that the server gave it: `transactionType` has the direction. */
  amount?: MoneyAmount | null
  /** Seen from the financial account. */
  transactionType: 'debit' | 'credit'
  status?: FlowStatus
  from: FlowAccount
  to: FlowAccount
  /** Including tax. */
  fees?: MoneyAmount
  /** Already in the user's language. */
  simplifiedType?: string
}

type ValueOrFunction<Value> = Value | (() => Value)

export type LazyFlowListRow = { [Name in keyof FlowListRow]: ValueOrFunction<FlowListRow[Name]> }

/** Returns null for a flow of another kind or sub-type. */
export type FlowMapper = (flow: FlowRecord) => LazyFlowListRow | null

/** `fields` is missing when no mapper knows the flow. */
export type MappedFlow = { id: string; flow: FlowRecord; fields?: FlowListRow }

export const getValueOrFunction = <Value>(value: ValueOrFunction<Value>): Value =>
  typeof value === 'function' ? (value as () => Value)() : value

/** The first mapper that accepts the flow makes its row. The row's functions are called once, here. */
export function mapFlow(flow: FlowRecord, mappers: readonly FlowMapper[]): MappedFlow {
  for (const mapper of mappers) {
    const row = mapper(flow)
    if (!row) continue
    const fields = Object.entries(row).map(([name, value]) => [name, getValueOrFunction(value)])
    return { id: flow.id, flow, fields: Object.fromEntries(fields) as FlowListRow }
  }
  return { id: flow.id, flow }
}

/** Debits are negative and credits positive, whichever sign the server used. NaN when the value is unknown. */
export function signFlowAmount(value: number, transactionType: FlowListRow['transactionType'] | undefined) {
  if (!Number.isFinite(value)) return NaN
  return (transactionType === 'debit' && value > 0) || (transactionType === 'credit' && value < 0)
    ? -value
    : value
}
