/*
 * Checks whether a currency conversion is offered, and with what reason and message, from
 * balances, permissions and limits. `decide` runs the availability hook on a passing baseline with
 * single values changed, so that a row of the table names only what differs. Further tests cover
 * the helpers for limits and balance matching, the line about the available amount, and how the
 * balances hook behaves while loading, refreshing, skipped or failing.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { createTestLogic, tokenWith } from '../../testing'
import { getAvailableBalanceMessagePlain } from './availableBalanceMessage'
import {
  type ConversionBalanceSummary,
  getAvailableBalanceForCurrencyConversion,
  hasReachedCurrencyConversionLimit,
  matchBalanceSummary,
} from './conversionBalances'
import { currencyConversionMessages as messages } from './currencyConversionMessages'
import { useCurrencyConversionAvailability } from './useCurrencyConversionAvailability'
import { useRetrieveAvailableBalancesForCurrencyConversion } from './useRetrieveAvailableBalancesForCurrencyConversion'

/**
 * The baseline that passes every check. Amounts are in minor units, so 10,000 is $100.00 against a
 * minimum of $1.00, and a null limit means there is none.
 */
const payments: ConversionBalanceSummary = {
  type: 'balance_type',
  balanceType: 'nil',
  financialAccount: null,
  sourceCurrencies: ['usd'],
  destinationCurrencies: ['eur'],
  sourceToDestinationCurrencies: { usd: ['eur'] },
  minimumSourceAmounts: { usd: 100 },
  availableBalances: { usd: 10_000 },
  remainingTradeLimit: null,
  remainingDestinationVolumeLimit: null,
}
const account = { ...payments, type: 'financial_account', balanceType: null, financialAccount: 'fa_1' }

type Options = Parameters<typeof useCurrencyConversionAvailability>[0]

const conversionToken = tokenWith(
  'Query_v2ListFinancialAccounts',
  'Query_v2ListPayoutMethods',
  'Query_v2ListUsBankAccounts',
)

/**
 * Takes `balances` apart from the other result fields, so that a row can replace either. Returns
 * the hook's decision together with the analytics calls it caused.
 */
function decide(
  { balances = [payments], ...result }: Partial<Options['availableBalancesResult']>,
  options: Partial<Options> = {},
) {
  const logic = createTestLogic()
  const availableBalancesResult = {
    balances,
    v1Enabled: true,
    v2Enabled: true,
    previouslyUsed: false,
    loading: false,
    hasError: false,
    ...result,
  }
  const { result: decided } = renderHook(
    () =>
      useCurrencyConversionAvailability({
        availableBalancesResult,
        hasCurrencyConversionWritePermission: true,
        canCurrencyConversion: true,
        canAddFaCurrencies: false,
        token: conversionToken,
        ...options,
      }),
    { wrapper: logic.Provider },
  )
  return { ...decided.current, events: logic.analytics.action.mock.calls as unknown[] }
}

/**
 * Both switches have to be off for conversions to count as off; the failing request test further
 * down has neither.
 */
const off = { v1Enabled: false, v2Enabled: false }
const oneCurrency = { destinationCurrencies: ['usd'] }
/**
 * No money, but also no limit. `spent` below is the opposite: it has money, but nothing left to
 * trade.
 */
const empty = { ...payments, availableBalances: { usd: 0 } }
const spent = { ...payments, remainingTradeLimit: 0 }

// Each row gives the arguments for `decide`, then status, reason and message. Earlier use turns
// `hidden` into `disabled`, so that former users get an explanation. In the single-currency row
// the account could still convert to eur, but the check names no account and the result stays
// hidden. In the last row one balance is spent and the other empty, and the limit is the reason
// given.
test.each<[string, Parameters<typeof decide>, string, string | undefined, unknown]>([
  ['everything fits', [{}], 'enabled', undefined, undefined],
  ['conversions are off', [off], 'hidden', undefined, messages.unavailable],
  ['they were on once', [{ ...off, previouslyUsed: true }], 'disabled', 'offboarded', messages.unavailable],
  [
    'there is one currency',
    [{ balances: [{ ...payments, ...oneCurrency }, account] }, { balanceCheck: { mode: 'single' } }],
    'hidden',
    undefined,
    messages.noConvertibleCurrencies,
  ],
  [
    'a currency can be added',
    [
      { balances: [{ ...account, ...oneCurrency }] },
      {
        balanceCheck: { mode: 'single', financialAccountId: 'fa_1' },
        canAddCurrencyByFinancialAccountId: { fa_1: true },
      },
    ],
    'enabled',
    undefined,
    undefined,
  ],
  [
    'the business may not convert',
    [{}, { hasCurrencyConversionWritePermission: false }],
    'disabled',
    'default',
    messages.noPermission,
  ],
  [
    'the role may not',
    [{}, { canCurrencyConversion: false }],
    'disabled',
    'default',
    messages.disabledWithDoc,
  ],
  ['there is no money', [{ balances: [empty] }], 'disabled', 'no-funds', messages.noFundsWithDoc],
  [
    'today’s limit is reached',
    [{ balances: [spent, empty] }],
    'disabled',
    'limit-reached',
    messages.limitReached,
  ],
])('when %s', (_when, given, status, disabledReason, tooltipMessage) => {
  const { events, cucoToken, ...decision } = decide(...given)
  expect([decision.status, decision.disabledReason, decision.tooltipMessage]).toEqual([
    status,
    disabledReason,
    tooltipMessage,
  ])
  // A hidden conversion gets no token, nor does one refused for lack of permission, whose reason
  // is `default`. Reasons that concern money, limits or offboarding keep it.
  expect(Boolean(cucoToken)).toBe(status !== 'hidden' && disabledReason !== 'default')
  // Exactly one event per decision, with the same status and reason as the result.
  expect(events).toEqual([
    [
      'money_management_common_currency_conversion_availability_status',
      { status, disabled_reason: disabledReason },
    ],
  ])
})

