import { useMemo } from 'react'
import { announceChange } from '@wisp/data/client/links/changes'
import { type ApolloError, isUnauthorized } from '@wisp/data/errors'
import { useReports } from '../../core/scopedObservability'
import { type ShownCard, toCardDetailsResult } from '../record/cardDetailsResult'
import { type SettableCardStatus, type StatusChange, useCardStatusActions } from './useCardStatusActions'

type CardDetailsOptions<CardRecord> = {
  /** Named in the reports. */
  component: string
  query: { data: unknown; loading: boolean; error: Error | undefined; refetch: () => Promise<unknown> }
  /** The card in the query's data. */
  card: CardRecord | null | undefined
  sendStatus: (
    status: SettableCardStatus,
  ) => Promise<{ error?: ApolloError | undefined; isReturned: boolean }>
  /** Asks the server. */
  readStatus: () => Promise<string | undefined>
}

/** What a card of the business and a cardholder's own card share. Each has its own endpoints. */
export function useCardDetails<CardRecord extends ShownCard>({
  component,
  query: { data, loading, error, refetch },
  card,
  sendStatus,
  readStatus,
}: CardDetailsOptions<CardRecord>) {
  const reports = useReports()
  const hasData = Boolean(data)
  // A card that is on screen stays there when a reload fails.
  const failure = card ? undefined : error
  // Memoized: a missing card is reported once.
  const cardDetails = useMemo(
    () =>
      toCardDetailsResult({
        loading,
        hasData,
        error: failure,
        card,
        component,
        reportError: (text) => reports.error(text),
      }),
    [loading, hasData, failure, card, component, reports],
  )

  async function updateStatus(status: SettableCardStatus): Promise<StatusChange> {
    const { error, isReturned } = await sendStatus(status)
    if (!error || isUnauthorized(error)) return { updated: isReturned, failed: Boolean(error) }
    // The card may have changed all the same if the answer was lost, or elsewhere if the server refused.
    const current = await readStatus()
    // The check was lost too. The screens in view read again until they reach the server.
    if (!current) announceChange()
    const updated = current === status
    return { updated, failed: !updated }
  }

  return {
    cardDetails,
    refetch,
    refetching: loading && hasData,
    reloadError: card ? error : undefined,
    ...useCardStatusActions({ component, updateStatus }),
  }
}
