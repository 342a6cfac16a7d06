/*
 * Runs the creation of a payout recipient against canned server answers and checks the request,
 * the metrics, the error reports and the callback. The submit helper mounts the headless component
 * and starts one submission; the tests then look at what it left behind. The network configuration
 * is also tested directly, without a component.
 */
import { act } from '@testing-library/react-native'
import { refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import type { RecipientNetwork } from '../networks/RecipientNetwork'
import { CreateRecipientHeadless, type NewRecipient } from './CreateRecipientHeadless'
import { getRecipientConfiguration } from './getRecipientConfiguration'

/**
 * Both the key under which a canned answer is given and the name of the mutation field it answers.
 */
const create = 'v2CreateAccount'
const ada: NewRecipient = { email: 'ada@example.com', country: 'US', network: 'wire' }

/**
 * The attempt is handed back inside an object because an async function that returned the bare
 * promise would wait for it, and a rejection would then surface before a test could assert on it.
 */
async function submit(answers: TestAnswers, recipient: NewRecipient, merchantCountry: string | null = 'gb') {
  const logic = createTestLogic(answers)
  const onRecipientCreated = jest.fn()
  const { result } = await logic.run(CreateRecipientHeadless, {
    token: tokenWith('Mutation_v2CreateAccount'),
    merchantCountry,
    onRecipientCreated,
    additionalRequestedNetworks: ['local', 'wire'],
  })
  const attempt = act(async () => result.current?.onSubmit(recipient))
  return { ...logic, attempt, onRecipientCreated }
}

// Repeated networks collapse into one entry, and pix sits beside the bank accounts, not among
// them.
test.each<[RecipientNetwork[], object]>([
  [['wire', 'local', 'wire'], { bank_accounts: { local: { requested: true }, wire: { requested: true } } }],
  [['pix'], { pix: { requested: true } }],
])('%j asks for %j', (networks, features) => {
  expect(getRecipientConfiguration(networks)).toEqual({ recipient_data: { features } })
})

test('a network that cannot be set up is never sent', async () => {
  const { attempt, requests, metrics } = await submit({}, { ...ada, network: 'card' })
  await expect(attempt).rejects.toThrow('[CreateRecipientHeadless] Unexpected network type: card.')
  // The configuration is checked before anything is sent, so the throw leaves no request behind.
  expect(requests).toEqual([])
  expect(metrics.increment).toHaveBeenCalledTimes(1)
})

test('a nameless recipient is created without a name, under the submitted address', async () => {
  const account = { id: 'acct_ada', name: null, email: null }
  const { attempt, requests, onRecipientCreated, ...logic } = await submit(
    { [create]: account },
    { ...ada, displayName: '' },
  )
  await attempt
  expect(requests[0]?.input).toMatchObject({ email: ada.email, legal_entity_data: { country: 'US' } })
  expect(JSON.stringify(requests[0]?.input)).not.toContain('"name"')
  // The answer holds a null email, so the callback gets the submitted address instead.
  expect(onRecipientCreated.mock.calls).toEqual([[{ id: 'acct_ada', name: null, email: ada.email }]])
  // The merchant country goes in as 'gb' and is tagged in upper case.
  expect(logic.metrics.increment.mock.calls).toEqual([
    [expect.stringMatching(/create_recipient_attempted$/), { country: 'GB' }],
    [expect.stringMatching(/create_recipient_succeeded$/), { country: 'GB' }],
  ])
})

// Only the first code is in CREATE_RECIPIENT_EXPECTED_ERRORS.
test.each([
  ['invalid_fields', true],
  ['auth_challenge_required', false],
])('a refusal with %s counts as expected: %s', async (code, isExpected) => {
  const { attempt, metrics, reports, onRecipientCreated } = await submit(
    { [create]: refuse(400, { code }) },
    ada,
    null,
  )
  // A refusal by the server resolves, unlike the unsupported network above, which rejects.
  await attempt
  expect(metrics.increment).toHaveBeenLastCalledWith(expect.stringMatching(/create_recipient_failed$/), {
    expected_error: isExpected,
  })
  expect(reports.error).toHaveBeenCalledTimes(1)
  expect(onRecipientCreated).not.toHaveBeenCalled()
})
