/*
 * Works out the smallest and largest amount of a payout, once in the currency that leaves the
 * balance and once in the one that arrives. The source side collects the limits of each route that
 * applies and intersects them; the destination side picks one map by country, after stablecoins
 * and overrides have had their say. The plain functions compute during render, and the hooks
 * around them memoize the result and send warnings from an effect, so that rendering itself
 * reports nothing.
 */
import { useEffect, useMemo } from 'react'
import type { ReportsFns } from '@/observability/sinks'
import { lookUp } from '@/utils/lookUp'
import { useStable } from '@/utils/useStable'
import { useReports } from '../../core/scopedObservability'
import type { RecipientNetwork } from '../networks/RecipientNetwork'
import {
  CRYPTO_OFFRAMP_DEST_LIMIT_OVERRIDES,
  INCREASED_OBP_OBT_LIMIT_USD,
  isStablecoinPayoutCurrency,
  type MinMaxAmount,
  type MinMaxAmountByCurrency,
  OBP_CRYPTO_MIN_MAX_AMOUNT_BY_COUNTRY,
  OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY,
  type OutboundRoute,
} from './amountLimits'
import { OBP_CROSS_BORDER_MIN_MAX_AMOUNT_BY_COUNTRY_AND_CURRENCY } from './crossBorderAmountLimits'

type Source = {
  /**
   * Becomes the key of the resulting map exactly as spelled here.
   */
  sourceCurrency: string
  /** Of the recipient's bank account; empty when the payout method has none. */
  bankAccountCountry: string
  /**
   * An empty list yields no limits and no warning, except that a business network transfer has
   * limits without it.
   */
  networks: readonly RecipientNetwork[]
  /** The recipient is asked for their details by e-mail. */
  needsInfoSendEmail: boolean
  isCrossBorder: boolean
  /** To another business on the network. */
  isBusinessNetworkTransferFlow?: boolean
  hasIncreasedWireLimits?: boolean
}

/**
 * Networks left out here, such as pix and link, contribute no limits of their own.
 */
const bankAndCardNetworks: readonly RecipientNetwork[] = ['local', 'wire', 'card', 'instant']

/** The limits of what leaves the merchant's balance. Undefined when none are defined for the currency. */
export function getMinMaxMapBySourceCurrency(source: Source): MinMaxAmountByCurrency | undefined {
  const { sourceCurrency, networks, isCrossBorder, isBusinessNetworkTransferFlow = false } = source
  const code = sourceCurrency.toLowerCase()
  const ofRoute = (route: OutboundRoute, currency: string) =>
    lookUp(OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY[route], currency)
  // Gathers one entry for each route that applies; an entry is undefined where the route has no
  // limits for the currency.
  const applying: (MinMaxAmount | undefined)[] = []

  // A business network transfer replaces the bank and card limits, while a crypto wallet below can
  // still narrow them.
  if (isBusinessNetworkTransferFlow) {
    applying.push(ofRoute(isCrossBorder ? 'ZORVAK_NETWORK_CROSS_BORDER' : 'ZORVAK_NETWORK', code))
  } else if (networks.some((network) => bankAndCardNetworks.includes(network))) {
    applying.push(getBankAndCardLimits(source))
  }
  if (networks.includes('crypto_wallet')) {
    if (isStablecoinPayoutCurrency(code)) {
      // A wallet has no bank country, so the default range applies: usdc gets 1,000,000 to
      // 100,000,000,000 even if bankAccountCountry is KE.
      applying.push(OBP_CRYPTO_MIN_MAX_AMOUNT_BY_COUNTRY.DEFAULT[code])
    } else if (code === 'usd') {
      applying.push(withIncreasedMaximum(ofRoute('CRYPTO_PAYOUT', code), source))
    }
  }

  // Routes without limits are dropped rather than treated as a refusal, so the remaining ones
  // decide alone. Only when none remains is the currency reported as undefined.
  const limits = applying.filter((limit) => limit !== undefined)
  if (limits.length === 0) return undefined
  // Math.min of nothing is Infinity, so max is left out when no route sets one.
  const maximums = limits.flatMap(({ max }) => (max === undefined ? [] : [max]))
  // The highest minimum and the lowest maximum satisfy every route at once: 50 to 99,999,999 and
  // 100 to 200,000,000 become 100 to 99,999,999.
  return {
    [sourceCurrency]: {
      min: Math.max(...limits.map(({ min = 0 }) => min)),
      ...(maximums.length > 0 && { max: Math.min(...maximums) }),
    },
  }
}

function getBankAndCardLimits(source: Source): MinMaxAmount | undefined {
  const { sourceCurrency, bankAccountCountry, needsInfoSendEmail, isCrossBorder } = source
  // Comes before the e-mail case, so a stablecoin payout by link follows the country table as
  // well. A country without an entry gets DEFAULT.
  if (isStablecoinPayoutCurrency(sourceCurrency)) {
    const limits =
      lookUp(OBP_CRYPTO_MIN_MAX_AMOUNT_BY_COUNTRY, bankAccountCountry) ??
      OBP_CRYPTO_MIN_MAX_AMOUNT_BY_COUNTRY.DEFAULT
    return limits[sourceCurrency.toLowerCase()]
  }
  const { PAYOUT_LINK, CROSS_BORDER, DOMESTIC } = OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY
  // Payout links keep their own maximum; increased wire limits do not raise it.
  return needsInfoSendEmail
    ? lookUp(PAYOUT_LINK, sourceCurrency)
    : withIncreasedMaximum(lookUp(isCrossBorder ? CROSS_BORDER : DOMESTIC, sourceCurrency), source)
}

