/*
 * Renders the notification centre against a fake slots endpoint and checks which rows survive
 * parsing, how they are split over the two pages and what remains after failures. The helpers
 * build the server's nested shape, in which a row's content and metadata are JSON strings inside
 * the record.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { getPersistedIntent } from '@/navigation/deepLinks/deepLinkIntentStore'
import { notificationsTabStore } from '@/navigation/tabs/screenTabStores'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

const slots = 'GET /ajax/rank_dynamic_slots'

/**
 * The default applies only when `meta` is left out: an explicit null is sent as the text "null",
 * which one malformed row relies on.
 */
const item = (id: string, type: string, content: unknown, meta: unknown = {}) => ({
  id,
  module_template: { type, content: JSON.stringify(content), meta_data: JSON.stringify(meta) },
})
const answer = (...module_data: object[]) => ({
  id: 'parent',
  slots: [{ id: 'message_center', module_data }],
})

const notice = item('1', 'notice', { heading: 'New receipts' })
const task = item(
  '2',
  'task',
  { heading: 'Respond', cta_text: 'Review', cta_url: '/disputes/dp_1' },
  { due_date: 'Jan 5' },
)

// The selected tab lives in a store outside React, so it would carry over from the test that moves
// to the second page.
beforeEach(() => notificationsTabStore.setIndex(0))

test('the centre lists what is well formed, has a page of tasks, and opens a link', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation()
  const malformed = [item('4', 'task', { heading: null }), item('5', 'task', {}, null), { id: 'no template' }]
  const answers = { [slots]: answer(notice, task, item('3', 'task', {}), ...malformed) }
  await renderScreen('/notifications', { look: '2026', answers })
  await screen.findByText('Due Jan 5')
  // Task 2 shows its due date instead, so only task 3, which has none, falls back to this text.
  expect(screen.getAllByText('Action required')).toHaveLength(1)
  // Three entries are malformed, but only two of them are expected to be logged as parse failures.
  expect(error.mock.calls.filter(([line]) => String(line).includes('Failed to parse'))).toHaveLength(2)

  fireEvent.press(screen.getByText('Review'))
  expect(getPersistedIntent()?.targetPath.detailPath).toBe('dispute/dp_1')

  await act(async () => notificationsTabStore.setIndex(1))
  const count = (text: string) => screen.getAllByText(text, { includeHiddenElements: true }).length
  // Both pages are mounted by now, and hidden elements are counted too. The task appears on each
  // page, the notice only on the first.
  expect([count('Respond'), count('New receipts')]).toEqual([2, 1])
  error.mockRestore()
})

test('a failed load offers to try again, and a failed refresh keeps the rows', async () => {
  const app = await renderScreen('/notifications', { answers: { [slots]: refuse(500, {}) } })
  const retry = await screen.findByText('Try again')
  expect(screen.queryByText('No notifications yet')).toBeNull()
  app.serve({ [slots]: answer(notice) })
  fireEvent.press(retry)
  await screen.findByText('New receipts')

  app.serve({ [slots]: refuse(500, {}) })
  await app.pullToRefresh()
  await act(() => jest.advanceTimersByTimeAsync(1000))
  // The failed load, the retry and the failed refresh. The count proves that the refresh really
  // reached the server before the row is checked.
  expect(app.requests(slots)).toHaveLength(3)
  expect(screen.getByText('New receipts')).toBeTruthy()
})

test('a response without slots is empty', async () => {
  await renderScreen('/notifications', { answers: { [slots]: { id: 'parent' } } })
  expect(await screen.findByText('No notifications yet')).toBeTruthy()
})
