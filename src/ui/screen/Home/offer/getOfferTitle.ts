/*
 * Words the title of an offer, with the amount if both the amount and the currency can be used,
 * and without it otherwise.
 */
import type { IntlObject } from '@wisp/intl'
import { offerMessages as messages } from './offerMessages'

export type OfferParams = {
  offerUrl?: string
  /** Whole minor units. */
  offerAmount?: string
  offerCurrency?: string
}

export function getOfferTitle(intl: IntlObject, { offerAmount = '', offerCurrency }: OfferParams): string {
  // An absent or empty amount gives NaN, as 'abc' does. With usd, '5000000' is read as cents and
  // shown as $50,000.
  const minorUnits = parseInt(offerAmount, 10)
  if (Number.isNaN(minorUnits) || !offerCurrency) return intl.formatMessage(messages.title)
  const amount = intl.formatCurrency(minorUnits, {
    currency: offerCurrency,
    minimumFractionDigits: 0,
    maximumFractionDigits: 0,
  })
  return intl.formatMessage(messages.titleWithAmount, { amount })
}
