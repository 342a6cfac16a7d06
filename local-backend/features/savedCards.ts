import { type Feature, get, post } from '../api/endpoints'
import { catchApiErrors, invalidParameter, missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { readParameters, textOf } from '../api/parameters'
import { requireRight } from '../auth/rights'
import type { Customer } from '../ledger/customers'
import { newId } from '../ledger/ledger'
import { findCustomer, paymentMethodRecord } from './customerRecords'
import { cardDeclined, readTestCard } from './testCards'

type SetupIntent = { id: string; customer: Customer; hasSucceeded: boolean }

/** By client secret, which is all that the payment sheet has: it sends no session. */
const setupIntents = new Map<string, SetupIntent>()

/** A customer's cards, and the two steps that save another. */
export const savedCards: Feature = {
  rest: [
    get('/v1/payment_methods', (input, { ledger }) => {
      const methods = ledger.customers.find(({ id }) => id === input.customer)?.methods ?? []
      const { page, has_more } = pageAfter(methods, input)
      return {
        __typename: 'OpenapiGetV1PaymentMethods',
        data: page.map((method) => paymentMethodRecord(ledger, method)),
        has_more,
      }
    }),
    post('/v1/setup_intents', (input, caller) => {
      requireRight(caller, 'customer_write')
      const id = newId('seti')
      const secret = `${id}_${newId('secret')}`
      setupIntents.set(secret, {
        id,
        customer: findCustomer(caller.ledger, input.customer),
        hasSucceeded: false,
      })
      return { __typename: 'OpenapiSetupIntent', id, object: 'setup_intent', client_secret: secret }
    }),
  ],
  raw: [
    {
      method: 'POST',
      path: '/v1/setup_intents/:intent/confirm',
      handle: (context) =>
        catchApiErrors(context, async () => {
          const { input } = await readParameters(context)
          const intent = setupIntents.get(textOf(input, 'client_secret') ?? '')
          if (!intent || intent.id !== input['intent']) throw missing('setup intent')
          confirm(intent, textOf(input, 'payment_method'))
          return context.json({ id: intent.id, object: 'setup_intent', status: 'succeeded' })
        }),
    },
  ],
}

/** Takes one of the sample cards of the browser's payment sheet. After a decline, another card may follow. */
function confirm(intent: SetupIntent, sampleCard: string | undefined): void {
  // A repeat after a lost response saves no second card.
  if (intent.hasSucceeded) return
  const card = readTestCard(sampleCard)
  if (!card) throw invalidParameter('Invalid payment_method: expected a sample card.')
  if (card.declineCode) throw cardDeclined(card.declineCode)
  intent.hasSucceeded = true
  intent.customer.methods.push(card.method)
}
