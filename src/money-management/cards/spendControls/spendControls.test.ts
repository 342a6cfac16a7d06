/*
 * Exercises the spend-control model and the category selection as plain functions, without
 * rendering or requests. The cases follow an edit: stored controls are normalized, a query state
 * becomes an edit result, an update is validated and serialized into a request body, and a
 * category selection becomes controls and is read back. `food` and `limit` serve several tests, so
 * changing them shifts several expectations.
 */
import { getCategoryControlsFromSelection, getSelectedCategories } from './categorySelection'
import {
  type CategoryControls,
  deriveEditResult,
  isSpendControlsUpdateValid,
  normalizeSpendControls,
  serializeSpendControlsUpdate,
  type SpendControlsUpdate,
} from './spendControls'

const food = { amount: 2000, interval: 'daily', categories: ['bakeries'] }

// `food` names a category, so it lands in `categoryLimits` in its stored shape, while the limit of
// 100 names none and takes the editor's shape.
test('limits on some categories are kept apart, and the card’s currency stands in for theirs', () => {
  const controls = { spendingLimits: [food, { amount: 100, interval: 'daily' }], blockedCategories: ['x'] }
  expect(normalizeSpendControls({ controls, fallbackCurrency: 'gbp' }).data).toEqual({
    currency: 'gbp',
    value: {
      spendingLimits: [{ amountInMinorUnits: 100, interval: 'daily' }],
      categoryControls: { rule: 'block', categories: ['x'] },
    },
    categoryLimits: [food],
  })
})

const source = { fallbackCurrency: 'usd' }
const good = normalizeSpendControls(source)
const both = normalizeSpendControls({
  ...source,
  controls: { allowedCategories: ['a'], blockedCategories: ['b'] },
})
const missing = Object.assign(new Error('Gone'), {
  graphQLErrors: [{ message: 'Gone', extensions: { error: { code: 'resource_missing' } } }],
})

// The order of the checks decides these rows: conflicting lists win over loading, and an error
// wins over data that is already there. A null resource counts as missing only once loading has
// ended.
test.each([
  [{ resource: source, loading: true }, both, 'invalid_category_controls'],
  [{ resource: source, loading: false, error: missing }, good, 'resource_missing'],
  [{ resource: source, loading: false, error: new Error() }, good, 'request_failed'],
  [{ resource: null, loading: false }, undefined, 'resource_missing'],
  [{ resource: null, loading: true }, undefined, 'loading'],
  [{ resource: source, loading: true }, good, 'loading'],
  [{ resource: source, loading: false }, good, 'ready'],
  [{ resource: undefined, loading: false }, undefined, 'resource_missing'],
] as const)('%j is %3$s', (queryState, normalizedQuery, expected) => {
  const result = deriveEditResult({ queryState, normalizedQuery })
  expect('errorCode' in result ? result.errorCode : result.status).toBe(expected)
  expect(result.data).toBe(normalizedQuery?.data)
})

/**
 * The default interval makes `limit(1), limit(2)` two daily limits, which are refused as
 * duplicates.
 */
const limit = (amountInMinorUnits: number, interval = 'daily') => ({ amountInMinorUnits, interval })

test.each<[SpendControlsUpdate, boolean]>([
  [{}, false],
  [{ spendingLimits: [] }, true],
  [{ spendingLimits: [limit(0)] }, false],
  [{ spendingLimits: [limit(10.5)] }, false],
  [{ spendingLimits: [limit(1), limit(2, 'weekly')] }, true],
  [{ spendingLimits: [limit(1), limit(2)] }, false],
  [{ categoryControls: { rule: 'allow', categories: ['x', 'x'] } }, false],
])('the update %j is valid: %s', (update, expected) => {
  expect(isSpendControlsUpdateValid(update)).toBe(expected)
})

