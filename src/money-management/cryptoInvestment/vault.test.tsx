/*
 * Mounts the headless vault components against faked server answers and compares what they pass to
 * their children with the expected values. Answers are keyed by call, and `vaultRecord` supplies
 * the usual vault with single fields overridden. A test waits until requests have settled before
 * it reads `result.current`, because that value changes with each render. The activity tests add a
 * three-page history, so that filtering by vault and paging are exercised together.
 */
import { act, waitFor } from '@testing-library/react-native'
import { useRefetchQueries } from '@wisp/data'
import { refuse, type TestRequest } from '@wisp/data/testing'
import type { ComponentProps, ReactNode } from 'react'
import { balanceSummary, summaryCall } from '../balances/testSummary'
import { createTestLogic, settled, tokenWith } from '../testing'
import { InvestmentAccountDetailsHeadless } from './InvestmentAccountDetailsHeadless'
import { InvestmentActivityTableHeadless } from './InvestmentActivityTableHeadless'
import { InvestmentOnboardingCtaCardHeadless } from './InvestmentOnboardingCtaCardHeadless'
import { InvestmentPerformanceTableHeadless } from './InvestmentPerformanceTableHeadless'
import { vaultCall, vaultListCall, vaultRecord } from './testVault'
import { getCryptoInvestmentInfoByIdQuery } from './useGetCryptoInvestmentInfoByIdQuery'

/**
 * In millionths, as the server sends them: `usdc(1e8)` is 100 USDC.
 */
const usdc = (value: number) => ({ value, currency: 'usdc' })
/**
 * Its message comes back in the error results and in the texts of the reports below.
 */
const broken = refuse(500, { message: 'Broken' })

describe('the invitation to invest', () => {
  // Holds nothing, yet the first row expects an invitation: an open account in a fitting currency
  // is enough, money is not needed.
  const open = { id: 'fa_1', held: { usd: 0 } }
  // The vault's 450 basis points divided by 10,000.
  const invitation = { apy: 0.045, vaultId: 'vault_1' }

  // The rows after the first two each spoil one condition. Under accepted terms the second vault
  // is still unaccepted, so it is the first vault that decides. The closed account even holds
  // USDC, and `held: { eur: 5 }` replaces the whole `held` object, so no usd balance is left
  // there.
  it.each([
    ['the first of two vaults', [vaultRecord(), vaultRecord({ id: 'vault_2' })], open, invitation],
    ['no vault', [], open, undefined],
    ['accepted terms', [vaultRecord({ accepted_terms: true }), vaultRecord()], open, undefined],
    ['a closed account', [vaultRecord()], { ...open, status: 'closed', held: { usdc: 5 } }, undefined],
    ['another currency', [vaultRecord()], { ...open, held: { eur: 5 } }, undefined],
  ])('with %s', async (_what, data, account, expected) => {
    const answers = { [vaultListCall]: { data }, [summaryCall]: balanceSummary({}, [account]) }
    const { result } = await createTestLogic(answers).run(InvestmentOnboardingCtaCardHeadless, {})
    await settled()
    expect(result.current).toEqual(expected)
  })

  it('is left out when its data fails to load, which is reported once', async () => {
    const { run, reports } = createTestLogic({ [vaultListCall]: broken, [summaryCall]: broken })
    const { result, rerender } = await run(InvestmentOnboardingCtaCardHeadless, {})
    await settled()
    // A report made while rendering would be repeated here, and the exact list below would then
    // fail.
    await rerender()
    expect(result.current).toBeUndefined()
    // Sorted, because the two requests may fail in either order.
    expect(reports.error.mock.calls.map(([text]) => text as string).toSorted()).toEqual([
      '[InvestmentOnboardingCtaCardHeadless] Failed to fetch crypto investment info: Broken',
      '[InvestmentOnboardingCtaCardHeadless] Failed to fetch money management accounts summary: Broken',
    ])
  })
})

/**
 * Taken from the component's own `children` prop, so a change to what it passes reaches these
 * tests through the type checker.
 */
type Details = Parameters<ComponentProps<typeof InvestmentAccountDetailsHeadless>['children']>[0]

/** The account's details beneath something that refreshes them. */
function RefreshedDetails({
  children,
}: {
  children: (result: Details & { refresh: () => void }) => ReactNode
}) {
  // A hook has to run inside a mounted component, under the same provider as the query it
  // refetches. That is why the refresh is handed out through `children` beside the details.
  const refetchQueries = useRefetchQueries()
  const refresh = () => void refetchQueries([getCryptoInvestmentInfoByIdQuery])
  return (
    <InvestmentAccountDetailsHeadless vaultId="vault_1">
      {(result) => children({ ...result, refresh })}
    </InvestmentAccountDetailsHeadless>
  )
}

