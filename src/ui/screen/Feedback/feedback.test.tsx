/*
 * Exercises the feedback prompts and the sheet that presents itself, by rendering them and
 * checking requests, toasts and events. The first group runs the same tests on the classic prompt,
 * the 2026 prompt and the 2026 prompt in the native sheet. The second covers when the automatic
 * sheet comes and when it stays away, and the last checks the home page's scroll view. Time is
 * faked and moves through `pass`, so the order of presses and waits is part of each scenario.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { ScrollView } from 'react-native'
import { store as preferences } from '@/charts/preferences/accountPreferencesStore'
import { router } from '@/navigation/router'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { refuse } from '@wisp/data/testing'
import { FeedbackAutoSheet } from './FeedbackAutoSheet'
import { FeedbackPrompt } from './FeedbackPrompt'
import { FeedbackPrompt2026 } from './FeedbackPrompt2026'
import { useFeedbackAutoPresent } from './useFeedbackAutoPresent'

// Fixes the version and build that end up in the sent message as `app: 1.2.0 (34)`.
jest.mock('expo-application', () => ({ nativeApplicationVersion: '1.2.0', nativeBuildVersion: '34' }))

const post = 'POST /ajax/feedback'
const flags = ['ivro_feedback_button_enabled']
const thanks = 'Thanks for your feedback!'
const errorLine = 'Something went wrong. Please try again.'
const title = 'How are we doing?'

/**
 * The async variant lets promise callbacks run between the timers, and `act` applies the React
 * updates that they cause.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const open = () => fireEvent.press(screen.getByTestId('feedback-prompt-entry'))
const type = (text: string) => fireEvent.changeText(screen.getByTestId('feedback-prompt-input'), text)
const send = () => fireEvent.press(screen.getByText('Send feedback'))
/**
 * The event climbs from the title to the nearest ancestor with an `onRequestClose` handler, so the
 * same helper closes each kind of sheet.
 */
const back = () => fireEvent(screen.getByText(title), 'requestClose')

const prompt2026 = <FeedbackPrompt2026 surface="balances" screen="balances_overview" />
/**
 * `look` selects the design to render, while `ui` is the name expected in the message and the page
 * path. The last row differs from the second only by the extra flag.
 */
const prompts = [
  { name: 'classic', element: <FeedbackPrompt surface="balances" />, look: 'classic', ui: 'classic', flags },
  { name: '2026', element: prompt2026, look: '2026', ui: 'new-ui', flags },
  {
    name: '2026, native sheet',
    element: prompt2026,
    look: '2026',
    ui: 'new-ui',
    flags: [...flags, 'ivro_mobile_ds_native_bottom_sheet_enabled'],
  },
] as const

describe.each(prompts)('the prompt ($name)', ({ element, ui, look, flags: enabled }) => {
  // Returns with the sheet already open. The 400 ms give it time to finish opening.
  const render = async (answers: ScreenOptions['answers']) => {
    const app = await renderScreen(element, { look, flags: enabled, answers })
    open()
    await pass(400)
    return app
  }

  test('sends the trimmed text once, and thanks after the sheet has closed', async () => {
    const app = await render({ [post]: {} })
    // White space alone must not be sent. This press would otherwise show up as a second request
    // below.
    type(' \n')
    send()
    type(' Faster payouts ')
    // Both presses share one `act`, so the second comes before React has rendered the button as
    // disabled. One request is still expected.
    await act(async () => {
      send()
      send()
    })
    // The thanks must not show while the sheet is still up. They are expected only after the waits
    // below.
    expect(app.toasts()).toEqual([])
    await pass(10)
    await pass(1000)

    const message = `mobile_balances_feedback: Faster payouts\n\n--\napp: 1.2.0 (34)\nui: ${ui}, tab-balances`
    expect(app.requests(post)).toMatchObject([{ input: { message, page: `/mobile/app/${ui}/tab-balances` } }])
    expect(screen.queryByText(title)).toBeNull()
    expect(app.toasts()).toEqual([thanks])
    expect(app.events('feedback.submit.succeeded')).toMatchObject([
      { feedback_surface: 'balances', feedback_screen: 'balances_overview', feedback_trigger: 'passive' },
    ])
    // A closing that follows a success does not count as a dismissal.
    expect(app.events('feedback.sheet.dismissed')).toEqual([])
  })

  test('keeps the text after a failure, and starts clean the next time', async () => {
    const app = await render({ [post]: refuse(400, { message: 'No' }) })
    type('Hello')
    send()
    await screen.findByText(errorLine)
    expect(screen.getByDisplayValue('Hello')).toBeTruthy()
    type('Hello!')
    // Typing removes the error in the classic sheet, while the 2026 sheet keeps it.
    expect(screen.queryByText(errorLine) === null).toBe(look === 'classic')

    back()
    await pass(1000)
    // Closing after a failed attempt is not tracked as a dismissal. The second round sends
    // nothing, so its closing gives the single event expected at the end.
    expect(app.events('feedback.sheet.dismissed')).toEqual([])
    open()
    await pass(400)
    expect(screen.queryByText(errorLine)).toBeNull()
    expect(screen.getByDisplayValue('')).toBeTruthy()
    back()
    await pass(1000)
    expect(app.events('feedback.sheet.dismissed')).toHaveLength(1)
  })

  test('thanks at once for a success that arrives after the user closed the sheet', async () => {
    // The answer takes 5000 ms. The sheet is closed within the first 1000, so the success finds no
    // open sheet.
    const app = await render({ [post]: () => new Promise((resolve) => setTimeout(resolve, 5000, {})) })
    type('Hello')
    send()
    back()
    await pass(1000)
    await pass(5000)
    expect(app.toasts()).toEqual([thanks])
  })
})

