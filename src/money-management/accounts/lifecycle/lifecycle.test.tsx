/*
 * Runs the flows for creating an account, adding a currency and removing one against faked server
 * answers and fake time. Each test serves answers, runs a component, waits for a state with
 * `reach` and calls the handlers found in it. It then checks the requests that were sent and the
 * analytics events. Much of it concerns what must not happen twice: a second account, address,
 * update or closure after a double call, a late answer or a retry.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { AddCurrencyAvailabilityHeadless } from './AddCurrencyAvailabilityHeadless'
import { AddCurrencyFlowHeadless } from './AddCurrencyFlowHeadless'
import { AddCurrencyToFinancialAccountHeadless } from './AddCurrencyToFinancialAccountHeadless'
import { CreateFinancialAccountFlowHeadless } from './CreateFinancialAccountFlowHeadless'
import { getAddableCurrencies } from './currencyRules'
import { DeleteFinancialAccountCurrencyFlowHeadless } from './DeleteFinancialAccountCurrencyFlowHeadless'
import { PreviouslyAddedCurrenciesHeadless } from './PreviouslyAddedCurrenciesHeadless'

const token = tokenWith('Query_v2ListFinancialAddresses', 'Query_v2ListFinancialAddressesV2')
const capability = 'GET /v1/accounts/:account/capabilities/:capability'
/**
 * Matches by the end of the capability's id, so `'eur'` makes the ids ending in it pending. The
 * tests pass `'none'` where all are meant to be active.
 */
const activeExcept =
  (inactive: string) =>
  ({ input }: TestRequest) => ({
    id: input['capability'],
    status: String(input['capability']).endsWith(inactive) ? 'pending' : 'active',
  })
const dda = 'demand_deposit_account'
/**
 * `more` is spread last, so a test can override the status or type, or add a balance. The default
 * holding structure does not lock the currency; tests of the lock pass `dda`.
 */
const account = (
  holds_currencies: string[],
  more: object = {},
  funds_holding_structure = 'for_benefit_of',
) => ({
  id: 'fa_1',
  type: 'storage',
  status: 'open',
  display_name: 'Taxes',
  storage: { holds_currencies, funds_holding_structure },
  ...more,
})
/**
 * `{ usd: true, eur: false }` becomes two entries in that order. The order matters, because arrays
 * are matched position by position.
 */
const wanted = (currencies: Record<string, boolean>) => ({
  requested_currencies: Object.entries(currencies).map(([currency, requested]) => ({ currency, requested })),
})
/**
 * Moves the fake clock inside `act`, so the promises and state updates that come due are settled
 * before the test goes on.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

function setUp(answers: TestAnswers, flags?: Record<string, boolean>) {
  const logic = createTestLogic(answers, flags)
  return {
    ...logic,
    // Gives the inputs of the requests for one field in the order sent, so a comparison with a
    // list also checks how many there were.
    sent: (field: string) => logic.requests.filter(({ name }) => name === field).map(({ input }) => input),
    // Keeps the last word of each event name: one ending in `_add_currency_submitted` becomes
    // `submitted`.
    events: () => logic.analytics.action.mock.calls.map(([name]) => String(name).split('_').at(-1)),
  }
}

/** Waits until a flow is in a state of this type, and returns it. */
async function reach<State extends { type: string }, Type extends State['type']>(
  result: { current: State | undefined },
  type: Type,
) {
  // `expect` does not narrow the type for TypeScript, which is why the cast follows.
  await waitFor(() => expect(result.current?.type).toBe(type))
  return result.current as State & { type: Type }
}