it('shows the balance in whole cents, and loads again during a refresh', async () => {
  const { run, serve } = createTestLogic({ [vaultCall]: vaultRecord() })
  const { result } = await run(RefreshedDetails, {})
  // 105,069,358 millionths are 10,506.9 cents; the fraction is dropped, not rounded up, which
  // leaves 10,506 cents or 105,060,000 millionths.
  const loaded = { isLoading: false, error: null, balance: usdc(105_060_000) }
  await waitFor(() => expect(result.current?.investmentAccountDetails).toEqual(loaded))

  // A placeholder until the refetch arrives. The handler below then replaces it with the function
  // that resolves its promise, which holds the answer back for as long as the test needs.
  let respond = () => {}
  serve({ [vaultCall]: () => new Promise((resolve) => (respond = () => resolve(vaultRecord()))) })
  await act(async () => result.current?.refresh())
  await settled()
  const loading = { isLoading: true, error: null, balance: null }
  // During the refresh the balance is withdrawn, but the export status of the earlier answer
  // stays. A partial match, since the result also carries `refresh`.
  expect(result.current).toMatchObject({
    investmentAccountDetails: loading,
    walletExportStatus: 'exportable',
  })
  respond()
  await waitFor(() => expect(result.current?.investmentAccountDetails).toEqual(loaded))
})

// Both rows end with a null balance and no loading; only `error` tells a failure from a vault that
// has no value to show.
it.each([
  ['a failed load', broken, { error: expect.objectContaining({ message: 'Broken' }) }],
  ['a vault without a value', vaultRecord({ total_value: null }), { error: null }],
])('%s leaves the balance unknown', async (_what, answer, expected) => {
  const { run } = createTestLogic({ [vaultCall]: answer })
  const { result } = await run(InvestmentAccountDetailsHeadless, { vaultId: 'vault_1' })
  await settled()
  expect(result.current?.investmentAccountDetails).toEqual({ isLoading: false, balance: null, ...expected })
})

// A yield of 0 has to come through as 0, because null stands for a failed load. Earnings of
// 5,069,358 are cut to 506 whole cents, 5,060,000, while the deposit is already in whole cents and
// stays as it is.
it.each([
  [
    vaultRecord({ apy: 0 }),
    { deposited: usdc(1e8), earnings: usdc(5_060_000), apy: 0, totalValue: usdc(105_060_000) },
  ],
  [broken, { deposited: null, earnings: null, apy: null, totalValue: null }],
])('shows how a vault performs', async (answer, expected) => {
  const { run } = createTestLogic({ [vaultCall]: answer })
  const { result } = await run(InvestmentPerformanceTableHeadless, { vaultId: 'vault_1' })
  await settled()
  expect(result.current).toEqual(expected)
})

