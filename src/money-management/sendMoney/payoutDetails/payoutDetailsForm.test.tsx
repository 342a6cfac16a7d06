/*
 * Mounts the payout form together with its exchange-rate hook over fixed accounts and payout
 * methods, then checks the values, errors and submitted details that come out. `start` puts both
 * hooks into one component, so that they work on the same form, and waits until that form is
 * filled in. Tests then act through `change` and read the outcome through the returned functions.
 * The last block drives `PayoutDetailsFormHeadless` instead, where the amount is handed in from
 * outside. Amounts are in minor units, so 5_000 in 'usd' is $50.00.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { OutboundDestination } from '../../recipients/OutboundDestination'
import { createTestLogic } from '../../testing'
import type { PayoutDetails } from '../flow/PayoutDetails'
import type { FetchRates } from './InternationalSendConfig'
import { PayoutDetailsFormHeadless } from './PayoutDetailsFormHeadless'
import { usePayoutDetailsForm } from './usePayoutDetailsForm'
import { usePayoutFx } from './usePayoutFx'

type Options = Parameters<typeof usePayoutDetailsForm>[0]

const bank = (id: string, currency: string): OutboundDestination => ({
  id,
  type: 'bank_account',
  bankAccount: { supportedCurrencies: [currency] },
})
/**
 * The card lists dollars, but `resolveDestinationCurrency` does not read a card's list. It takes
 * the currency of the business, which is why a later test can expect euros for this same card.
 */
const card: OutboundDestination = { id: 'card', type: 'card', card: { supportedCurrencies: ['usd'] } }
const held = (id: string, balances: Record<string, number>) => ({
  id,
  displayName: `Account ${id}`,
  balance: { available: Object.entries(balances).map(([currency, value]) => ({ currency, value })) },
})

/**
 * 'fa' holds three currencies, so the source currency can change within one account. 'small' holds
 * just $1.00, so moving to it makes an ordinary amount exceed the balance.
 */
const options: Omit<Options, 'onSubmit'> = {
  financialAccounts: [held('fa', { usd: 10_000, usdc: 9_000_000, gbp: 5_000 }), held('small', { usd: 100 })],
  payoutMethods: [bank('us', 'usd'), bank('de', 'eur'), bank('jp', 'jpy'), card],
  ready: true,
  getNetwork: (id) => (id === 'card' ? 'card' : 'local'),
  merchantCurrency: 'usd',
  merchantDefaultCurrency: 'usd',
  getAmountLimits: () => ({ min: 50, max: 50_000 }),
  // Euros are the one currency with a minimum on arrival, €10.00. Yen and dollars have none, so
  // tests with those see the source's limits alone.
  getDestinationAmountLimits: (_source, destination) => (destination === 'eur' ? { min: 1_000 } : undefined),
  internationalSendEnabled: true,
}

/**
 * `changes` replaces single options, while `onSubmit` is set last and stays the mock that `submit`
 * reads.
 */
async function start(changes: Partial<Options> = {}, fetchRates?: FetchRates) {
  const onSubmit = jest.fn<void, [PayoutDetails]>()
  const useStep = () => {
    const details = usePayoutDetailsForm({ ...options, ...changes, onSubmit })
    // The rate hook must get the very form that the first hook made, because it writes the derived
    // amount and the rate into it.
    return { ...details, fx: usePayoutFx({ form: details.form, fetchRates }) }
  }
  const { result } = renderHook(useStep, { wrapper: createTestLogic().Provider })
  // The form is filled by an effect once `ready` is true. Values read or changed before that would
  // be the empty defaults, or be overwritten by the reset.
  await waitFor(() => expect(result.current.initialized).toBe(true))
  // `result.current` is read when a change runs, so the handlers come from the latest render. The
  // async `act` lets validation and answered rate requests settle before the test goes on.
  const change = (run: (step: ReturnType<typeof useStep>) => void) => act(async () => run(result.current))
  return {
    change,
    // These are functions and not values, since a value taken out of the hook once would stay as
    // it was at the start.
    values: () => result.current.form.getValues(),
    error: () => result.current.form.control.getFieldState('amount').error,
    fx: () => result.current.fx,
    submit: async () => {
      await act(async () => result.current.handleSubmit())
      // This is undefined as long as nothing was handed on. After an earlier success, a refused
      // submit would still return the earlier details.
      return onSubmit.mock.lastCall?.[0]
    },
  }
}

