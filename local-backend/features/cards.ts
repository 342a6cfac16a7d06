import { type Feature, get } from '../api/endpoints'

/** Placeholder: an activated business has three cards, with only an id and a status. */
export const cards: Feature = {
  rest: [
    get('/v1/cardora/cards', (_input, { business }) => ({
      __typename: 'OpenapiGetV1CardoraCards',
      data: (business.activated ? [1, 2, 3] : []).map((number) => ({
        __typename: 'OpenapiCardoraCard',
        id: `ic_${business.id}_${number}`,
        status: 'active',
      })) as never[],
      has_more: false,
      total_count: null,
    })),
  ],
}
