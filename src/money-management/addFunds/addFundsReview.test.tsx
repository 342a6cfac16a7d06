/*
 * Checks what follows the input step: the review that pulls money from a bank account, the result
 * shown afterwards, and the review that lists addresses for paying in from outside. `openReview`
 * and `openAddresses` run a component with canned answers and return the live `result` ref, so
 * `result.current` must be read again after each step. `serve` swaps answers in the middle of a
 * test, which is how a retry or a poll meets a different server. Many expectations look at
 * `requests`, since the main rules concern what is sent, and how often.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { ListFinancialAddressesQueryDataFixture } from '../financialAddress/ListFinancialAddressesQueryDataFixture'
import { createTestLogic, tokenWith } from '../testing'
import { AddFundsInboundTransferResultHeadless } from './AddFundsInboundTransferResultHeadless'
import type { InboundTransferValues } from './addFundsRecords'
import { AddFundsReviewExternalFundingHeadless } from './AddFundsReviewExternalFundingHeadless'
import { AddFundsReviewInboundTransferHeadless } from './AddFundsReviewInboundTransferHeadless'

const create = 'v2CreateInboundTransfer'
const created = (id: string) => ({ id, amount: { value: 2500, currency: 'usd' } })
/**
 * The destination's own id carries the currency, as in `fa_1-usd`, while `financialAccount.id` is
 * the plain `fa_1`. The request has to use the plain one.
 */
const valuesFor = (currency: string, more: Partial<InboundTransferValues> = {}): InboundTransferValues => ({
  flowType: 'inboundTransfer',
  source: {
    type: 'bank-account',
    id: 'pm_1',
    currency: 'usd',
    requiresVerification: false,
    payoutMethod: { id: 'pm_1', type: 'bank_account', bankAccount: null },
  },
  destination: {
    type: 'financial-account',
    id: `fa_1-${currency}`,
    currency,
    balance: 0,
    financialAccount: { id: 'fa_1', type: 'storage', status: 'open', displayName: null, balance: null },
  },
  amount: 2500,
  ...more,
})
const values = valuesFor('usd')

async function openReview(answer: unknown) {
  const logic = createTestLogic({ [create]: answer })
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn(), onOutcomeUnknown: jest.fn() }
  const { result } = await logic.run(AddFundsReviewInboundTransferHeadless, {
    token: tokenWith(),
    initialFormValues: values,
    ...callbacks,
  })
  // Looks up `onSubmit` at the time of the call, so a second submit uses the callback of the
  // latest render. `act` lets the state settle before the test goes on.
  const submit = (given = values) => act(async () => result.current?.onSubmit(given))
  return { ...logic, ...callbacks, result, submit }
}

describe('pulling money from a bank account', () => {
  test('two taps pull it once', async () => {
    const { result, requests, onSuccess } = await openReview(created('ibt_1'))
    // Both calls start from the same render, before any new state could reach the component. A
    // lock kept only in rendered state would let the second one through.
    await act(async () => {
      await Promise.all([result.current?.onSubmit(values), result.current?.onSubmit(values)])
    })
    // Comparing the whole array also proves that there was one request. `description` falls back
    // to "Add funds" because the values have no note.
    expect(requests.map(({ input }) => input)).toEqual([
      expect.objectContaining({
        from: { payment_method: 'pm_1', currency: 'usd' },
        to: { financial_account: 'fa_1', currency: 'usd' },
        amount: { value: 2500, currency: 'usd' },
        description: 'Add funds',
      }),
    ])
    expect(onSuccess.mock.calls).toEqual([['ibt_1', values]])
  })

  test('a refusal is shown until the next attempt, and an empty note is sent as it is', async () => {
    const { result, submit, serve, requests, onSuccess, onError } = await openReview(
      refuse(400, { code: 'inbound_transfer_not_allowed' }),
    )
    await submit()
    // Kept in order to show that `onError` received the very error that is on display.
    const error = result.current?.submitError
    expect(error).toBeTruthy()
    expect(onError.mock.calls).toEqual([[error]])
    serve({ [create]: created('ibt_2') })
    // An empty note differs from a missing one: it must reach the server as '' and not turn into
    // the default description.
    const changed = { ...values, internalNote: '' }
    await submit(changed)
    expect(result.current?.submitError).toBeNull()
    expect(requests[1]?.input.description).toBe('')
    expect(onSuccess.mock.calls).toEqual([['ibt_2', changed]])
  })

  test('after a lost answer only the same request can be sent again', async () => {
    const { result, submit, serve, requests, onSuccess, onError, onOutcomeUnknown } =
      await openReview(loseConnection)
    // The connection broke after sending, so the money may or may not be on its way. That is
    // neither success nor refusal, hence the callback of its own and the lock.
    await submit()
    expect(result.current).toMatchObject({ isOutcomeUnknown: true, isLocked: true, submitError: null })
    expect([onError.mock.calls.length, onOutcomeUnknown.mock.calls.length]).toEqual([0, 1])
    serve({ [create]: created('ibt_1') })
    // The changed amount of 9900 must be ignored: a new request could pull money a second time if
    // the first one had gone through.
    await submit({ ...values, amount: 9900 })
    // `Headers` finds the key whatever the case of its name.
    const sent = requests.map(({ input, headers }) => [input, new Headers(headers).get('idempotency-key')])
    // Same input and same idempotency key, so the server can recognise the repeat and answer for
    // the first attempt.
    expect(sent[1]).toEqual(sent[0])
    // Without this check, two requests that both lacked a key would count as equal above.
    expect(sent[0]?.[1]).toBeTruthy()
    // Reports the values that were really sent, with 2500, and not those of the last call.
    expect(onSuccess.mock.calls).toEqual([['ibt_1', values]])
  })
})

