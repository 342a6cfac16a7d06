/*
 * Checks how capability statuses turn into pending stablecoins, how the polling hook reports those
 * that become ready, and what the funding warning says. The first table calls the pure function
 * directly. The hook test runs on fake timers against a fake server whose answers are swapped
 * between steps, so its steps depend on each other's order.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { Text } from 'react-native'
import { createTestLogic } from '../testing'
import { useFundingCurrencyWarningMessage } from './fundingCurrencyTexts'
import { getPendingCurrencies } from './holdCurrenciesCapabilities'
import { usePendingStablecoinCurrencies } from './usePendingStablecoinCurrencies'

const inbound = 'money_manager_business_storage_inbound_'
const outbound = 'money_manager_business_storage_outbound_'

// Restores real timers even if the hook test fails halfway.
afterEach(() => jest.useRealTimers())

// Each row gives the statuses by capability id, the held codes and the expected "currency status"
// pairs. An unknown status ranks 99, behind "active" at 2, so "active" wins and nothing is
// pending.
test.each<[string, Record<string, string>, string[], string[]]>([
  ['usdc waits', { storer_holds_currencies_usdc: 'pending' }, ['usd', 'usdc'], ['usdc pending']],
  ['usdc needs nothing more to be sent', { fund_and_send: 'active' }, ['usdc'], []],
  ['nothing is requested', {}, ['usdc'], ['usdc unrequested']],
  [
    'the stricter counts',
    { [`${inbound}usdc`]: 'active', [`${outbound}usdc`]: 'pending' },
    ['usdc'],
    ['usdc pending'],
  ],
  [
    'an unknown status counts last',
    { [`${inbound}usdc`]: 'new', [`${outbound}usdc`]: 'active' },
    ['usdc'],
    [],
  ],
  [
    'only what comes in counts for ousd',
    { [`${inbound}ousd`]: 'active', [`${outbound}ousd`]: 'pending' },
    ['ousd'],
    [],
  ],
  ['usdsui has no capability, and eurc cannot be held', {}, ['usdsui', 'eurc'], ['usdsui unrequested']],
])('%s', (_what, statuses, held, pending) => {
  const capabilities = Object.entries(statuses).map(([id, status]) => ({ id, status }))
  const found = getPendingCurrencies(capabilities, held)
  expect(found.map(({ currency, capabilityStatus }) => `${currency} ${capabilityStatus}`)).toEqual(pending)
})

test('only a new answer for the same account makes a stablecoin ready', async () => {
  jest.useFakeTimers()
  const call = 'GET /v1/accounts/:account/capabilities'
  const usdc = (status: string) => ({ data: [{ id: 'storer_holds_currencies_usdc', status }] })
  const logic = createTestLogic({ [call]: usdc('pending') })
  const onComplete = jest.fn()
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  const { result, rerender } = renderHook(
    (accountId: string) =>
      usePendingStablecoinCurrencies({ accountId, holdsCurrencies: ['usdc'], onComplete }),
    { initialProps: 'acct_1', wrapper: logic.Provider },
  )
  const pending = [{ currency: 'usdc', capabilityStatus: 'pending' }]
  // Advancing by zero lets the first response arrive without reaching the next poll.
  await pass(0)
  expect(result.current.pendingCurrencies).toEqual(pending)

  logic.serve({ [call]: refuse(500, { message: 'Down' }) })
  await pass(5000)
  // The first request and one poll after 5000 ms. The poll failed, yet the currency must stay
  // pending.
  expect(logic.requests).toHaveLength(2)
  expect(result.current.pendingCurrencies).toEqual(pending)

  // The new account is already active in its first answer, so nothing became ready while it was
  // watched and onComplete stays silent.
  logic.serve({ [call]: usdc('active') })
  rerender('acct_2')
  await pass(0)
  expect(result.current.pendingCurrencies).toEqual([])
  expect(onComplete).not.toHaveBeenCalled()

  // Here the same account goes from pending to active, which is the one case that calls
  // onComplete.
  logic.serve({ [call]: usdc('pending') })
  rerender('acct_3')
  await pass(0)
  logic.serve({ [call]: usdc('active') })
  await pass(5000)
  expect(onComplete.mock.calls).toEqual([[{ currency: 'usdc' }]])
  const asked = logic.requests.length
  // Four poll intervals without a request: polling stops once nothing is pending.
  await pass(20_000)
  expect(logic.requests).toHaveLength(asked)
})

test('the warning names every token that the wallet accepts', () => {
  const Warning = () => (
    <Text>
      {useFundingCurrencyWarningMessage({ currency: 'ousd', network: 'norvane' }).formatWarningMessage()}
    </Text>
  )
  render(<Warning />, { wrapper: createTestLogic().Provider })
  // On norvane the USDC that an OUSD wallet accepts goes by its token there, USDC.e.
  expect(screen.getByText(/^Only send OUSD or USDC.e to this wallet/)).toBeOnTheScreen()
})
