/*
 * Stores one reader location per account and mode, checked against a schema. The three exported
 * functions go through storageOf, so reading, storing and clearing with the same arguments reach
 * the same storage object.
 */
import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'
import type { TypedStorage } from '@/storage/typedStorage'

/**
 * Accepts null and a missing value alike, since address parts other than the country may be
 * absent.
 */
const text = z.string().nullish()

const StoredLocationSchema = z.object({
  id: z.string(),
  displayName: z.string(),
  address: z.object({
    city: text,
    line1: text,
    line2: text,
    postalCode: text,
    state: text,
    country: z.string(),
  }),
})

/** The place where this phone reads cards, remembered for each account and mode. */
export type StoredLocation = z.infer<typeof StoredLocationSchema>

/**
 * Keeps one storage object per key for as long as the module is loaded.
 */
const storages = new Map<string, TypedStorage<StoredLocation>>()

function storageOf(accountToken: string, testMode: boolean) {
  // Account "acct_1" in live mode gives "acct_1-tap-to-pay-location-live". Changing this form
  // would leave locations that are already stored out of reach.
  const key = `${accountToken}-tap-to-pay-location-${testMode ? 'test' : 'live'}`
  const known = storages.get(key)
  if (known) return known
  const storage = createUserStorage(key, StoredLocationSchema)
  storages.set(key, storage)
  return storage
}

/** Null when nothing is stored, and when it cannot be read. */
export const getStoredLocation = (accountToken: string, testMode: boolean): Promise<StoredLocation | null> =>
  storageOf(accountToken, testMode).read(null)

export const storeLocation = (accountToken: string, testMode: boolean, location: StoredLocation) =>
  storageOf(accountToken, testMode).update(location)

export const clearStoredLocation = (accountToken: string, testMode: boolean) =>
  storageOf(accountToken, testMode).remove()
