/*
 * Tests the steps for creating, editing, deleting, pausing and resuming a rule against faked
 * answers. Steps that read the flow are wrapped in its provider, and passing it an existing rule
 * turns the outcome from "created" to "updated". `serve` swaps the answers midway, so a mounted
 * component can meet a different result on its next attempt. Many checks count requests or calls,
 * because double taps, rerenders and retries must not repeat a change that was already sent.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import type { ComponentType, ReactNode } from 'react'
import { createTestLogic, tokenWith } from '../../testing'
import { ConfigureRuleHeadless } from './ConfigureRuleHeadless'
import type { ConversionRule } from './ConversionRule'
import {
  ConversionRuleFlowProvider,
  type RuleConfiguration,
  useConversionRuleFlowContext,
} from './ConversionRuleFlowContext'
import { DeleteRuleHeadless } from './DeleteRuleHeadless'
import { ReviewRuleHeadless } from './ReviewRuleHeadless'
import { RuleFailureHeadless } from './RuleFailureHeadless'
import { RuleSuccessHeadless } from './RuleSuccessHeadless'
import { ToggleRuleStatusHeadless } from './ToggleRuleStatusHeadless'

const path = '/v1/currency_conversions/rules'
const create = `POST ${path}`
const rule: ConversionRule = {
  id: 'rule_1',
  livemode: true,
  source_currency: 'usd',
  destination_currency: 'eur',
  status: 'active',
  target: 10_000,
  target_window: null,
}
/**
 * The same quote as the faked server answer in `prices`, but with camelCase names, so that a
 * stored configuration can be compared with it.
 */
const fxQuote = {
  id: 'quote_1',
  baseRate: 0.9,
  exchangeRate: 0.89,
  fxFeeBps: 50,
  fromCurrency: 'usd',
  toCurrency: 'eur',
  lockExpiresAt: 1_800_000_000,
  pricingCurrency: 'usd',
}
/**
 * The minimum balance of 700 differs from the initial 500 and is editable, so the review has a
 * balance to save unless a test changes one of these fields.
 */
const configuration: RuleConfiguration = {
  sourceCurrency: 'usd',
  destinationCurrency: 'eur',
  target: 10_000,
  targetAmount: 10_000,
  feeAmount: 50,
  taxAmount: null,
  fxQuote,
  minimumBalanceAccess: 'editable',
  minimumBalance: 700,
  initialMinimumBalance: 500,
}
/**
 * The list of product fees is empty, so the fee comes from the quote alone: 50 basis points of
 * 10,000 are 50.
 */
const prices: TestAnswers = {
  'POST /v1/tillbook_currency_conversion_fx_quotes': {
    id: 'quote_1',
    base_rate: 0.9,
    exchange_rate: 0.89,
    fx_fee_bps: 50,
    from_currency: 'usd',
    to_currency: 'eur',
    lock_expires_at: 1_800_000_000,
    pricing_currency: 'usd',
  },
  v2EstimateFees: { product_feature_fees: [] },
}

/** Puts a step into a flow. */
const inFlow =
  <Props extends object>(Step: ComponentType<Props>, existingRule?: ConversionRule) =>
  (props: Props) => (
    <ConversionRuleFlowProvider existingRule={existingRule}>
      <Step {...props} />
    </ConversionRuleFlowProvider>
  )