const steady = (rate: number | null): FetchRates => jest.fn(async () => ({ rate }))

test('hands on what was entered, with the second amount only for another currency', async () => {
  const { change, submit } = await start({}, steady(0.5))
  // The amount is still 0, so `onSubmit` is not called.
  expect(await submit()).toBeUndefined()
  await change(({ fx }) => fx.handleSourceAmountChange(4_000))
  const details = {
    amount: { value: 4_000, currency: 'usd' },
    financialAccountId: 'fa',
    financialAccountDisplayName: 'Account fa',
    payoutMethodId: 'us',
    payoutMethod: options.payoutMethods[0],
    network: 'local',
  }
  expect(await submit()).toEqual(details)

  await change(({ handlePayoutMethodChange }) => handlePayoutMethodChange('de'))
  // Choosing 'de' has changed the arriving currency and emptied both amounts. At half a euro per
  // dollar, the 1_000 typed here needs 1_000 / 0.5 = 2_000 from the account.
  await change(({ fx }) => fx.handleDestinationAmountChange(1_000))
  expect(await submit()).toEqual({
    ...details,
    amount: { value: 2_000, currency: 'usd' },
    destinationAmount: { value: 1_000, currency: 'eur' },
    estimatedRate: 0.5,
    lockedField: 'destination',
    payoutMethodId: 'de',
    payoutMethod: options.payoutMethods[1],
  })
})

test('a dollar coin arrives as as many dollars, without a rate', async () => {
  const fetchRates = steady(3)
  // Without `stablecoinPayoutsEnabled` the change to 'usdc' would be ignored. The limits have no
  // maximum here, because 2_500_000 is far above the usual 50_000.
  const { change, submit } = await start(
    { stablecoinPayoutsEnabled: true, getAmountLimits: () => ({ min: 1 }) },
    fetchRates,
  )
  await change(({ handleSourceChange }) => handleSourceChange('fa', 'usdc'))
  await change(({ form }) => form.setValue('amount', 2_500_000))
  const details = await submit()
  // The coin has six decimals and the dollar two, so 2_500_000 is 2.5 coins and arrives as 250
  // cents. Had the rate of 3 been used, it would be 750.
  expect(details).toMatchObject({ destinationAmount: { value: 250, currency: 'usd' } })
  expect(details).not.toHaveProperty('estimatedRate')
  expect(fetchRates).not.toHaveBeenCalled()
})

