/*
 * Fixed, ordered currency lists for financial accounts. The US list with crypto is joined from two
 * others and so follows them: usd, gbp, eur, usdc.
 */
import type { HoldraCurrency } from './HOLDRA_CURRENCY_CONFIGS'

type Currencies = readonly HoldraCurrency[]

export const FINANCIAL_ACCOUNT_DIGITAL_DOLLAR_CURRENCIES: Currencies = ['usdc']
export const FINANCIAL_ACCOUNT_US_CURRENCIES: Currencies = ['usd', 'gbp', 'eur']
export const FINANCIAL_ACCOUNT_UK_CURRENCIES: Currencies = ['usd', 'gbp', 'eur']
export const FINANCIAL_ACCOUNT_AU_CURRENCIES: Currencies = ['aud', 'usd', 'gbp', 'eur']
export const FINANCIAL_ACCOUNT_US_CURRENCIES_WITH_CRYPTO: Currencies = [
  ...FINANCIAL_ACCOUNT_US_CURRENCIES,
  ...FINANCIAL_ACCOUNT_DIGITAL_DOLLAR_CURRENCIES,
]
