import { z } from 'zod'
import { createUserStorage } from '@/storage/createUserStorage'
import type { TypedStorage } from '@/storage/typedStorage'

export const BannerDismissalSchema = z.object({
  bannerKey: z.string(),
  /** Milliseconds since 1970. */
  dismissedAt: z.number(),
})

type BannerDismissal = z.infer<typeof BannerDismissalSchema>

const LIFETIME_MS = 14 * 86_400_000

const opened = new Map<string, TypedStorage<BannerDismissal>>()

/** Storage for the account's last dismissal. One handle per account: writes stay in order only within a handle. */
export function getDismissalStorage(accountToken: string): TypedStorage<BannerDismissal> {
  const known = opened.get(accountToken)
  if (known) return known
  const storage = createUserStorage(`account_status_banner_dismissed:${accountToken}`, BannerDismissalSchema)
  opened.set(accountToken, storage)
  return storage
}

/**
 * Whether this banner was dismissed recently. A record that is expired or of another banner is removed, but only while
 * `isCurrent`: after a late read it may be the record of the banner that shows now.
 */
export async function isBannerDismissed(
  accountToken: string,
  bannerKey: string,
  isCurrent: () => boolean,
): Promise<boolean> {
  const storage = getDismissalStorage(accountToken)
  try {
    const dismissal = await storage.read()
    const isRecent = Date.now() - dismissal.dismissedAt < LIFETIME_MS
    if (dismissal.bannerKey === bannerKey && isRecent) return true
    if (isCurrent()) await storage.remove()
  } catch {
    // No record, or an unreadable one, which the storage has already reported.
  }
  return false
}