describe('the activity', () => {
  // The amount is a string here, whereas the rows expected below hold numbers, so the component
  // has to convert it.
  const moved = (id: string, value: string, vault = 'vault_1') => ({
    id,
    amount: { value, currency: 'usdc' },
    created: '2026-01-02T03:04:05Z',
    status: 'succeeded',
    investment_vault: vault,
  })
  // An omitted `vault` is passed on as undefined, which makes `moved` fall back to its default,
  // `vault_1`.
  const deposit = (id: string, account: string, vault?: string) => ({
    id: `flow_${id}`,
    type: 'crypto_investment_deposit',
    crypto_investment_deposit: { ...moved(id, '100000000', vault), source_financial_account: account },
  })
  const withdrawal = (id: string, account: string) => ({
    id: `flow_${id}`,
    type: 'crypto_investment_withdrawal',
    crypto_investment_withdrawal: { ...moved(id, '50000000'), destination_financial_account: account },
  })
  // The second page holds only a deposit to another vault. It yields no rows, but it still has to
  // be passed to reach `dep_4` on the third.
  const pages: Record<string, object> = {
    first: {
      data: [deposit('dep_1', 'fa_1'), withdrawal('wd_1', 'fa_closed'), deposit('dep_2', 'fa_gone')],
      next_page: 'second',
    },
    second: { data: [deposit('dep_3', 'fa_1', 'vault_2')], next_page: 'third' },
    third: { data: [deposit('dep_4', 'fa_1')], next_page: null },
  }

  // Opens the table and returns once the activity has loaded. By default a request without a page
  // gets the first one; a test may pass its own answer instead, such as a failure.
  async function open(
    search: unknown = ({ input }: TestRequest) => pages[(input.page as string) || 'first'],
  ) {
    const account = (id: string, display_name: string, status: string) => ({ id, display_name, status })
    // `fa_gone` is left out on purpose, so that `dep_2` refers to an account without a known name.
    const summary = balanceSummary({}, [{ id: 'fa_1' }, { id: 'fa_closed' }])
    const names = [account('fa_1', 'Operating', 'open'), account('fa_closed', 'Taxes', 'closed')]
    // Names and statuses are merged by position, so both lists must keep the same order.
    summary.data.financial_accounts = summary.data.financial_accounts.map((each, index) => ({
      ...each,
      ...(names[index] as object),
    }))
    const logic = createTestLogic({
      v2SearchFlows: search,
      [vaultCall]: vaultRecord(),
      [summaryCall]: summary,
    })
    const { result } = await logic.run(InvestmentActivityTableHeadless, {
      token: tokenWith('Query_v2SearchFlows'),
      vaultId: 'vault_1',
    })
    await waitFor(() => expect(result.current?.investmentActivityDetails.isLoading).toBe(false))
    // The vault and the summary are separate requests and may answer after the activity does.
    await settled()
    return { ...logic, result }
  }

  it('lists deposits and withdrawals of this vault, with the account on the other side', async () => {
    const { result } = await open()
    const row = { created: '2026-01-02T03:04:05Z', status: 'succeeded' }
    expect(result.current).toMatchObject({ vaultId: 'vault_1', walletExportStatus: 'exportable' })
    // A withdrawal is shown as a negative amount: 50 USDC become -50,000,000. The closed account
    // keeps its name, and the unknown one gives null rather than dropping the row.
    expect(result.current?.investmentActivityDetails.activity).toEqual([
      { ...row, id: 'dep_1', type: 'Deposit', amount: usdc(1e8), financialAccountDisplayName: 'Operating' },
      { ...row, id: 'wd_1', type: 'Withdrawal', amount: usdc(-5e7), financialAccountDisplayName: 'Taxes' },
      { ...row, id: 'dep_2', type: 'Deposit', amount: usdc(1e8), financialAccountDisplayName: null },
    ])
  })

  it('pages forward and back, also over a page of other vaults alone', async () => {
    const { result, requests } = await open()
    // Reads `result.current` anew at each call, and reduces a page to its ids and whether one can
    // go back and forward.
    const seen = () => {
      const { investmentActivityDetails, fetchNext, fetchPrevious } = result.current ?? {}
      const ids = investmentActivityDetails?.activity?.map(({ id }) => id).join()
      return [ids, Boolean(fetchPrevious), Boolean(fetchNext)]
    }
    const isFetchingMore: (boolean | undefined)[] = []
    const turn = async (way: 'fetchNext' | 'fetchPrevious') => {
      // Both calls fall within one `act`, before the new page has loaded. If the second counted
      // too, the first turn would land on the third page.
      await act(async () => {
        // A second tap must not pass a page twice.
        result.current?.[way]?.()
        result.current?.[way]?.()
      })
      await settled()
    }
    const first = ['dep_1,wd_1,dep_2', false, true]
    expect(seen()).toEqual(first)
    await turn('fetchNext')
    expect(seen()).toEqual(['', true, true])
    await turn('fetchNext')
    expect(seen()).toEqual(['dep_4', true, false])
    await turn('fetchPrevious')
    expect(seen()).toEqual(['', true, true])
    // Not `turn`, which waits until all is settled: `fetchingMore` has to be read while the
    // request is still open.
    act(() => {
      result.current?.fetchPrevious?.()
    })
    isFetchingMore.push(result.current?.fetchingMore)
    await settled()
    isFetchingMore.push(result.current?.fetchingMore)
    expect([isFetchingMore, seen()]).toEqual([[true, false], first])
    const pagesRead = requests.filter(({ name }) => name === 'v2SearchFlows').map(({ input }) => input.page)
    // Five page views make four requests. Going back from the third page to the second sends
    // nothing, while the return to the first asks again.
    expect(pagesRead).toEqual([undefined, 'second', 'third', ''])
  })

  it('reports a failed load', async () => {
    const { result, reports } = await open(broken)
    expect(result.current?.investmentActivityDetails).toMatchObject({ error: { message: 'Broken' } })
    const text = 'InvestmentActivityTableHeadless: error fetching activity Broken'
    // The exact list also proves that the failure is reported once.
    expect(reports.error.mock.calls).toEqual([[text, expect.anything()]])
  })
})
