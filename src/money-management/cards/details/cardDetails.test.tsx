/*
 * Runs the headless card components against canned server answers, keyed by method and path, and
 * checks what they hand to their children, report and request. The tests of the card page start
 * with `open`, which loads one card. Some then use `serve` to change the answers before freezing
 * or unfreezing, so that the first load and the change meet different answers. The tests of the
 * sensitive details and of the utilization run their component directly.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic } from '../../testing'
import { testCard } from '../testCard'
import { CardDetailsHeadless, type CardDetailsHeadlessResult } from './CardDetailsHeadless'
import { CardSensitiveDetailsHeadless } from './CardSensitiveDetailsHeadless'
import { CardSpendUtilizationHeadless } from './CardSpendUtilizationHeadless'

const read = 'GET /v1/cardora/cards/:card'
const write = 'POST /v1/cardora/cards/:card'
/**
 * Only Apple Pay is switched on, so Google Pay is expected to be ineligible in each row of the
 * wallet test.
 */
const applePay = { applePayPushProvisioning: { enabled: true } }

/**
 * Resolves once the first load has ended, with a card or an error. `current` is a function because
 * each render replaces the result, so a value kept from before an action would be stale. `errors`
 * keeps just the text of each report.
 */
async function open(answers: TestAnswers) {
  const logic = createTestLogic(answers)
  const { result } = await logic.run(CardDetailsHeadless, { cardId: 'ic_1', features: applePay })
  const current = () => result.current as CardDetailsHeadlessResult
  await waitFor(() => expect(current().cardDetails.isLoading).toBe(false))
  const errors = () => logic.reports.error.mock.calls.map(([text]: unknown[]) => text)
  return { ...logic, current, errors }
}

test('a card shows its limits for all spending, longest interval first', async () => {
  const limit = (amount: number, interval: string, ...categories: string[]) => ({
    amount,
    interval,
    categories,
  })
  // The monthly limit holds for fuel alone, so its 500 drops out. The other four arrive unsorted
  // and must come out as all time, weekly, daily, per authorization: 5000, 300, 100, 50.
  const authorization_controls = {
    blocked_categories: ['fuel'],
    spending_limits: [
      limit(500, 'monthly', 'fuel'),
      limit(100, 'daily'),
      limit(5000, 'all_time'),
      limit(50, 'per_authorization'),
      limit(300, 'weekly'),
    ],
  }
  const { current } = await open({ [read]: testCard({ authorization_controls }) })
  const controls = current().cardDetails.card?.authorizationControls
  expect(controls?.spendingLimits?.map(({ amount }) => amount)).toEqual([5000, 300, 100, 50])
  expect(controls?.blockedCategories).toEqual(['fuel'])
})

test.each([
  ['Visa', 'active', { isEligible: true, paymentNetwork: 'visa' }],
  ['MasterCard', 'active', { isEligible: true, paymentNetwork: 'mastercard' }],
  ['Visa', 'inactive', { isEligible: false }],
  ['American Express', 'active', { isEligible: false }],
])('a %s card that is %s: %j for Apple Pay', async (brand, status, eligibility) => {
  const { current, reports } = await open({ [read]: testCard({ brand, status }) })
  expect(current().cardDetails).toMatchObject({
    applePayPushProvisioning: eligibility,
    googlePayPushProvisioning: { isEligible: false },
  })
  // Only an unsupported brand on an active card is reported. The inactive Visa is refused too, but
  // without a report.
  const report = [
    '[CardDetailsHeadless] unsupported Apple Pay brand',
    expect.objectContaining({ extras: { brand } }),
  ]
  expect(reports.error.mock.calls).toEqual(brand === 'American Express' ? [report] : [])
})

test('a missing card is an error, and is reported once', async () => {
  const { current, errors } = await open({ [read]: null })
  expect(current().cardDetails.error?.message).toBe('No card data available')
  expect(errors()).toEqual(['[CardDetailsHeadless] No card data available'])
})

