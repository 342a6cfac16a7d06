/** Dollars for one major unit. */
const rates: Record<string, number> = {
  usd: 1,
  usdc: 1,
  ousd: 1,
  eur: 1.09,
  gbp: 1.27,
  cad: 0.73,
  aud: 0.66,
  jpy: 0.0067,
  aed: 0.272,
  ils: 0.27,
  inr: 0.0119,
  kes: 0.0077,
  mxn: 0.054,
  myr: 0.22,
  nzd: 0.6,
  php: 0.0174,
  sgd: 0.75,
  thb: 0.029,
  try: 0.029,
  zar: 0.055,
}
const digits: Record<string, number> = { usdc: 6, ousd: 6, jpy: 0 }

export const toMajorUnits = (amount: number, currency: string) => amount / 10 ** (digits[currency] ?? 2)

export const toMinorUnits = (amount: number, currency: string) =>
  Math.round(amount * 10 ** (digits[currency] ?? 2))

/** Major units of `to` for one of `from`. */
export const exchangeRateOf = (from: string, to: string) =>
  Number(((rates[from] ?? 1) / (rates[to] ?? 1)).toFixed(6))

/** Converts minor units at a given rate. The app shows what this returns, so both must round alike. */
export const exchangeAt = (amount: number, from: string, to: string, rate: number) =>
  Math.round((amount * rate) / 10 ** ((digits[from] ?? 2) - (digits[to] ?? 2)))

const dollarsPerMinorUnit = (currency: string) => toMajorUnits(rates[currency] ?? 1, currency)

/** Converts minor units at a fixed rate. */
export const exchange = (amount: number, from: string, to: string) =>
  Math.round((amount * dollarsPerMinorUnit(from)) / dollarsPerMinorUnit(to))
