import { DO_NOT_USE_platformMetrics as platformMetrics } from '@/observability/platformMetrics/DO_NOT_USE_platformMetrics'

import type { MessageDescriptor } from '../types'

/** How many texts were asked for and how many lacked a translation, also weighted by their length. */
export function countTranslation(key: 'request' | 'miss', descriptor: MessageDescriptor | undefined): void {
  platformMetrics.trackTranslationCount(key)
  platformMetrics.translationCountForMessageLength(key, descriptor?.defaultMessage?.length ?? 0)
}