describe('the review', () => {
  // Opens the review inside a flow with an existing rule. `answer` is what the server gives to the
  // request that saves the rule, and `changes` override single fields of the configuration.
  async function open(answer: unknown, changes: Partial<RuleConfiguration> = {}) {
    const logic = createTestLogic({ [create]: answer })
    const callbacks = { onRuleConfirmed: jest.fn(), onRuleFailed: jest.fn() }
    // The parameters are unused but give `mock.calls` its types.
    const updateMinimumBalance = jest.fn(async (_currency: string, _amount: number) => ({ success: true }))
    const { result } = await logic.run(inFlow(ReviewRuleHeadless, rule), {
      ...callbacks,
      ruleConfiguration: { ...configuration, ...changes },
      onBackToEdit: () => {},
      updateMinimumBalance,
    })
    // Reads `result.current` at the time of the call, so each confirmation uses the callback of
    // the latest render.
    const confirm = () => act(async () => result.current?.onRuleConfirmed())
    return { ...logic, ...callbacks, result, updateMinimumBalance, confirm }
  }

  test('saves the minimum balance and then the rule, once for two taps', async () => {
    const { result, requests, updateMinimumBalance, onRuleConfirmed } = await open(rule)
    expect(result.current).toMatchObject({ mode: 'edit', existingRule: rule })
    // Both calls start before either has finished, like two quick taps. The second must neither
    // save the balance again nor send another rule.
    await act(async () => {
      await Promise.all([result.current?.onRuleConfirmed(), result.current?.onRuleConfirmed()])
    })
    expect(updateMinimumBalance.mock.calls).toEqual([['usd', 700]])
    expect(requests).toHaveLength(1)
    expect(requests[0]?.input).toMatchObject({
      source_currency: 'usd',
      destination_currency: 'eur',
      target: 10_000,
    })
    expect(onRuleConfirmed.mock.calls).toEqual([[{ minimumBalanceFailed: false }]])
  })

  // In the first case the balance equals the initial 500, so nothing has changed. In the second it
  // differs, but may not be edited.
  test.each([{ minimumBalance: 500 }, { minimumBalanceAccess: 'read-only' }])(
    'with %j it saves only the rule',
    async (changes) => {
      const { confirm, updateMinimumBalance, onRuleConfirmed } = await open(rule, changes)
      await confirm()
      expect(updateMinimumBalance).not.toHaveBeenCalled()
      expect(onRuleConfirmed).toHaveBeenCalledWith({ minimumBalanceFailed: false })
    },
  )

  test('sends the rule although the minimum balance could not be saved', async () => {
    const { confirm, updateMinimumBalance, onRuleConfirmed } = await open(rule)
    // Replacing the answer after rendering is early enough, since the balance is saved only on
    // confirming.
    updateMinimumBalance.mockResolvedValue({ success: false })
    await confirm()
    expect(onRuleConfirmed).toHaveBeenCalledWith({ minimumBalanceFailed: true })
  })

  // A refusal is an answer from the server, while a lost connection leaves the result unknown.
  // Both must remember that the balance was saved.
  test.each([
    ['a refusal', refuse(400, { code: 'invalid' })],
    ['a lost answer', loseConnection],
  ])('after %s, a minimum balance that was saved is not saved again', async (_, answer) => {
    const { confirm, serve, updateMinimumBalance, onRuleFailed, onRuleConfirmed } = await open(answer)
    await confirm()
    await confirm()
    // `minimumBalanceSaved` speaks of the current attempt only: the first one saved the balance
    // and the second had nothing left to save, although both failed on the rule.
    expect(onRuleFailed.mock.calls).toEqual([
      [{ minimumBalanceSaved: true }],
      [{ minimumBalanceSaved: false }],
    ])
    // The third attempt succeeds, and the balance has still been saved just once over all three.
    serve({ [create]: rule })
    await confirm()
    expect(updateMinimumBalance).toHaveBeenCalledTimes(1)
    expect(onRuleConfirmed).toHaveBeenCalledTimes(1)
  })
})

// The same component stays mounted for three rules in turn, so anything left over from one
// deletion could block the next.
test('a rule is deleted once for two taps, and the next one too, even after a lost answer', async () => {
  const { run, requests, serve } = createTestLogic({ [`DELETE ${path}/:id`]: rule })
  const callbacks = { onRuleDeleted: jest.fn(), onRuleFailed: jest.fn() }
  const { result, rerender } = await run(DeleteRuleHeadless, { rule, ...callbacks })
  // Switches to another rule by rerendering and then taps twice at once. One request for each id
  // shows that the second tap was ignored.
  const confirmFor = async (id: string) => {
    await rerender({ rule: { ...rule, id }, ...callbacks })
    await act(async () => {
      await Promise.all([result.current?.onConfirm(), result.current?.onConfirm()])
    })
  }
  await confirmFor('rule_1')
  // Only the second deletion loses its answer. The third has to go through all the same, which
  // makes two successes and one failure.
  serve({ [`DELETE ${path}/:id`]: loseConnection })
  await confirmFor('rule_2')
  serve({ [`DELETE ${path}/:id`]: rule })
  await confirmFor('rule_3')
  expect(requests.map(({ input }) => input.id)).toEqual(['rule_1', 'rule_2', 'rule_3'])
  expect(callbacks.onRuleDeleted).toHaveBeenCalledTimes(2)
  expect(callbacks.onRuleFailed).toHaveBeenCalledTimes(1)
})

