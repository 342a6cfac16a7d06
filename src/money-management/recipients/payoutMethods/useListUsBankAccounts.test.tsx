/*
 * Checks how the hook combines a list of payout methods with one detail request per American bank
 * account. A shared helper mounts it for a recipient and waits for the first load; the tests then
 * change the recipient, swap the answers with `serve` or refetch. Several of them hold an answer
 * back through an unresolved promise, to look at the state in between or to let answers arrive in
 * the wrong order.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { refuse, type TestRequest } from '@wisp/data/testing'
import { createTestLogic } from '../../testing'
import { useRecipientToken } from '../access/recipientToken'
import { useListUsBankAccounts } from './useListUsBankAccounts'

const list = 'v2ListPayoutMethods'
const retrieve = 'v2RetrieveUsBankAccount'
const bank = (id: string, country = 'US') => ({
  id,
  type: 'bank_account',
  created: 'then',
  bank_account: { country },
})

/** Lists the accounts of the given recipient, with a new token at each render. */
async function open(methods: object[], details: unknown = ({ input }: TestRequest) => ({ id: input['id'] })) {
  // By default a detail request echoes the id it was asked for, so the ids of accounts and payout
  // methods match. A test can pass a fixed answer or a function instead.
  const logic = createTestLogic({ [list]: { data: methods }, [retrieve]: details })
  const { result, rerender } = renderHook(
    ({ recipient }: { recipient: string | undefined }) => {
      // The hook has to treat these tokens as one while the recipient stays the same, or each
      // render would look like a change of recipient.
      const makeToken = useRecipientToken({ senderId: 'wksp_1', livemode: true })
      return useListUsBankAccounts(recipient ? { token: makeToken(recipient) } : {})
    },
    { wrapper: logic.Provider, initialProps: { recipient: 'acct_ada' as string | undefined } },
  )
  await waitFor(() => expect(result.current.loading).toBe(false))
  const ids = () => result.current.data.map(({ id }) => id)
  return { ...logic, result, rerender, ids }
}

test('reads the details of the American bank accounts, each once', async () => {
  const card = { id: 'pm_card', type: 'card', created: 'then' }
  const { ids, requests } = await open([bank('pm_1'), bank('pm_ca', 'CA'), card])
  expect(ids()).toEqual(['pm_1'])
  // One request for the list and one for pm_1; the Canadian account and the card cost none.
  expect(requests).toHaveLength(2)

  // Both payout methods resolve to the account usba_1, which must show once.
  const same = await open([bank('pm_1'), bank('pm_2')], { id: 'usba_1' })
  expect(same.ids()).toEqual(['usba_1'])
})

test('an account that cannot be read does not hide the others', async () => {
  const { ids, result } = await open([bank('pm_1'), bank('pm_2'), bank('pm_3')], ({ input }: TestRequest) =>
    input['id'] === 'pm_2' ? refuse(500, { code: 'api_error' })() : { id: input['id'] },
  )
  // The refusal of pm_2 becomes one error beside the two accounts that could be read.
  expect(ids()).toEqual(['pm_1', 'pm_3'])
  expect(result.current.errors).toHaveLength(1)
})

test('nothing of one recipient shows for another, or without a token', async () => {
  const { ids, result, rerender, requests, serve } = await open([bank('pm_1')])
  expect(ids()).toEqual(['pm_1'])
  serve({ [list]: refuse(500, { code: 'api_error' }) })
  rerender({ recipient: 'acct_bob' })
  // Checked right after the render, without waiting: the earlier recipient's accounts must be gone
  // at once, not when the new list answers.
  expect(result.current).toMatchObject({ data: [], loading: true })
  await waitFor(() => expect(result.current).toMatchObject({ data: [], loading: false, errors: [{}] }))

  const sent = requests.length
  rerender({ recipient: undefined })
  // Without a token the list query is skipped, so there is neither loading nor a request.
  expect(result.current).toMatchObject({ data: [], errors: [], loading: false })
  expect(requests).toHaveLength(sent)
})

test('a refetch reads the details again, and empties them when no account is left', async () => {
  const { ids, result, serve } = await open([bank('pm_1')])
  // The promise is not awaited, because the list may be held back, and a rejection is swallowed
  // because the test reads the failure from `errors`.
  const reload = () => act(async () => void result.current.refetch().catch(() => {}))
  let answer: (methods: object) => void = () => {}
  // The list stays pending until `answer` is called, which makes the loading state observable.
  serve({ [list]: () => new Promise((resolve) => (answer = resolve)), [retrieve]: { id: 'usba_new' } })
  await reload()
  expect(result.current.loading).toBe(true)
  answer({ data: [bank('pm_1')] })
  await waitFor(() => expect(ids()).toEqual(['usba_new']))

  serve({ [list]: refuse(500, { code: 'api_error' }) })
  await reload()
  await waitFor(() => expect(result.current.errors).toHaveLength(1))
  // A failed reload adds its error but keeps the accounts that were last read.
  expect(ids()).toEqual(['usba_new'])

  // A list that loads without American accounts does replace them, unlike one that fails.
  serve({ [list]: { data: [bank('pm_ca', 'CA')] } })
  await reload()
  await waitFor(() => expect(result.current).toMatchObject({ data: [], errors: [] }))
})

test('a late answer about one recipient is dropped when another one shows', async () => {
  // Holds the pending detail requests in the order they were sent: 0 for acct_bob, 1 for acct_eve.
  const answers: ((account: object) => void)[] = []
  // The first list is empty, so no detail request is sent before the answers are held back.
  const { ids, rerender, serve } = await open([])
  serve({
    [list]: { data: [bank('pm_1')] },
    [retrieve]: () => new Promise((resolve) => answers.push(resolve)),
  })
  rerender({ recipient: 'acct_bob' })
  await waitFor(() => expect(answers).toHaveLength(1))
  rerender({ recipient: 'acct_eve' })
  await waitFor(() => expect(answers).toHaveLength(2))
  await act(async () => answers[1]?.({ id: 'usba_eve' }))
  await waitFor(() => expect(ids()).toEqual(['usba_eve']))
  // The older request answers last and must not overwrite the accounts of acct_eve.
  await act(async () => answers[0]?.({ id: 'usba_bob' }))
  expect(ids()).toEqual(['usba_eve'])
})

test('a list that fails to reload while details are on their way ends the loading', async () => {
  const { result, rerender, requests, serve } = await open([])
  // The detail request never settles, so only the change of the list can end its loading.
  serve({ [list]: { data: [bank('pm_1')] }, [retrieve]: () => new Promise(() => {}) })
  rerender({ recipient: 'acct_bob' })
  await waitFor(() => expect(requests.at(-1)?.name).toBe(retrieve))
  serve({ [list]: refuse(500, { code: 'api_error' }) })
  await act(async () => void result.current.refetch().catch(() => {}))
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, errors: [{}] }))
})
