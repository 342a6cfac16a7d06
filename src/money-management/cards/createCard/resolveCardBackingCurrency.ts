export type BackingCurrencyResolution =
  | { status: 'resolved'; currency: string }
  /** The account holds both stablecoins, so no single currency follows. */
  | { status: 'ambiguous' }
  | { status: 'unmatched' }

const resolved = (currency: string): BackingCurrencyResolution => ({ status: 'resolved', currency })

/** The currency in which a financial account would back a card. All codes are in lower case. */
export function resolveCardBackingCurrency(
  preferred: string,
  currencies: readonly string[] | null | undefined,
): BackingCurrencyResolution {
  const [first, ...others] = currencies ?? []
  if (!currencies || !first) return { status: 'unmatched' }
  if (currencies.includes('usdc') && currencies.includes('ousd')) return { status: 'ambiguous' }
  if (currencies.includes(preferred)) return resolved(preferred)
  if (preferred === 'usdc' && currencies.includes('ousd')) return resolved('ousd')
  const isOnlyStablecoin = others.length === 0 && (first === 'usdc' || first === 'ousd')
  return isOnlyStablecoin ? resolved(first) : { status: 'unmatched' }
}
