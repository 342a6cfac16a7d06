/*
 * Turns the option ids picked in the filters into variables for the flow search. Tables translate
 * one option into several API values, and an id that a table lacks adds nothing. A picked type
 * feeds two variables, `types` and `typeFields`, because the flow type alone does not tell card
 * spending from transfers.
 */
import type {
  V2FlowSearchFlowSearchFlowType as FlowType,
  V2FlowSearchOpenEnumFlowSearchFlowStatus as ApiStatus,
} from '@contracts/v2.generated'
import { lookUp } from '@/utils/lookUp'
import type { SearchFlowsQueryVariables } from './useSearchFlowsQuery.generated'

type ByOption<Value> = Readonly<Record<string, readonly Value[]>>

/**
 * No value occurs under two options, so statuses need no deduplication, unlike types.
 */
export const STATUS_TO_API_VALUES: ByOption<ApiStatus> = {
  processing: ['processing', 'pending', 'queued'],
  canceled: ['canceled'],
  succeeded: ['succeeded', 'posted'],
  failed: ['failed', 'returned'],
}

export const TRANSACTION_TYPE_TO_FLOW_TYPES: ByOption<FlowType> = {
  conversion: ['currency_conversion'],
  card_spend: ['received_debit', 'received_credit', 'cardora_authorization'],
  transfer: ['received_credit', 'received_debit', 'outbound_transfer', 'inbound_transfer'],
  adjustment: ['adjustment'],
  payout: ['outbound_payment', 'payout_link'],
}

/** Received credits and debits are card spending or transfers, depending on their sub-type. */
export const TRANSACTION_TYPE_TO_TYPE_FIELDS: ByOption<string> = {
  conversion: [],
  card_spend: ['CARD_SPEND'],
  transfer: ['BALANCE_TRANSFER', 'BANK_TRANSFER', 'CRYPTO_WALLET_TRANSFER'],
  adjustment: [],
  payout: [],
}

export type SearchFilterVariables = Pick<
  SearchFlowsQueryVariables,
  'statuses' | 'types' | 'typeFields' | 'created' | 'amount'
>

type Choices = {
  /** Option ids. */
  statuses?: readonly string[]
  types?: readonly string[]
  currency?: string
  createdGte?: string
  createdLte?: string
}

const valuesOf = <Value>(table: ByOption<Value>, ids: readonly string[]) =>
  ids.flatMap((id) => lookUp(table, id) ?? [])

/** A filter that is not set has no key, so that it does not replace the caller's own variable. */
export function buildSearchFilterVariables({
  statuses = [],
  types = [],
  currency,
  createdGte,
  createdLte,
}: Choices): SearchFilterVariables {
  // Duplicates are removed because options overlap: `card_spend` with `transfer` lists seven flow
  // types, of which five are distinct. `conversion` alone has no type fields, so that key is left
  // out.
  const typeFields = [...new Set(valuesOf(TRANSACTION_TYPE_TO_TYPE_FIELDS, types))]
  // With just one date set, the other bound is sent as null.
  return {
    ...(statuses.length > 0 && { statuses: valuesOf(STATUS_TO_API_VALUES, statuses) }),
    ...(types.length > 0 && { types: [...new Set(valuesOf(TRANSACTION_TYPE_TO_FLOW_TYPES, types))] }),
    ...(typeFields.length > 0 && { typeFields: { values: typeFields } }),
    ...((createdGte || createdLte) && {
      created: { created_gte: createdGte ?? null, created_lte: createdLte ?? null },
    }),
    ...(currency && { amount: { currency } }),
  }
}
