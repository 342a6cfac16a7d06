import { type IntlObject, toMinorUnits, useIntl } from '@wisp/intl'
import { useCallback } from 'react'
import { type MoneyAmount, sumAmounts } from '../../balances/MoneyAmount'
import { isStablecoinCurrency } from '../../stablecoins/stablecoins'
import type { FinancialAccountSide, FlowMapper, FlowStatus, LazyFlowListRow } from '../FlowListRow'
import type { FlowRecord } from '../useSearchFlowsQuery'

export type Member<Kind extends keyof FlowRecord> = NonNullable<FlowRecord[Kind]>

/** From a kind's own statuses to those of a row. A status that is not listed gives a row without one. */
export type StatusMap = Readonly<Record<string, FlowStatus>>

export type MapFlow = (flow: FlowRecord, intl: IntlObject, option: boolean) => LazyFlowListRow | null

/** Binds a mapper to the user's language and its one option. Stable, so that rows are not mapped on every render. */
export function useMapper(map: MapFlow, option = false): FlowMapper {
  const intl = useIntl()
  return useCallback((flow) => map(flow, intl, option), [map, intl, option])
}

/** The flow's member of this kind; null for a flow of another kind. */
export const memberOf = <Kind extends FlowRecord['type']>(flow: FlowRecord, kind: Kind) =>
  flow.type === kind ? flow[kind] : null

export const plainFinancialAccount: FinancialAccountSide = { type: 'financial-account' }

type AccountSummary = Member<'earned_credit'>['financial_account']

export const accountOf = (summary: AccountSummary | undefined, currency?: string): FinancialAccountSide => ({
  type: 'financial-account',
  currency,
  displayName: summary?.display_name,
  fundsHoldingStructure: summary?.storage?.funds_holding_structure,
  fundsUsageType: summary?.storage?.funds_usage_type,
})

export const stablecoinOf = (amount: MoneyAmount | null | undefined) =>
  amount && isStablecoinCurrency(amount.currency) ? amount.currency : undefined

export const convertFromMajorToMinorUnits = (amount: number, currency: string) =>
  Math.round(toMinorUnits(amount, currency))

type Tax = { tax_amount: string | null; tax_currency: string | null }

/** The fee is in minor units, the tax in major units. */
export function sumFeeAndTax(
  fee: MoneyAmount | null | undefined,
  tax: Tax | null | undefined,
): MoneyAmount | undefined {
  if (!fee && !tax) return undefined
  const currency = fee?.currency ?? tax?.tax_currency ?? ''
  const taxValue = tax?.tax_amount
    ? convertFromMajorToMinorUnits(Number(tax.tax_amount), tax.tax_currency ?? currency)
    : 0
  return { value: sumAmounts([fee ? fee.value : 0, taxValue]), currency }
}

export const feeTotalOf = (details: Member<'outbound_payment'>['fee_details'] | undefined) =>
  sumFeeAndTax(details?.fee?.fee, details?.tax)

export const receivedStatuses: StatusMap = {
  failed: 'failed',
  pending: 'pending',
  returned: 'failed',
  succeeded: 'succeeded',
}

/** For card spending and balance transfers, whose "pending" needs nothing from anyone. */
export const receivedStatusesAsProcessing: StatusMap = { ...receivedStatuses, pending: 'processing' }
