/*
 * Renders the transfer flow against canned server answers and drives it the way a user would. A
 * test calls `open` first, since the other steps look for elements on the rendered screen, then
 * picks accounts with `choose`, enters an amount with `type` and moves on with `press`. Answers
 * are looked up by operation name or by method and path, and a test's own entry replaces the
 * default under the same key as a whole, with no deep merge.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreen, type ScreenOptions } from './renderScreen'
import type { TestAnswers } from '@wisp/data/testing'

// The steps of a transfer, for tests.

const money = (amounts: Record<string, number>) =>
  Object.entries(amounts).map(([currency, value]) => ({ value: { currency, value } }))
/**
 * Each currency becomes one entry of `available`: `{ usd: 50_000, eur: 700 }` gives two, usd
 * first.
 */
const account = (id: string, displayName: string, amounts: Record<string, number>) => ({
  id,
  type: 'storage',
  status: 'open',
  display_name: displayName,
  balance: { available: money(amounts), outbound_pending: [] },
})

/**
 * Exported as keys so that a test can override just this answer, as in `answers: { [accounts]: ...
 * }`.
 */
export const accounts = 'v2ListFinancialAccounts'
export const convertible = 'GET /v1/available_balances_for_currency_conversion'
export const settings = 'GET /ajax/settings/payouts'
const answers: TestAnswers = {
  [accounts]: {
    data: [
      { ...account('fa_0', 'Payments account', { usd: 30_000 }), type: 'payments' },
      account('fa_1', 'Operating account', { usd: 50_000, eur: 700 }),
      account('fa_2', 'Taxes', { usd: 9_000 }),
    ],
  },
  v2ListPayoutMethods: {
    data: [
      {
        id: 'pm_1',
        type: 'bank_account',
        archived: false,
        bank_account: { bank_name: 'Hudson', last4: '6789', country: 'US', supported_currencies: ['usd'] },
      },
    ],
  },
  'GET /v1/balance/summary': {
    data: [
      { currency: 'usd', available: 30_000 },
      { currency: 'eur', available: -200 },
    ],
  },
  'GET /ajax/external_accounts/bank_accounts': {
    external_bank_accounts: [{ id: 'ba_1', bank_name: null, currency: 'usd', account_number: '••••6789' }],
  },
  [settings]: { on_manual_payouts: false },
  [convertible]: {
    v1_enabled: false,
    v2_enabled: false,
    previously_used: false,
    balances: [],
  },
}

export const lists = [
  'Query_v2ListPayoutMethods',
  'Query_v2ListFinancialAccounts',
  'Query_v2ListUsBankAccounts',
  'Query_v1BalanceSummary',
]
/**
 * Kept apart from `lists` because `permissions` in the options replaces the default: passing
 * `lists` alone gives a user who can see accounts but move nothing.
 */
export const moves = ['Mutation_v2CreateOutboundTransfer', 'Mutation_v1Payouts', 'Mutation_v1Topups']

/** Opens the flow of a business with two accounts, a payments balance and a bank account. */
export const open = (options: ScreenOptions = {}, path: `/${string}` = '/transferFlow/input') =>
  renderScreen(path, {
    flags: ['ivro_mobile_transfer_convert_enabled'],
    permissions: [...lists, ...moves],
    ...options,
    answers: { ...answers, ...options.answers },
  })

/**
 * Takes the last match, so of several buttons with one name the one latest in the tree is pressed.
 * `findAllByRole` rejects if there is none, so `at(-1)` has an element.
 */
export async function press(name: string | RegExp) {
  const button = (await screen.findAllByRole('button', { name })).at(-1)!
  await act(async () => fireEvent.press(button))
}
const SHEET_CLOSES_MS = 1000

/** Opens the list of the card and presses the account with this text. */
export async function choose(card: 'From' | 'To', account: string) {
  await press(card)
  fireEvent.press((await screen.findAllByText(account)).at(-1)!)
  // Needs Jest's fake timers. Advancing them inside `act` applies the updates that the closing
  // sheet causes before the next step.
  await act(() => jest.advanceTimersByTimeAsync(SHEET_CLOSES_MS))
}

/**
 * Replaces the whole text rather than appending, and does not wait: the field must already be on
 * screen.
 */
export const type = (amount: string) => fireEvent.changeText(screen.getByTestId('amount-input-pos'), amount)
