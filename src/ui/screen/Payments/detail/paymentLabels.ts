/*
 * Maps raw status, fee and brand identifiers to the labels and badge types that payment details
 * show. The lookups share one pattern: a table entry wins, and an unlisted value gets a fallback
 * instead of throwing.
 */
import { formatBrandName } from '@/intl/displayFormatters'
import { AppLogger } from '@/observability/AppLogger'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject } from '@wisp/intl'
import { disputeStatusMessages, feeTypeMessages } from './paymentMessages'

export function getDisputeStatusLabel(intl: IntlObject, status: string): string {
  const label = lookUp(disputeStatusMessages, status)
  if (label) return intl.formatMessage(label)
  // An unlisted status is logged and then shown raw, so 'escalated' appears as 'escalated'.
  AppLogger.error(`Unknown dispute status: ${status}`)
  return status
}

export const getFeeTypeMessage = (type: string | null) => lookUp(feeTypeMessages, type) ?? null

/**
 * Statuses left out, such as 'draft' or 'void', get the neutral badge.
 */
const types: Readonly<Record<string, BadgeSpec['type']>> = {
  open: 'info',
  paid: 'positive',
  uncollectible: 'negative',
}

export const getInvoiceDisplayStatusBadgeType = (status: string): BadgeSpec['type'] =>
  lookUp(types, status) ?? 'neutral'

const names = { amex: 'American Express', diners: 'Diners Club', jcb: 'JCB', unionpay: 'UnionPay' }

/** A card brand's official spelling. */
export const getProperCardName = (brand: string): string => lookUp(names, brand) ?? formatBrandName(brand)
