/*
 * Tests the result of card creation against faked API answers: reading the number, starting to add
 * the card to either wallet, and the right to see the number. `show` runs the component and
 * returns `current`, a function, because each render makes a new result and a stored one would go
 * stale. `serve` changes the answers midway, so one mounted component goes through failure and
 * success in turn.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { createCardFlowMetricsEvents } from '../createCard/createCardFlowEvents'
import { type CardResult, CardResultHeadless } from './CardResultHeadless'

const read = 'GET /v1/cardora/cards/:card'
const apple = 'POST /v1/cardora/cards/:card/initiate_apple_pay_web_provisioning'
const google = 'POST /v1/cardora/cards/:card/initiate_google_pay_web_provisioning'
const { attempted, succeeded, failed } = createCardFlowMetricsEvents.fetch_sensitive_details.events

const card = {
  id: 'ic_1',
  cardType: 'virtual',
  network: 'Visa',
  status: 'active',
  cardholderName: 'Ada Miller',
  last4: '4242',
}

async function show(answers: TestAnswers, props = {}) {
  const logic = createTestLogic(answers)
  const { result } = await logic.run(CardResultHeadless, {
    token: tokenWith(),
    card,
    isLivemode: true,
    merchantCountry: 'us',
    hasSensitiveReadPermission: true,
    ...props,
  })
  return { ...logic, current: () => result.current as CardResult }
}

// A filled number with an empty security code must count as no details at all, so that a screen
// never shows half of them.
test('the number is there only with its security code', async () => {
  const details = { id: 'ic_1', number: '4242424242424242', cvc: '', exp_month: 7, exp_year: 2030 }
  const { current, serve, metrics } = await show({ [read]: details })
  // `fetchSensitiveDetails` returns nothing to wait for, so the end of the request is read from
  // the loading flag.
  const fetch = async () => {
    await act(async () => current().fetchSensitiveDetails())
    await waitFor(() => expect(current().isFetchingSensitiveDetails).toBe(false))
  }
  await fetch()
  expect(current().sensitiveDetails).toBeNull()
  serve({ [read]: { ...details, cvc: '123' } })
  await fetch()
  expect(current().sensitiveDetails).toEqual({
    number: '4242424242424242',
    cvc: '123',
    expMonth: 7,
    expYear: 2030,
  })
  serve({ [read]: loseConnection })
  await fetch()
  expect(current().sensitiveDetailsError).not.toBeNull()
  // The first two calls belong to the fetch with the empty code, which also counts as attempted
  // and succeeded because the API did answer. The failure carries `expected_error` in place of the
  // country.
  expect(metrics.increment.mock.calls.slice(2)).toEqual([
    [attempted, { country: 'US' }],
    [succeeded, { country: 'US' }],
    [attempted, { country: 'US' }],
    [failed, { expected_error: false }],
  ])
})

// Apple's part goes through an answer without a token, which gets the fallback message, and a
// refusal, which keeps the API's own message.
test('each wallet gets what it needs, or the reason why not', async () => {
  const { current, serve, requests } = await show({ [apple]: { id: 'wpp_1', apple_token: null } })
  expect(await act(() => current().initiateAppleWpp())).toBeNull()
  expect(current().walletProvisioningError?.message).toBe('Apple Wallet provisioning failed')
  serve({ [apple]: refuse(400, { message: 'This card cannot be added.' }) })
  expect(await act(() => current().initiateAppleWpp())).toBeNull()
  expect(current().walletProvisioningError?.message).toBe('This card cannot be added.')

  serve({
    [apple]: { id: 'wpp_1', apple_token: 'token' },
    [google]: {
      card: { last4: '4242', issuer: 'VISA' },
      cardholder: { name: 'Ada Miller', billing_address: { line1: '1 Main St' } },
      google_opaque_payment_card: 'opaque',
    },
  })
  const wallet = { publicDeviceId: 'device', publicWalletId: 'wallet', serverSessionId: 'session' }
  const provisioning = await act(() => current().initiateGoogleWpp(wallet))
  expect(provisioning).toMatchObject({
    card: { last4: '4242', issuer: 'VISA' },
    cardholder: { billingAddress: { line1: '1 Main St' } },
    googleOpaquePaymentCard: 'opaque',
  })
  // The type names that the data library adds to its results must not reach the wallet.
  expect(JSON.stringify(provisioning)).not.toContain('__typename')
  expect(requests.at(-1)?.input).toMatchObject({
    card: 'ic_1',
    device_id: 'device',
    wallet_id: 'wallet',
    server_session_id: 'session',
  })
  // The earlier Apple refusal is gone because a new request for either wallet clears the shared
  // error.
  expect(current().walletProvisioningError).toBeNull()
  expect(await act(() => current().initiateAppleWpp())).toBe('token')
})

// The permission is refused here, so only the test mode can make this true. Nothing is fetched,
// hence no answers.
test('in test mode everyone may read the number', async () => {
  const { current } = await show({}, { isLivemode: false, hasSensitiveReadPermission: false })
  expect(current().canViewSensitiveDetails).toBe(true)
})
