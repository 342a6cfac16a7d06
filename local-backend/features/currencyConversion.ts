/*
 * Converts money between the currencies of one balance in three steps: list the balances, take a
 * quote, convert under that quote. Quotes are kept in the ledger's state under their id, which
 * links the second step to the third. `convert` makes all its checks before it books a single
 * `conversion` entry, so a refusal leaves the balance as it was.
 */
import type { OpenapiPostV1TillbookCurrencyConversionsInput } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, refusal } from '../api/errors'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import {
  conversionCostOf,
  conversionFeeBasisPoints,
  conversionsLeftOf,
  type ConvertibleBalance,
  convertibleBalancesOf,
  minimumConversion,
} from '../ledger/conversions'
import type { Entry } from '../ledger/entries'
import { exchangeAt } from '../ledger/exchangeRates'
import { book, entriesOf, type Ledger, newId, stateOf } from '../ledger/ledger'
import { currentRateOf } from './exchangeRates'

type Quote = { from: string; to: string; rate: number; expires: number }

/**
 * In seconds, so a quote holds for five minutes.
 */
const quoteLifetime = 300
/** How far the rate may move before a quote is void. */
const driftLimit = 0.01

const quotesOf = (ledger: Ledger) => stateOf(ledger, 'fxQuotes', () => new Map<string, Quote>())

/**
 * The `const` type parameter keeps the name as a literal, so that `__typename` has an exact string
 * type and not just `string`.
 */
const typeOf = <const Name extends string>(name: Name) => `OpenapiCurrencyConversionResource${name}` as const

export const currencyConversion: Feature = {
  rest: [
    get('/v1/available_balances_for_currency_conversion', (_input, { business, ledger }) => {
      const now = currentTime()
      const balances = convertibleBalancesOf(ledger, now)
      return {
        __typename: typeOf('AvailableBalancesForCurrencyConversion'),
        v1_enabled: business.activated,
        v2_enabled: business.activated && balances.some(({ accountId }) => accountId !== null),
        previously_used: entriesOf(ledger, 'conversion').length > 0,
        balances: balances.map((balance) => balanceRecord(balance, conversionsLeftOf(ledger, now))),
      }
    }),
    post('/v1/tillbook_currency_conversion_fx_quotes', (input, { business, ledger }) => {
      const { from_currency, to_currency } = input
      const rate = currentRateOf(business, from_currency, to_currency)
      if (!rate) throw refusal('fx_quote_unavailable', 'There is no exchange rate at the moment.')
      const expires = currentTime() + quoteLifetime
      const quote = { from: from_currency, to: to_currency, rate, expires }
      const id = newId('fxq')
      quotesOf(ledger).set(id, quote)
      // `exchange_rate` is for display, with the fee taken off: a base rate of 1.1 and a fee of
      // 100 basis points show as 1.089. The conversion itself uses `base_rate` and charges the fee
      // separately.
      return {
        __typename: typeOf('CreateFxQuoteForCurrencyConversion'),
        id,
        base_rate: quote.rate,
        exchange_rate: Number((quote.rate * (1 - conversionFeeBasisPoints / 10_000)).toFixed(6)),
        fx_fee_bps: conversionFeeBasisPoints,
        from_currency,
        to_currency,
        lock_expires_at: quote.expires,
        pricing_currency: from_currency,
      }
    }),
    post('/v1/tillbook_currency_conversions', (input, caller) => {
      const { id, amount, currency, converted, availableOn } = convert(caller, input)
      return {
        __typename: typeOf('CreateCurrencyConversion'),
        id,
        source_amount: amount,
        source_currency: currency,
        destination_amount: converted?.amount ?? amount,
        destination_currency: converted?.currency ?? currency,
        destination_available_on: availableOn,
        state: 'succeeded',
      }
    }),
  ],
}

/**
 * A balance is named either by `financial_account` or by `balance_type`, and the other field is
 * null. Each currency can be turned into the others held: with usd, eur and gbp, usd maps to eur
 * and gbp.
 */
