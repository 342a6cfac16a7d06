/*
 * Remembers across launches how a migration ended, and answers from that whether it should run.
 * Each guard has its own record in device storage, while a latch in the secure store backs up a
 * permanent skip in case the record cannot be written. A caller asks shouldMigrate first, then
 * reports the outcome with recordAttempt, markComplete or markPermanentSkip. The latch is
 * consulted before the record, and both carry the policy version that was current when they were
 * written.
 */
import { nativeBuildVersion } from 'expo-application'
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import {
  getMigrationErrorKind,
  type MigrationErrorCategory,
  migrationErrorCategorySchema,
} from '@/storage/migration/migrationErrors'
import { deleteStorageItem, getStorageState, writeStorageItem } from '@/storage/secureItems'

/** Increment to retry permanently skipped migrations. Completed ones stay completed. */
export const MIGRATION_POLICY_VERSION = 1

// One latch for all guards: a device that cannot store one guard's record cannot store the others' either.
const latchKey = 'migration_permanent_skip_latch_v1'

const count = z.number().int().nonnegative()

const stateSchema = z.object({
  buildVersion: z.string(),
  policyVersion: count,
  status: z.enum(['in_progress', 'completed', 'skipped_permanent']),
  reason: migrationErrorCategorySchema.optional(),
  attempts: count,
})

export type MigrationState = z.infer<typeof stateSchema>

/**
 * Unlike the record, a latch must have a reason. The kind is only logged by shouldMigrate: both
 * kinds stop a migration alike.
 */
const latchSchema = z.object({
  policyVersion: count,
  reason: migrationErrorCategorySchema,
  kind: z.enum(['migration_failed', 'completed_unrecorded']),
})

export type MigrationSkipLatch = z.infer<typeof latchSchema>

/** Decides whether a migration runs on this launch, and persists its outcome across launches. */
export type BuildMigrationGuard = ReturnType<typeof createBuildMigrationGuard>

/**
 * The storage key separates the records of different guards. The latch has one fixed key, so
 * writing or clearing it through one guard acts on the others too.
 */
export function createBuildMigrationGuard(storageKey: string) {
  // The legacy format was a plain string: the build version that completed the migration.
  const storage = createDeviceStorage(storageKey, z.union([stateSchema, z.string()]))

  // A record that cannot be read or fails the schema counts as none. The migration then runs
  // again, so it must tolerate finding its own earlier results.
  async function readState(): Promise<MigrationState | null> {
    try {
      return normalizeState(await storage.read())
    } catch {
      return null
    }
  }

  const writeState = (state: Pick<MigrationState, 'status' | 'reason' | 'attempts'>) =>
    storage.update({ ...state, buildVersion: getBuildVersion(), policyVersion: MIGRATION_POLICY_VERSION })

  return {
    storageKey,

    async shouldMigrate(): Promise<boolean> {
      const latch = await readLatch()
      // Only a latch of the current policy stops the run here. With policy 1, a latch of version 0
      // is passed over and the record decides.
      if (latch?.policyVersion === MIGRATION_POLICY_VERSION) {
        AppLogger.log(
          `[Migration] Permanent-skip latch present (policyVersion=${latch.policyVersion}, reason=${latch.reason}, kind=${latch.kind})`,
        )
        return false
      }
      const state = await readState()
      if (state?.status === 'skipped_permanent') return state.policyVersion !== MIGRATION_POLICY_VERSION
      // A completed record counts whatever its policy version. One still in progress comes from a
      // run that reached no final outcome, so the migration runs again.
      if (state?.status !== 'completed') return true
      AppLogger.log(`[Migration] Already migrated ${storageKey} (build ${state.buildVersion})`)
      return false
    },

    async markComplete(): Promise<void> {
      const state = await readState()
      // The record comes first: if this write rejects, the latch is left as it was. The attempts
      // so far are kept.
      await writeState({ status: 'completed', attempts: state?.attempts ?? 0 })
      await clearLatch()
    },

    async markPermanentSkip(reason: MigrationErrorCategory): Promise<void> {
      // Written before the record and not caught, so a failure here rejects the call. Once it
      // succeeds, the skip holds even if the record write below fails.
      await writeLatch(reason, 'migration_failed')
      const state = await readState()
      try {
        await writeState({ status: 'skipped_permanent', reason, attempts: state?.attempts ?? 0 })
      } catch (error) {
        AppLogger.warn('[Migration] Best-effort write of the permanent skip failed; the latch is durable', {
          error_kind: getMigrationErrorKind(error),
        })
      }
    },

    /** Returns the number of failed runs so far, including this one. */
    async recordAttempt(): Promise<number> {
      const state = await readState()
      const isNewPolicy =
        state?.status === 'skipped_permanent' && state.policyVersion < MIGRATION_POLICY_VERSION
      // A skip under an older policy starts the count afresh: 2 attempts under policy 0 become 1.
      // In other cases one is added, so 2 become 3, and no record gives 1.
      const attempts = isNewPolicy ? 1 : (state?.attempts ?? 0) + 1
      await writeState({ status: 'in_progress', reason: state?.reason, attempts })
      return attempts
    },

    readLatch,
    writeLatch,
    clearLatch,
  }
}

const getBuildVersion = () => nativeBuildVersion ?? ''

/**
 * A legacy '7' becomes a completed record of build 7. Its policy version 0 does no harm, since
 * completed records are not compared by policy.
 */
const normalizeState = (stored: MigrationState | string): MigrationState =>
  typeof stored === 'string'
    ? { buildVersion: stored, policyVersion: 0, status: 'completed', attempts: 0 }
    : stored

async function readLatch(): Promise<MigrationSkipLatch | null> {
  let text: string | null
  try {
    text = await getStorageState(latchKey)
  } catch (error) {
    AppLogger.warn('[Migration] Latch read failed; falling through to the stored record', {
      error_kind: getMigrationErrorKind(error),
    })
    return null
  }
  if (!text) return null
  try {
    // JSON of the wrong shape gives null without a warning. Only text that is not JSON throws and
    // is logged below.
    return latchSchema.safeParse(JSON.parse(text)).data ?? null
  } catch (error) {
    AppLogger.warn('[Migration] Latch JSON parse failed', { error_kind: getMigrationErrorKind(error) })
    return null
  }
}

/**
 * Does not catch a failed write, unlike clearLatch, because markPermanentSkip relies on the latch
 * being stored when this resolves.
 */
const writeLatch = (reason: MigrationErrorCategory, kind: MigrationSkipLatch['kind']): Promise<void> =>
  writeStorageItem(latchKey, JSON.stringify({ policyVersion: MIGRATION_POLICY_VERSION, reason, kind }))

async function clearLatch(): Promise<void> {
  try {
    await deleteStorageItem(latchKey)
  } catch (error) {
    AppLogger.warn('[Migration] Latch clear failed; benign — stale latch is tolerated', {
      error_kind: getMigrationErrorKind(error),
    })
  }
}
