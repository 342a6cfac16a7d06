/*
 * Drives the dispute list through lost connections and a retry, to check that paging goes on from
 * where it stopped and still leaves out closed disputes.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, type TestRequest } from '@wisp/data/testing'

const disputes = 'GET /v1/disputes'

const page = (has_more: boolean, ...records: [id: string, status: string][]) => ({
  data: records.map(([id, status]) => ({
    id,
    status,
    amount: 100,
    currency: 'usd',
    created: 1500,
    reason: id,
    evidence_details: null,
  })),
  has_more,
})

test('open disputes: after a failed page the search for the next one can be taken up again', async () => {
  const app = await renderScreen('/home/chartList/dispute_count', {
    answers: { [disputes]: page(true, ['fraudulent', 'needs_response'], ['general', 'lost']) },
  })
  const first = await screen.findByText('fraudulent')
  app.serve({ [disputes]: loseConnection })
  fireEvent(first, 'endReached')
  fireEvent.press(await screen.findByText('Try again'))
  // The three requests are the first page, the failed second page and its failed retry.
  await waitFor(() => expect(app.requests(disputes)).toHaveLength(3))

  // The cursor is 'general', a lost dispute that is not an open one. The page after it holds only
  // a won dispute, so the search must go on to the next page to reach 'duplicate'.
  app.serve({
    [disputes]: ({ input }: TestRequest) =>
      input['starting_after'] === 'general'
        ? page(true, ['unrecognized', 'won'])
        : page(false, ['duplicate', 'needs_response']),
  })
  fireEvent.press(await screen.findByText('Try again'))
  await screen.findByText('duplicate')
  expect(screen.queryByText('unrecognized')).toBeNull()
})
