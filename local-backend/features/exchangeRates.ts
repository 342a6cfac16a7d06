import { type Feature, get } from '../api/endpoints'
import { currentTime } from '../calendar'
import { exchangeRateOf } from '../ledger/exchangeRates'
import type { Business } from '../seed/business'

/** The factor by which a business's rates have moved. Null: there are none. */
const moves = new WeakMap<Business, number | null>()

export const moveRates = (business: Business, factor: number | null) => void moves.set(business, factor)

/** Undefined while the business gets no rates. Dollars and dollar coins are worth the same at any time. */
export function currentRateOf(business: Business, from: string, to: string): number | undefined {
  const rate = exchangeRateOf(from, to)
  const factor = moves.get(business)
  if (factor === null) return undefined
  return rate === 1 ? rate : Number((rate * (factor ?? 1)).toFixed(6))
}

export const exchangeRates: Feature = {
  rest: [
    get('/ajax/get_v2_exchange_rates', ({ source_currencies, destination_currencies }, { business }) => ({
      __typename: 'OpenapiV2ExchangeRates',
      rates: source_currencies.flatMap((source_currency) =>
        destination_currencies.flatMap((destination_currency) => {
          const rate = currentRateOf(business, source_currency, destination_currency)
          const pair = { source_currency, destination_currency }
          return rate ? [{ __typename: 'OpenapiV2ExchangeRatesRate' as const, ...pair, rate }] : []
        }),
      ),
      effective_at: currentTime(),
    })),
  ],
}