// Polling lasts up to ten seconds, which real timers would make each test wait for.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe('creating an account', () => {
  async function create(answers: TestAnswers, flags?: Record<string, boolean>) {
    // A test's own answers are spread last and replace these defaults, which describe a flow that
    // succeeds. Currencies whose capability ends in `eur` are pending and therefore not offered.
    const logic = setUp(
      {
        [capability]: activeExcept('eur'),
        v2CreateFinancialAccountV2: account(['usd']),
        v2CreateFinancialAddress: { id: 'addr_1' },
        ...answers,
      },
      flags,
    )
    const { result, unmount } = await logic.run(CreateFinancialAccountFlowHeadless, {
      token,
      accountId: 'acct_1',
    })
    const input = await reach(result, 'input')
    // The empty name lets a test check that no `display_name` is sent.
    await act(async () => void input.onSubmit('', 'usd'))
    // Leaves time for the answers to the submit, but stays far below the first poll at 1500 ms.
    await pass(10)
    return { ...logic, result, input, unmount }
  }
  // An account created with this status sends the flow into polling instead of straight to the
  // address.
  const pending = account(['usd'], { status: 'pending' })

  test('offers the active currencies, and gives an open account its address at once', async () => {
    const { input, result, sent, events } = await create({})
    expect(input.availableCurrencies).toEqual(['usd', 'gbp'])
    await reach(result, 'confirmation')
    expect(sent('v2CreateFinancialAccountV2')[0]).not.toHaveProperty('display_name')
    expect(sent('v2CreateFinancialAddress')).toMatchObject([
      { financial_account: 'fa_1', type: 'us_bank_account' },
    ])
    expect(events()).toEqual(['submitted', 'succeeded'])
  })

  // The pending `bank_accounts` capability switches the address step off. The flow must still end
  // in a confirmation.
  test('makes no address without the capability', async () => {
    const { result, sent } = await create({ [capability]: activeExcept('bank_accounts') })
    await reach(result, 'confirmation')
    expect(sent('v2CreateFinancialAddress')).toEqual([])
  })

  // A single unreadable capability has to fail the whole start. A list that is merely shorter
  // would hide the problem.
  test('offers nothing when one capability cannot be read', async () => {
    const { run } = setUp({
      [capability]: (request: TestRequest) =>
        String(request.input['capability']).endsWith('gbp')
          ? loseConnection()
          : activeExcept('none')(request),
    })
    const { result } = await run(CreateFinancialAccountFlowHeadless, { token, accountId: 'acct_1' })
    expect(await reach(result, 'initializing-error')).toBeDefined()
  })

  test('overlapping "open" responses make one address', async () => {
    // Each answer takes 4 seconds and polls leave every 1.5, so the requests of 1.5, 3 and 4.5
    // seconds overlap. The first answer ends the polling at 5.5, and the other two arrive later
    // and must be ignored.
    const slowly = () => new Promise((resolve) => setTimeout(resolve, 4000, account(['usd'])))
    const { result, sent } = await create({
      v2CreateFinancialAccountV2: pending,
      v2RetrieveFinancialAccount: slowly,
    })
    await pass(12_000)
    expect([result.current?.type, sent('v2CreateFinancialAddress').length]).toEqual(['confirmation', 1])
  })

  // The number is the expected count of status requests. Six fit before the limit of ten seconds,
  // and a closed account ends the polling with its first answer. A failed read is no reason to
  // stop, so it also takes six.
  test.each([
    ['stays pending', pending, 6, 'Financial account did not become active in time'],
    ['cannot be read', loseConnection, 6, 'Financial account did not become active in time'],
    ['is closed', { ...pending, status: 'closed' }, 1, 'Financial account was closed'],
  ])('an account that %s fails, and the retry makes only the address', async (_, status, polls, message) => {
    const { result, sent, events } = await create({
      v2CreateFinancialAccountV2: pending,
      v2RetrieveFinancialAccount: status,
    })
    await pass(15_000)
    const failure = await reach(result, 'financial-address-error')
    expect(failure.error.message).toBe(message)
    // The counts checked below include this retry, so it must neither create an account nor poll
    // again. It does count as a submit of its own in the events.
    await act(async () => void failure.retryFinancialAddress())
    await reach(result, 'confirmation')
    expect([sent('v2RetrieveFinancialAccount').length, sent('v2CreateFinancialAccountV2').length]).toEqual([
      polls,
      1,
    ])
    expect(events()).toEqual(['submitted', 'failed', 'submitted', 'succeeded'])
  })

  test('polling stops with the flow', async () => {
    const { unmount, sent } = await create({ v2CreateFinancialAccountV2: pending })
    // The flow goes away before the first poll is due, so a single request in the next five
    // seconds would mean the interval had survived.
    await unmount()
    await pass(5000)
    expect(sent('v2RetrieveFinancialAccount')).toEqual([])
  })

  // With the new address API, a refusal, an empty answer and a `failed` address are all errors,
  // while a `pending` address is enough for a confirmation. A refused account ends in a different
  // state, as there is nothing to retry an address for.
  test.each([
    [
      'financial-account-error',
      { v2CreateFinancialAccountV2: refuse(400, { code: 'financial_account_open_limit' }) },
    ],
    ['financial-address-error', { v2CreateFinancialAddressV2: refuse(400, { code: 'nope' }) }],
    ['financial-address-error', { v2CreateFinancialAddressV2: null }],
    ['financial-address-error', { v2CreateFinancialAddressV2: { id: 'addr_1', status: 'failed' } }],
    ['confirmation', { v2CreateFinancialAddressV2: { id: 'addr_1', status: 'pending' } }],
  ] as const)('ends in %s after %j', async (type, answers) => {
    const { result } = await create(answers, { financial_address_v2_tillbook: true })
    expect(await reach(result, type)).toBeDefined()
  })
})

