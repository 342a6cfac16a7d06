/*
 * Renders the settings index, the account switcher and the environment picker, then checks them by
 * visible text, path, toasts, analytics events and recorded requests. renderScreen supplies the
 * providers and the canned answers, and Session sits inside them to replace single session
 * actions, the other accounts or their loading state. Tests that need a second outcome swap the
 * answer with app.serve halfway and repeat the gesture. The network module is mocked for the whole
 * file, and the offline test reaches into that mock to report a lost connection.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { addNetworkStateListener } from 'expo-network'
import { type ReactNode, useContext } from 'react'
import {
  type AuthActions,
  AuthActionsContext,
  type OtherAccountsState,
  SessionDataContext,
  SessionLoadingContext,
} from '@/session/records/sessionContexts'
import type { AccountListEntry } from '@/session/records/SessionInfo'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'
import { AccountSwitcher } from './AccountSwitcher'
import { EnvironmentPicker } from './EnvironmentPicker'

// The phone starts out online here. addNetworkStateListener is a jest.fn so that a test can look
// up the callback the app registered and call it itself.
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: jest.fn(() => ({ remove: () => undefined })),
}))

type SessionProps = {
  actions: Partial<AuthActions>
  accounts?: AccountListEntry[]
  otherAccountsState?: OtherAccountsState
  children: ReactNode
}

/**
 * Layers overrides on the contexts that are already there: spreading the current value first keeps
 * each action the test did not name. A missing sessionInfo stays missing, because the `&&` adds
 * otherAccounts only to an existing session. Without an accounts prop the session has no other
 * accounts.
 */
function Session({ actions, accounts = [], otherAccountsState = 'loaded', children }: SessionProps) {
  const { sessionInfo } = useContext(SessionDataContext)
  return (
    <AuthActionsContext value={{ ...useContext(AuthActionsContext), ...actions }}>
      <SessionLoadingContext value={{ ...useContext(SessionLoadingContext), otherAccountsState }}>
        <SessionDataContext
          value={{ sessionInfo: sessionInfo && { ...sessionInfo, otherAccounts: accounts } }}
        >
          {children}
        </SessionDataContext>
      </SessionLoadingContext>
    </AuthActionsContext>
  )
}

const staff = { email: 'fay@zorvak.com' }

describe('the index', () => {
  test.each([
    ['an owner', {}, ['Tap to Pay']],
    ['a card holder', { roles: ['urole_cardholder'] }, []],
    ['staff', staff, ['Environment', 'Tap to Pay', 'Debug settings']],
  ])('offers %s only their own rows', async (_, user, rows) => {
    await renderScreen('/settings', { user })
    await screen.findByText('Switch account')
    // filter keeps this order, so the expected rows in the table must follow it too. For a card
    // holder none of the three texts is found and the result is [].
    const limited = ['Environment', 'Tap to Pay', 'Debug settings']
    expect(limited.filter((row) => screen.queryByText(row))).toEqual(rows)
  })

  test.each([
    [[], '/settings/getHelp'],
    [['ivro_mobile_help_in_app_browser'], '/settings/inAppBrowser'],
  ])('with the flags %j, help opens %s', async (flags, path) => {
    const app = await renderScreen('/settings', { flags })
    fireEvent.press(await screen.findByText('Get help'))
    expect(app.pathname()).toBe(path)
    await waitFor(() => expect(app.events('universal_help.react_native.button_clicked')).toHaveLength(1))
  })
})

