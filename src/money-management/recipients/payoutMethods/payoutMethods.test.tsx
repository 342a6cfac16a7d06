/*
 * Runs the removal, default and creation flows of payout methods against prepared answers, then
 * checks what was sent and what the caller was handed. The logic object of a test holds the
 * answers, the recorded requests and the analytics calls; `serve` swaps the answers midway, so a
 * failed attempt can be followed by one that succeeds. The removal tests share a helper that taps
 * twice and waits for the end, and they differ in the default flag and the answers they override.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { RefetchableQueryContextProvider } from '@wisp/data/refetch/RefetchableQueryContext'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import type { ReactNode } from 'react'
import { createTestLogic, tokenWith } from '../../testing'
import useListRecipientVerificationsQuery from '../verification/useListRecipientVerificationsQuery'
import { PayoutMethodItemHeadless } from './PayoutMethodItemHeadless'
import { RemovePayoutMethodHeadless } from './RemovePayoutMethodHeadless'
import useCreateV2OutboundSetupIntentMutation from './useCreateV2OutboundSetupIntentMutation'

const update = 'v2UpdateAccount'
const archive = 'v2ArchivePayoutMethod'
/**
 * Keyed by mutation field, so a test can override one answer and keep the other.
 */
const answers = { [update]: { id: 'acct_ada' }, [archive]: { id: 'pm_1', type: 'card', archived: true } }

describe('removing a payout method', () => {
  // Takes one removal from mount to outcome. Entries in `more` replace the prepared answers of the
  // same name.
  async function remove(isDefault: boolean, more: TestAnswers = {}) {
    const logic = createTestLogic({ ...answers, ...more })
    const props = {
      token: tokenWith(),
      recipientToken: tokenWith('Mutation_v2ArchivePayoutMethod'),
      isDefault,
      recipientId: 'acct_ada',
      payoutMethodId: 'pm_1',
    }
    const { result, rerender } = await logic.run(RemovePayoutMethodHeadless, props)
    // Success is also the status before anything was submitted, and the only one that carries the
    // delete callback.
    if (result.current?.status !== 'success') throw new Error('Not offered')
    const { deletePayoutMethod } = result.current
    // Both taps use the callback of one render, before the loading state can take it away, so a
    // single request shows that the submission itself refuses the second tap.
    act(() => {
      deletePayoutMethod()
      deletePayoutMethod()
    })
    expect(result.current).toEqual({ status: 'loading' })
    await waitFor(() => expect(result.current?.status).not.toBe('loading'))
    const prefix = 'money_management_common_recipients_remove_payout_method_'
    const events = logic.analytics.action.mock.calls.map(([name]) => String(name).replace(prefix, ''))
    // Changing only the id gives the component another key, so it mounts anew with a fresh
    // submission.
    const choose = (payoutMethodId: string) => rerender({ ...props, payoutMethodId })
    return { result, choose, requests: logic.requests, events }
  }

  test('a double tap removes it once', async () => {
    const { result, requests, events } = await remove(false)
    expect(requests).toMatchObject([{ name: archive, input: { id: 'pm_1' } }])
    expect(events).toEqual(['submitted', 'succeeded'])
    expect(result.current).toMatchObject({ status: 'success', confirmationId: 'pm_1' })
  })

  test('after one payout method, the next one can be removed', async () => {
    const { result, choose, requests } = await remove(false)
    await choose('pm_2')
    // Offered again and without an id: the confirmation of pm_1 did not carry over.
    expect(result.current).toMatchObject({ status: 'success', confirmationId: undefined })
    await act(async () => {
      if (result.current?.status === 'success') result.current.deletePayoutMethod()
    })
    // The prepared answer names pm_1 for either removal, so the ids that were sent are what tells
    // the two apart.
    expect(requests).toMatchObject([{ input: { id: 'pm_1' } }, { input: { id: 'pm_2' } }])
  })

  test('the default is cleared first', async () => {
    const { requests } = await remove(true)
    const cleared = { recipient_data: { default_outbound_destination: null } }
    // Matching the whole array checks the order and the count: the update with a null default
    // comes first, then the archiving.
    expect(requests).toMatchObject([
      { name: update, input: { id: 'acct_ada', configuration: cleared } },
      { name: archive },
    ])
  })

  test('a default that cannot be cleared stays', async () => {
    const { result, requests, events } = await remove(true, {
      [update]: refuse(400, { code: 'not_found', message: 'No such account' }),
    })
    // The one request is the refused update. Its error ends the submission before the archive
    // mutation is called, so the payout method stays.
    expect(requests).toHaveLength(1)
    expect(events).toEqual(['submitted', 'failed'])
    expect(result.current).toMatchObject({ status: 'error', error: { message: 'No such account' } })
  })
})