/**
 * Swaps the maximum only for usd and keeps the minimum: 50 to 99,999,999 becomes 50 to
 * 4,999,999,999. Undefined limits stay undefined, so the increase cannot create limits where there
 * are none.
 */
const withIncreasedMaximum = (
  limits: MinMaxAmount | undefined,
  { sourceCurrency, hasIncreasedWireLimits = false }: Source,
): MinMaxAmount | undefined =>
  limits && hasIncreasedWireLimits && sourceCurrency.toLowerCase() === 'usd'
    ? { ...limits, max: INCREASED_OBP_OBT_LIMIT_USD }
    : limits

export const MISSING_SOURCE_LIMITS_WARNING =
  'useMinMaxMapBySourceCurrency: using a currency where we did not define a min and max threshold'

export function useMinMaxMapBySourceCurrency(source: Source): MinMaxAmountByCurrency | undefined {
  const { warning } = useReports()
  // Callers may build the source anew on each render; without a stable reference the effect below
  // would repeat its warning.
  const stable = useStable(source)
  const limits = useMemo(() => getMinMaxMapBySourceCurrency(stable), [stable])
  useEffect(() => {
    const { sourceCurrency, networks, needsInfoSendEmail, isCrossBorder } = stable
    // Without networks no payout method has been settled, so absent limits are no sign of a gap in
    // the tables.
    if (limits || networks.length === 0) return
    warning(MISSING_SOURCE_LIMITS_WARNING, {
      extras: { sourceCurrency, supportedNetworks: networks, needsInfoSendEmail, isCrossBorder },
    })
  }, [stable, limits, warning])
  return limits
}

type Destination = {
  destinationCurrency: string
  recipientCountry?: string | null
  /**
   * Only serves to find stablecoin overrides, so it may be left out.
   */
  sourceCurrency?: string
  skip?: boolean
}

/**
 * One shared object, so that the result keeps its identity between calls.
 */
const noLimits: MinMaxAmountByCurrency = {}

/** The limits of what arrives in another country. They may include the country's other currencies. */
export function getMinMaxMapByDestinationCurrency({
  destinationCurrency,
  recipientCountry,
  sourceCurrency,
  skip,
  reportWarning,
}: Destination & { reportWarning: ReportsFns['warning'] }): MinMaxAmountByCurrency {
  if (!recipientCountry || skip) return noLimits
  // Needs no country entry: just a minimum, without a maximum.
  if (isStablecoinPayoutCurrency(destinationCurrency)) return { [destinationCurrency]: { min: 1_000_000 } }

  const overrides = lookUp(CRYPTO_OFFRAMP_DEST_LIMIT_OVERRIDES, sourceCurrency?.toLowerCase())
  const override = overrides && lookUp(overrides, recipientCountry)
  // Undefined means that there is no override and the search goes on; null means that the limits
  // are lifted. From usdc to KE this returns an empty map, and the country's own limits are not
  // consulted.
  if (override !== undefined) return override ?? noLimits

  const limits = lookUp(OBP_CROSS_BORDER_MIN_MAX_AMOUNT_BY_COUNTRY_AND_CURRENCY, recipientCountry)
  if (!limits) {
    reportWarning(
      'useMinMaxMapByDestinationCurrency: recipient country not found in cross-border payout limits map',
      { extras: { recipientCountry } },
    )
    return noLimits
  }
  // The currency must match a key of the country's map exactly, capitals included. On success the
  // whole map is returned, not just this currency.
  if (!Object.hasOwn(limits, destinationCurrency)) {
    reportWarning(
      'useMinMaxMapByDestinationCurrency: destination currency not found in cross-border payout limits map for given country',
      { extras: { recipientCountry, destinationCurrency, availableCurrencies: Object.keys(limits) } },
    )
    return noLimits
  }
  return limits
}

export function useMinMaxMapByDestinationCurrency({
  destinationCurrency,
  recipientCountry,
  sourceCurrency,
  skip,
}: Destination): MinMaxAmountByCurrency {
  const { warning } = useReports()
  // Warnings are collected while computing and kept with the map they belong to, so both change
  // only when an input does.
  const [limits, warnings] = useMemo(() => {
    const found: Parameters<ReportsFns['warning']>[] = []
    const map = getMinMaxMapByDestinationCurrency({
      destinationCurrency,
      recipientCountry,
      sourceCurrency,
      skip,
      reportWarning: (...report) => found.push(report),
    })
    return [map, found] as const
  }, [destinationCurrency, recipientCountry, sourceCurrency, skip])
  // Runs after render, and again only for a new list of warnings.
  useEffect(() => warnings.forEach((report) => warning(...report)), [warnings, warning])
  return limits
}
