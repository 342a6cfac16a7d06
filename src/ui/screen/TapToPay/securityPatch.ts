import { deviceFacts } from '@/platform/deviceFacts'

const dayMs = 24 * 60 * 60 * 1000

/** A reader accepts a phone for 13 months after the month of its security patch. */
const acceptedMonths = 13

/** Whole days until the phone's security patch is too old, negative once it is. Null when that is unknown. */
export function getAndroidSecurityPatchDaysLeft(
  patch = deviceFacts.securityPatch,
  now = new Date(),
): number | null {
  const [year = NaN, month = NaN] = (patch ?? '').split('-').map((part) => parseInt(part, 10))
  const deadline = Date.UTC(year, month - 1 + acceptedMonths)
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate())
  return Number.isNaN(deadline) ? null : Math.floor((deadline - today) / dayMs)
}