test('the typed side stays, and the other follows each rate', async () => {
  // Each request leaves its resolver here in the order of asking, so the test decides when, and in
  // which order, the answers come.
  const replies: ((rate: number | null) => void)[] = []
  const fetchRates: FetchRates = () => new Promise((resolve) => replies.push((rate) => resolve({ rate })))
  const { change, values, fx } = await start({}, fetchRates)
  await change(({ handlePayoutMethodChange }) => handlePayoutMethodChange('de'))
  await change((step) => step.fx.handleSourceAmountChange(5_000))
  expect(values()).toMatchObject({ amount: 5_000, destinationAmount: 0 })
  expect(fx()).toMatchObject({ isFxRateLoading: true, isRateUnavailable: false })

  // The new currency empties the amounts and sends a second request while the first is still open.
  await change(({ handlePayoutMethodChange }) => handlePayoutMethodChange('jp'))
  // The answer for euros comes late.
  await act(async () => replies[0]!(0.9))
  // The 0.9 belongs to euros. Taken for yen, it would give a wildly wrong amount, so an answer for
  // an earlier pair must be dropped.
  expect(fx().estimatedRate).toBeNull()
  await change((step) => step.fx.handleDestinationAmountChange(3_000))
  await act(async () => replies[1]!(150))
  // 3_000 yen at 150 to the dollar are $20.00, or 2_000 cents. The yen has no smaller unit, so its
  // 3_000 is already whole yen.
  expect(values()).toMatchObject({ amount: 2_000, destinationAmount: 3_000, lockedField: 'destination' })
  // The same amount again does not make it the typed one.
  await change((step) => step.fx.handleSourceAmountChange(2_000))
  expect(values().lockedField).toBe('destination')

  await change(({ handleSourceChange }) => handleSourceChange('fa', 'gbp'))
  expect(values()).toMatchObject({ amount: 0, destinationAmount: 0, lockedField: 'source' })
  // A rate of 0 counts as no rate: loading ends, but nothing can be converted.
  await act(async () => replies[2]!(0))
  expect(fx()).toMatchObject({ isFxRateLoading: false, isRateUnavailable: true })
})

test('the amount is checked again for another account, and for what arrives', async () => {
  const { change, values, error } = await start({}, steady(0.5))
  await change(({ fx }) => fx.handleSourceAmountChange(5_000))
  expect(error()).toBeUndefined()
  // The currency stays the same, so the 5_000 is kept and checked again, now against a balance of
  // 100.
  await change(({ handleSourceChange }) => handleSourceChange('small', 'usd'))
  expect(values().amount).toBe(5_000)
  expect(error()).toMatchObject({ type: 'exceeds_balance', message: 'Amount exceeds the balance' })

  await change(({ handleSourceChange }) => handleSourceChange('fa', 'usd'))
  await change(({ handlePayoutMethodChange }) => handlePayoutMethodChange('de'))
  // 1_998 at a rate of 0.5 arrives as 999, one cent below the minimum of 1_000, while the source's
  // own limits are met.
  await change(({ fx }) => fx.handleSourceAmountChange(1_998))
  expect(error()).toMatchObject({ type: 'below_minimum', message: "Amount can't be lower than €10.00." })
  // What leaves the account comes first.
  await change(({ fx }) => fx.handleSourceAmountChange(49))
  // Both sides fail here: 49 is below the 50 that must leave, and the 25 it becomes is below
  // 1_000.
  expect(error()).toMatchObject({ message: "Amount can't be lower than $0.50." })
})

test('the first digits of an amount in a weak currency are too little, not missing', async () => {
  const { change, values, error } = await start({}, steady(16_000))
  await change(({ handlePayoutMethodChange }) => handlePayoutMethodChange('jp'))
  // Five yen at 16_000 to the dollar are about 0.03 cents, which rounds to 0. The typed yen tell
  // this 0 apart from an empty form.
  await change(({ fx }) => fx.handleDestinationAmountChange(5))
  expect(values().amount).toBe(0)
  expect(error()).toMatchObject({ message: "Amount can't be lower than $0.50." })
})

/**
 * The 300 does not fit the 400 at the rate that the test supplies, and neither does the old rate
 * of 9, so the test can tell recomputed figures from restored ones.
 */
const earlier: PayoutDetails = {
  amount: { value: 300, currency: 'gbp' },
  destinationAmount: { value: 400, currency: 'eur' },
  lockedField: 'destination',
  estimatedRate: 9,
  financialAccountId: 'fa',
  payoutMethodId: 'de',
  payoutMethod: null,
  network: 'wire',
}

