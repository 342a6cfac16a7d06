/*
 * Checks getSelectorChoices against one small flow and a fixed set of accounts and banks. The
 * choose helper takes ids, runs the function with 'usd' preferred and flattens the result into
 * short strings, so that order, disabled state and automatic picks can be compared at once.
 */
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition } from '../flows/TransferFlowDefinition'
import type { TransferFlowFilters } from '../state/TransferFlowContext'
import { getSelectorChoices } from './selectorChoices'

/**
 * Each account gets a group of its own, so a group key can single it out in the tests.
 */
const account = (id: string, balance: number, currency = 'usd') =>
  ({
    type: 'financial-account',
    id,
    title: currency,
    currency,
    balance,
    group: { key: `group ${id}`, title: id },
    financialAccount: { id, type: 'storage', status: 'open' },
  }) satisfies TransferEndpoint
const bank = (id: string, currency = 'usd') =>
  ({
    type: 'bank-account',
    id,
    title: id,
    currency,
    group: { key: 'bank-accounts', title: 'Banks' },
  }) satisfies TransferEndpoint

/** From an account to a bank account in the same currency. */
const payout = {
  flow: 'v2.outbound-transfer',
  isSourceRequired: true,
  isValidSource: ({ source }) => ({ isValid: source.type === 'financial-account' }),
  isValidDestination: ({ destination }) => ({ isValid: destination.type === 'bank-account' }),
  // The message comes with accepted pairs too, which is why a valid choice below still has a
  // callout.
  isValidFlow: ({ source, destination }) => ({
    isValid: source.currency === destination.currency,
    validationMessage: { target: 'source', message: `from ${source.id}` },
  }),
} satisfies TransferFlowDefinition

/**
 * The order is deliberately not the expected one: euros stand before dollars, so the results show
 * that the preferred currency is moved to the front. No bank takes 'gbp', so 'lonely' has no
 * partner and is not offered.
 */
const all = [
  account('empty', 0),
  account('euros', 700, 'eur'),
  bank('eurobank', 'eur'),
  account('operating', 500),
  bank('hudson'),
  account('lonely', 900, 'gbp'),
]
const find = (id: string | undefined) => all.find((endpoint) => endpoint.id === id)

/**
 * Source and destination are looked up in the full list, even when paymentMethods is narrowed.
 */
function choose(
  source?: string,
  destination?: string,
  flowFilters: TransferFlowFilters = {},
  paymentMethods: TransferEndpoint[] = all,
) {
  const flows = [payout]
  const selection = {
    flows,
    paymentMethods,
    flowFilters,
    source: find(source),
    destination: find(destination),
  }
  // The rest holds disableDestination and the callouts, which are passed on unchanged.
  const { sources, destinations, automatic, ...others } = getSelectorChoices(selection, 'usd')
  return {
    ...others,
    sources: sources.map(({ id, isDisabled }) => (isDisabled ? `(${id})` : id)).join(' '),
    destinations: destinations.map(({ id }) => id).join(' '),
    picks: [automatic.source?.id, automatic.destination?.id],
  }
}

// 'empty' is listed but disabled because its balance is 0, so the pick falls on 'operating', the
// next in order.
test('only accounts that can be paired are offered, and the first with money is picked', () => {
  expect(choose()).toMatchObject({
    sources: '(empty) operating euros',
    destinations: '',
    disableDestination: false,
    picks: ['operating', undefined],
  })
  // 'hudson' is the only bank in the same currency, so it is picked, and the field stays enabled
  // although there is just one candidate.
  expect(choose('operating')).toMatchObject({
    destinations: 'hudson',
    disableDestination: false,
    picks: [undefined, 'hudson'],
  })
  expect(choose('operating', 'hudson')).toMatchObject({
    sourceCallout: { message: 'from operating' },
    destinationCallout: undefined,
    picks: [undefined, undefined],
  })
  // Two accounts and no bank: no pair is possible, so both lists are empty.
  expect(choose(undefined, undefined, {}, [all[0]!, all[3]!])).toMatchObject({
    sources: '',
    disableDestination: true,
    picks: [undefined, undefined],
  })
})

// 'gone' matches no endpoint, so that destination is never filled in and the field stays disabled.
// The row with a destination type lists both banks before a source is chosen.
test.each<[TransferFlowFilters, source: string | undefined, expected: object]>([
  [{ sourceId: 'euros' }, undefined, { destinations: '', picks: ['euros', undefined] }],
  [{ sourceGroupKey: 'group euros' }, undefined, { picks: ['euros', undefined] }],
  [{ destinationId: 'eurobank' }, undefined, { sources: '', picks: [undefined, 'eurobank'] }],
  [{ destinationType: 'bank-account' }, undefined, { destinations: 'hudson eurobank' }],
  [{ destinationId: 'gone' }, 'euros', { disableDestination: true, picks: [undefined, undefined] }],
])('an entry point can narrow the choice with %j', (filters, source, expected) => {
  expect(choose(source, undefined, filters)).toMatchObject(expected)
})
