/*
 * Merges held and incoming money into one list, with held currencies first in their given order
 * and currencies that are only incoming after them.
 */
import type { DisplayBalance, MoneyAmount } from './MoneyAmount'

/** One balance for each currency that an account holds or is about to receive. */
export function getFinancialAccountDisplayBalances(
  available: readonly MoneyAmount[],
  inboundPending: readonly MoneyAmount[],
): DisplayBalance[] {
  const incoming = new Map(
    inboundPending.filter(({ value }) => value > 0).map(({ currency, value }) => [currency, value]),
  )
  const held = new Set(available.map(({ currency }) => currency))
  return [
    ...available.map(({ currency, value }) => withIncoming({ currency, value }, incoming.get(currency))),
    ...inboundPending
      .filter(({ currency, value }) => value > 0 && !held.has(currency))
      .map(({ currency, value }) => ({ currency, value: 0, incoming: value })),
  ]
}

/**
 * The key is left off, not set to undefined, when nothing is incoming.
 */
const withIncoming = (balance: MoneyAmount, incoming: number | undefined): DisplayBalance =>
  incoming === undefined ? balance : { ...balance, incoming }
