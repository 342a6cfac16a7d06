/*
 * Drives the component through reading and closing, with faked answers for the two server fields.
 * `open` waits until the account is read and returns the helpers that the tests share: tapping
 * twice, switching to another recipient and listing the events. The tests then check what the
 * children got, which requests went out, and which callbacks and counts followed.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { CloseRecipientHeadless } from './CloseRecipientHeadless'

const retrieve = 'v2SecondaryRoutingOfRetrieveAccount'
const close = 'v2SecondaryRoutingOfCloseAccount'
const ada = { id: 'acct_ada', applied_configurations: ['customer', 'recipient'], display_name: 'Ada' }

/**
 * Only undefined brings in the default, so a test can pass null as an answer without an account.
 */
async function open(account: unknown, closing: unknown = { id: 'acct_ada' }) {
  const logic = createTestLogic({ [retrieve]: account, [close]: closing })
  const props = {
    token: tokenWith(),
    recipientId: 'acct_ada',
    onRecipientClosed: jest.fn(),
    onUnexpectedError: jest.fn(),
  }
  const { result, rerender } = await logic.run(CloseRecipientHeadless, props)
  const settle = () => waitFor(() => expect(result.current?.status).not.toBe('loading'))
  await settle()
  const closeTwice = async () => {
    if (result.current?.status !== 'success') throw new Error('Not offered')
    const { closeRecipient } = result.current
    // Both taps fall in one `act` and use the same function, so no render between them can stop
    // the second.
    act(() => {
      closeRecipient()
      closeRecipient()
    })
    expect(result.current).toEqual({ status: 'loading' })
    await settle()
  }
  // Keeps the part after the last underscore, so a name ending in `_submitted` becomes
  // `submitted`.
  const events = () => logic.analytics.action.mock.calls.map(([name]) => String(name).split('_').at(-1))
  // A new id changes the component's key, so the next recipient starts with a fresh submission.
  const choose = async (recipientId: string) => {
    await rerender({ ...props, recipientId })
    await settle()
  }
  return { ...logic, ...props, result, choose, closeTwice, events }
}

test('a double tap closes the recipient once, with all their configurations', async () => {
  const { closeTwice, onRecipientClosed, requests, events } = await open(ada)
  await closeTwice()
  const { applied_configurations } = ada
  // The first request reads the account and is left out. The array must match in length too, so a
  // second close would fail here.
  expect(requests.slice(1)).toMatchObject([
    { name: close, input: { id: 'acct_ada', applied_configurations } },
  ])
  expect(onRecipientClosed.mock.calls).toEqual([['acct_ada']])
  expect(events()).toEqual(['submitted', 'succeeded'])
})

test('after one recipient, the next one can be closed', async () => {
  const { choose, closeTwice, onRecipientClosed } = await open(ada)
  await closeTwice()
  await choose('acct_bob')
  await closeTwice()
  // The fake answers stay Ada's for either id, so `acct_bob` shows that the callback gets the id
  // from the props.
  expect(onRecipientClosed.mock.calls).toEqual([['acct_ada'], ['acct_bob']])
})

const company = (registered_name: string | null) => ({
  entity_type: 'company',
  business_details: { registered_name },
})
const person = (given_name: string | null, surname: string | null) => ({
  entity_type: 'individual',
  individual: { given_name, surname },
})
// The rows go down the order of names: display name, identity, email, id. The id is reached when
// both parts of a person's name are null and there is no email.
test.each([
  ['Ada', { display_name: 'Ada', identity: company('Ada Ltd') }],
  ['Ada Ltd', { identity: company('Ada Ltd'), contact_email: 'ada@example.com' }],
  ['Ada', { identity: person('Ada', null) }],
  ['Ada King', { identity: person('Ada', 'King') }],
  ['ada@example.com', { identity: company(null), contact_email: 'ada@example.com' }],
  ['acct_ada', { identity: person(null, null) }],
])('the recipient is called %s', async (name, account) => {
  const { result } = await open({ id: 'acct_ada', ...account })
  expect(result.current).toMatchObject({ status: 'success', recipient: { id: 'acct_ada', name } })
})

const pending = 'pending_transactions_cannot_be_deleted'
// The last two columns are whether the metric calls the error expected and how often
// `onUnexpectedError` runs.
test.each([
  ['pending transactions', refuse(400, { code: pending }), pending, true, 0],
  ['another refusal', refuse(400, { code: 'not_closable' }), 'api_error', false, 0],
  ['an answer without an account', null, 'api_error', false, 1],
])('%s: the recipient stays open', async (_name, closing, errorReason, expected_error, unexpectedErrors) => {
  const { closeTwice, result, metrics, events, ...callbacks } = await open(ada, closing)
  await closeTwice()
  expect(result.current).toMatchObject({ status: 'error', errorReason })
  expect(events()).toEqual(['submitted', 'failed'])
  expect(metrics.increment).toHaveBeenLastCalledWith(
    'money_management_common_metrics_recipients_close_recipient_failed',
    { expected_error },
  )
  expect(callbacks.onRecipientClosed).not.toHaveBeenCalled()
  expect(callbacks.onUnexpectedError).toHaveBeenCalledTimes(unexpectedErrors)
})

test('a recipient who cannot be read cannot be closed', async () => {
  const { result } = await open(null)
  const error = { message: 'No account data available' }
  expect(result.current).toMatchObject({ status: 'error', errorReason: 'api_error', error })
})
