/*
 * Covers the payout helpers and the future payouts list. The status and destination functions are
 * pure and run from tables of input and expected output. The list component runs against faked
 * endpoint answers, once with a currency and once without, where the error has to reach an error
 * boundary.
 */
import { waitFor } from '@testing-library/react-native'
import { createTestLogic, tokenWith } from '../testing'
import { FuturePayoutsListHeadless, MISSING_CURRENCY_ERROR } from './list/FuturePayoutsListHeadless'
import { getDestinationFromPayout } from './payoutDestination'
import { getBadgeTypeForStatus, getDisplayStatus } from './payoutStatus'
import { ErrorBoundary } from '@/observability/ErrorBoundary'
import type { ComponentProps } from 'react'

// The zero amount marks the boundary: a paid payout counts as withdrawn only below zero. A failed
// payout with a negative amount stays failed, since the sign matters only for paid ones.
test.each([
  [{ status: 'paid', amount: 0 }, 'paid', 'positive'],
  [{ status: 'paid', amount: -500, sentOutOfBand: null }, 'withdrawn', 'neutral'],
  [{ status: 'paid', amount: -500, sentOutOfBand: true }, 'out_of_band_transfer', 'neutral'],
  [{ status: 'failed', amount: -500 }, 'failed', 'negative'],
  [{ status: 'pending', amount: 500, delayReason: 'weekend' }, 'pending', 'neutral'],
  [{ status: 'pending', amount: 500, delayReason: 'review' }, 'delayed', 'neutral'],
  [{ status: 'in_transit', amount: 500 }, 'in_transit', 'info'],
  [{ status: 'canceled', amount: 500 }, 'canceled', 'neutral'],
])('%j shows as %s', (payout, status, badgeType) => {
  expect([getDisplayStatus(payout), getBadgeTypeForStatus(payout)]).toEqual([status, badgeType])
})

/**
 * The null bank name must come through unchanged, whereas a card's missing brand and digits turn
 * into empty strings.
 */
const bankAccount = { bankName: null, last4: '6789' }

// The fourth row has details of type "bank_account" without the account itself, which shows that
// the payout's own `bankAccount` is not used as a substitute. The last row names a card but
// carries none, so the result is null.
test.each([
  [
    { type: 'blockchain_address', bankAccount },
    { type: 'blockchain_address', address: '' },
  ],
  [
    { type: 'payout_method', payoutMethodDetails: { type: 'bank_account', bankAccount } },
    { type: 'bank_account', ...bankAccount },
  ],
  [
    { type: 'payout_method', payoutMethodDetails: { type: 'card', card: { brand: null, last4: null } } },
    { type: 'card', brand: '', last4: '' },
  ],
  [
    { type: 'payout_method', payoutMethodDetails: { type: 'bank_account' }, bankAccount },
    { type: 'financial_account' },
  ],
  [{ type: 'card' }, null],
])('the destination of %j', (payout, destination) => {
  expect(getDestinationFromPayout(payout)).toEqual(destination)
})

describe('future payouts', () => {
  const endpoint = 'GET /v1/money_management/future_payouts'
  const token = tokenWith('Query_v1MoneyManagementFuturePayouts')
  const data = [{ currency: 'usd', date: 1_780_000_000, amount: 700 }]

  test('are listed with their total', async () => {
    const logic = createTestLogic({ [endpoint]: { total: 700, target_currency: 'usd', data } })
    const { result } = await logic.run(FuturePayoutsListHeadless, { token })
    await waitFor(() =>
      expect(result.current).toEqual({ payouts: data, estimatedTotal: 700, currency: 'usd' }),
    )
  })

  test('are an error without a currency', async () => {
    const onError = jest.fn()
    // React logs errors caught by a boundary through console.error, so the expected one is
    // silenced.
    jest.spyOn(console, 'error').mockImplementation(() => {})
    // The boundary receives the list's error and hands it to `onError`, where the test can inspect
    // it.
    const Guarded = (props: ComponentProps<typeof FuturePayoutsListHeadless>) => (
      <ErrorBoundary uuid="test" component="test" errorView={() => null} onError={onError}>
        <FuturePayoutsListHeadless {...props} />
      </ErrorBoundary>
    )
    // Only `target_currency` is left out. The row still has its own currency, which is not taken
    // as a fallback.
    await createTestLogic({ [endpoint]: { total: 700, data } }).run(Guarded, { token })
    await waitFor(() => expect(onError).toHaveBeenCalledWith(MISSING_CURRENCY_ERROR, expect.anything()))
  })
})
