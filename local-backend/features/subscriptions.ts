import { type Feature, get } from '../api/endpoints'
import { isInRange, pageAfter } from '../api/lists'
import { subscriptionsOf } from '../seed/subscriptions'
import { statusOf, subscriptionRecord } from './subscriptionRecords'

export const subscriptions: Feature = {
  rest: [
    get('/v1/subscriptions', (input, { ledger }) => {
      const { customer, price, status } = input
      const now = Date.now() / 1000
      const found = subscriptionsOf(ledger).filter((subscription) => {
        const current = statusOf(subscription, now)
        const isMeant =
          status === 'all' ||
          (status ? current === (status === 'ended' ? 'canceled' : status) : current !== 'canceled')
        return (
          isMeant &&
          (!customer || subscription.customerId === customer) &&
          (!price || subscription.priceId === price) &&
          isInRange(subscription.created, input.created)
        )
      })
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Subscriptions',
        data: page.map((subscription) => subscriptionRecord(ledger, subscription)),
        has_more,
      }
    }),
  ],
}