describe('the account switcher', () => {
  // Deliberately out of order, with mixed case and a null nickname, so that a list shown as given
  // would fail the order test.
  const accounts = [
    { token: 'acct_2', nickname: 'Deli' },
    { token: 'acct_3', nickname: 'bistro' },
    { token: 'acct_4', nickname: null },
    { token: 'acct_test', nickname: 'Zest' },
  ]
  const open = (actions: Partial<AuthActions>, answers = {}) =>
    renderScreen(
      <Session actions={actions} accounts={accounts}>
        <AccountSwitcher />
      </Session>,
      { at: '/settings/accountSwitcher', answers },
    )

  test('lists the current account first, then the others by name or token', async () => {
    await open({})
    const rows = await screen.findAllByText(/Deli|bistro|Zest|Unnamed/)
    // Zest would come last by name but leads as the current account. The unnamed one sorts by its
    // token, acct_4, which puts it before bistro, and bistro precedes Deli only when case is
    // ignored.
    expect(rows.map((row) => row.props.children)).toEqual(['Zest', 'Unnamed account', 'bistro', 'Deli'])
  })

  test('accounts that failed to load are asked for again, now and on request', async () => {
    const refreshAccount = jest.fn(async () => undefined)
    await renderScreen(
      <Session actions={{ refreshAccount }} otherAccountsState="failed">
        <AccountSwitcher />
      </Session>,
      { at: '/settings/accountSwitcher' },
    )
    const retry = await screen.findByText('Try again')
    // This first call happens without a press: showing the switcher in the failed state is enough.
    // The press below has to add exactly one more.
    expect(refreshAccount).toHaveBeenCalledTimes(1)
    fireEvent.press(retry)
    await waitFor(() => expect(refreshAccount).toHaveBeenCalledTimes(2))
  })

  test('offline, it stays open and switches nothing', async () => {
    const switchAccount = jest.fn()
    const app = await open({ switchAccount })
    const row = await screen.findByText('Deli')
    // Calls the listener that was registered last, as the system would on losing the connection.
    // act applies the state change before the row is pressed; otherwise the press could still see
    // the phone as online.
    act(() => jest.mocked(addNetworkStateListener).mock.lastCall?.[0]({ isConnected: false }))
    fireEvent.press(row)
    expect(app.toasts()).toEqual(['No internet connection'])
    expect(app.pathname()).toBe('/settings/accountSwitcher')
    expect(switchAccount).not.toHaveBeenCalled()
  })

  test.each([
    ['an expired session', 401, 'reauthentication_required'],
    ['someone removed from their only business', 403, 'account_invalid'],
  ])('%s needs no new sign-in to sign out', async (_name, status, code) => {
    const signOut = jest.fn(async () => undefined)
    const app = await open({ signOut }, { 'DELETE /ajax/sessions': refuse(status, { code }) })
    fireEvent.press(await screen.findByText('Sign out'))
    // Once the confirmation is open, the same text is on screen more than once. The last match is
    // the button that confirms.
    fireEvent.press(screen.getAllByText('Sign out').at(-1)!)
    await waitFor(() => expect(signOut).toHaveBeenCalledTimes(1))
    expect(app.requests('DELETE /ajax/sessions')[0]?.headers['zorvak-account']).toBe('')
  })

  test('signs out once, and only after the server has ended the session', async () => {
    const deletion = 'DELETE /ajax/sessions'
    const signOut = jest.fn(async () => undefined)
    const app = await open({ signOut }, { [deletion]: refuse(500, {}) })
    const confirmTwice = async () => {
      fireEvent.press(await screen.findByText('Sign out'))
      const confirm = screen.getAllByText('Sign out').at(-1)!
      // Both presses share one act, so React does not render between them and a button disabled by
      // the first press would still take the second. The guard against a double sign-out therefore
      // cannot depend on a new render.
      act(() => [confirm, confirm].forEach((button) => fireEvent.press(button)))
    }
    await confirmTwice()
    await waitFor(() => expect(app.toasts()).toEqual(['Failed to delete session']))
    expect(signOut).not.toHaveBeenCalled()

    // The same deletion now succeeds, which lets the second round run to its end in the same
    // screen.
    app.serve({ [deletion]: { redirect_location: '/login' } })
    await confirmTwice()
    await waitFor(() =>
      expect(app.events('sign_out')).toMatchObject([{ reason: 'settings_sign_out_pressed' }]),
    )
    expect(signOut).toHaveBeenCalledTimes(1)
    // Four presses in two rounds make two requests: one refused with 500, one accepted. Only the
    // accepted one leads to signOut.
    expect(app.requests(deletion)).toHaveLength(2)
  })
})

describe('the environment picker', () => {
  const sandboxes = 'v2GetUserAccessibleSandboxes'
  const lab = { id: 'wksp_lab', name: 'Lab', merchant_id: 'acct_lab', is_tillbook_accessible: true }
  const catalog = { organizations: [], workspaces: [lab], v1_backing_merchant_legacy_testmode: 'acct_test' }
  // The staff user gets the Environment row, and the permission carries the name of the query that
  // loads the catalog. The helper returns with the picker already opened by a press.
  async function open(answer: unknown, switchEnvironment = jest.fn()) {
    const app = await renderScreen(
      <Session actions={{ switchEnvironment }}>
        <EnvironmentPicker />
      </Session>,
      { user: staff, permissions: [`Query_${sandboxes}`], answers: { [sandboxes]: answer } },
    )
    fireEvent.press(await screen.findByText('Environment'))
    return app
  }

  test('starts only the first of two quick switches, and reports its failure', async () => {
    const switchEnvironment = jest.fn().mockRejectedValue(new Error('Refused'))
    const app = await open(catalog, switchEnvironment)
    fireEvent.press(await screen.findByText('Lab'))
    // There is no await between the two presses, so this one lands while the first switch is still
    // unsettled.
    fireEvent.press(screen.getByText('Test Mode'))
    await waitFor(() => expect(app.toasts()).toEqual(['Could not switch environments. Try again.']))
    // toMatchObject also compares the array's length, so a second call, for Test Mode, would fail
    // here.
    expect(switchEnvironment.mock.calls).toMatchObject([[{ kind: 'sandbox', merchantId: 'acct_lab' }]])
  })

  test('loads a failed catalog again', async () => {
    const app = await open(refuse(400, {}))
    const retry = await screen.findByText('Try again')
    // The new answer has no workspaces, so the empty text can only appear if the retry really used
    // it.
    app.serve({ [sandboxes]: { ...catalog, workspaces: [] } })
    fireEvent.press(retry)
    expect(await screen.findByText('No sandboxes are available.')).toBeTruthy()
  })
})
