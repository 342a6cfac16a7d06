/*
 * Runs the cardholder's home through its real route in both looks, against answers that each test
 * sets by method and path. The open helper renders the route with the cardholder role and a given
 * answer for the list; serve then sets new answers between two steps. The cases cover an only
 * card, freezing it, choosing among several, an empty or failed list, and a page that throws.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse } from '@wisp/data/testing'
import { testCard } from '@/money-management/cards/testCard'
import { renderScreen } from '@/testing/renderScreen'
import { onBackPress } from '@/platform/backButton'
import * as cardPages from '../details/useCardPage'

// The handler is only recorded, so a test can play the phone's back button by calling it.
jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => undefined) }))

const home = '/(signedIn)/(cardholder_root)/cards'
const list = 'GET /v1/cardora/cardholder_self/cards'
const read = 'GET /v1/cardora/cardholder_self/cards/:card'
const change = 'POST /v1/cardora/cardholder_self/cards/:card/status'

const first = testCard()
const second = testCard({ id: 'ic_2', nickname: 'Old card', last4: '1881', status: 'canceled' })
const page = (...data: object[]) => ({ data, has_more: false })

const open = (look: 'classic' | '2026', answer: unknown) =>
  renderScreen(home, {
    look,
    user: { roles: ['urole_cardholder'] },
    answers: {
      [list]: answer,
      // Answers by the requested id, so the details match the row that was opened; an id other
      // than ic_2 gets the first card.
      [read]: ({ input }: { input: Record<string, unknown> }) => (input['card'] === 'ic_2' ? second : first),
      'GET /v1/cardora/cards/:card': first,
      'GET /v1/cardora/disputes': page(),
    },
  })
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))

describe.each(['classic', '2026'] as const)('in the %s look', (look) => {
  // The classic look hides the action in a menu and repeats its name on the confirmation. Waiting
  // for the warning text makes sure that the last press does not come before the confirmation is
  // there.
  const freeze = async () => {
    if (look === 'classic') await press('More options')
    await press('Freeze card')
    await screen.findByText(/unable to authorize/)
    await press(look === 'classic' ? 'Freeze card' : 'Freeze')
  }

  test('an only card is shown at once and can be frozen, but its limits cannot be changed', async () => {
    const app = await open(look, page(first))
    await screen.findByText('Timeline')
    expect(app.title()).toBe('Deliveries •• 4242')
    // "Back" is in this list because an only card has no list behind it.
    for (const name of ['Spend controls', 'Add limits', 'Edit', 'Back'])
      expect(screen.queryByRole('button', { name })).not.toBeOnTheScreen()

    // Both answers are set before the press, so a reload after the freeze reports the card as
    // inactive too.
    app.serve({
      [change]: { id: 'ic_1', status: 'inactive' },
      [read]: testCard({ status: 'inactive' }),
    })
    await freeze()
    await screen.findByRole('button', { name: 'Unfreeze card' })
    expect(app.toasts()).toEqual(['Card frozen'])
  })

  test('a frozen card shows as frozen also when nothing can be loaded afterwards', async () => {
    const app = await open(look, page(first))
    await screen.findByText('Timeline')
    // Only the status change still gets an answer, so the frozen state on screen cannot come from
    // a reload.
    app.serve({
      [change]: { id: 'ic_1', status: 'inactive' },
      [read]: loseConnection,
      [list]: loseConnection,
    })
    await freeze()
    expect(await screen.findByRole('button', { name: 'Unfreeze card' })).toBeOnTheScreen()
  })

  test('one of several cards opens in place of the list', async () => {
    const app = await open(look, page(first, second))
    await fireEventAsync.press(await screen.findByText(/^Old card/))
    await screen.findByText('Card is no longer active')
    // Waited for, because the card's page sets the title itself and may do so after its text
    // appears.
    await waitFor(() => expect(app.title()).toBe('Old card •• 1881'))
    // Calls the handler registered last, since earlier ones may be out of date; act lets the
    // resulting state change finish.
    await act(async () => void jest.mocked(onBackPress).mock.lastCall?.[0]())
    await screen.findByText(/^Deliveries/)
    expect(app.title()).toBe('My cards')
  })

  test('having no card is said, and a failed list can be loaded again', async () => {
    const app = await open(look, refuse(500, {}))
    await screen.findByText('Something went wrong')
    app.serve({ [list]: page() })
    await press('Try again')
    expect(await screen.findByText('No cards yet')).toBeOnTheScreen()
  })

  test('an exception in the page of the card leaves the way to the settings', async () => {
    // React logs an exception thrown while rendering, and here it is expected, so the output is
    // silenced.
    jest.spyOn(console, 'error').mockImplementation()
    const broken = jest.spyOn(cardPages, 'useCardPage').mockImplementation(() => {
      throw new Error('No card page')
    })
    const app = await open(look, page(first))
    await screen.findByText('Something went wrong')
    // Restored before moving on, so that later renders get the real hook again.
    broken.mockRestore()
    await fireEventAsync.press(screen.getAllByRole('button', { name: 'Account and settings' }).at(-1)!)
    expect(app.pathname()).toBe('/settings')
  })
})