test('a rule is paused once for each request, however often the callbacks change', async () => {
  const { run, requests, serve } = createTestLogic({ [`POST ${path}/:id/pause`]: rule })
  const [onSuccess, onFailure] = [jest.fn(), jest.fn()]
  // Builds new callback functions on each call, so every rerender changes their identity while
  // action and rule stay the same.
  const propsFor = (action: string) => ({
    request: { action, rule },
    onSuccess: (request: object) => void onSuccess(request),
    onFailure: (request: object) => void onFailure(request),
  })
  const { rerender } = await run(ToggleRuleStatusHeadless, propsFor('pause'))
  await rerender(propsFor('pause'))
  await waitFor(() => expect(onSuccess).toHaveBeenCalledWith({ action: 'pause', rule }))
  // Rerenders once more after the success, as a finished request must not be sent again either.
  await rerender(propsFor('pause'))
  expect(requests).toHaveLength(1)

  // A different action for the same rule is a new request. Its refusal has to reach `onFailure`,
  // and the total rises from one request to two.
  serve({ [`POST ${path}/:id/resume`]: refuse(400, { code: 'invalid' }) })
  await rerender(propsFor('resume'))
  await waitFor(() => expect(onFailure).toHaveBeenCalledWith({ action: 'resume', rule }))
  expect(requests).toHaveLength(2)
})

describe('the success', () => {
  const shared = {
    onDone: () => {},
    onSecondaryAction: () => {},
    token: tokenWith(),
    merchantCountry: 'US',
  }
  // The props are a union of two shapes, so the cast keeps the common ones, and the calls below
  // pass the rest with `as never`.
  const Step = RuleSuccessHeadless as ComponentType<
    typeof shared & object & { children: Parameters<typeof RuleSuccessHeadless>[0]['children'] }
  >

  // 8,955 is 10,000 less the fee of 50, times the base rate of 0.9. Without a target both amounts
  // are unknown, and without a configuration the currencies are empty strings.
  test.each([
    [configuration, { sourceAmount: 10_000, destinationAmount: 8955, sourceCurrency: 'usd' }],
    [
      { ...configuration, target: null },
      { sourceAmount: undefined, destinationAmount: undefined },
    ],
    [null, { sourceCurrency: '', destinationAmount: undefined }],
  ])('shows what was configured, without a request: %#', async (ruleConfiguration, expected) => {
    const { run, requests } = createTestLogic(prices)
    // Rendered without a provider, the step still reports "created".
    const { result } = await run(Step, { ...shared, ruleConfiguration } as never)
    expect(result.current).toMatchObject({ outcome: 'created', destinationAmountLoading: false, ...expected })
    const edited = await run(inFlow(Step, rule), { ...shared, ruleConfiguration } as never)
    expect(edited.result.current?.outcome).toBe('updated')
    // `prices` could answer a request for a quote, so the empty list shows that none was made.
    expect(requests).toEqual([])
  })

  // Here the fee is not given but follows from the quote, and the result is again 8,955. A target
  // of 0 or null gives no amount and must not be left loading.
  test.each([
    [10_000, 8955],
    [0, undefined],
    [null, undefined],
  ])('estimates a rule with a target of %j', async (target, destinationAmount) => {
    const { run } = createTestLogic(prices)
    const { result } = await run(Step, { ...shared, rule: { ...rule, target }, outcome: 'resumed' } as never)
    await waitFor(() =>
      expect(result.current).toMatchObject({
        outcome: 'resumed',
        destinationAmount,
        destinationAmountLoading: false,
      }),
    )
  })
})

// Rendered alone, the step throws; inside a flow without an existing rule, it reports "created"
// and the default for `minimumBalanceSaved`.
test('the failure needs a flow', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {})
  const props = { onRetry: () => {}, onDone: () => {} }
  await expect(createTestLogic().run(RuleFailureHeadless, props)).rejects.toThrow(
    '[useConversionRuleFlowContext] must be used within ConversionRuleFlowProvider',
  )
  logged.mockRestore()
  const { result } = await createTestLogic().run(inFlow(RuleFailureHeadless), props)
  expect(result.current).toMatchObject({ outcome: 'created', minimumBalanceSaved: false })
})

