/*
 * Tests how rules are loaded page by page, how taken currency pairs are ruled out, and what the
 * sidebar and the list report, all against faked server answers. `createTestLogic` maps request
 * names to answers, which are fixed values or functions of the request, and records the requests
 * so that they can be counted. Results arrive asynchronously, so the tests wait for a final state
 * before they look at the requests.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { useRefetchQueries } from '@wisp/data'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { Component, type ReactNode } from 'react'
import { createTestLogic } from '../../testing'
import type { ConversionRule } from './ConversionRule'
import { ConversionRulesListHeadless } from './ConversionRulesListHeadless'
import { ConversionRulesSidebarHeadless } from './ConversionRulesSidebarHeadless'
import {
  getAddConversionRuleAvailability,
  getDisabledConversionRuleCurrencies,
  getEligibleCurrencyPairs,
} from './ruleCurrencies'
import { useAllConversionRules } from './useAllConversionRules'
import { listConversionRulesQuery } from './useListConversionRulesQuery'

const list = 'GET /v1/currency_conversions/rules'
const balances = 'GET /v1/available_balances_for_currency_conversion'

const rule = (id: string, source_currency = 'usd', destination_currency = 'eur') => ({
  id,
  livemode: true,
  object: 'currency_conversion_rule',
  source_currency,
  destination_currency,
  status: 'active',
  target: 5000,
  target_window: 7,
})
const page = (data: object[], has_more = false) => ({ data, has_more, url: '/v1' })

/**
 * The source currencies are taken from the keys of the map, so the two fields cannot disagree. An
 * empty map stands for an account with nothing to convert.
 */
const convertible = (destinations: Record<string, string[]>) => ({
  v1_enabled: true,
  v2_enabled: false,
  previously_used: true,
  balances: [
    {
      type: 'balance_type',
      balance_type: 'nil',
      source_currencies: Object.keys(destinations),
      destination_currencies: [],
      source_to_destination_currencies: destinations,
      minimum_source_amounts: {},
      available_balances: {},
    },
  ],
})

describe('loading every rule', () => {
  const rules = Array.from({ length: 250 }, (_, index) => rule(`rule_${index + 1}`))
  const servePage = ({ input }: TestRequest) => {
    // Without a cursor `findIndex` gives -1, so the first page starts at 0. For "rule_100" it
    // gives 99, so the next page starts at 100 and `has_more` is true, as 200 is less than 250.
    const start = rules.findIndex(({ id }) => id === input.starting_after) + 1
    return page(rules.slice(start, start + 100), start + 100 < rules.length)
  }
  function load(answer: unknown) {
    const logic = createTestLogic({ [list]: answer })
    // Collects one entry for each render, so that states lasting only a moment can be checked too.
    const seen: string[] = []
    const { result } = renderHook(
      () => {
        const all = useAllConversionRules({ component: 'test' })
        seen.push(`${all.rules.length} ${all.loading ? 'loading' : all.loaded ? 'loaded' : 'failed'}`)
        return { ...all, refetch: useRefetchQueries() }
      },
      { wrapper: logic.Provider },
    )
    return { ...logic, result, seen }
  }

  test('asks for one page after the other, until all are there', async () => {
    const { result, requests, seen } = load(servePage)
    await waitFor(() => expect(result.current.loaded).toBe(true))
    expect(result.current.rules).toHaveLength(250)
    expect(requests.map(({ input }) => [input.limit, input.starting_after])).toEqual([
      ['100', undefined],
      ['100', 'rule_100'],
      ['100', 'rule_200'],
    ])
    // The set drops repeated renders but keeps the order of first appearance. There is no "250
    // loading": the last rules and the loaded state have to arrive in the same render.
    expect([...new Set(seen)]).toEqual(['0 loading', '100 loading', '200 loading', '250 loaded'])
  })

  // A page gets three attempts. Two failures cost two extra requests, 3 + 2 = 5, and loading still
  // completes. Three failures end it after the first page and three attempts at the second, 1 + 3
  // = 4.
  test.each([
    [2, { loaded: true, error: undefined }, 5],
    [3, { loaded: false, loading: false, error: expect.anything() }, 4],
  ])('after %d failures of a page: %j', async (failures, expected, count) => {
    let left = failures
    // `left` is counted down only for the second page, because `&&` stops before it on the others.
    const { result, requests } = load((request: TestRequest) =>
      request.input.starting_after === 'rule_100' && left-- > 0 ? loseConnection() : servePage(request),
    )
    await waitFor(() => expect(result.current).toMatchObject(expected))
    expect(requests).toHaveLength(count)
  })

  test('loads every page again after a change', async () => {
    // Two pages are enough here: 100 rules with more promised, then the last 50.
    const answer = ({ input }: TestRequest) =>
      input.starting_after ? page(rules.slice(100, 150)) : page(rules.slice(0, 100), true)
    const { result, requests } = load(answer)
    await waitFor(() => expect(result.current.loaded).toBe(true))
    await act(() => result.current.refetch([listConversionRulesQuery]))
    await waitFor(() => expect(result.current.loaded).toBe(true))
    // 150 and not 300: the second load replaces the rules instead of adding to them. Two loads of
    // two pages make four requests.
    expect(result.current.rules).toHaveLength(150)
    expect(requests).toHaveLength(4)
  })

  // An empty page gives no new cursor, so trusting `has_more` alone would ask for the same page
  // forever.
  test('ends at a page without new rules, even if the server promises more', async () => {
    const { result, requests } = load(({ input }: TestRequest) =>
      page(input.starting_after ? [] : rules.slice(0, 100), true),
    )
    await waitFor(() => expect(result.current).toMatchObject({ loaded: true, loading: false }))
    expect(requests).toHaveLength(2)
  })
})

