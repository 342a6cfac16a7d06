/*
 * Drives the dispute screen through a failed load, a retry and a refresh, and checks that its
 * actions are reported as viewed exactly once.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const read = 'GET /v1/disputes/:dispute'
const dispute = {
  id: 'dp_1',
  amount: 900,
  currency: 'usd',
  created: 1_600_000_000,
  status: 'lost',
  reason: 'general',
}

test('the actions are reported as viewed once: not while the dispute fails to load, nor again after a refresh', async () => {
  const app = await renderScreen('/home/dispute/dp_1', {
    answers: { [read]: refuse(500, { message: 'Down' }) },
  })
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // The failed state must report nothing, or the final list would hold two events.
  expect(app.events('contextual_actions.viewed')).toEqual([])

  app.serve({ [read]: dispute })
  fireEvent.press(retry)
  await screen.findByText('Lost')
  // The changed status proves that the refresh really delivered new data before the events are
  // counted.
  app.serve({ [read]: { ...dispute, status: 'won' } })
  await app.pullToRefresh()
  await screen.findByText('Won')
  expect(app.events('contextual_actions.viewed')).toMatchObject([
    { screen: 'dispute_detail', object_id: 'dp_1', actions: ['OpenInWebTillbook', 'LearnAboutDisputes'] },
  ])
})
