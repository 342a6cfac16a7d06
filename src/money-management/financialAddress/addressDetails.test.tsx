/*
 * Runs the details component against a fake server and fake timers, and checks what it shows while
 * addresses are requested, provisioned, refused or lost. `openDetails` renders it and waits for
 * the first list; `request` then asks for an address, `pass` moves the clock, and `polls` counts
 * the list requests after the first. Tests change the server's answers midway, through the shared
 * `list` array or `serve`, and the next poll picks the change up.
 */
import { act } from '@testing-library/react-native'
import { onChangeAnnounced } from '@wisp/data/client/links/changes'
import { loseConnection, refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../testing'
import { FinancialAddressDetailsHeadless } from './FinancialAddressDetailsHeadless'

const listRights = ['Query_v2ListFinancialAddresses', 'Query_v2ListFinancialAddressesV2']
const createRights = ['Mutation_v2CreateFinancialAddress', 'Mutation_v2CreateFinancialAddressV2']
const token = tokenWith(...listRights, ...createRights)

/**
 * Only active records get credentials. The empty bank account object is enough, since the
 * component filters by status and currency and does not look inside it. By default the address
 * settles in the currency it receives.
 */
const record = (id: string, status: string, currency: string, settlement_currency = currency) => ({
  id,
  status,
  currency,
  settlement_currency,
  credentials: status === 'active' ? { type: 'us_bank_account', us_bank_account: {} } : null,
})

// Polling and deadlines run on timers, so each test gets a fake clock, and a minute of waiting
// takes no real time.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** Advances in small steps: a poll starts only after the previous response has rendered. */
async function pass(seconds: number) {
  // Four steps of 250 ms make one second; `act` lets React render between them.
  for (let step = 0; step < seconds * 4; step++) await act(() => jest.advanceTimersByTimeAsync(250))
}

type Props = Partial<Omit<Parameters<typeof FinancialAddressDetailsHeadless>[0], 'children'>>

async function openDetails(props: Props = {}, created: unknown = { id: 'new', status: 'pending' }) {
  // The second address is paid in USD but settles in USDC, so it must not appear for "usd".
  const list = [record('usd', 'active', 'usd'), record('usdc', 'active', 'usd', 'usdc')]
  const logic = createTestLogic({
    v2ListFinancialAddresses: () => ({ data: list }),
    v2CreateFinancialAddress: created,
  })
  const given = { token, financialAccountId: 'fa_1', currency: 'usd', ...props }
  const view = await logic.run(FinancialAddressDetailsHeadless, given)
  const details = () => view.result.current?.addressDetails
  // Gives the first list time to load, so tests start from a loaded state. This second counts
  // towards time limits that start with the component.
  await pass(1)
  // Leaves out the initial load, so zero means that the list was fetched once.
  const polls = () => logic.requests.filter(({ name }) => name === 'v2ListFinancialAddresses').length - 1
  return {
    ...logic,
    ...view,
    list,
    details,
    polls,
    // Does nothing when requesting is not allowed, so a test must check the state afterwards to
    // know that a request began.
    request: () => act(async () => details()?.requestAddress?.()),
  }
}

test('shows the active addresses for the currency, as the same object until something changes', async () => {
  const { details, rerender, requests } = await openDetails({ merchantCountry: 'CA', isLivemode: true })
  const shown = details()
  expect(shown).toMatchObject({
    isLoading: false,
    addresses: [{ id: 'usd' }],
    isRequestingAddress: false,
    addressProvisioningPending: false,
  })
  // A render without changes must return the identical object, which `toBe` checks and `toEqual`
  // would not.
  await rerender()
  expect(details()).toBe(shown)
  expect(requests).toHaveLength(1)
  expect(requests[0]?.input['include']).toEqual([
    'credentials_us_bank_account_account_number',
    'credentials_gb_bank_account_account_number',
    'credentials_sepa_bank_account_iban',
  ])
})

test('without permission an address cannot be requested', async () => {
  const reader = await openDetails({ token: tokenWith(...listRights) })
  expect(reader.details()?.requestAddress).toBeNull()
})

test.each([
  ['eur', 60],
  ['gbp', 30],
])('a new address in %s is polled for up to %i seconds', async (currency, patience) => {
  const { details, request, polls, list } = await openDetails({ currency })
  await request()
  expect(details()).toMatchObject({ error: null, isRequestingAddress: true })
  await pass(patience - 1)
  expect(details()).toMatchObject({ error: null, isRequestingAddress: true })
  // Allows for roughly one poll every two seconds, with some slack: at least 28 for 60 seconds and
  // 13 for 30.
  expect(polls()).toBeGreaterThanOrEqual((patience - 2) / 2 - 1)
  // Crosses the deadline: 59 + 2 = 61 seconds for "eur", 29 + 2 = 31 for "gbp".
  await pass(2)
  expect(details()).toMatchObject({ error: { message: 'timeout' }, isRequestingAddress: false })
  const before = polls()
  await pass(10)
  expect(polls()).toBe(before)

  // A new request clears the timeout of the previous one for this currency, so the error
  // disappears at once.
  await request()
  expect(details()).toMatchObject({ error: null, isRequestingAddress: true })
  // The handler returns this same array, so the next poll finds the new address and ends the
  // request.
  list.push(record('new', 'active', currency))
  await pass(3)
  expect(details()).toMatchObject({ error: null, isRequestingAddress: false, addresses: [{ id: 'new' }] })
})

// Each answer ends the request immediately instead of leaving it pending, so there is nothing to
// poll for. An undefined message stands for no error at all.
test.each<[string, unknown, string | undefined]>([
  ['is there at once', { id: 'new', status: 'active' }, undefined],
  ['has failed', { id: 'new', status: 'failed' }, 'request_failed'],
  ['is refused', refuse(400, { message: 'Not here' }), 'Not here'],
  ['gets no answer', loseConnection, 'Network request failed'],
])('an address that %s is not polled', async (_what, created, message) => {
  const { details, request, polls } = await openDetails({}, created)
  await request()
  await pass(1)
  expect(details()?.isRequestingAddress).toBe(false)
  expect((details()?.error as Error | null)?.message).toBe(message)
  await pass(5)
  expect(polls()).toBe(0)
})

test('an address that is active at once is shown', async () => {
  const { details, request, list, returnToScreen } = await openDetails({}, { id: 'new', status: 'active' })
  // The active case above makes no second list request by itself. Here a change announcement is
  // connected to `returnToScreen`, and the subscription must exist before the request is sent.
  const unsubscribe = onChangeAnnounced(returnToScreen)
  list.push(record('new', 'active', 'usd'))
  await request()
  await pass(1)
  // Comes before the assertion, so that a failing test does not leave the listener behind for the
  // next one.
  unsubscribe()
  expect(details()?.addresses).toMatchObject([{ id: 'usd' }, { id: 'new' }])
})

test('polling ends when the pending address fails, even after a lost connection', async () => {
  const { details, request, list, serve } = await openDetails()
  await request()
  // Polls that fail must neither end the request nor replace the loaded addresses with an error.
  serve({ v2ListFinancialAddresses: loseConnection })
  await pass(5)
  expect(details()).toMatchObject({ error: null, isRequestingAddress: true, addresses: [{ id: 'usd' }] })
  // The id "new" is the one the create mutation returned, which is how the failed record is tied
  // to the request.
  serve({ v2ListFinancialAddresses: { data: [...list, record('new', 'failed', 'usd')] } })
  await pass(3)
  expect(details()).toMatchObject({ error: { message: 'request_failed' }, isRequestingAddress: false })
})

test('a wallet that the server provisions automatically is polled for five minutes', async () => {
  const { details, polls } = await openDetails({ currency: 'ousd' })
  expect(details()).toMatchObject({
    addressProvisioningPending: true,
    pendingAddressProvisioningTypes: ['crypto_wallet'],
  })
  // Three or four polls in 20 seconds mean an interval of about five seconds, slower than for a
  // requested address.
  await pass(20)
  expect(polls()).toBeGreaterThanOrEqual(3)
  expect(polls()).toBeLessThanOrEqual(4)
  // With the earlier 1 + 20 seconds this makes 306, just past the limit of 300.
  await pass(285)
  expect(details()).toMatchObject({ addressProvisioningPending: false, pendingAddressProvisioningTypes: [] })
  const before = polls()
  await pass(20)
  expect(polls()).toBe(before)
})