test('a stored limit of 0 does not prevent another change', () => {
  // A stored limit is matched by identity, so `stored[0]` itself has to be passed; an equal copy
  // would be refused. NaN fails even when repeated, since only 0 is excused.
  const stored = [limit(0, 'weekly'), limit(Number.NaN, 'monthly')] as const
  expect(isSpendControlsUpdateValid({ spendingLimits: [stored[0], limit(1)] }, stored)).toBe(true)
  expect(isSpendControlsUpdateValid({ spendingLimits: [stored[1], limit(1)] }, stored)).toBe(false)
})

// `food` follows the edited limits in each list sent, so saving general limits does not drop it.
// The list of a former rule is cleared with empty text; with no rule before or after, nothing is
// sent.
test.each<[SpendControlsUpdate, CategoryControls['rule'], object]>([
  [{ spendingLimits: [limit(5)] }, undefined, { spending_limits: [{ amount: 5, interval: 'daily' }, food] }],
  [{ spendingLimits: [] }, undefined, { spending_limits: [food] }],
  [{ categoryControls: { categories: [] } }, undefined, {}],
  [{ categoryControls: { categories: [] } }, 'block', { blocked_categories: '' }],
  [{ categoryControls: { rule: 'block', categories: ['a'] } }, 'block', { blocked_categories: ['a'] }],
  [
    { categoryControls: { rule: 'allow', categories: ['a'] } },
    'block',
    { allowed_categories: ['a'], blocked_categories: '' },
  ],
])('%j over the rule %s sends %j', (update, rule, expected) => {
  const currentCategoryControls = { rule, categories: [] }
  expect(serializeSpendControlsUpdate({ update, currentCategoryControls, categoryLimits: [food] })).toEqual(
    expected,
  )
})

test('removing the last limit of any kind clears the list', () => {
  const update = { spendingLimits: [] }
  expect(serializeSpendControlsUpdate({ update, currentCategoryControls: { categories: [] } })).toEqual({
    spending_limits: '',
  })
})

/**
 * Saved lists follow this order, not that of the selection: `ca` gives `a`, then `c`.
 */
const allCategories = ['a', 'b', 'c']

test.each<[CategoryControls, string, 'allow' | 'block', CategoryControls | undefined]>([
  [{ categories: [] }, 'ac', 'block', { rule: 'block', categories: ['b'] }],
  [{ rule: 'allow', categories: ['a'] }, 'ca', 'allow', { rule: 'allow', categories: ['a', 'c'] }],
  [{ rule: 'allow', categories: ['a'] }, 'abc', 'allow', { categories: [] }],
  [{ rule: 'block', categories: ['a'] }, '', 'block', undefined],
  // "x" is not known to the app.
  [{ rule: 'block', categories: ['a', 'x'] }, 'abc', 'block', { rule: 'block', categories: ['x'] }],
  [{ rule: 'block', categories: ['x'] }, 'ab', 'block', { rule: 'block', categories: ['c', 'x'] }],
  [{ rule: 'block', categories: ['x'] }, 'a', 'allow', { rule: 'allow', categories: ['a'] }],
  [{ rule: 'allow', categories: ['a', 'x'] }, 'ab', 'allow', { rule: 'allow', categories: ['a', 'b', 'x'] }],
])(
  'from %j, the selection "%s" under the rule %s saves %j',
  (storedControls, letters, categoryRule, expected) => {
    // A string iterates by character, so `ac` becomes the set of `a` and `c`, and empty text an
    // empty set.
    const selectedCategories = new Set(letters)
    expect(
      getCategoryControlsFromSelection({ selectedCategories, allCategories, categoryRule, storedControls }),
    ).toEqual(expected)
    // Reading the saved controls back must give the same selection. "x" stays out of it, being
    // absent from `allCategories`. Where nothing is saved, both sides are undefined.
    expect(expected && getSelectedCategories({ categoryControls: expected, allCategories })).toEqual(
      expected && selectedCategories,
    )
  },
)
