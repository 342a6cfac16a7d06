/*
 * Runs the recipient details against served answers instead of a real server. `open` renders them
 * through a wrapper that adds a group refetch and the default destination mutation to the result,
 * then waits until loading is over. Tests then change the answers with `serve`, trigger an action
 * and read the latest result. The last test calls the account mapper directly.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse, type TestAnswers } from '@wisp/data/testing'
import type { ComponentProps, ReactNode } from 'react'
import { createTestLogic, tokenWith } from '../../testing'
import useSetDefaultOutboundDestinationMutation from '../documents/useSetDefaultOutboundDestinationMutation'
import { mockV2AccountIndividualFragment } from '../samples/accountSamples'
import { mapAccountToRecipientDetail } from './recipientDetail'
import { RecipientDetailsHeadless, type RecipientDetailsResult } from './RecipientDetailsHeadless'
import { useRefetchRecipientDetailsQueries } from './RecipientDetailsQueries'

const account = mockV2AccountIndividualFragment
/**
 * Replaces the whole configuration, so the default destination is the only part of it that
 * remains.
 */
const withDefault = (id: string) => ({
  ...account,
  configuration: { recipient_data: { default_outbound_destination: { id, type: 'us_bank_account' } } },
})
/**
 * `changes` is spread last, so it can add fields or override the defaults, as `archived: true`
 * does for a bank account.
 */
const method = (id: string, type: string, changes: object = {}) => ({ id, type, created: 'then', ...changes })
const bankAccount = (id: string, changes: object = {}) =>
  method(id, 'bank_account', {
    bank_account: { bank_name: 'Example Bank', country: 'US', last4: '6789', supported_currencies: ['usd'] },
    ...changes,
  })

/**
 * Extra actions that the wrapper merges into the result, so a test can reach them through
 * `result.current`.
 */
type Actions = {
  refetchGroup: () => Promise<void>
  setDefault: ReturnType<typeof useSetDefaultOutboundDestinationMutation>[0]
}
type Props = Omit<ComponentProps<typeof RecipientDetailsHeadless>, 'children'> & {
  children: (result: RecipientDetailsResult & Actions) => ReactNode
}

/** The details beside something else that changes the recipient. */
function DetailsWithActions({ children, ...props }: Props) {
  // Called outside RecipientDetailsHeadless, as a neighbouring component would, to show that the
  // refetch reaches queries it does not own.
  const refetchGroup = useRefetchRecipientDetailsQueries()
  const [setDefault] = useSetDefaultOutboundDestinationMutation()
  return (
    <RecipientDetailsHeadless {...props}>
      {(result) => children({ ...result, refetchGroup, setDefault })}
    </RecipientDetailsHeadless>
  )
}

async function open(answers: TestAnswers = {}) {
  // Given answers replace the defaults key by key; a test that names only `v2ListPayoutMethods`
  // still gets the sample account.
  const logic = createTestLogic({
    v2RetrieveAccount: account,
    v2ListPayoutMethods: { data: [] },
    ...answers,
  })
  const { result } = await logic.run(DetailsWithActions, {
    token: tokenWith(),
    recipientId: account.id,
    recipientToken: tokenWith('Query_v2ListPayoutMethods'),
    onClose: jest.fn(),
  })
  // An error also ends the wait, so the tests of failures can use `open` too.
  await waitFor(() => expect(result.current?.status).not.toBe('loading'))
  return { ...logic, result }
}

test('lists the bank accounts in use', async () => {
  const { result } = await open({
    v2ListPayoutMethods: {
      data: [
        method('card', 'card', { card: { last4: '4242' } }),
        bankAccount('old', { archived: true }),
        method('empty', 'bank_account'),
        bankAccount('live'),
      ],
    },
  })
  // Four methods go in and one comes out: `card` has the wrong type, `old` is archived and `empty`
  // has no bank account data. The sample has no routing number, hence the empty string.
  expect(result.current?.payoutMethods).toEqual([
    {
      id: 'live',
      created: 'then',
      archived: null,
      country: 'US',
      last4: '6789',
      supportedCurrencies: ['usd'],
      bankName: 'Example Bank',
      routingNumber: '',
    },
  ])
})

test('a new default shows at once, and any other change after a refetch of the group', async () => {
  const { result, serve } = await open({
    // Echoes the chosen id back as the account's default, so sending `usba_2` returns an account
    // whose default is `usba_2`.
    v2UpdateAccount: ({ input }: { input: { configuration: { recipient_data: Record<string, string> } } }) =>
      withDefault(input.configuration.recipient_data['default_outbound_destination'] ?? ''),
  })
  const defaultId = () => result.current?.recipient?.configuration.recipient.default_outbound_destination.id
  const variables = { account_id: account.id, defaultOutboundDestinationId: 'usba_2' }
  // No refetch is asked for here; the account returned by the mutation is what has to update the
  // details.
  await act(async () => result.current?.setDefault({ token: tokenWith(), variables }))
  expect(defaultId()).toBe('usba_2')

  // Both answers change, so the two checks after the refetch show that the group covers the
  // account and the payout methods alike.
  serve({ v2RetrieveAccount: withDefault('usba_3'), v2ListPayoutMethods: { data: [bankAccount('usba_3')] } })
  await act(async () => result.current?.refetchGroup())
  expect(defaultId()).toBe('usba_3')
  expect(result.current?.payoutMethods).toMatchObject([{ id: 'usba_3' }])
})

test('a refresh keeps the details on screen, and needs only the account', async () => {
  const { result, serve } = await open()
  serve({
    v2RetrieveAccount: { ...account, name: 'New name' },
    v2ListPayoutMethods: refuse(500, { code: 'api_error' }),
  })
  await act(async () => {
    const refreshed = result.current?.refetchRecipientDetail?.()
    // Checked before the refetch is awaited, so a fall back to the loading state at the start
    // would fail here.
    expect(result.current?.status).toBe('success')
    await expect(refreshed).resolves.toMatchObject({ id: account.id, display_name: 'New name' })
  })
})

test('of two failures, that of the account shows', async () => {
  const { result } = await open({
    v2RetrieveAccount: refuse(404, { code: 'not_found', message: 'No such account' }),
    v2ListPayoutMethods: refuse(500, { code: 'api_error', message: 'No list' }),
  })
  // The two failures need not arrive together, and the list's error may show first, so this waits
  // for the account's message to take over.
  await waitFor(() =>
    expect(result.current).toMatchObject({ status: 'error', error: { message: 'No such account' } }),
  )
})

test('an account that has given nothing yet has empty details', () => {
  // Without a legal entity there is no representative either, so both the business details and the
  // individual must come out as nulls.
  const nobody = { ...account, configuration: null, legal_entity_data: null }
  const { identity, configuration } = mapAccountToRecipientDetail(nobody)
  expect(configuration.recipient.default_outbound_destination).toEqual({ id: '', type: 'us_bank_account' })
  expect(identity).toEqual({
    country: null,
    business_type: null,
    business_details: { registered_name: null, phone: null, address: null },
    individual: { given_name: null, surname: null, phone: null, address: null },
  })
})
