import type { Exchange } from './network'

type Damage = (value: unknown, field: string) => unknown

const damages: Damage[] = [
  () => null,
  (value) => (typeof value === 'string' ? 7 : typeof value === 'object' ? 'text' : 'seven'),
  (value, field) => (isWord(value, field) ? 'brand_new_word' : value),
]

/** The app cannot open without these. */
const ofTheFrame =
  /^\/(0|login)\b|tillbook\/(account|mobile)|current_user_retrieve|GetPermissions|FeatureFlags/

/** Without these a record would be another one, or the app would ask for the same page for ever. */
const identity = /^(id|object|__typename|has_more|url|\w*cursor|next_page|hasNextPage)$/i

/** A status, a kind or another word that stands for a choice. */
const isWord = (value: unknown, field: string) =>
  typeof value === 'string' &&
  /^[a-z]+(_[a-z]+)*$/.test(value) &&
  !/name|currency|email|country|description|locale|text|title/i.test(field)

/**
 * Damages the first three records of every list, each in another way, and leaves the rest whole. An answer without a
 * list gets new words only: without its fields there would be nothing to show.
 */
export function damageAnswer({ url, body }: Exchange): string {
  if (ofTheFrame.test(url.pathname + url.search) || !body.startsWith('{')) return body
  const answer: unknown = JSON.parse(body)
  const withDamagedRows = changeLists(answer)
  return JSON.stringify(withDamagedRows === answer ? spoil(answer, damages[2]!) : withDamagedRows)
}

/** Returns the value itself if it holds no list of records. */
function changeLists(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) {
    if (typeof value[0] !== 'object' || value[0] === null) return value
    return value.map((record, index) => (damages[index] ? spoil(record, damages[index]) : record))
  }
  const entries = Object.entries(value).map(([field, inner]) => [field, changeLists(inner)] as const)
  return entries.some(([field, inner]) => inner !== value[field as keyof typeof value])
    ? Object.fromEntries(entries)
    : value
}

function spoil(value: unknown, damage: Damage): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) return value.map((item) => spoil(item, damage))
  return Object.fromEntries(
    Object.entries(value).map(([field, inner]) => {
      const changed = identity.test(field) ? inner : damage(inner, field)
      return [field, changed === inner ? spoil(inner, damage) : changed]
    }),
  )
}
