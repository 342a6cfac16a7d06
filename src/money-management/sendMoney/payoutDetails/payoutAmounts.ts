import { convertToCurrencyWithExchangeRate } from '../../currencyConversion/price/conversionAmounts'
import { OUSD_CURRENCY, USDSUI_CURRENCY } from '../../stablecoins/stablecoins'

/** Worth the same, so money moves between them without an exchange rate. */
const dollars: readonly string[] = ['usd', 'usdc', OUSD_CURRENCY, USDSUI_CURRENCY]

type Currency = string | null | undefined

/** Whether money that leaves in one currency and arrives in the other is exchanged. Case-insensitive. */
export function shouldPerformFX(sourceCurrency: Currency, destinationCurrency: Currency): boolean {
  const source = sourceCurrency?.toLowerCase()
  const destination = destinationCurrency?.toLowerCase()
  if (!source || !destination || source === destination) return false
  return !(dollars.includes(source) && dollars.includes(destination))
}

/** `rate` is that from source to destination, as for `computeSourceAmount`. Without one the amount stays as it is. */
export const computeDestinationAmount = (
  amount: number | null,
  sourceCurrency: string,
  destinationCurrency: string,
  rate: number | null | undefined,
): number | null =>
  amount === null || !rate
    ? amount
    : convertToCurrencyWithExchangeRate(amount, sourceCurrency, destinationCurrency, rate)

/** The opposite direction: takes what arrives, and so the destination's currency first. */
export const computeSourceAmount = (
  amount: number | null,
  destinationCurrency: string,
  sourceCurrency: string,
  rate: number | null | undefined,
): number | null =>
  amount === null || !rate
    ? amount
    : convertToCurrencyWithExchangeRate(amount, destinationCurrency, sourceCurrency, 1 / rate)
