// The model of the spend-control editors, over the lists that the card API keeps.
import { getGraphQLErrorCode } from '@wisp/data'

/** A limit on all spending of the card. The intervals are those of `spendingLimitOptions`. */
export type SpendingLimit = { amountInMinorUnits: number; interval: string }

/** Without a rule every category is allowed. */
export type CategoryControls = { rule?: 'allow' | 'block' | undefined; categories: readonly string[] }

type StoredLimit = { amount: number; interval: string; categories?: readonly string[] | null }

/** A card's or a cardholder's authorization controls. */
export type StoredControls = {
  allowedCategories?: readonly string[] | null
  blockedCategories?: readonly string[] | null
  spendingLimits?: readonly StoredLimit[] | null
  spendingLimitsCurrency?: string | null
}

export type SpendControlsSource = { controls?: StoredControls | null; fallbackCurrency: string }

export type SpendControls = {
  currency: string
  value: { spendingLimits: readonly SpendingLimit[]; categoryControls: CategoryControls }
  /** Limits on some categories only. No editor shows them, so each save sends them back as they are. */
  categoryLimits: readonly StoredLimit[]
}

export type NormalizedSpendControls = { ok: true; data: SpendControls } | { ok: false; data?: undefined }

export const isCategoryLimit = ({ categories }: StoredLimit): boolean => Boolean(categories?.length)

export function normalizeSpendControls({
  controls,
  fallbackCurrency,
}: SpendControlsSource): NormalizedSpendControls {
  const allowed = controls?.allowedCategories ?? []
  const blocked = controls?.blockedCategories ?? []
  if (allowed.length && blocked.length) return { ok: false }
  const limits = controls?.spendingLimits ?? []
  return {
    ok: true,
    data: {
      currency: controls?.spendingLimitsCurrency || fallbackCurrency,
      value: {
        spendingLimits: limits
          .filter((limit) => !isCategoryLimit(limit))
          .map(({ amount, interval }) => ({ amountInMinorUnits: amount, interval })),
        categoryControls: normalizeCategoryControls(allowed, blocked),
      },
      categoryLimits: limits.filter(isCategoryLimit),
    },
  }
}

function normalizeCategoryControls(allowed: readonly string[], blocked: readonly string[]): CategoryControls {
  if (allowed.length) return { rule: 'allow', categories: allowed }
  if (blocked.length) return { rule: 'block', categories: blocked }
  return { categories: [] }
}

export type SpendControlsQueryState = {
  /** Undefined until there is a response; null when the response has no record. */
  resource: SpendControlsSource | null | undefined
  loading: boolean
  error?: Error | undefined
}

export type EditErrorCode = 'invalid_category_controls' | 'resource_missing' | 'request_failed'

/** An edit can have data in any status: a refresh may be running, or may have failed. */
export type EditResult =
  | { status: 'loading'; data: SpendControls | undefined }
  | { status: 'ready'; data: SpendControls }
  | { status: 'error'; errorCode: EditErrorCode; data: SpendControls | undefined }

export function deriveEditResult({
  queryState: { resource, loading, error },
  normalizedQuery,
  savedData,
}: {
  queryState: SpendControlsQueryState
  normalizedQuery?: NormalizedSpendControls | undefined
  /** What the last save returned, until the query delivers anew. */
  savedData?: SpendControls | undefined
}): EditResult {
  const data = savedData ?? normalizedQuery?.data
  const failed = (errorCode: EditErrorCode): EditResult => ({ status: 'error', errorCode, data })
  if (normalizedQuery?.ok === false) return failed('invalid_category_controls')
  if (error) {
    const isMissing = getGraphQLErrorCode(error) === 'resource_missing'
    return failed(isMissing ? 'resource_missing' : 'request_failed')
  }
  if (resource === null && !loading) return failed('resource_missing')
  if (loading) return { status: 'loading', data }
  return data ? { status: 'ready', data } : failed('resource_missing')
}

/** A missing field leaves that control as it is. An empty list of limits removes them all. */
export type SpendControlsUpdate = {
  spendingLimits?: readonly SpendingLimit[] | undefined
  categoryControls?: CategoryControls | undefined
}

const isSpendLimitValid = ({ amountInMinorUnits }: SpendingLimit) =>
  Number.isInteger(amountInMinorUnits) && amountInMinorUnits > 0

const hasDuplicates = (values: readonly string[]) => new Set(values).size < values.length

/** A stored limit that the update repeats unchanged may be 0, a new one may not. */
export function isSpendControlsUpdateValid(
  { spendingLimits, categoryControls }: SpendControlsUpdate,
  storedLimits: readonly SpendingLimit[] = [],
): boolean {
  if (!spendingLimits && !categoryControls) return false
  const isRepeated = (limit: SpendingLimit) => limit.amountInMinorUnits === 0 && storedLimits.includes(limit)
  if (spendingLimits?.some((limit) => !isSpendLimitValid(limit) && !isRepeated(limit))) return false
  if (spendingLimits && hasDuplicates(spendingLimits.map(({ interval }) => interval))) return false
  return !categoryControls || !hasDuplicates(categoryControls.categories)
}

/** Whether the controls already are what the update asks for. */
export function isUpdateApplied(
  { value }: SpendControls,
  { spendingLimits, categoryControls }: SpendControlsUpdate,
): boolean {
  const describe = ({ interval, amountInMinorUnits }: SpendingLimit) => `${interval} ${amountInMinorUnits}`
  const hasLimits =
    !spendingLimits || isSameSet(value.spendingLimits.map(describe), spendingLimits.map(describe))
  const { rule, categories } = value.categoryControls
  const hasCategories =
    !categoryControls ||
    (rule === categoryControls.rule && isSameSet(categories, categoryControls.categories))
  return hasLimits && hasCategories
}

const isSameSet = (some: readonly string[], others: readonly string[]) =>
  some.length === others.length && some.every((value) => others.includes(value))

/** The request's `spending_controls`. The server keeps a list whose field is missing, and clears it on empty text. */
export type SpendingControlsBody = {
  spending_limits?: StoredLimit[] | ''
  allowed_categories?: string[] | ''
  blocked_categories?: string[] | ''
}

export const serializeSpendControlsUpdate = ({
  update: { spendingLimits, categoryControls },
  currentCategoryControls,
  categoryLimits = [],
}: {
  update: SpendControlsUpdate
  currentCategoryControls: CategoryControls
  categoryLimits?: readonly StoredLimit[]
}): SpendingControlsBody => ({
  ...(spendingLimits && { spending_limits: serializeLimits(spendingLimits, categoryLimits) }),
  ...(categoryControls && serializeCategories(categoryControls, currentCategoryControls.rule)),
})

function serializeLimits(
  spendingLimits: readonly SpendingLimit[],
  categoryLimits: readonly StoredLimit[],
): StoredLimit[] | '' {
  const limits = [
    ...spendingLimits.map(({ amountInMinorUnits, interval }) => ({ amount: amountInMinorUnits, interval })),
    ...categoryLimits.map(({ amount, interval, categories }) => ({
      amount,
      interval,
      categories: categories ?? [],
    })),
  ]
  return limits.length ? limits : ''
}

const fieldByRule = { allow: 'allowed_categories', block: 'blocked_categories' } as const

/** The server refuses a card with both lists, so the list of a former rule is cleared in the same request. */
const serializeCategories = (
  { rule, categories }: CategoryControls,
  currentRule: CategoryControls['rule'],
): SpendingControlsBody => ({
  ...(rule && { [fieldByRule[rule]]: [...categories] }),
  ...(currentRule && currentRule !== rule && { [fieldByRule[currentRule]]: '' }),
})
