import { useCallback, useEffect, useRef, useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { FxQuote } from './FxQuote'
import useCreateFxQuoteForCurrencyConversionV1Mutation from './useCreateFxQuoteForCurrencyConversionV1Mutation'

export type FxQuoteStatus = 'idle' | 'loading' | 'success' | 'error'

type Options = {
  sourceCurrency: string | undefined
  destinationCurrency: string | undefined
  /** Whether the conversion takes place inside a financial account. */
  isV2: boolean
  accountId?: string
  onError?: () => void
}

const idle: { status: FxQuoteStatus; fxQuote?: FxQuote } = { status: 'idle' }

/**
 * Requests an exchange rate for each new pair of currencies. While a currency is missing, the earlier pair's quote
 * stays: check it with `isFxQuoteForPair`.
 */
export function useFxQuote({ sourceCurrency, destinationCurrency, isV2, accountId, onError }: Options) {
  const [{ status, fxQuote }, setState] = useState(idle)
  // The app asks for a rate by itself, also when the form is in front again. As a change, it would count as the user's.
  const [createQuote] = useCreateFxQuoteForCurrencyConversionV1Mutation({
    component: 'useFxQuote',
    changesNothing: true,
  })
  const latestOnError = useLatest(onError)
  const latestRequest = useRef<object>(undefined)

  const refreshFxQuote = useCallback(async (): Promise<void> => {
    if (!sourceCurrency || !destinationCurrency) return
    const request = {}
    latestRequest.current = request
    setState({ status: 'loading' })
    const { data, error } = await createQuote({
      variables: {
        input: { from_currency: sourceCurrency, to_currency: destinationCurrency, v2: isV2 },
        ...(accountId && { v1Context: { accountId, id: accountId } }),
      },
    })
    // A late response must not replace the quote of a later request.
    if (latestRequest.current !== request) return
    const quote = error ? undefined : data.v1TillbookCurrencyConversionFxQuotes
    setState(quote ? { status: 'success', fxQuote: quote } : { status: 'error' })
    if (!quote) latestOnError.current?.()
  }, [sourceCurrency, destinationCurrency, isV2, accountId, createQuote, latestOnError])

  // A new pair of currencies drops the earlier quote at once.
  // oxlint-disable-next-line react/set-state-in-effect
  useEffect(() => void refreshFxQuote(), [refreshFxQuote])
  useEffect(
    () => () => {
      latestRequest.current = undefined
    },
    [],
  )

  return { status, fxQuote, refreshFxQuote }
}
