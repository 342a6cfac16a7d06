/*
 * Keeps flag evaluations in user storage, one entry per user, account and mode. Loads, writes and
 * removal share one queue, because a write reads the whole record and stores it again with its
 * entry added. Removal also blocks writing until the next hydrate call, so hydrate at sign-in
 * before writing.
 */
import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'
import { inOrder } from '@/storage/inOrder'

export type FlagEvaluation = { key: string; value: boolean }
export type FeatureFlagV2CacheScope = { userId: string; accountId: string; testMode: boolean }
export type EvaluationsByScope = Map<string, readonly FlagEvaluation[]>

const lifetime = 30 * 24 * 60 * 60 * 1000

const evaluations = z.array(z.object({ key: z.string(), value: z.boolean() }))
const schema = z.record(z.string(), z.object({ storedAt: z.number().nonnegative(), evaluations }))

const storage = createUserStorage('feature_flags_v2_cache', schema)
const queue = inOrder()

// False after a sign-out, so that a late response does not restore the previous user's flags.
let mayWrite = true
const { remove } = storage
// Blocks writes at once, before the removal gets its turn, so that writes already queued are
// dropped too.
storage.remove = () => {
  mayWrite = false
  return queue(remove)
}

export const getFeatureFlagV2CacheKey = ({ userId, accountId, testMode }: FeatureFlagV2CacheScope) =>
  JSON.stringify([userId, accountId, testMode])

/** Reads the cached evaluations, and deletes those older than 30 days or dated in the future. */
export function hydrateFeatureFlagV2Cache(now = Date.now()): Promise<EvaluationsByScope> {
  mayWrite = true
  return queue(async () => {
    const stored = await storage.read({})
    const entries = Object.entries(stored)
    // An entry dated exactly now or exactly 30 days ago is kept.
    const fresh = entries.filter(([, { storedAt }]) => storedAt <= now && now - storedAt <= lifetime)
    // Storage is rewritten only if an entry was dropped.
    if (fresh.length < entries.length) await storage.update(Object.fromEntries(fresh))
    return new Map(fresh.map(([key, entry]) => [key, entry.evaluations]))
  })
}

export async function writeFeatureFlagV2Cache(
  scope: FeatureFlagV2CacheScope,
  answer: readonly FlagEvaluation[],
  storedAt = Date.now(),
): Promise<void> {
  if (!mayWrite) return
  await queue(async () => {
    const stored = await storage.read({})
    // Checked again: a sign-out may have come while this write waited or read.
    if (!mayWrite) return
    // Only key and value are stored, whatever else the objects carry.
    const copies = answer.map(({ key, value }) => ({ key, value }))
    await storage.update({ ...stored, [getFeatureFlagV2CacheKey(scope)]: { storedAt, evaluations: copies } })
  })
}
