/*
 * Maps payout networks to the product features they are charged for, and features to the
 * attributes a price query needs. There are two routes: a plain table by network, adjusted for
 * cross-border payouts on lookup, and a table built for given methods that also knows domestic and
 * cross-border compositions and free stablecoin routes. Both yield a map from network to features,
 * which getAllFeatures flattens. An empty feature list stands for a network that adds no fee.
 */
import { isStablecoinCurrency, OUSD_CURRENCY } from '../../stablecoins/stablecoins'

/** What a payout is made of, as the price list names it. */
export const STANDARD_PAYOUT_PRODUCT_FEATURE = 'VNEXT_OUTBOUND_PAYMENT'
/**
 * Neither this nor the conversion feature belongs to a network in the tables below;
 * groupProductFeatureFeesByCategory picks them out separately.
 */
export const CROSS_BORDER_PRODUCT_FEATURE = 'VNEXT_OUTBOUND_PAYMENT_CROSS_BORDER'
export const FX_PRODUCT_FEATURE = 'VNEXT_OUTBOUND_PAYMENT_FX'
/**
 * The wallet network is charged this and the percentage feature together, and
 * combineStablecoinFees merges the two under this name.
 */
export const STABLECOIN_FIXED_PRODUCT_FEATURE = 'VNEXT_OUTBOUND_PAYMENT_STABLECOIN_FIXED'
export const STABLECOIN_BPS_PRODUCT_FEATURE = 'VNEXT_OUTBOUND_PAYMENT_STABLECOIN'
export const INSTANT_TO_BANK_PRODUCT_FEATURE = 'VNEXT_OUTBOUND_PAYMENT_INSTANT_TO_BANK'
const domesticWire = 'VNEXT_OUTBOUND_PAYMENT_DOMESTIC_WIRE'
const debitCard = 'VNEXT_OUTBOUND_PAYMENT_DEBIT_CARD'

type Features = readonly string[]
export type NetworkFeatures = Map<string, Features>

const standard: Features = [STANDARD_PAYOUT_PRODUCT_FEATURE]
const instant: Features = [STANDARD_PAYOUT_PRODUCT_FEATURE, INSTANT_TO_BANK_PRODUCT_FEATURE]
const stablecoin: Features = [STABLECOIN_FIXED_PRODUCT_FEATURE, STABLECOIN_BPS_PRODUCT_FEATURE]
const wire: Features = [STANDARD_PAYOUT_PRODUCT_FEATURE, domesticWire]
const card: Features = [STANDARD_PAYOUT_PRODUCT_FEATURE, debitCard]

/**
 * The order here is also the order of FEE_ESTIMATE_NETWORKS.
 */
const networkFeatures: readonly (readonly [network: string, features: Features])[] = [
  ['local', standard],
  ['wire', wire],
  ['card', card],
  ['crypto_wallet', stablecoin],
  ['pix', standard],
  ['instant', instant],
  ['link', []],
  ['profile_fa_to_ba', standard],
  ['profile_fa_to_fa', []],
]

export const FEE_ESTIMATE_NETWORKS: readonly string[] = networkFeatures.map(([network]) => network)

/**
 * Each call makes a new map, so a caller can change its entries without touching another's. The
 * feature lists inside are shared and must not be modified.
 */
export const getNetworkToProductFeatureMapping = (): NetworkFeatures => new Map(networkFeatures)

/**
 * Abroad, wire, card, instant and rtp drop to the standard feature, while npp and sepa_instant
 * keep their instant fee. This table also covers rtp, npp and sepa_instant, which the plain one
 * lacks.
 */