describe('adding a currency', () => {
  const target = { token, merchantCountry: 'US', financialAccountId: 'fa_1' }

  // Case is ignored: a held `USD` rules out `usd`, and `EUR` and `eur` are offered once, as `eur`.
  // Holding `usdc` rules out `ousd`, but an account with neither is offered both.
  test.each([
    [['usd', 'EUR', 'eur'], ['USD'], ['eur']],
    [['usdc', 'ousd'], ['usdc'], []],
    [['usdc', 'ousd'], ['usd'], ['usdc', 'ousd']],
  ])('of %j, an account that holds %j can add %j', (supported, held, addable) => {
    expect(getAddableCurrencies(supported, held)).toEqual(addable)
  })

  // The first account is both pending and of the wrong type, and the status is the reason given.
  // The same locked account appears twice to show what the bypass flag changes.
  test.each([
    [account(['usd'], { status: 'pending', type: 'credit' }), false, { reason: 'account-pending' }],
    [account(['usd'], { status: 'closed' }), false, { reason: 'account-closed' }],
    [account(['usd'], { type: 'savings' }), false, { reason: 'account-not-storage' }],
    [account(['usd'], {}, dda), false, { reason: 'dda-currency-locked' }],
    [account(['usd'], {}, dda), true, { available: true, addableCurrencies: ['gbp', 'eur'] }],
    [account(['usd', 'eur', 'gbp']), false, { reason: 'no-addable-currencies' }],
  ])('availability, case %#', async (found, bypass, data) => {
    const { run } = setUp(
      { v2RetrieveFinancialAccount: found },
      { bypass_dda_single_currency_restriction: bypass },
    )
    const { result } = await run(AddCurrencyAvailabilityHeadless, target)
    await waitFor(() => expect(result.current?.data).toMatchObject(data))
  })

  test('sends every held currency as wanted, whatever its spelling, once, and ignores an unsupported one', async () => {
    const { run, sent, events } = setUp({
      v2RetrieveFinancialAccount: account(['USD', 'usdc']),
      v2UpdateFinancialAccount: account(['usd', 'usdc', 'gbp']),
    })
    const { result } = await run(AddCurrencyToFinancialAccountHeadless, target)
    const { onSubmit } = await reach(result, 'input')
    // Three calls in one tick: `jpy` is unsupported and returns without taking the lock, the first
    // `gbp` takes it, and the second finds it taken.
    await act(async () => ['jpy', 'gbp', 'gbp'].forEach((currency) => void onSubmit(currency)))
    expect(await reach(result, 'confirmation')).toMatchObject({ currency: 'gbp', displayName: 'Taxes' })
    // The held `USD` is sent once as `usd`. `eur` is supported but neither held nor chosen, so it
    // is sent as not wanted.
    expect(sent('v2UpdateFinancialAccount')).toMatchObject([
      {
        requested_currencies: wanted({ usd: true, gbp: true, eur: false, usdc: true }),
        is_tillbook_request: true,
      },
    ])
    expect(events()).toEqual(['submitted', 'succeeded'])
  })

  test('by capability: after a failed address, the retry does not update the account again', async () => {
    const { run, sent, serve } = setUp({
      [capability]: activeExcept('none'),
      v2RetrieveFinancialAccount: account(['usd']),
      v2UpdateFinancialAccount: account(['usd', 'eur']),
      v2CreateFinancialAddress: loseConnection,
    })
    const { result } = await run(AddCurrencyFlowHeadless, {
      token,
      accountId: 'acct_1',
      financialAccountId: 'fa_1',
    })
    const { onSubmit } = await reach(result, 'input')
    await act(async () => void onSubmit('eur'))
    const { retryFinancialAddress } = await reach(result, 'financial-address-error')
    // Replaces the lost connection with an answer, so the retry can succeed.
    serve({ v2CreateFinancialAddress: { id: 'addr_1' } })
    await act(async () => void retryFinancialAddress())
    await reach(result, 'confirmation')
    // One entry for both attempts: the account was updated by the first, and the retry made only
    // the address.
    expect(sent('v2UpdateFinancialAccount')).toMatchObject([
      { requested_currencies: wanted({ usd: true, eur: true }) },
    ])
  })

  // In the old shape `eur` remains, because `gbp` is already held and the `usdc` address has
  // failed. In the new shape the wallet is the one address, and it counts as `usdc`.
  test.each([
    [false, ['eur']],
    [true, ['usdc']],
  ])('a returning currency has an active address and is not held (new API: %s)', async (isV2, returning) => {
    const address = (currency: string, status: string) => ({ id: currency, currency, status })
    // Both lists are served in both cases, so the result depends on the flag alone.
    const { run } = setUp(
      {
        v2ListFinancialAddresses: {
          data: [address('eur', 'active'), address('gbp', 'active'), address('usdc', 'failed')],
        },
        v2ListFinancialAddressesV2: { data: [{ id: 'wallet', status: 'active', type: 'crypto_wallet' }] },
      },
      { financial_address_v2_tillbook: isV2 },
    )
    const { result } = await run(PreviouslyAddedCurrenciesHeadless, {
      token,
      financialAccountId: 'fa_1',
      skip: false,
    })
    await waitFor(() => expect(result.current?.isLoading).toBe(false))
    const selection = { selectedCurrencies: ['eur', 'gbp', 'usdc'], enabledCurrencies: ['gbp'] }
    expect(result.current?.getReturningCurrencies(selection)).toEqual(returning)
  })
})

