/*
 * Stores just the side typed last and its amount, and works out the other on each render. A new
 * rate or currency therefore moves the derived amount and leaves the typed one alone. Each setter
 * also locks its own side, and null means that nothing is typed.
 */
import { useMemo, useState } from 'react'
import { computeDestinationAmount, computeSourceAmount } from './payoutAmounts'

type Options = {
  rate: number | null | undefined
  sourceCurrency: string
  destinationCurrency: string
}

type State = { lockedField: 'source' | 'destination'; amount: number | null }

/** Two linked amounts, of which the user types either. Without a rate both are the same. */
export function useBidirectionalAmount({ rate, sourceCurrency, destinationCurrency }: Options) {
  const [{ lockedField, amount }, setState] = useState<State>({ lockedField: 'source', amount: null })
  const setters = useMemo(() => {
    // Repeating the stored amount on the locked side returns the old state object, so React sees
    // no change. The updater form lets the setters keep their identity.
    const setterOf = (side: State['lockedField']) => (typed: number | null) =>
      setState((current) =>
        current.lockedField === side && current.amount === typed
          ? current
          : { lockedField: side, amount: typed },
      )
    return { setSourceAmount: setterOf('source'), setDestinationAmount: setterOf('destination') }
  }, [])
  const isSource = lockedField === 'source'
  return {
    sourceAmount: isSource ? amount : computeSourceAmount(amount, destinationCurrency, sourceCurrency, rate),
    destinationAmount: isSource
      ? computeDestinationAmount(amount, sourceCurrency, destinationCurrency, rate)
      : amount,
    lockedField,
    ...setters,
    formattedRate:
      rate && rate > 0
        ? `1 ${sourceCurrency.toUpperCase()} = ${rate.toFixed(5)} ${destinationCurrency.toUpperCase()}`
        : null,
  }
}