test('restores earlier details with a fresh rate, unless their currency cannot be sent any more', async () => {
  const restored = await start({ initialPayoutDetails: earlier }, steady(2))
  const expected = {
    currency: 'gbp',
    payoutMethodId: 'de',
    destinationAmount: 400,
    amount: 200,
    estimatedRate: 2,
  }
  // The rate arrives after the form is filled in, hence the second wait. The locked 400 stays, and
  // 400 / 2 replaces the earlier 300 with 200.
  await waitFor(() => expect(restored.values()).toMatchObject(expected))
  const coin = { ...earlier, amount: { value: 300, currency: 'usdc' } }
  // Coin payouts are not enabled here, so the earlier details are dropped as a whole, including
  // the payout method 'de'.
  const fresh = await start({ initialPayoutDetails: coin })
  expect(fresh.values()).toMatchObject({ currency: 'usd', payoutMethodId: 'us', amount: 0 })
  // Three pounds do not become three dollars.
  const other = await start({ initialPayoutDetails: { ...earlier, payoutMethodId: 'gone' } })
  expect(other.values()).toMatchObject({
    currency: 'usd',
    amount: 0,
    destinationAmount: 0,
    lockedField: 'source',
  })
})

test('a card receives the currency of the business', async () => {
  const { change, values } = await start({ merchantDefaultCurrency: 'eur' })
  await change(({ handlePayoutMethodChange }) => handlePayoutMethodChange('card'))
  expect(values()).toMatchObject({ destinationCurrency: 'eur', network: 'card' })
})

describe('for an amount that is known already', () => {
  async function choose(changes: object = {}) {
    const onSubmit = jest.fn()
    const props = {
      amount: { value: 5_000, currency: 'usd' },
      recipient: 'mill',
      financialAccounts: options.financialAccounts,
      payoutMethods: options.payoutMethods,
      // 'us' lists 'wire' first on purpose: the component is expected to put 'local' in front and
      // to select it.
      getNetworkOptions: (id: string) => ({ us: ['wire', 'local'], de: ['wire'] })[id] ?? ['card'],
      initialFinancialAccountId: 'fa',
      initialPayoutMethodId: 'us',
      onSubmit,
      ...changes,
    }
    const { result } = await createTestLogic().run(PayoutDetailsFormHeadless<string>, props)
    return { current: () => result.current!, onSubmit }
  }

  test('a payout method brings its own network', async () => {
    const { current, onSubmit } = await choose({ initialNetwork: 'card' })
    // 'card' is not among the networks of 'us', so the initial choice gives way to 'local'.
    expect(current()).toMatchObject({ selectedNetwork: 'local', networkOptions: ['local', 'wire'] })
    await act(async () => current().setSelectedNetwork('wire'))
    await act(async () => current().setPayoutMethodId('de'))
    await act(async () => current().setPayoutMethodId('us'))
    // The 'wire' picked for 'us' is not remembered across the visit to 'de'.
    expect(current().selectedNetwork).toBe('local')
    current().submit()
    expect(onSubmit.mock.lastCall?.[0]).toEqual({
      amount: { value: 5_000, currency: 'usd' },
      financialAccountId: 'fa',
      payoutMethodId: 'us',
      payoutMethod: options.payoutMethods[0],
      network: 'local',
    })
    await act(async () => current().setPayoutMethodId('card'))
    expect(current()).toMatchObject({ selectedNetwork: null, canSubmit: false })
  })

  // The last column is null where something other than the amount holds the payout back, so
  // `canSubmit` can be false without an error to show.
  test.each([
    ['without an amount', { amount: undefined }, 'amount_required'],
    ['above the balance', { initialFinancialAccountId: 'small' }, 'exceeds_balance'],
    ['without an account', { initialFinancialAccountId: undefined }, null],
    ['while submitting', { submitting: true }, null],
  ])('nothing is submitted %s', async (_case, changes, amountError) => {
    const { current, onSubmit } = await choose(changes)
    expect(current()).toMatchObject({ amountError, canSubmit: false })
    // `submit` is called although `canSubmit` is false: it must refuse by itself and not rely on a
    // disabled button.
    current().submit()
    expect(onSubmit).not.toHaveBeenCalled()
  })
})