describe('configuring', () => {
  type Configure = Parameters<typeof ConfigureRuleHeadless>[0]
  type Result = Parameters<Configure['children']>[0] & { stored: RuleConfiguration | null }

  // The rules passed in already contain one from usd to eur. When creating, that pair is taken;
  // when editing, the same rule is the edited one and its pair is the only choice.
  async function open(existingRule?: ConversionRule) {
    const onConfigured = jest.fn()
    const balance = { type: 'balance_type', sourceToDestinationCurrencies: { usd: ['eur', 'gbp'] } }
    const Step = ({ children }: { children: (result: Result) => ReactNode }) => {
      // Reads the flow from inside the same provider, so a test can see what `onContinue` stored
      // there.
      const { ruleConfiguration: stored } = useConversionRuleFlowContext()
      return (
        <ConfigureRuleHeadless
          token={tokenWith()}
          merchantCountry="US"
          availableBalancesResult={{ balances: [balance as never] }}
          rulesResult={{ rules: [rule] }}
          minimumBalanceAccess="editable"
          minimumBalances={{ usd: 500 }}
          onConfigured={onConfigured}
        >
          {(result) => children({ ...result, stored })}
        </ConfigureRuleHeadless>
      )
    }
    const { result } = await createTestLogic(prices).run(inFlow(Step, existingRule), {})
    // Fetches the latest render each time, because values and callbacks kept from an earlier one
    // would be out of date.
    const now = () => {
      if (!result.current) throw new Error('Nothing rendered')
      return result.current
    }
    // Waits until the estimate has settled, since continuing is blocked while one is running.
    const enter = async (changes: Parameters<Result['onChange']>[0]) => {
      await act(async () => now().onChange(changes))
      await waitFor(() => expect(now().isEstimating).toBe(false))
    }
    const goOn = () => act(async () => now().onContinue())
    return { now, enter, goOn, onConfigured }
  }

  test('says what is missing, and stores a complete configuration', async () => {
    const { now, enter, goOn, onConfigured } = await open()
    // No errors are shown before the first attempt to continue, although nothing has been filled
    // in. After it they follow each change, which is why the checks below need no further `goOn`.
    expect(now()).toMatchObject({ mode: 'create', errors: {} })
    await goOn()
    expect(now().errors).toEqual({ currencies: 'Choose which currencies to convert.' })
    // This pair has a rule.
    await enter({ sourceCurrency: 'usd', destinationCurrency: 'eur' })
    expect(now().errors).toHaveProperty('currencies')
    // Amounts are in minor units: 10,000,000,000 is $100,000,000.00 and so above the maximum, and
    // a minimum balance of 0 is below the smallest allowed, one cent.
    await enter({ destinationCurrency: 'gbp', target: 10_000_000_000, minimumBalance: 0 })
    expect(now().errors).toEqual({
      target: 'Enter an amount up to $99,999,999.00.',
      minimumBalance: 'Enter a minimum balance from $0.01 to $99,999,999.00.',
    })
    // Having no target is valid and needs no price, so the quote is stored as null. Correcting the
    // entries does not move on by itself; that takes `goOn`.
    await enter({ target: null, minimumBalance: 900 })
    expect(onConfigured).not.toHaveBeenCalled()
    await goOn()
    expect(onConfigured).toHaveBeenCalledTimes(1)
    expect(now().stored).toMatchObject({
      sourceCurrency: 'usd',
      destinationCurrency: 'gbp',
      target: null,
      fxQuote: null,
      minimumBalance: 900,
      initialMinimumBalance: 500,
    })
  })

  test('starts from the edited rule, and waits for its estimate', async () => {
    const { now, enter, goOn, onConfigured } = await open(rule)
    expect(now()).toMatchObject({
      mode: 'edit',
      eligibleCurrencyPairs: [{ sourceCurrency: 'usd', destinationCurrency: 'eur' }],
      values: { sourceCurrency: 'usd', destinationCurrency: 'eur', target: 10_000, minimumBalance: 500 },
    })
    // Changes the target without waiting, so the next step meets an estimate that is still running
    // and must not go on with the old price.
    await act(async () => now().onChange({ target: 20_000 }))
    await goOn()
    expect(onConfigured).not.toHaveBeenCalled()
    // An empty change alters nothing and serves only to wait for the estimate.
    await enter({})
    await goOn()
    // The fee belongs to the new target: 50 basis points of 20,000 are 100.
    expect(now().stored).toMatchObject({ target: 20_000, targetAmount: 20_000, feeAmount: 100, fxQuote })
  })
})