test('each pair of currencies can have one rule, and editing keeps the pair', () => {
  const asRules = (...pairs: [string, string][]) =>
    pairs.map(([source, destination], index) => rule(`rule_${index}`, source, destination) as ConversionRule)
  const sourceToDestinationCurrencies = { usd: ['eur', 'gbp'], eur: ['usd'] }
  // Runs the three functions in the order in which they depend on each other: eligible pairs, then
  // disabled currencies, then the verdict.
  const check = (rules: ConversionRule[], existingRule: ConversionRule | null = null) => {
    const eligibleCurrencyPairs = getEligibleCurrencyPairs({ sourceToDestinationCurrencies, existingRule })
    const disabled = getDisabledConversionRuleCurrencies({ eligibleCurrencyPairs, rules, existingRule })
    const verdict = getAddConversionRuleAvailability({ eligibleCurrencyPairs, ...disabled })
    return { eligibleCurrencyPairs, ...disabled, verdict }
  }
  // usd can still go to gbp and stays enabled, while the only destination of eur is taken, so eur
  // is disabled as a source.
  expect(check(asRules(['usd', 'eur'], ['eur', 'usd']))).toMatchObject({
    disabledSourceCurrencies: ['eur'],
    disabledDestinationCurrenciesBySource: { usd: ['eur'], eur: ['usd'] },
    verdict: 'available',
  })
  const all = asRules(['usd', 'eur'], ['usd', 'gbp'], ['eur', 'usd'])
  expect(check(all).verdict).toBe('all-currency-pairs-have-rules')
  // The edited rule is the one from usd to gbp. It does not block its own pair, so the verdict is
  // "available" although every pair has a rule.
  expect(check(all, all[1])).toMatchObject({
    eligibleCurrencyPairs: [{ sourceCurrency: 'usd', destinationCurrency: 'gbp' }],
    disabledSourceCurrencies: [],
    verdict: 'available',
  })
})

/** Stands for the host's error boundary. */
class Boundary extends Component<{ onError: (error: Error) => void; children: ReactNode }> {
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  override componentDidCatch(error: Error) {
    this.props.onError(error)
  }
  override render() {
    // Rendering null after an error keeps the failing child from being rendered and throwing
    // again.
    return this.state.hasFailed ? null : this.props.children
  }
}

