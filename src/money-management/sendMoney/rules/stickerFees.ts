/*
 * Prices a payout from its network and the countries at both ends. The rate for crossing a border
 * is looked up first, then the network's case decides whether to charge it: `local` and a
 * cross-border `wire` do, while the others carry a rate of their own or none. The amount is not an
 * input, so the caller has to apply the rate to it.
 */
import { isSenderCountryInEUPrivatePreview } from './recipientCountries'

/** The published price of a payout. Fixed amounts are in minor units. */
export type StickerFee = {
  fixedFee: number
  /** In basis points of the amount. */
  variableRateBps?: number
  minimumTotalFee?: number
}

/** In basis points, by the recipient's country; 0 for the others. */
const crossBorderRates: ReadonlyMap<string, number> = new Map(
  Object.entries({
    25: 'AT BE CA CH CY CZ DE EE ES FI FR GB GR HR HU IE IS IT LI LT LU LV MT MX NL NO PT SE SI SK US',
    50: 'DK HK ID IL JM MA NZ PL SG TH TN TT ZA',
    75: 'IN KE RO TR',
    100:
      'AE AG AL AM AU BA BG BH BJ BN BS BT BW CI DZ EC ET GM GT GY JO KW LC LK MD MG MK MN MU MY MZ NA OM PA PH QA ' +
      'RS RW SN SV TW TZ VN',
    125: 'PE',
  }).flatMap(([rate, countries]) => countries.split(' ').map((country) => [country, Number(rate)] as const)),
)

/** Undefined when no price is known, which is not a price of 0. */
export function getNetworkStickerFees(
  network: string,
  senderCountry: string,
  recipientCountry: string,
  cryptoPricing = false,
  flatLinkPricing = false,
  linkCrossBorderRate = false,
): StickerFee | undefined {
  const isCrossBorder = senderCountry !== recipientCountry
  // A listed country costs nothing extra at home: FR to DE gives 25, FR to FR gives 0, and so does
  // FR to CO, which is in no group.
  const variableRateBps = isCrossBorder ? (crossBorderRates.get(recipientCountry) ?? 0) : 0
  switch (network) {
    case 'local':
      return { fixedFee: senderCountry === 'GB' || senderCountry === 'AU' ? 50 : 150, variableRateBps }
    case 'wire':
      if (senderCountry !== 'US') return undefined
      return isCrossBorder ? { fixedFee: 150, variableRateBps } : { fixedFee: 2500 }
    case 'card':
      return senderCountry === 'US' ? { fixedFee: 150, variableRateBps: 75, minimumTotalFee: 200 } : undefined
    case 'crypto_wallet':
      return cryptoPricing ? { fixedFee: 50, variableRateBps: 50 } : undefined
    case 'instant':
      if (senderCountry === 'AU') return { fixedFee: 250 }
      if (isSenderCountryInEUPrivatePreview(senderCountry)) return { fixedFee: 30 }
      return senderCountry === 'US' ? { fixedFee: 200 } : undefined
    case 'payout_link':
      // Comes before the checks on the sender's country, so with both flags on a sender anywhere
      // pays 50. With one flag alone the ordinary link prices below apply.
      if (cryptoPricing && flatLinkPricing) {
        return { fixedFee: 50, ...(isCrossBorder && linkCrossBorderRate && { variableRateBps: 50 }) }
      }
      if (senderCountry === 'US') return { fixedFee: 150 }
      return senderCountry === 'GB' ? { fixedFee: 50 } : undefined
    default:
      return undefined
  }
}
