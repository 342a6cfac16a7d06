/*
 * Drives the card's page as a user would, mostly in both looks, against answers that each test
 * serves and can replace midway. Buttons are found by their accessible names, and the results are
 * read from texts, toasts and the requests that were sent. The helpers at the top open the page,
 * press buttons and move the fake clock. The clipboard and the haptic notification are mocked, so
 * that their calls can be checked.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestRequest } from '@wisp/data/testing'
import { notificationAsync } from 'expo-haptics'
import { AppState } from 'react-native'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { testCard } from '@/money-management/cards/testCard'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'

// The __esModule flag makes the default import resolve to the mock function.
jest.mock('@/platform/copyTextToClipboard', () => ({ __esModule: true, default: jest.fn() }))
// Only the notification is replaced; the rest of the module stays real, including its constants.
jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  notificationAsync: jest.fn(async () => undefined),
}))

const read = 'GET /v1/cardora/cards/:card'
/**
 * A freeze posts the status "inactive" here.
 */
const write = 'POST /v1/cardora/cards/:card'
const looks = ['classic', '2026'] as const

const number = '4000009912344242'
/**
 * Carries the sensitive fields as well. The given fields come last and so override these; month 3
 * of 2027 is shown as "03 / 27".
 */
const card = (fields: object = {}) =>
  testCard({ number, cvc: '042', exp_month: 3, exp_year: 2027, ...fields })

/**
 * The look also decides the route: the 2026 look opens the card in the cards tab, the classic one
 * under balances.
 */
async function open(look: (typeof looks)[number], fields: object = {}, options: ScreenOptions = {}) {
  const app = await renderScreen(look === '2026' ? '/cards/ic_1' : '/balances/cards/ic_1', {
    look,
    answers: {
      [read]: card(fields),
      'GET /v1/cardora/disputes': { data: [], has_more: false },
      ...options.answers,
    },
    ...options,
  })
  // The placeholder has no timeline, so this title tells that the card has arrived and a test can
  // begin.
  await screen.findByText('Timeline')
  return app
}

/**
 * Does not wait and gives null for a missing button, which suits checks of absence. The press
 * helper waits for its button and fails without one.
 */
const button = (name: string | RegExp) => screen.queryByRole('button', { name })
const press = async (name: string | RegExp) =>
  fireEventAsync.press(await screen.findByRole('button', { name }))
/**
 * Advances the fake timers inside act, so that React applies the updates they cause.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

/**
 * The order matters: below, slice(0, 1) is the right to read alone and slice(1) the right to write
 * alone.
 */
const all = ['cardora_card_sensitive_read', 'cardora_card_write']

test('a pull refetches the card and what happened with it', async () => {
  const app = await open('2026')
  const disputes = 'GET /v1/cardora/disputes'
  // Opening the page already sends requests, so the counts before the pull are the base, and one
  // more of each is expected.
  const before = [read, disputes].map((name) => app.requests(name).length)
  await app.pullToRefresh()
  await waitFor(() =>
    expect([read, disputes].map((name) => app.requests(name).length)).toEqual(
      before.map((count) => count + 1),
    ),
  )
})

