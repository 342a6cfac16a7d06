/*
 * Checks freezing on the signed-in person's own card, once with an answer and once with the answer
 * lost. In both, the write changes a status that the reads share, as a server would.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection } from '@wisp/data/testing'
import { createTestLogic } from '../../testing'
import type { CardDetailsHeadlessResult } from '../details/CardDetailsHeadless'
import { testCard } from '../testCard'
import { CardholderSelfCardDetailsHeadless } from './CardholderSelfCardDetailsHeadless'
import { CardholderSelfCardsSummaryHeadless } from './CardholderSelfCardsSummaryHeadless'

const own = '/v1/cardora/cardholder_self/cards'

test('freezing the own card ends once the card and the list have been read again', async () => {
  let status = 'active'
  const logic = createTestLogic({
    [`GET ${own}`]: () => ({ data: [testCard({ status })], has_more: false }),
    [`GET ${own}/:card`]: () => testCard({ status }),
    [`POST ${own}/:card/status`]: () => {
      status = 'inactive'
      return { id: 'ic_1', status }
    },
  })
  // The list is mounted beside the card so that its query is in use and gets refetched too. It
  // renders nothing; the result comes from the card.
  const Both = (props: Parameters<typeof CardholderSelfCardDetailsHeadless>[0]) => (
    <>
      <CardholderSelfCardsSummaryHeadless>{() => null}</CardholderSelfCardsSummaryHeadless>
      <CardholderSelfCardDetailsHeadless {...props} />
    </>
  )
  const { result } = await logic.run(Both, { cardId: 'ic_1' })
  const current = () => result.current as CardDetailsHeadlessResult
  await waitFor(() => expect(current().cardDetails.card?.status).toBe('active'))
  // Drops the requests of the first load, so that only those caused by freezing are compared.
  logic.requests.length = 0
  expect(await act(() => current().freezeCard())).toEqual({ success: true })
  // Sorted because the two reads may go out in either order. Each must appear exactly once.
  expect(logic.requests.map(({ name }) => name).toSorted()).toEqual([
    `GET ${own}`,
    `GET ${own}/:card`,
    `POST ${own}/:card/status`,
  ])
  expect(current().cardDetails.card?.status).toBe('inactive')
  // The own card's result has no wallet part at all, rather than an ineligible one.
  expect(current().cardDetails).not.toHaveProperty('applePayPushProvisioning')
})

test('after a lost answer, the own card is read', async () => {
  // The write sets this before the connection is lost: the card is frozen, but the app is not
  // told. The read that follows finds it inactive, so the action succeeds.
  let status = 'active'
  const logic = createTestLogic({
    [`GET ${own}/:card`]: () => testCard({ status }),
    [`POST ${own}/:card/status`]: () => {
      status = 'inactive'
      return loseConnection()
    },
  })
  const { result } = await logic.run(CardholderSelfCardDetailsHeadless, { cardId: 'ic_1' })
  await waitFor(() => expect(result.current?.cardDetails.card?.status).toBe('active'))
  expect(await act(() => result.current?.freezeCard())).toEqual({ success: true })
  expect(result.current?.cardDetails.card?.status).toBe('inactive')
})
