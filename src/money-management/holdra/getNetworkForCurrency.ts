import { HOLDRA_CURRENCY_CONFIGS, isSupportedCurrency, type PaymentNetwork } from './HOLDRA_CURRENCY_CONFIGS'

/** How money in this currency travels; as dollars do where nothing else is known. */
export function getNetworkForCurrency(currency: string): PaymentNetwork {
  const code = currency.toLowerCase()
  return (isSupportedCurrency(code) && HOLDRA_CURRENCY_CONFIGS[code].defaultNetwork) || 'ach'
}