describe.each(looks)('in the %s look', (look) => {
  // The classic look keeps freezing in a menu, so there the button of the menu stands for it.
  const freezing = look === '2026' ? 'Freeze card' : 'More options'
  const confirm = look === '2026' ? 'Freeze' : 'Freeze card'

  // Each row gives the status, the rights and the buttons expected. Details need the right to read
  // and an active card, freezing and unfreezing the right to write. A canceled card offers nothing
  // even with both.
  test.each([
    ['active', all, ['Card details', freezing]],
    ['active', all.slice(0, 1), ['Card details']],
    ['active', all.slice(1), [freezing]],
    ['inactive', all, ['Unfreeze card']],
    ['inactive', all.slice(0, 1), []],
    ['canceled', all, []],
  ])('a card that is %s offers, with the rights %j: %j', async (status, rights, expected) => {
    await open(look, { status }, { rights })
    // Filtering a fixed list keeps its order, so the expected lists have to follow that order.
    const actions = ['Card details', freezing, 'Unfreeze card'].filter((name) => button(name))
    expect(actions).toEqual(expected)
    expect(screen.queryByText('Card is no longer active') !== null).toBe(status !== 'active')
  })

  test('the title names the card, or else its holder', async () => {
    expect((await open(look)).title()).toBe('Deliveries •• 4242')
    // The first screen is removed so that the second title is not read while both are mounted.
    await screen.unmountAsync()
    expect((await open(look, { nickname: null })).title()).toBe('Ada Baker •• 4242')
  })

  test('the number is read once, shown on request and copied as sensitive', async () => {
    const app = await open(look)
    expect(screen.queryByText('CVC')).not.toBeOnTheScreen()
    // Only reads that expand something are counted; a plain read of the card does not matter here.
    const reads = () => app.requests(read).filter(({ input }) => 'expand' in input).length
    const readsAtFirst = reads()
    await press('Card details')
    await screen.findByText('4000 0099 1234 4242')
    screen.getByText('03 / 27')
    await press('Copy Card number')
    expect(copyTextToClipboard).toHaveBeenCalledWith('4000 0099 1234 4242', { sensitive: true })
    await press('Copy CVC')
    expect(copyTextToClipboard).toHaveBeenCalledWith('042', { sensitive: true })
    // The count was taken before the details were opened, so neither opening nor copying may cause
    // another such read.
    expect(reads()).toBe(readsAtFirst)
  })

  test('a number and a timeline that could not be read can be read again', async () => {
    // Fails the reads that expand something other than spending. The page itself still loads,
    // while the number and the timeline do not.
    const fails = ({ input }: TestRequest) => 'expand' in input && !/spend/.test(String(input['expand']))
    const app = await renderScreen('/cards/ic_1', {
      look,
      answers: {
        [read]: (request: TestRequest) => (fails(request) ? refuse(500, {}) : card()),
        'GET /v1/cardora/disputes': { data: [], has_more: false },
      },
    })
    await press('Card details')
    // One failure is in the details, the other in the timeline.
    await waitFor(() => expect(screen.getAllByText('Something went wrong')).toHaveLength(2))
    app.serve({ [read]: card() })
    // The list of buttons is taken once, before the loop, so it does not shift when a press makes
    // one disappear.
    for (const button of screen.getAllByRole('button', { name: 'Try again' }))
      await fireEventAsync.press(button)
    await screen.findByText('4000 0099 1234 4242')
    expect(await screen.findByText('Card created')).toBeOnTheScreen()
  })

  test('a card is frozen after a confirmation, which a failure leaves open', async () => {
    const app = await open(look)
    app.serve({ [write]: refuse(400, { code: 'nope' }) })
    await press(freezing)
    if (look === 'classic') await press('Freeze card')
    // The overlay waits until the sheet has closed.
    await wait(300)
    // After this wait the 2026 question is already open, while the classic overlay is not there
    // yet; the next line waits for it.
    expect(screen.queryByText(/unable to authorize/) !== null).toBe(look === '2026')
    await screen.findByText(/unable to authorize/)
    await press(confirm)
    await waitFor(() => expect(app.toasts()).toEqual(['Something went wrong. Please try again.']))
    expect(notificationAsync).toHaveBeenLastCalledWith('error')

    // The read changes together with the write, so that a reload after the change does not bring
    // back an active card.
    app.serve({ [write]: { id: 'ic_1', status: 'inactive' }, [read]: card({ status: 'inactive' }) })
    await press(confirm)
    await waitFor(() => expect(screen.queryByText(/unable to authorize/)).not.toBeOnTheScreen())
    expect(app.toasts()).toContain('Card frozen')
    // One request belongs to the refused attempt, the other to the repeated one.
    expect(app.requests(write).map(({ input }) => input['status'])).toEqual(['inactive', 'inactive'])

    app.serve({ [write]: { id: 'ic_1', status: 'active' }, [read]: card() })
    await press('Unfreeze card')
    await waitFor(() => expect(app.toasts()).toContain('Card unfrozen'))
    await screen.findByRole('button', { name: 'Card details' })
  })

  test('a card that cannot be read can be read again', async () => {
    // The open helper would wait for a timeline that cannot appear while the card is refused, so
    // the screen is rendered directly.
    const app = await renderScreen('/cards/ic_1', { look, answers: { [read]: refuse(500, {}) } })
    await screen.findByText('Something went wrong')
    app.serve({ [read]: card() })
    await press('Try again')
    expect(await screen.findByText('Timeline')).toBeOnTheScreen()
  })
})

