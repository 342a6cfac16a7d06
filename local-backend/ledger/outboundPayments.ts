import { addBusinessDays, startOfUtcDay } from '../calendar'
import { countsInBalances, type Entry, hasArrived } from './entries'
import { toMinorUnits } from './exchangeRates'
import type { PayoutMethod, Recipient } from './recipients'

const cancelWindow = 60

/** A payment to a recipient can be taken back for a minute. */
export const canCancelPayment = (entry: Entry, now: number) =>
  entry.type === 'outbound_payment' &&
  countsInBalances(entry) &&
  !hasArrived(entry, now) &&
  now < entry.created + cancelWindow

/** How a payment travels. `automatic`: the app left the choice to the platform, which then asks the domestic price. */
export type Network = 'automatic' | 'local' | 'wire' | 'card'

/** The day on which it arrives. */
export const arrivalOf = (network: Network, now: number) =>
  network === 'card' ? now + 1800 : addBusinessDays(startOfUtcDay(now), network === 'wire' ? 1 : 2)

const crossBorderRates: Record<number, string> = {
  25: 'AT BE CA CH CY CZ DE EE ES FI FR GB GR HR HU IE IS IT LI LT LU LV MT MX NL NO PT SE SI SK US',
  50: 'DK HK ID IL JM MA NZ PL SG TH TN TT ZA',
  75: 'IN KE RO TR',
  100: 'AE AG AL AM AU BA BG BH BJ BN BS BT BW CI DZ EC ET GM GT GY JO KW LC LK MD MG MK MN MU MY MZ NA OM PA PH QA RS RW SN SV TW TZ VN',
  125: 'PE',
}

function crossBorderRateTo(country: string | undefined): number {
  const found = Object.entries(crossBorderRates).find(([, countries]) =>
    countries.split(' ').includes(country ?? ''),
  )
  return Number(found?.[0] ?? 0)
}

type Price = {
  /** The business's country. */
  country: string
  amount: number
  currency: string
  destinationCountry?: string
}

const share = (amount: number, basisPoints: number) => Math.round((amount * basisPoints) / 10_000)

/** What one part of a payment costs, in minor units of the payment's currency. Undefined for an unknown feature. */
export function priceOf(feature: string, { country, amount, currency, destinationCountry }: Price) {
  const fixed = (price: number) => toMinorUnits(price, currency)
  switch (feature) {
    case 'VNEXT_OUTBOUND_PAYMENT':
      return fixed(country === 'GB' || country === 'AU' ? 0.5 : 1.5)
    case 'VNEXT_OUTBOUND_PAYMENT_DOMESTIC_WIRE':
      return fixed(23.5)
    case 'VNEXT_OUTBOUND_PAYMENT_DEBIT_CARD':
      return Math.max(fixed(0.5), share(amount, 75))
    case 'VNEXT_OUTBOUND_PAYMENT_INSTANT_TO_BANK':
      return fixed(0.5)
    case 'VNEXT_OUTBOUND_PAYMENT_STABLECOIN_FIXED':
      return fixed(0.5)
    case 'VNEXT_OUTBOUND_PAYMENT_STABLECOIN':
      return share(amount, 50)
    case 'VNEXT_OUTBOUND_PAYMENT_CROSS_BORDER':
      return share(amount, crossBorderRateTo(destinationCountry))
    // The exchange rate is all that a conversion costs.
    case 'VNEXT_OUTBOUND_PAYMENT_FX':
      return 0
  }
}

type Payment = { country: string; amount: number; currency: string; recipient: Recipient; network: Network }

/** The fees of a payment, which are those that the app asks an estimate for. */
export function paymentFeeOf({ recipient, network, ...price }: Payment): number {
  const isCrossBorder =
    network !== 'automatic' && price.country === 'US' && recipient.country !== price.country
  const features = [
    'VNEXT_OUTBOUND_PAYMENT',
    ...(network === 'wire' && !isCrossBorder ? ['VNEXT_OUTBOUND_PAYMENT_DOMESTIC_WIRE'] : []),
    ...(network === 'card' ? ['VNEXT_OUTBOUND_PAYMENT_DEBIT_CARD'] : []),
    ...(isCrossBorder ? ['VNEXT_OUTBOUND_PAYMENT_CROSS_BORDER'] : []),
  ]
  return features.reduce(
    (sum, feature) => sum + (priceOf(feature, { ...price, destinationCountry: recipient.country }) ?? 0),
    0,
  )
}

/** The most that a card can be sent at once. */
export const cardLimit = 5_000_00

export const networkOf = (
  method: PayoutMethod,
  wanted: 'automatic' | 'local' | 'wire' | null | undefined,
): Network => (method.kind === 'card' ? 'card' : (wanted ?? 'automatic'))
