/*
 * Turns the fees of an estimate into lines for display. Fees can be grouped by network, with
 * cross-border and conversion fees kept apart; the stablecoin parts of a network are then merged,
 * and the outcome is one line for each fee of a single network or one line with the highest total
 * of several. Taxes travel with the lines as unrounded minor units until they are summed. The
 * functions share no state and leave their inputs unchanged.
 */
import { type IntlObject, type MessageDescriptor, toMinorUnits } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'
import type { MoneyAmount } from '../../balances/MoneyAmount'
import type { ProductFeatureFee } from '../../currencyConversion/price/useCurrencyConversionFeeEstimate'
import type { feeMessages } from './feeMessages'
import {
  CROSS_BORDER_PRODUCT_FEATURE,
  FX_PRODUCT_FEATURE,
  type NetworkFeatures,
  STABLECOIN_BPS_PRODUCT_FEATURE,
  STABLECOIN_FIXED_PRODUCT_FEATURE,
} from './productFeatures'

/** For a fee that belongs to no single product feature. */
export const GENERIC_NETWORK_LABEL_KEY = 'generic_network_label'

type LineAmounts = {
  amount?: MoneyAmount
  /** Zero, shown while no fee is known. */
  placeholderAmount?: MoneyAmount
  /**
   * While this is true on any line, buildReviewPayoutFeeRows withholds the total.
   */
  loading?: boolean
  estimated: boolean
  /** The amount is the highest of several networks. */
  networkFeeRange: boolean
  /** In minor units, not rounded yet. */
  taxes?: MoneyAmount[]
}

export type FeeLineItem = LineAmounts & {
  /** A product feature, or `GENERIC_NETWORK_LABEL_KEY`. */
  labelKey: string
}

type Fees = readonly ProductFeatureFee[]
type FeesByNetwork = ReadonlyMap<string, Fees>

/** A fee counts for every network that includes its product feature. */
export function groupProductFeatureFeesByCategory(
  fees: Fees,
  methods: readonly string[],
  table: NetworkFeatures,
) {
  // A method that the table does not know still gets an entry, with an empty list. It therefore
  // counts as a network when buildNetworkFeeLineItems chooses between single fees and a range.
  const feesFor = (wanted: string) => fees.filter(({ product_feature: feature }) => feature === wanted)
  return {
    networkFees: new Map(
      methods.map((method) => [
        method,
        fees.filter(({ product_feature: feature }) => table.get(method)?.includes(feature)),
      ]),
    ),
    crossBorderFees: feesFor(CROSS_BORDER_PRODUCT_FEATURE),
    fxFees: feesFor(FX_PRODUCT_FEATURE),
  }
}

const isStablecoinFee = ({ product_feature: feature }: ProductFeatureFee) =>
  feature === STABLECOIN_FIXED_PRODUCT_FEATURE || feature === STABLECOIN_BPS_PRODUCT_FEATURE

/** The fixed part and the percentage are one fee to the user. */
export function combineStablecoinFees(fees: Fees): Fees {
  const parts = fees.filter(isStablecoinFee)
  const [first] = parts
  // With fewer than two parts there is nothing to add, and a lone percentage fee keeps its own
  // product feature. Otherwise the merged fee goes to the end: 20 and 10 beside another fee of 5
  // become 5, then 30. The currency is that of the first part, so the parts must share one.
  if (!first || parts.length < 2) return fees
  return [
    ...fees.filter((fee) => !isStablecoinFee(fee)),
    {
      ...first,
      product_feature: STABLECOIN_FIXED_PRODUCT_FEATURE,
      fee: { ...first.fee, value: parts.reduce((sum, { fee }) => sum + fee.value, 0) },
      taxes: parts.flatMap(({ taxes }) => taxes ?? []),
    },
  ]
}

/**
 * Amounts arrive as decimal strings in major units, so '0.125' in usd becomes 12.5. A missing or
 * empty list gives undefined, which lets toLineAmounts leave the taxes key out altogether.
 */
