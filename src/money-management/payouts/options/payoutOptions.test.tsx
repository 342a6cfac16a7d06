/*
 * Checks `usePayoutInfo` against made-up responses of the payout info endpoint. `load` renders the
 * hook, waits for it to settle and returns one snapshot that the tests then query. The cases cover
 * which options are offered and why not, the lookup of sources by currency and type, and the
 * results when there is no record.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { createTestData, loseConnection } from '@wisp/data/testing'
import { usePayoutInfo } from './usePayoutInfo'

async function load(answer: unknown, options?: Parameters<typeof usePayoutInfo>[0]) {
  const { Provider } = createTestData({ 'GET /v1/money_management/payout': answer })
  const { result } = renderHook(() => usePayoutInfo(options), { wrapper: Provider })
  // Any status but "loading" ends the wait, so the error and skipped cases settle here too.
  await waitFor(() => expect(result.current.status).not.toBe('loading'))
  return result.current
}

/**
 * In snake case because the shorthand property below puts the name into the response as it stands.
 */
const daily_limit = { amount: 999_900, currency: 'usd' }
const automatic = 'Your account is set to automatic payouts. Update your settings to pay out manually.'

// Columns: standard's disabled reason, instant's eligibility and disabled reason, then the
// expected options, instant status and overall message. The three `on_auto_payouts` rows differ in
// eligibility: the instant reason decides the message only for "eligible", while "undecided" still
// reads as disabled but takes the standard reason.
it.each([
  [null, 'eligible', null, ['standard', 'instant'], 'available', undefined],
  [null, 'eligible', 'reserve_plan', ['standard'], 'disabled', undefined],
  ['on_auto_payouts', 'eligible', 'no_instant_funds', [], 'disabled', 'Payouts are currently unavailable.'],
  ['on_auto_payouts', 'ineligible', 'no_instant_funds', [], 'ineligible', automatic],
  ['on_auto_payouts', 'undecided', 'no_instant_funds', [], 'disabled', automatic],
  [
    'no_funds',
    'eligible',
    'daily_volume_limit_reached',
    [],
    'disabled',
    "You've reached the daily limit of $9,999.00 in Instant Payouts. Try again tomorrow.",
  ],
  [
    'permissions_disabled_by_platform',
    'ineligible',
    null,
    [],
    'ineligible',
    "Payouts aren't available. Ask Grand Market for assistance.",
  ],
  ['a_new_reason', 'ineligible', null, [], 'ineligible', ''],
])(
  'standard disabled by %s, instant %s and disabled by %s',
  async (standard, eligibility, instant, options, status, text) => {
    const info = await load(
      {
        standard: { capability: { disabled_reason: standard } },
        instant: { capability: { eligibility, disabled_reason: instant, daily_limit } },
      },
      { platformName: 'Grand Market' },
    )
    expect([...(info.availablePayoutOptionsResult.availablePayoutOptions ?? [])]).toEqual(options)
    expect(info.payoutOptionsState?.instant.status).toBe(status)
    expect(info.allDisabledReason?.message).toBe(text)
  },
)

it('finds the destinations, fee and flight time of exactly the source that was asked for', async () => {
  const bank = (id: string, fields: object) => ({ object: { object: 'bank_account', id, ...fields } })
  // `ba_1` shows that `verified` outweighs a failed microdeposit, and the blockchain address that
  // other kinds are dropped: five destinations go in and four come out.
  const destinations = [
    bank('ba_1', { verified: true, microdeposit_state: 'failed', account_number: '6789' }),
    bank('ba_2', { microdeposit_state: 'paid' }),
    bank('ba_3', {}),
    { object: { object: 'blockchain_address', id: 'bca_1' } },
    { disabled_reason: 'expired', object: { object: 'card', id: 'card_1' } },
  ]
  const usd = { currency: 'usd', source_type: 'card' }
  // The first standard source has another type and the first instant one another currency, so a
  // lookup that ignored either part of the key would pick the wrong source.
  const info = await load({
    standard: {
      sources: [
        { ...usd, source_type: 'bank_account' },
        { ...usd, estimated_flight_time_in_days: 2, destinations },
      ],
    },
    instant: {
      sources: [
        { ...usd, currency: 'eur' },
        { ...usd, daily_limit: 500, fee: { variable_rate_bps: 150 } },
      ],
    },
  })
  expect(info.getPayoutDestinations('standard', 'usd', 'card')).toMatchObject([
    { verificationStatus: 'verified', last4: '6789', disabled: false, defaultForCurrency: false },
    { verificationStatus: 'pending' },
    { verificationStatus: 'required' },
    { objectType: 'card', disabled: true },
  ])
  expect([info.getManualFlightTime('usd', 'card'), info.getManualFlightTime('USD', 'card')]).toEqual([
    2,
    null,
  ])
  expect(info.getInstantPayoutFee('usd', 'card')).toMatchObject({ variableRateBps: 150, dailyLimit: 500 })
  expect(info.getInstantPayoutFee('eur', 'card')).toBeNull()
  // The eur source has no fee, so the rate comes from the usd source.
  expect(info.getVariableRateBpsWithDefault('eur', 'card')).toBe(150)
})

it.each([
  ['error', {}],
  ['skipped', { skip: true }],
])('offers nothing in the status %s', async (status, options) => {
  const info = await load(loseConnection, options)
  expect(info).toMatchObject({
    status,
    payoutOptionsState: null,
    availablePayoutOptionsResult: { status, availablePayoutOptions: null },
  })
  expect(info.getPayoutSources('standard')).toEqual([])
})