describe('the sidebar', () => {
  // `props` and `answers` are spread last, so a test names only what differs from a sidebar with
  // full permissions and one rule from usd to eur.
  async function open(props: object, answers: TestAnswers = {}) {
    const logic = createTestLogic({ [list]: page([rule('rule_1')]), [balances]: convertible({}), ...answers })
    const { result } = await logic.run(ConversionRulesSidebarHeadless, {
      hasReadPermission: true,
      hasWritePermission: true,
      gateEnabled: true,
      ...props,
    })
    // Two things load one after the other: the rules, and then whether another can be added. Once
    // the status is "ready", the wait goes on for the second.
    await waitFor(() => {
      const { status, addRuleAvailability } = result.current ?? {}
      expect(status === 'ready' ? addRuleAvailability?.status : status).not.toBe('loading')
    })
    return { ...logic, result }
  }

  // The empty request list matters as much as the status: without the gate or the read permission,
  // not even the rules may be fetched.
  test.each([{ gateEnabled: false }, { hasReadPermission: false }])(
    'with %j it is hidden, and asks for nothing',
    async (props) => {
      const { result, requests } = await open(props)
      expect(result.current).toMatchObject({ status: 'hidden', rules: [] })
      expect(requests).toEqual([])
    },
  )

  const disabled = (conversionDisabledReason: string) => ({
    conversionAvailabilityStatus: 'disabled',
    conversionDisabledReason,
  })
  // Missing funds or a reached limit still allow editing. The "default" reason and the hidden
  // status stop creating and editing but leave deleting possible. Being offboarded or lacking
  // write permission stops both.
  test.each([
    [{}, true, true],
    [disabled('no-funds'), true, true],
    [disabled('limit-reached'), true, true],
    [disabled('default'), false, true],
    [disabled('offboarded'), false, false],
    [{ conversionAvailabilityStatus: 'hidden' }, false, true],
    [{ hasWritePermission: false }, false, false],
  ])('with %j: may create or edit %s, delete %s', async (props, canCreateOrEdit, canDelete) => {
    const { result } = await open(props)
    expect(result.current).toMatchObject({
      status: 'ready',
      rules: [{ id: 'rule_1', source_currency: 'usd', target: 5000, target_window: 7 }],
      canCreateOrEdit,
      canDelete,
    })
    // With no rules to show, the sidebar is worth showing only to someone who can create one.
    const without = await open(props, { [list]: page([]) })
    expect(without.result.current?.status).toBe(canCreateOrEdit ? 'ready' : 'hidden')
  })

  // The existing rule goes from usd to eur, so a second destination leaves a free pair and eur
  // alone does not. A refused balance request counts as available, so a failed check does not
  // block adding a rule.
  test.each([
    [convertible({ usd: ['eur', 'gbp'] }), { status: 'available' }],
    [convertible({ usd: ['eur'] }), { status: 'unavailable', reason: 'all-currency-pairs-have-rules' }],
    [convertible({}), { status: 'unavailable', reason: 'no-eligible-currency-pairs' }],
    [refuse(403, { code: 'forbidden' }), { status: 'available' }],
  ])('whether a rule can be added: %#', async (answer, expected) => {
    const { result } = await open({}, { [balances]: answer })
    expect(result.current?.addRuleAvailability).toEqual(expected)
  })
})

test('the list waits for every page, and asks for balances only if rules can be added', async () => {
  // No answer is set up for the balances, as this test expects them not to be requested.
  const logic = createTestLogic({ [list]: page([rule('rule_1')]) })
  const { result } = await logic.run(ConversionRulesListHeadless, { canCreateOrEdit: false, canDelete: true })
  await waitFor(() => expect(result.current?.status).toBe('ready'))
  // With creating switched off, the availability is reported as "available" without having been
  // checked.
  expect(result.current).toMatchObject({ canDelete: true, addRuleAvailability: { status: 'available' } })
  expect(logic.requests.map(({ name }) => name)).toEqual([list])
})

test('a failed list reaches the error boundary', async () => {
  // React logs errors caught by a boundary, so the console is silenced until the end of the test.
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {})
  const onError = jest.fn()
  // The boundary has to sit above the list, because React boundaries do not catch errors thrown in
  // their own render.
  const List = ({ children }: { children: () => ReactNode }) => (
    <Boundary onError={onError}>
      <ConversionRulesListHeadless canCreateOrEdit={false} canDelete={false}>
        {children}
      </ConversionRulesListHeadless>
    </Boundary>
  )
  await createTestLogic({ [list]: refuse(403, { code: 'forbidden' }) }).run(List, {})
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1))
  logged.mockRestore()
})