// Until then a status would be a guess, and the event would count it as a real one.
test('nothing is reported before the balances are known', () => {
  expect(decide({ loading: true }).events).toEqual([])
  expect(decide({ hasError: true }).events).toEqual([])
})

// A limit by destination is reached only when every destination is at 0: gbp with 5 left keeps it
// open. An empty map sets no limit, although a plain `every` over nothing would be true.
test.each([
  [{ remainingTradeLimit: 0 }, true],
  [{ remainingDestinationVolumeLimit: { usd: { eur: 0, gbp: 0 } } }, true],
  [{ remainingDestinationVolumeLimit: { usd: { eur: 0, gbp: 5 } } }, false],
  [{ remainingDestinationVolumeLimit: {} }, false],
])('the limit of %j is reached: %s', (limits, isReached) => {
  expect(hasReachedCurrencyConversionLimit({ ...payments, ...limits })).toBe(isReached)
})

test('without balances, every one passes but no account does', () => {
  const never = () => false
  // True although the predicate refuses everything, since there is nothing to call it on.
  expect(matchBalanceSummary('every', [], never)).toBe(true)
  // `payments` is not a financial account, so none is left to match. Here that gives false, even
  // with a predicate that accepts everything.
  expect(matchBalanceSummary('every_financial_account', [payments], () => true)).toBe(false)
})

test('the line says how much may be converted only if that is less than the balance', () => {
  const intl = createIntlObject(
    testIntlConfig('en-US'),
    { error: jest.fn(), warning: jest.fn() },
    { track: jest.fn() },
  )
  const limited = { ...payments, remainingDestinationVolumeLimit: { usd: { eur: 1000 } } }
  // The smaller of the balance, 10,000, and what the destination may still take, 1,000.
  expect(getAvailableBalanceForCurrencyConversion(limited, 'usd', 'eur')).toBe(1000)
  // Hides Jest's `describe` within this test.
  const describe = (balance?: number) => getAvailableBalanceMessagePlain(limited, 'usd', 'eur', intl, balance)
  // 1,000 minor units are $10.00. A balance of 1,200 exceeds that, so both amounts are named; at
  // 1,000 or 800 the limit holds nothing back and there is no line. Without a balance only the
  // available amount is given.
  expect([describe(), describe(1200), describe(1000), describe(800)]).toEqual([
    '$10.00 is available to convert.',
    'Only $10.00 of your $12.00 balance is available to convert.',
    undefined,
    undefined,
  ])
})

const call = 'GET /v1/available_balances_for_currency_conversion'

test('what is known already counts while it is refreshed', async () => {
  const { Provider, requests } = createTestLogic({
    [call]: { v1_enabled: true, v2_enabled: false, previously_used: false, balances: [] },
  })
  // Two uses of the same hook in one component. The second is skipped until the rerender, by which
  // time the first has its answer.
  const { result, rerender } = renderHook(
    (isSecondOpen: boolean) => [
      useRetrieveAvailableBalancesForCurrencyConversion(),
      useRetrieveAvailableBalancesForCurrencyConversion(undefined, { skip: !isSecondOpen }),
    ],
    { initialProps: false, wrapper: Provider },
  )
  await waitFor(() => expect(result.current[0]?.loading).toBe(false))
  rerender(true)
  // Read straight after the rerender, without waiting, so the values can only be those already
  // loaded. The second request below shows that they are refreshed all the same.
  expect(result.current[1]).toMatchObject({ loading: false, v1Enabled: true })
  await waitFor(() => expect(requests).toHaveLength(2))
})

test('a failed request is an error, a skipped one is not', async () => {
  const { Provider } = createTestLogic({
    [call]: refuse(500, { message: 'Down' }),
  })
  const { result, rerender } = renderHook(
    (skip: boolean) => useRetrieveAvailableBalancesForCurrencyConversion(undefined, { skip }),
    { initialProps: true, wrapper: Provider },
  )
  // Skipped means neither loading nor failed, with an empty list, so callers can read `balances`
  // without a null check.
  expect(result.current).toMatchObject({ balances: [], loading: false, hasError: false })
  rerender(false)
  // Loading has to show in the very render that ends the skip; otherwise the empty list would pass
  // for an answer.
  expect(result.current).toMatchObject({ loading: true, hasError: false })
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, hasError: true }))
})