export const convertTaxesToFeeFormat = (taxes: ProductFeatureFee['taxes']): MoneyAmount[] | undefined =>
  taxes?.length
    ? taxes.map(({ tax_amount: amount, tax_currency: currency }) => ({
        value: toMinorUnits(Number(amount), currency),
        currency,
      }))
    : undefined

const toLineAmounts = ({ fee, taxes }: ProductFeatureFee, estimated = false): LineAmounts => {
  const converted = convertTaxesToFeeFormat(taxes)
  return {
    amount: { value: fee.value, currency: fee.currency },
    estimated,
    networkFeeRange: false,
    ...(converted && { taxes: converted }),
  }
}

export const productFeatureFeeToLineItem = (fee: ProductFeatureFee, estimated = false): FeeLineItem => ({
  labelKey: fee.product_feature,
  ...toLineAmounts(fee, estimated),
})

/** The most that one of the networks costs. */
function getRange(lists: readonly Fees[], currency: string, zero: MoneyAmount): LineAmounts {
  // A network without fees totals zero and has no currency of its own, so it takes the fallback.
  // Totals of 0 and 300 give a range up to 300.
  const totals = lists.map((fees) => ({
    value: fees.reduce((sum, { fee }) => sum + fee.value, 0),
    currency: fees.at(-1)?.fee.currency ?? currency,
  }))
  // The reduce has no start value and would throw on an empty list; the caller comes here with at
  // least two networks. On a tie the earlier network stays.
  const highest = totals.reduce((most, total) => (total.value > most.value ? total : most))
  return totals.some(({ value }) => value !== 0)
    ? { amount: highest, estimated: true, networkFeeRange: true }
    : { placeholderAmount: zero, estimated: false, networkFeeRange: false }
}

/** One item for each fee of a single network, and one range for several networks. */
export function buildNetworkFeeLineItems(
  feesByNetwork: FeesByNetwork,
  currency: string,
  zero: MoneyAmount,
): FeeLineItem[] {
  const lists = [...feesByNetwork.values()].map(combineStablecoinFees)
  const [only] = lists
  // No networks at all give no lines, and neither does a single network without fees. Several
  // networks without fees still give one generic line with the zero placeholder.
  if (!only) return []
  if (lists.length === 1) return only.map((fee) => productFeatureFeeToLineItem(fee))
  return [{ labelKey: GENERIC_NETWORK_LABEL_KEY, ...getRange(lists, currency, zero) }]
}

/** As `buildNetworkFeeLineItems`, with the labels written out. */
export function getNetworkFees(
  feesByNetwork: FeesByNetwork,
  currency: string,
  zero: MoneyAmount,
  { formatMessage }: Pick<IntlObject, 'formatMessage'>,
  labels: typeof feeMessages,
  genericLabel: MessageDescriptor,
): (LineAmounts & { label: string })[] {
  // A product feature without a message falls back to the plain fee label, so a new feature shows
  // up unnamed instead of failing. Only a range of known amounts is marked as not loading; the
  // placeholder leaves that open.
  return buildNetworkFeeLineItems(feesByNetwork, currency, zero).map(({ labelKey, ...amounts }) => ({
    ...amounts,
    ...(amounts.networkFeeRange && { loading: false }),
    label: formatMessage(
      labelKey === GENERIC_NETWORK_LABEL_KEY
        ? genericLabel
        : (lookUp<MessageDescriptor>(labels, labelKey) ?? labels.fallback),
    ),
  }))
}

/** Rounded once, after adding them up. */
export function sumTaxesAcrossFeeLineItems(items: readonly FeeLineItem[]): MoneyAmount | null {
  const taxes = items.flatMap((item) => item.taxes ?? [])
  const [first] = taxes
  // Null means that no line has taxes, which differs from taxes that add up to zero. The sum takes
  // the first currency without converting, so the taxes must share one.
  if (!first) return null
  return {
    value: Math.round(taxes.reduce((sum, { value }) => sum + value, 0)),
    currency: first.currency,
  }
}