test('without its flag there is no prompt', async () => {
  await renderScreen(prompt2026, { look: '2026' })
  expect(screen.queryByTestId('feedback-prompt-entry')).toBeNull()
})

describe('the sheet that presents itself', () => {
  function Home({ skip = false }) {
    return <FeedbackAutoSheet {...useFeedbackAutoPresent('home', { skip })} />
  }
  // The wait counts from the return to home, not from the departure.
  const visitAnotherTab = async (msAfterReturn: number) => {
    await act(async () => router.navigate('/payments'))
    await act(async () => router.navigate('/home'))
    await pass(msAfterReturn)
  }
  // The stored mark that the sheet has already presented itself. Storage is cleared before each
  // test, so a mark from one cannot keep the sheet away in the next.
  const mark = 'feedbackPrompt:autoDismissed:acct_test'
  beforeEach(() => AsyncStorage.clear())

  test('waits for a return to home that lasts half a second, and comes once', async () => {
    const app = await renderScreen(<Home />, { look: '2026', flags })
    // However long the first stay on home lasts, it does not bring the sheet. Only a return does.
    await pass(5000)
    // Two stays of 499 ms do not add up, because leaving starts the wait afresh. The 1 ms after
    // the second one completes its 500.
    await visitAnotherTab(499)
    await visitAnotherTab(499)
    expect(await AsyncStorage.getItem(mark)).toBeNull()
    await pass(1)
    expect(screen.getByTestId('feedback-auto-input')).toBeTruthy()
    // The mark is there while the sheet is still open, so it does not depend on the user closing
    // it.
    expect(await AsyncStorage.getItem(mark)).toBe('true')

    back()
    await pass(1000)
    await visitAnotherTab(1000)
    // Matching an array also compares its length, so a second presentation after the later visit
    // would fail here.
    expect(app.events('feedback.sheet.viewed')).toMatchObject([
      { feedback_screen: 'new_ui_home', feedback_trigger: 'auto_present' },
    ])
    expect(app.events('feedback.entry_point.tapped')).toEqual([])
  })

  test('waits while another sheet is open', async () => {
    const filters = createRef<LumoBottomSheetHandle>()
    const home = (
      <>
        <Home />
        <LumoBottomSheet ref={filters} />
      </>
    )
    await renderScreen(home, { look: '2026', flags })
    act(() => filters.current?.present())
    // Ten times the usual half second, so only the open filters can be holding the sheet back.
    await visitAnotherTab(5000)
    expect(screen.queryByTestId('feedback-auto-input')).toBeNull()
    act(() => filters.current?.dismiss())
    // The first wait covers the closing of the filters, the second the half second that the sheet
    // waits on home.
    await pass(300)
    await pass(500)
    expect(screen.getByTestId('feedback-auto-input')).toBeTruthy()
  })

  // The first row stores the mark as `true`. The others store `false` and change one thing each:
  // they skip, leave out the 2026 look or leave out the flag.
  test.each([
    ['it was presented before', { look: '2026', flags }, false, 'true'],
    ['it is skipped', { look: '2026', flags }, true, 'false'],
    ['the look is classic', { flags }, false, 'false'],
    ['its flag is off', { look: '2026' }, false, 'false'],
  ] as const)('stays away when %s', async (_name, options, skip, stored) => {
    // Stored before the render, so the value is in place whenever the hook reads it.
    await AsyncStorage.setItem(mark, stored)
    const app = await renderScreen(<Home skip={skip} />, options)
    await visitAnotherTab(1000)
    expect(app.events('feedback.sheet.viewed')).toEqual([])
  })
})

// The sheet is a React descendant of the page, whose scroll view would use up a tap to close the keyboard.
test.each(['classic', '2026'] as const)(
  'with the keyboard open, the %s home lets the first tap reach the sheet',
  async (look) => {
    // The cast lets the test supply just three fields of the account.
    const account = { token: 'acct_test', timezone: 'UTC', created: 0 } as SessionInfo['account']
    await renderScreen('/home', { look, flags })
    await act(async () => preferences.set({ ...preferences.getState(), account, includedCharts: [] }))
    await pass(1000)
    // The screen may hold several scroll views, so the page is picked as the one that contains the
    // entry line. If none does, `page` is undefined and the expectation fails.
    const page = screen
      .UNSAFE_getAllByType(ScrollView)
      .find((view) => view.findAllByProps({ testID: 'feedback-prompt-entry' }).length > 0)
    expect(page?.props.keyboardShouldPersistTaps).toBe('handled')
  },
)