function balanceRecord({ accountId, available }: ConvertibleBalance, remaining_trade_limit: number) {
  const currencies = [...available.keys()]
  return {
    __typename: typeOf('AvailableBalancesForCurrencyConversionResourceBalanceSummary'),
    type: accountId ? 'financial_account' : 'balance_type',
    balance_type: accountId ? null : 'nil',
    financial_account: accountId,
    source_currencies: currencies,
    destination_currencies: currencies,
    source_to_destination_currencies: Object.fromEntries(
      currencies.map((source) => [source, currencies.filter((destination) => destination !== source)]),
    ),
    minimum_source_amounts: Object.fromEntries(currencies.map((currency) => [currency, minimumConversion])),
    available_balances: Object.fromEntries(available),
    remaining_trade_limit,
    remaining_destination_volume_limit: null,
  }
}

/** Takes the amount with its fee and tax, and gives exactly what the person typed or was shown. */
function convert(caller: Caller, input: OpenapiPostV1TillbookCurrencyConversionsInput): Entry<'conversion'> {
  requireRight(caller, 'currency_conversion_write')
  const { business, ledger } = caller
  const { source_currency: from, destination_currency: to, from_amount, destination_amount } = input
  const now = currentTime()
  // An input without `financial_account` selects the balance whose `accountId` is null.
  const balance = convertibleBalancesOf(ledger, now).find(
    ({ accountId }) => accountId === (input.financial_account ?? null),
  )
  const available = balance?.available.get(from)
  // Both currencies must already be present in the balance; a conversion does not open a new one.
  if (!balance || available === undefined || !balance.available.has(to) || from === to) {
    throw invalidParameter(`This balance cannot convert ${from.toUpperCase()} to ${to.toUpperCase()}.`)
  }
  // Two numbers, or two undefined values, have the same type, so this one test refuses both too
  // many and too few amounts.
  if (typeof from_amount === typeof destination_amount) {
    throw invalidParameter('Give either from_amount or destination_amount.')
  }
  const quote = quotesOf(ledger).get(input.fx_quote)
  // A quote still holds in the second it expires, and only in its own direction: usd to eur does
  // not serve eur to usd.
  if (!quote || quote.expires < now || quote.from !== from || quote.to !== to) {
    throw refusal('currency_conversion_invalid_fx_quote_expired', 'This exchange rate has expired.')
  }
  // Drift is relative to the quoted rate. Quoted at 1.10, a current rate of 1.105 drifts about
  // 0.0045 and passes, while 1.12 drifts about 0.018 and is refused. If there is no current rate,
  // 0 stands in for it, the drift becomes 1 and the conversion is refused.
  const drift = Math.abs((currentRateOf(business, from, to) ?? 0) / quote.rate - 1)
  if (drift > driftLimit) {
    throw refusal('currency_conversion_invalid_fx_quote_rate_drift', 'The exchange rate has moved.')
  }
  if (conversionsLeftOf(ledger, now) <= 0) {
    throw refusal('currency_conversion_trade_count_limit', 'You have reached your daily conversion limit.')
  }
  // The side that was given is left untouched and only the other is computed, with the inverse
  // rate when going backwards. At 1.1, a wanted 1100 costs 1000 if both currencies have the same
  // minor unit.
  const amount = from_amount ?? exchangeAt(destination_amount ?? 0, to, from, 1 / quote.rate)
  const received = destination_amount ?? exchangeAt(amount, from, to, quote.rate)
  // The integer check also catches NaN, fractions and amounts too large to be exact. Negative
  // amounts fall below the minimum.
  if (![amount, received].every(Number.isSafeInteger) || amount < minimumConversion) {
    throw refusal('amount_too_small', `The amount must be at least ${minimumConversion} minor units.`)
  }
  const { fee, tax } = conversionCostOf(business, amount)
  // The cost comes on top of the amount: converting 1000 with a fee of 10 and a tax of 2 needs
  // 1012 in the source currency.
  if (amount + fee + tax > available) {
    throw refusal('currency_conversion_insufficient_balance', 'Your balance is too low for this conversion.')
  }
  // Money leaves and enters the same side, so only its currency changes. Fee and tax are booked as
  // one sum.
  return book(ledger, {
    type: 'conversion',
    from: balance.side,
    to: balance.side,
    amount,
    currency: from,
    fee: fee + tax,
    converted: { amount: received, currency: to },
  })
}