// An error wins even when an id is present, and without form values there is no status at all.
test.each([
  [{ error: new Error('No'), inboundTransferId: 'ibt_1', formValues: values }, 'error'],
  [{ inboundTransferId: 'ibt_1', formValues: values }, 'success'],
  [{ inboundTransferId: 'ibt_1', formValues: null }, undefined],
])('the result of %j', async (props, status) => {
  const { result } = await createTestLogic().run(AddFundsInboundTransferResultHeadless, {
    onClose: () => {},
    ...props,
  })
  expect(result.current?.status).toBe(status)
})

describe('paying in from outside', () => {
  // The polling test switches to fake timers; the other tests wait on real ones.
  afterEach(() => jest.useRealTimers())

  const listRights = ['Query_v2ListFinancialAddresses', 'Query_v2ListFinancialAddressesV2']
  const createRights = ['Mutation_v2CreateFinancialAddress', 'Mutation_v2CreateFinancialAddressV2']
  const { v2ListFinancialAddresses } = ListFinancialAddressesQueryDataFixture().data
  const [usAddress] = v2ListFinancialAddresses?.data ?? []
  // Builds a record of version 2, an active usd bank account unless `more` says otherwise.
  const v2Address = (id: string, more: object) => ({
    id,
    status: 'active',
    type: 'bank_account',
    settlement_currency: 'usd',
    ...more,
  })

  async function openAddresses(
    currency: string,
    {
      rights = [...listRights, ...createRights],
      flags = {},
      ...more
    }: {
      rights?: string[]
      flags?: Record<string, boolean>
      answers?: TestAnswers
      isSandbox?: boolean
    } = {},
  ) {
    // `answers` is split off because it belongs to the server; what remains, such as `isSandbox`,
    // goes to the component as props.
    const { answers, ...props } = more
    const logic = createTestLogic({ v2ListFinancialAddresses, ...answers }, flags)
    const { result } = await logic.run(AddFundsReviewExternalFundingHeadless, {
      token: tokenWith(...rights),
      formValues: valuesFor(currency),
      onDone: () => {},
      ...props,
    })
    await waitFor(() => expect(result.current?.status).not.toBe('loading'))
    return { ...logic, result }
  }

  // The list holds addresses in several currencies, and matching an array also checks its length,
  // so exactly one address may remain for each currency. A wallet has a type but none of the bank
  // details.
  test.each([
    [
      'usd',
      { type: 'us_bank_account', usBankAccount: { routingNumber: '110000000', bankName: 'Harbour Bank' } },
    ],
    ['gbp', { type: 'gb_bank_account', gbBankAccount: { sortCode: '108800' }, usBankAccount: null }],
    ['eur', { type: 'sepa_bank_account', sepaBankAccount: { bic: 'HARBDEFF' } }],
    ['usdc', { type: 'crypto_wallet', usBankAccount: null, mxBankAccount: null }],
  ])('shows the details for %s', async (currency, credentials) => {
    const { result } = await openAddresses(currency)
    expect(result.current?.financialAddresses).toMatchObject([{ currency, credentials }])
  })

  test('shows addresses that are coming, but none that are gone', async () => {
    // Three copies that differ in id and status, so only the status can decide which one stays.
    const data = ['pending', 'failed', 'archived'].map((status) => ({
      ...usAddress,
      id: status,
      status,
      credentials: null,
    }))
    const { result } = await openAddresses('usd', { answers: { v2ListFinancialAddresses: { data } } })
    expect(result.current?.financialAddresses).toMatchObject([{ id: 'pending', credentials: null }])
  })

  test.each([
    [
      'usd',
      [
        { id: 'us', credentials: { type: 'us_bank_account', usBankAccount: { bic: 'HARBUS33' } } },
        { id: 'new', credentials: null },
      ],
    ],
    [
      'ousd',
      [
        { id: 'wallet', credentials: { type: 'crypto_wallet', usBankAccount: null } },
        { id: 'new_wallet', credentials: null },
      ],
    ],
  ])('finds the addresses for %s in version 2 of the API', async (currency, expected) => {
    // `us` settles in usdc but is listed under usd, because the currency of the bank account comes
    // first. `new` has no bank account yet and falls back to its settlement currency, usd.
    // `new_wallet` has a type but no wallet, so its credentials stay null.
    const data = [
      v2Address('us', {
        settlement_currency: 'usdc',
        bank_account: { type: 'aba', currency: 'usd', aba: { bic: 'HARBUS33' } },
      }),
      v2Address('wallet', {
        type: 'crypto_wallet',
        settlement_currency: 'ousd',
        crypto_wallet: { address: '0x52', network: 'base' },
      }),
      v2Address('new', { status: 'pending', bank_account: null }),
      v2Address('new_wallet', { status: 'pending', type: 'crypto_wallet', settlement_currency: 'ousd' }),
    ]
    const { result, requests } = await openAddresses(currency, {
      flags: { financial_address_v2_tillbook: true },
      answers: { v2ListFinancialAddressesV2: { data } },
    })
    expect(result.current?.financialAddresses).toMatchObject(expected)
    // With the flag on, the list of version 1 must not be asked for as well.
    expect(requests.map(({ name }) => name)).toEqual(['v2ListFinancialAddressesV2'])
  })

  test('asks for whole account numbers, but not in a sandbox', async () => {
    const includedBy = async (isSandbox: boolean) =>
      (await openAddresses('usd', { isSandbox })).requests[0]?.input.include
    expect(await includedBy(false)).toHaveLength(3)
    expect(await includedBy(true)).toEqual([])
  })

  test('without the rights it neither lists nor requests an address', async () => {
    // Missing rights are not a failure: the step still reaches success, with an empty list and no
    // way to request an address.
    const { result, requests } = await openAddresses('usd', { rights: [] })
    expect(result.current).toMatchObject({
      status: 'success',
      financialAddresses: [],
      onRequestFinancialAddress: null,
    })
    expect(requests).toEqual([])
  })

  test('a missing address can be requested, and a failed poll for it takes nothing away', async () => {
    const { result, serve, requests } = await openAddresses('mxn', {
      answers: { v2CreateFinancialAddress: { id: 'finaddr_new', status: 'pending' } },
    })
    expect(result.current?.financialAddresses).toEqual([])
    // Switched on after the first load has settled, so that from here on the polls run when the
    // test says so.
    jest.useFakeTimers()
    // The async variant also lets pending promises run between timers, which the answer to a poll
    // needs.
    const pollOnce = () => act(() => jest.advanceTimersByTimeAsync(2000))
    await act(async () => result.current?.onRequestFinancialAddress?.())
    expect(result.current?.isRequestingFinancialAddress).toBe(true)
    const creation = requests.find(({ name }) => name === 'v2CreateFinancialAddress')
    expect(creation?.input).toMatchObject({ financial_account: 'fa_1', type: 'mx_bank_account' })
    serve({ v2ListFinancialAddresses: loseConnection })
    await pollOnce()
    // Proves that the poll took place; otherwise the unchanged status below would mean nothing.
    expect(requests.at(-1)?.name).toBe('v2ListFinancialAddresses')
    expect(result.current?.status).toBe('success')
    // The id matches the one from the creation, and the currency must be mxn for the address to
    // pass the filter of this view.
    const issued = { ...usAddress, id: 'finaddr_new', currency: 'mxn' }
    serve({ v2ListFinancialAddresses: { data: [issued] } })
    await pollOnce()
    expect(result.current?.financialAddresses).toHaveLength(1)
    expect(result.current?.isRequestingFinancialAddress).toBe(false)
  })

  test('a failed list is an error', async () => {
    // Here the very first load fails, so there is no earlier list to keep; null tells this apart
    // from an empty list.
    const { result } = await openAddresses('usd', { answers: { v2ListFinancialAddresses: loseConnection } })
    expect(result.current).toMatchObject({ status: 'error', financialAddresses: null })
  })
})
