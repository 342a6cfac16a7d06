import { DO_NOT_USE_platformMetrics as platformMetrics } from '@/observability/platformMetrics/DO_NOT_USE_platformMetrics'

import type { MessageDescriptor } from '../types'

/** Counts message lookups and missing translations, both by number and weighted by message length. */
export function countTranslation(key: 'request' | 'miss', descriptor: MessageDescriptor | undefined): void {
  platformMetrics.trackTranslationCount(key)
  platformMetrics.translationCountForMessageLength(key, descriptor?.defaultMessage?.length ?? 0)
}
