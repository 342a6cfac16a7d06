const STABLECOIN_CURRENCIES = ['USDC', 'USDSUI', 'OUSD']

/** Either case of the code. */
export const isStablecoinCurrency = (currency: string): boolean =>
  STABLECOIN_CURRENCIES.includes(currency.toUpperCase())