test('freezing shows at once, and a refusal leaves the card as it was', async () => {
  const frozen = { id: 'ic_1', status: 'inactive' }
  // Both answers share this variable: the write changes it, so the reads that follow see the
  // frozen card.
  let status = 'active'
  const { current, serve, errors, requests } = await open({
    [read]: () => testCard({ status }),
    [write]: () => {
      status = 'inactive'
      return frozen
    },
  })
  expect(await act(() => current().freezeCard())).toEqual({ success: true })
  expect(current().cardDetails.card?.status).toBe('inactive')
  // Only the write is replaced. After the refusal the status is read again, is still inactive and
  // not the active that was asked for, so the action fails.
  serve({ [write]: refuse(400, { code: 'card_closed' }) })
  expect(await act(() => current().unfreezeCard())).toEqual({ success: false })
  expect(current().cardDetails.card?.status).toBe('inactive')
  expect(errors()).toEqual(['[CardDetailsHeadless] Mutation to unfreeze card failed'])
  // Once when the page opened and once after each change.
  expect(requests.filter(({ name }) => name === read)).toHaveLength(3)
})

// Success depends on the status read after the failed write, not on the kind of failure. A lost
// answer counts as success if the card turns out to be inactive.
test.each([
  ['lost answer', 'inactive', loseConnection, true],
  ['lost answer', 'active', loseConnection, false],
  ['refusal', 'canceled', refuse(400, { code: 'card_closed' }), false],
])('after a %s, the card is read: %s', async (_, status, answer, success) => {
  const { current, serve } = await open({ [read]: testCard(), [write]: answer })
  // Changed only after the page has loaded, so the new status reaches the card through a later
  // read.
  serve({ [read]: testCard({ status }) })
  expect(await act(() => current().freezeCard())).toEqual({ success })
  expect(current().cardDetails.card?.status).toBe(status)
  expect(current().isUpdatingStatus).toBe(false)
})

test('the number is read on request', async () => {
  const sensitive = { id: 'ic_1', number: '4000009912344242', cvc: '123', exp_month: 3, exp_year: 2030 }
  const logic = createTestLogic({ [read]: sensitive })
  const { result } = await logic.run(CardSensitiveDetailsHeadless, { cardId: 'ic_1' })
  await waitFor(() => expect(result.current?.cardSensitiveDetails.data?.number).toBe(sensitive.number))
  expect(logic.requests[0]?.input).toMatchObject({ expand: ['number', 'cvc'] })
})

// A single authorization has no period to add up, so it has no progress even with a limit. For
// daily, 1 of 200 is 0.5 percent, which rounds to 1. The year's total is null and counts as 0.
test.each([
  ['per_authorization', 5000, { spentAmount: 0, limitAmount: 5000, progress: null }],
  ['monthly', null, { spentAmount: 700, limitAmount: null, progress: null }],
  ['daily', 200, { spentAmount: 1, limitAmount: 200, progress: 1 }],
  ['weekly', 200, { spentAmount: 300, limitAmount: 200, progress: 150 }],
  ['yearly', 1000, { spentAmount: 0, limitAmount: 1000, progress: 0 }],
  ['weekly', 0, { spentAmount: 300, limitAmount: 0, progress: 100 }],
])('%s, with a limit of %s', async (selector, amount, expected) => {
  // Where there is a limit, a second one of 9 has the same interval. The first must win: with 9,
  // the weekly 300 would give 3333 percent instead of 150.
  const { result } = await createTestLogic().run(CardSpendUtilizationHeadless, {
    selector,
    spendUtilization: {
      currency: 'usd',
      lastDay: { total: 1 },
      lastWeek: { total: 300 },
      lastMonth: { total: 700 },
      lastYear: null,
      allTime: null,
    },
    authorizationControls: {
      spendingLimits:
        amount === null
          ? []
          : [
              { amount, interval: selector },
              { amount: 9, interval: selector },
            ],
    },
  })
  expect(result.current).toEqual(expected)
})
