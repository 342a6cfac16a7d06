/*
 * Tests the assistant through the rendered screen, and its greeting and blank-space calculations
 * directly. The screen tests run on fake time: they press and type as a user would, move the clock
 * to either side of a reply's delay and then look at the text shown. Their waits therefore depend
 * on the delays in cannedReplies.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { getTimeBasedGreeting } from './cannedReplies'
import { getBottomInset } from './getBottomInset'

/**
 * The async form lets promise callbacks run between timers, and act applies the state updates they
 * cause before the next check.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
/**
 * Months count from zero, so this is 1 June at nine, local time.
 */
const morning = new Date(2026, 5, 1, 9)

test('a tile is answered once, and a new conversation drops the reply that is under way', async () => {
  await renderScreen('/assistant', { now: morning })
  screen.getByText('Good morning, ada')
  const tile = screen.getByRole('button', { name: 'Find customer' })
  fireEvent.press(tile)
  fireEvent.press(tile)
  expect(screen.getAllByText('Find customer')).toHaveLength(1)
  // A tile's reply takes 1500 ms: at 1400 the indicator still shows, and at 1600 the answer has
  // replaced it.
  await wait(1400)
  screen.getByText('Thinking...')
  await wait(200)
  screen.getByText(/^Which customer are you looking for\?/)
  expect(screen.queryByText('Thinking...')).toBeNull()

  const field = screen.getByPlaceholderText('Write a reply...')
  const send = () => screen.getByRole('button', { name: 'Send message' })
  // Spaces alone must not be sent, so no reply may be under way afterwards.
  fireEvent.changeText(field, '   ')
  fireEvent.press(send())
  expect(screen.queryByText('Thinking...')).toBeNull()
  fireEvent.changeText(field, ' Ben Osei ')
  fireEvent.press(send())
  screen.getByText('Ben Osei')
  expect(screen.getByPlaceholderText('Write a reply...').props).toMatchObject({ value: '', editable: false })

  // The typed message's reply is due after 5000 ms. The waits below add up to 6600 ms, so it would
  // have appeared by then if the old conversation still counted.
  fireEvent.press(screen.getByRole('button', { name: 'New conversation' }))
  fireEvent.press(screen.getByRole('button', { name: 'Get support' }))
  await wait(1600)
  screen.getByText(/^I can help you with questions/)
  await wait(5000)
  expect(screen.queryByText(/^Thank you for your message/)).toBeNull()
})

test('greets someone without a name', async () => {
  // Nothing stands before the @, so the name is empty and the fallback word is used.
  await renderScreen('/assistant', { now: new Date(2026, 5, 1, 18), user: { email: '@example.com' } })
  expect(screen.getByText('Good evening, there')).toBeTruthy()
})

test.each([
  [0, 'morning'],
  [11, 'morning'],
  [12, 'afternoon'],
  [17, 'afternoon'],
  [18, 'evening'],
])('at %i o’clock it is %s', (hour, greeting) => {
  // Minute 59 checks the last moment of each hour: 11:59 is still morning.
  jest.useFakeTimers({ now: new Date(2026, 5, 1, hour, 59) })
  expect(getTimeBasedGreeting()).toBe(greeting)
})

test('the blank space below the list lets the last question rise to the top', () => {
  const messages = (['user', 'assistant', 'user'] as const).map((sender, index) => ({
    id: `${index}`,
    content: '',
    timestamp: 0,
    sender,
  }))
  const heights = new Map([
    ['0', 40],
    ['1', 60],
    ['2', 50],
  ])
  // The heights add up to 150. With 16 of top padding, a content height of 222 leaves 56 for a
  // footer, the same as the indicator at normal text size, and 166 leaves none.
  const layout = { messages, loading: true, heights, containerHeight: 500, contentHeight: 222, fontScale: 1 }
  expect(getBottomInset(layout)).toBe(500 - 50 - 56)
  expect(getBottomInset({ ...layout, loading: false })).toBe(500 - 50 - 56)
  expect(getBottomInset({ ...layout, loading: false, contentHeight: 166 })).toBe(450)
  expect(getBottomInset({ ...layout, containerHeight: 90 })).toBe(0)
  // Message 2 has no height yet, so there is no answer, which differs from an answer of 0.
  expect(getBottomInset({ ...layout, heights: new Map([['0', 40]]) })).toBeUndefined()
  expect(getBottomInset({ ...layout, messages: [] })).toBe(0)
})