test('a card that fails to reload stays on the page', async () => {
  // The spy is set before the page opens, so that it records the listeners registered from then
  // on. Calling them with a state plays a switch of apps.
  const follow = jest.spyOn(AppState, 'addEventListener')
  const app = await open('classic')
  app.serve({ [read]: loseConnection })
  const before = app.requests(read).length
  const switchTo = (state: string) =>
    act(async () =>
      follow.mock.calls.forEach(([event, tell]) => event === 'change' && tell(state as 'active')),
    )
  await switchTo('active')
  await switchTo('background')
  // The next return to the app comes after six seconds in the background and is expected to read
  // the card again.
  await wait(6000)
  await switchTo('active')
  await waitFor(() => expect(app.requests(read).length).toBeGreaterThan(before))
  // Leaves time for the failed read to reach the page, or the checks below could pass too early.
  await wait(100)
  expect(screen.getByText('Timeline')).toBeOnTheScreen()
  expect(screen.queryByText('Something went wrong')).not.toBeOnTheScreen()
})

test('when nobody knows whether a card was unfrozen, it is read again until somebody does', async () => {
  const app = await open('2026', { status: 'inactive' })
  // Because of the changes in earlier tests, the page may be read a second time.
  await wait(5000)
  // The write and the read both lose the connection, so the app cannot learn the card's status
  // from either.
  app.serve({ [write]: loseConnection, [read]: loseConnection })
  await press('Unfreeze card')
  await waitFor(() => expect(app.toasts()).toEqual(['Something went wrong. Please try again.']))
  // Only the read answers again, with an active card. Nothing is pressed after this, so the freeze
  // button can appear only if the page reads the card again by itself. The long timeout leaves
  // room for that.
  app.serve({ [read]: card() })
  expect(await screen.findByRole('button', { name: 'Freeze card' }, { timeout: 10_000 })).toBeOnTheScreen()
})

test('leaving the app closes the question, unless the card is being frozen', async () => {
  const follow = jest.spyOn(AppState, 'addEventListener')
  const app = await open('2026')
  // Tells the recorded listeners that the app went to the background, then gives the sheet time to
  // close.
  const leave = async () => {
    await act(async () =>
      follow.mock.calls.forEach(([event, tell]) => event === 'change' && tell('background')),
    )
    await wait(1000)
  }
  await press('Freeze card')
  await screen.findByText('Freeze card?')
  await leave()
  expect(screen.queryByText('Freeze card?')).not.toBeOnTheScreen()

  // A promise that never settles keeps the freeze running for the rest of the test.
  app.serve({ [write]: () => new Promise(() => {}) })
  await press('Freeze card')
  await press('Freeze')
  await leave()
  // Shows both that the question is still open and that it cannot be cancelled meanwhile.
  expect(button('Cancel')).toBeDisabled()
})

test('facts are copied by a long press, as they are shown', async () => {
  // The brand has no display name, the holder has no email and the second address line is null,
  // which covers the fallback, the dropped row and the skipped line.
  await open('2026', {
    brand: 'Discover',
    status: 'locked',
    cardholder: {
      id: 'ich_1',
      name: 'Ada Baker',
      phone_number: '+12125550123',
      billing: {
        address: {
          line1: '1 Main St',
          line2: null,
          city: 'Troy',
          state: 'NY',
          postal_code: '12180',
          country: 'US',
        },
      },
    },
  })
  screen.getByText('Discover')
  screen.getByText('Locked')
  expect(screen.queryByText('Email')).not.toBeOnTheScreen()
  await fireEventAsync(screen.getByRole('button', { name: /^Phone number/ }), 'longPress')
  await fireEventAsync(screen.getByRole('button', { name: /^Billing address/ }), 'longPress')
  // Earlier tests may have left calls in the mock, so only the last two are looked at.
  const copied = jest.mocked(copyTextToClipboard).mock.calls.slice(-2)
  expect(copied.map(([text]) => text)).toEqual(['+1 212 555 0123', '1 Main St\nTroy, NY 12180\nUS'])
})

test('the timeline tells of the shipment and the replacement', async () => {
  // The times are in seconds. The replacement has no nickname, so it is described by its type and
  // last four digits.
  await open('classic', {
    type: 'physical',
    shipping: { shipped_at: 1_700_100_000, eta: 1_700_438_400 },
    replaced_by: { id: 'ic_2', created: 1_700_500_000, nickname: null, last4: '1111' },
    program_onboarding_group: 'direct_fa',
  })
  // Collects the descriptions in the order on the screen, which is newest first: replaced,
  // shipped, created.
  const told = screen.getAllByText(/^(The card|A replacement)/).map(({ props }) => props.children as string)
  expect(told).toEqual([
    'A replacement has been issued for the card. Physical card ending in 1111',
    'The card was shipped and is expected to be delivered on Nov 20, 2023.',
    'The card was created and is pending shipment.',
  ])
})
