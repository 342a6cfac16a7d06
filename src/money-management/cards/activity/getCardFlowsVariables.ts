import type { SearchFlowsQueryVariables } from '../../flows/useSearchFlowsQuery.generated'

type CardFlowsVariables = Pick<SearchFlowsQueryVariables, 'card' | 'types' | 'typeFields'>

/** Selects what one card paid for: purchases, refunds and dispute credits, and declined authorizations. */
export const getCardFlowsVariables = (cardId: string): CardFlowsVariables => ({
  card: cardId,
  types: ['received_credit', 'received_debit', 'cardora_authorization'],
  typeFields: { values: ['CARD_SPEND'] },
})
