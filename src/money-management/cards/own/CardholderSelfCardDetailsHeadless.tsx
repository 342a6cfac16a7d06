import { type ReactNode, useCallback } from 'react'
import type { CardDetailsHeadlessResult } from '../details/CardDetailsHeadless'
import {
  type SettableCardStatus,
  settleStatusChange,
  useCardStatusActions,
} from '../details/useCardStatusActions'
import { useCardDetailsResult } from '../record/cardDetailsResult'
import useCardholderSelfCardQuery, { cardholderSelfCardQuery } from './useCardholderSelfCardQuery'
import { cardholderSelfCardsQuery } from './useCardholderSelfCardsQuery'
import useCardholderSelfCardStatusLazyQuery from './useCardholderSelfCardStatusLazyQuery'
import useCardholderSelfCardStatusMutation from './useCardholderSelfCardStatusMutation'

const component = 'CardholderSelfCardDetailsHeadless'

type CardholderSelfCardDetailsHeadlessProps = {
  cardId: string
  children: (result: CardDetailsHeadlessResult) => ReactNode
}

/** One card of the person who is signed in, and freezing it. */
export function CardholderSelfCardDetailsHeadless({
  cardId,
  children,
}: CardholderSelfCardDetailsHeadlessProps) {
  const query = useCardholderSelfCardQuery({
    variables: { input: { card: cardId } },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const cardDetails = useCardDetailsResult(query, query.data?.v1CardoraCardholderSelfCardsCard, component)
  const [update, { loading: isUpdating }] = useCardholderSelfCardStatusMutation({
    refetchQueries: [cardholderSelfCardQuery, cardholderSelfCardsQuery],
    awaitRefetchQueries: true,
    // The response is no card, and the refetch may fail.
    update: (cache, { data }) => {
      const changed = data?.v1CardoraCardholderSelfCardsCardStatus
      if (!changed) return
      const id = cache.identify({ __typename: 'OpenapiCardoraCard', id: changed.id })
      cache.modify({ id, fields: { status: () => changed.status } })
    },
  })
  const [readCard, { loading: isReading }] = useCardholderSelfCardStatusLazyQuery({ component })

  const updateStatus = useCallback(
    async (status: SettableCardStatus) => {
      const { data, error } = await update({ variables: { input: { card: cardId, status } } })
      const isReturned = Boolean(data?.v1CardoraCardholderSelfCardsCardStatus)
      return settleStatusChange(status, { error, isReturned }, async () => {
        const answer = await readCard({ variables: { input: { card: cardId } } })
        return answer.data?.v1CardoraCardholderSelfCardsCard?.status
      })
    },
    [cardId, update, readCard],
  )
  return children({
    cardDetails,
    refetch: query.refetch,
    refetching: query.loading && Boolean(query.data),
    reloadError: cardDetails.card ? query.error : undefined,
    ...useCardStatusActions({ component, updateStatus }),
    isUpdatingStatus: isUpdating || isReading,
  })
}