describe('removing a currency', () => {
  const props = { token, financialAccountId: 'fa_1', currency: 'eur', primaryCurrency: 'usd', onClose() {} }
  const eur = (value: number) => [{ value: { currency: 'eur', value } }]
  async function open(found: unknown, answers: TestAnswers = {}, currency = 'eur') {
    const logic = setUp({ v2RetrieveFinancialAccount: found, ...answers })
    return {
      ...logic,
      ...(await logic.run(DeleteFinancialAccountCurrencyFlowHeadless, { ...props, currency })),
    }
  }

  // The fifth row is a primary and locked currency, yet closing is offered because it is the only
  // one held. A negative balance asks for a transfer, money that is merely pending does so without
  // an available amount, and an entry of zero does not.
  test.each([
    ['eur', account(['eur'], { type: 'payments' }), { reason: 'unsupported_financial_account' }],
    ['gbp', account(['usd']), { reason: 'currency_not_held' }],
    ['usd', account(['usd', 'eur']), { reason: 'primary_currency' }],
    ['eur', account(['usd', 'eur'], {}, dda), { reason: 'dda_currency_locked' }],
    ['usd', account(['usd'], {}, dda), { type: 'close_financial_account_confirmation' }],
    [
      'eur',
      account(['eur'], { balance: { available: eur(-100) } }),
      { availableBalance: -100, isClosingFinancialAccount: true },
    ],
    [
      'eur',
      account(['usd', 'eur'], { balance: { inbound_pending: eur(5) } }),
      { type: 'transfer_required', availableBalance: null },
    ],
    [
      'eur',
      account(['usd', 'eur'], { balance: { available: eur(0) } }),
      { type: 'remove_currency_confirmation' },
    ],
    ['eur', null, { error: { message: 'Financial account was not found' } }],
  ])('%s, case %#', async (currency, found, step) => {
    const { result } = await open(found, {}, currency)
    await waitFor(() => expect(result.current).toMatchObject(step))
  })

  test('two confirmations send one request, which keeps the other currencies', async () => {
    const { result, sent, events } = await open(account(['usd', 'eur', 'gbp']), {
      v2UpdateFinancialAccount: account(['usd', 'gbp']),
    })
    const { onConfirm } = await reach(result, 'remove_currency_confirmation')
    // Both calls come from the same render, so neither can see that the other is submitting; only
    // the lock inside the flow can stop the second.
    await act(async () => void Promise.all([onConfirm(), onConfirm()]))
    await reach(result, 'success')
    expect(sent('v2UpdateFinancialAccount')).toMatchObject([
      { requested_currencies: wanted({ usd: true, eur: false, gbp: true }) },
    ])
    expect(events()).toEqual(['submitted', 'succeeded'])
  })

  test('a confirmed removal does not close an account that has lost its other currency', async () => {
    const { run, serve, requests } = setUp({ v2RetrieveFinancialAccount: account(['usd', 'eur']) })
    const Flow = DeleteFinancialAccountCurrencyFlowHeadless
    // The second reader of the account updates the cache under the first.
    const WithReader = ({ isRead, ...own }: Parameters<typeof Flow>[0] & { isRead: boolean }) => (
      <>
        <Flow {...own} />
        {isRead && <Flow {...props}>{() => null}</Flow>}
      </>
    )
    const { result, rerender } = await run(WithReader, { ...props, isRead: false })
    await reach(result, 'remove_currency_confirmation')
    // From here on the server says that `eur` is the account's only currency, while the step on
    // screen still asks about a removal.
    serve({ v2RetrieveFinancialAccount: account(['eur']) })
    await rerender({ ...props, isRead: true })
    await pass(10)
    // The old question is still shown after the cache update, because the evaluation is kept.
    // Confirming it must send nothing and lead to the question about closing.
    await act((await reach(result, 'remove_currency_confirmation')).onConfirm)
    await reach(result, 'close_financial_account_confirmation')
    // Any request other than reading the account would be a mutation, so an empty list proves that
    // none was sent.
    expect(requests.filter(({ name }) => name !== 'v2RetrieveFinancialAccount')).toEqual([])
  })

  // A lost connection and an empty answer both end in the error step, but must be told apart by
  // the analytics reason.
  test.each([
    [loseConnection, 'mutation_failed'],
    [null, 'missing_result'],
  ])('a retry after a failed closure reads the account again (%#)', async (answer, reason) => {
    const { result, serve, analytics, reports } = await open(account(['eur']), {
      v2CloseFinancialAccount: answer,
    })
    const { onConfirm } = await reach(result, 'close_financial_account_confirmation')
    await act(async () => void onConfirm())
    const { onRetry } = await reach(result, 'error')
    expect(analytics.action.mock.lastCall?.[1]).toEqual({
      flow: 'close_financial_account',
      currency: 'eur',
      reason,
    })
    expect(reports.error).toHaveBeenCalledTimes(1)
    await act(async () => onRetry())
    // The second confirmation works only if the failure released the lock. It fails again, as the
    // answer to the closure has not changed.
    await act((await reach(result, 'close_financial_account_confirmation')).onConfirm)
    // Now the account holds nothing, so the next retry must find the currency gone. The old data
    // would lead back to the confirmation.
    serve({ v2RetrieveFinancialAccount: account([]) })
    await act(async () => onRetry())
    expect(await reach(result, 'unavailable')).toMatchObject({ reason: 'currency_not_held' })
    // The confirmation was evaluated twice and the last evaluation was a block, yet the flow
    // counts as viewed once.
    expect(analytics.viewed).toHaveBeenCalledTimes(1)
  })
})
