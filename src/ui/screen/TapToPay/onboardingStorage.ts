/*
 * Stores, per account token, that the onboarding was completed and when. Marking and clearing
 * share one cached storage object per token, while the completion check reads nothing.
 */
import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'
import type { TypedStorage } from '@/storage/typedStorage'

/**
 * `completedAt` is optional, so a record without a time still fits the schema.
 */
const schema = z.object({ completed: z.boolean(), completedAt: z.string().optional() })

const storages = new Map<string, TypedStorage<z.infer<typeof schema>>>()

function storageOf(accountToken: string) {
  const known = storages.get(accountToken)
  if (known) return known
  const storage = createUserStorage(`${accountToken}-tap-to-pay-onboarded`, schema)
  storages.set(accountToken, storage)
  return storage
}

export const markOnboardingComplete = (accountToken: string) =>
  storageOf(accountToken).update({ completed: true, completedAt: new Date().toISOString() })

export const clearOnboardingStatus = (accountToken: string) => storageOf(accountToken).remove()

/** Nobody has to go through the onboarding before a payment, whatever is stored. */
export const hasCompletedOnboarding = async (_accountToken: string) => true
