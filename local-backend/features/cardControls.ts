/*
 * Checks an update of spending controls and merges it with the present ones. The result is a new
 * object and the old one is left alone, so an update that throws changes nothing.
 */
import type { OpenapiCardoraSpendingControlsUpdateInput as Update } from '@contracts/v1.generated'
import { invalidParameter } from '../api/errors'
import { merchantCategories } from '../ledger/cardMerchants'
import type { CardControls, CardLimit } from '../ledger/cards'

const intervals = ['per_authorization', 'daily', 'weekly', 'monthly', 'yearly', 'all_time']

/** A missing list stays as it is, and empty text clears it. Throws for controls that contradict themselves. */
export function changeControls(controls: CardControls, update: Update): CardControls {
  const changed = {
    limits: readList(update.spending_limits, toLimit) ?? controls.limits,
    allowed: readList(update.allowed_categories, toCategory) ?? controls.allowed,
    blocked: readList(update.blocked_categories, toCategory) ?? controls.blocked,
  }
  // The merged result is checked, not just the update. Blocking a category while allowed ones are
  // stored fails, unless the same update clears the allowed list.
  if (changed.allowed.length > 0 && changed.blocked.length > 0) {
    throw invalidParameter('Categories can be either allowed or blocked, not both.')
  }
  // Sorting makes the order of categories irrelevant: a monthly limit on b and a has the same key
  // as one on a and b. The copy from toSorted leaves the stored order as it was.
  const keys = changed.limits.map(({ interval, categories }) => [interval, ...categories.toSorted()].join())
  if (new Set(keys).size < keys.length) {
    throw invalidParameter('There can be only one spending limit for each interval and set of categories.')
  }
  return changed
}

function readList<Item>(value: unknown, read: (item: unknown) => Item): Item[] | undefined {
  if (value === undefined || value === null) return undefined
  if (value === '') return []
  if (!Array.isArray(value)) throw invalidParameter('Spending controls are lists.')
  return value.map(read)
}

/**
 * Object.hasOwn keeps inherited names such as toString from passing as categories.
 */
function toCategory(value: unknown): string {
  if (typeof value === 'string' && Object.hasOwn(merchantCategories, value)) return value
  throw invalidParameter(`Invalid merchant category: ${String(value)}`)
}

function toLimit(value: unknown): CardLimit {
  // A null item becomes an empty object, so it fails the amount check below with a proper message.
  const { amount, interval, categories } = (value ?? {}) as Partial<Record<keyof CardLimit, unknown>>
  // Text such as '500' is refused too, because isSafeInteger accepts numbers only.
  if (!Number.isSafeInteger(amount) || Number(amount) <= 0) {
    throw invalidParameter('A spending limit must be a whole number of minor units above 0.')
  }
  if (typeof interval !== 'string' || !intervals.includes(interval)) {
    throw invalidParameter(`Invalid interval: ${String(interval)}`)
  }
  return { amount: Number(amount), interval, categories: readList(categories, toCategory) ?? [] }
}
