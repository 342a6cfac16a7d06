/*
 * Loads one card of the signed-in person and gives `useCardDetails` the endpoints to show it, set
 * its status and check that status. A change goes through the mutation, which patches the cache
 * and then waits for the card and the list to be read again. If it ends in an error other than a
 * missing authorization, the status is read separately to find out what became of the card.
 */
import type { ReactNode } from 'react'
import type { CardDetailsHeadlessResult } from '../details/CardDetailsHeadless'
import { useCardDetails } from '../details/useCardDetails'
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
  const input = { card: cardId }
  const query = useCardholderSelfCardQuery({
    variables: { input },
    component,
    notifyOnNetworkStatusChange: true,
  })
  // Because the refetches are awaited, `isUpdating` stays true until they are done.
  const [update, { loading: isUpdating }] = useCardholderSelfCardStatusMutation({
    refetchQueries: [cardholderSelfCardQuery, cardholderSelfCardsQuery],
    awaitRefetchQueries: true,
    // The response has the card's id but another type, so the cache does not update the card by itself. The refetch
    // would, but it may fail.
    update: (cache, { data }) => {
      const changed = data?.v1CardoraCardholderSelfCardsCardStatus
      if (!changed) return
      // The id is built with the type name under which the card itself is cached, not that of the
      // response. Only `status` is replaced.
      const id = cache.identify({ __typename: 'OpenapiCardoraCard', id: changed.id })
      cache.modify({ id, fields: { status: () => changed.status } })
    },
  })
  const [readCard, { loading: isReading }] = useCardholderSelfCardStatusLazyQuery({ component })
  const result = useCardDetails({
    component,
    query,
    card: query.data?.v1CardoraCardholderSelfCardsCard,
    // An answer without a status object is not an error, so it is passed on as `isReturned` false.
    sendStatus: async (status) => {
      const { data, error } = await update({ variables: { input: { ...input, status } } })
      return { error, isReturned: Boolean(data?.v1CardoraCardholderSelfCardsCardStatus) }
    },
    readStatus: async () =>
      (await readCard({ variables: { input } })).data?.v1CardoraCardholderSelfCardsCard?.status,
  })

  // The check after a failed change counts as part of the update.
  return children({ ...result, isUpdatingStatus: isUpdating || isReading })
}