const compositions = new Map<string, { domestic: Features; crossBorder: Features }>([
  ['local', { domestic: standard, crossBorder: standard }],
  ['wire', { domestic: wire, crossBorder: standard }],
  ['card', { domestic: card, crossBorder: standard }],
  ['instant', { domestic: instant, crossBorder: standard }],
  ['rtp', { domestic: instant, crossBorder: standard }],
  ['npp', { domestic: instant, crossBorder: instant }],
  [
    'sepa_instant',
    { domestic: [INSTANT_TO_BANK_PRODUCT_FEATURE], crossBorder: [INSTANT_TO_BANK_PRODUCT_FEATURE] },
  ],
  ['pix', { domestic: standard, crossBorder: standard }],
  ['crypto_wallet', { domestic: stablecoin, crossBorder: stablecoin }],
  ['link', { domestic: [], crossBorder: [] }],
  ['profile_fa_to_ba', { domestic: standard, crossBorder: standard }],
  ['profile_fa_to_fa', { domestic: [], crossBorder: [] }],
])

/**
 * An unknown network gets an empty list, the same result as one that is known to add no fee.
 */
export function getNetworkFeeComposition(network: string, isCrossBorder: boolean): Features {
  const composition = compositions.get(network)
  return (isCrossBorder ? composition?.crossBorder : composition?.domestic) ?? []
}

/** Countries in which a payout from a stablecoin balance over this network is free. */
const freeStablecoinRoutes: readonly (readonly [network: string, countries: readonly string[]])[] = [
  ['local', ['AR', 'CO', 'GB', 'NG']],
  ['wire', ['AR', 'CO', 'PH']],
  ['pix', ['BR']],
]

/**
 * Starts from the compositions and then empties the entries that are free for this balance and
 * country. From usdc to CO, local and crypto_wallet end up empty while pix keeps the standard
 * feature.
 */
export function buildRailSpecificFeatureMapping(
  methods: readonly string[],
  isCrossBorder: boolean,
  sourceCurrency: string,
  recipientCountry: string | null | undefined,
): NetworkFeatures {
  const table: NetworkFeatures = new Map(
    methods.map((method) => [method, getNetworkFeeComposition(method, isCrossBorder)]),
  )
  if (!isStablecoinCurrency(sourceCurrency)) return table
  // Without a recipient country no route matches. Country codes are compared as given, so they
  // must be in upper case.
  const free = freeStablecoinRoutes
    .filter(([, countries]) => recipientCountry && countries.includes(recipientCountry))
    .map(([network]) => network)
  // The wallet is free by currency alone, whatever the country. Lower-casing lets 'USDC' match as
  // well.
  if (['usdc', OUSD_CURRENCY].includes(sourceCurrency.toLowerCase())) free.push('crypto_wallet')
  // The check keeps networks that were not asked for out of the table. The entry is replaced, not
  // emptied in place, because its list is a constant shared with other networks.
  for (const network of free) if (table.has(network)) table.set(network, [])
  return table
}

/**
 * Duplicates go, and the first appearance decides the order.
 */
export const getAllFeatures = (table: NetworkFeatures): string[] => [...new Set([...table.values()].flat())]

/** Without duplicates, in the order of the methods. */
export const getNetworkProductFeatures = (
  methods: readonly string[],
  isCrossBorder: boolean,
  table: NetworkFeatures,
): string[] => [
  ...new Set(
    methods.flatMap((method) =>
      isCrossBorder && (method === 'wire' || method === 'instant') ? standard : (table.get(method) ?? []),
    ),
  ),
]

/** The price list has no fees in stablecoins. */
export const isValidSourceCurrencyForFeeEstimate = (currency: string): boolean =>
  !isStablecoinCurrency(currency)

type Attribute = { key: string; value: string }

export function buildProductFeatureAttributes(
  productFeature: string,
  recipientCountry: string | null | undefined,
  destinationCurrency: string | null | undefined,
): Attribute[] {
  // A missing or empty value gives no attribute at all, so the query never carries a blank one.
  const attributeOf = (key: string, value: string | null | undefined) => (value ? [{ key, value }] : [])
  switch (productFeature) {
    case CROSS_BORDER_PRODUCT_FEATURE:
      return attributeOf('destination_country', recipientCountry)
    // The value is the same recipient country as for cross-border fees, but under a key of its
    // own.
    case INSTANT_TO_BANK_PRODUCT_FEATURE:
      return attributeOf('instant_destination_country', recipientCountry)
    case FX_PRODUCT_FEATURE:
      return attributeOf('destination_currency', destinationCurrency)
    default:
      return []
  }
}