test('a payout method becomes the default, with the right to change the recipient', async () => {
  const logic = createTestLogic({ [update]: loseConnection })
  const item = { recipient: { id: 'acct_ada' }, payoutMethod: { id: 'pm_1' } }
  // This token carries no rights, so the tap below must send nothing.
  const { result, rerender } = await logic.run(PayoutMethodItemHeadless, { ...item, token: tokenWith() })
  const setAsDefault = () =>
    act(async () => {
      // The action is still offered after an error, which lets the same helper make the retry.
      if (result.current?.status !== 'loading') result.current?.setPayoutMethodAsDefault()
    })
  await setAsDefault()
  expect(logic.requests).toEqual([])

  await rerender({ ...item, token: tokenWith('Mutation_v2UpdateAccount') })
  await setAsDefault()
  await waitFor(() => expect(result.current?.status).toBe('error'))
  logic.serve(answers)
  await setAsDefault()
  await waitFor(() => expect(result.current).toMatchObject({ status: 'success', confirmationId: 'acct_ada' }))
  const configuration = { recipient_data: { default_outbound_destination: 'pm_1' } }
  // Index 0 is the attempt that lost its connection, index 1 the retry.
  expect(logic.requests[1]).toMatchObject({ input: { id: 'acct_ada', configuration } })
})

test('a new payout method is added once, and refreshes the recipient’s verifications', async () => {
  const create = 'v2CreateOutboundSetupIntent'
  const list = 'v2ListRecipientVerifications'
  const logic = createTestLogic({ [create]: loseConnection, [list]: { data: [] } })
  // The literal types also make `statuses` readonly, which is why the query is given a copy.
  const variables = {
    recipient: 'acct_ada',
    payoutMethod: 'pm_1',
    verificationType: 'confirmation_of_payee',
    statuses: ['verified'],
  } as const
  // The query and the mutation run under one provider, since the mutation refetches the queries
  // registered there.
  const { result } = renderHook(
    () => {
      const token = tokenWith()
      const { data } = useListRecipientVerificationsQuery({
        token,
        variables: { ...variables, statuses: [...variables.statuses] },
      })
      const [add] = useCreateV2OutboundSetupIntentMutation()
      return { verifications: data?.v2ListRecipientVerifications?.data, add }
    },
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <logic.Provider>
          <RefetchableQueryContextProvider>{children}</RefetchableQueryContextProvider>
        </logic.Provider>
      ),
    },
  )
  await waitFor(() => expect(result.current.verifications).toEqual([]))
  // The secret is left out of the variables altogether unless one is passed, as on a first
  // attempt.
  const add = (challengeSecret?: string) =>
    act(() =>
      result.current.add({
        token: tokenWith(),
        variables: { usageIntent: 'payment', ...(challengeSecret && { challengeSecret }) },
      }),
    )
  // After a lost connection the caller can't know whether the payout method was added, so the
  // retry has to be recognizable as the same request.
  expect((await add()).error).toBeDefined()
  logic.serve({ [create]: { id: 'osi_1' }, [list]: { data: [{ id: 'rv_1' }] } })
  expect((await add('secret')).data).toMatchObject({ v2CreateOutboundSetupIntent: { id: 'osi_1' } })
  // Nothing in the test reloads the list, so the new verification can only come from the
  // mutation's refetch.
  await waitFor(() => expect(result.current.verifications).toMatchObject([{ id: 'rv_1' }]))

  const keys = logic.requests
    .filter(({ name }) => name === create)
    .map(({ headers }) => headers['idempotency-key'])
  // Expects exactly two requests, the second with the key of the first, although only the second
  // had a challenge secret.
  expect(keys).toEqual([expect.any(String), keys[0]])
})
