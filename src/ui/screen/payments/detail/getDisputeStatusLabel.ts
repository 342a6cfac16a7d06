/*
 * Translates a dispute's status. An unknown one is logged as an error and shown as it came, so the
 * label isn't lost.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { IntlObject } from '@wisp/intl'
import { lookUp } from '../lookUp'
import { disputeStatusMessages } from './paymentMessages'

export function getDisputeStatusLabel(intl: IntlObject, status: string): string {
  const label = lookUp(disputeStatusMessages, status)
  if (label) return intl.formatMessage(label)
  AppLogger.error(`Unknown dispute status: ${status}`)
  return status
}
