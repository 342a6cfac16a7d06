/*
 * Colours an invoice's badge by its status; one that isn't listed, such as "draft", is neutral.
 */
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { lookUp } from '../lookUp'

const types: Readonly<Record<string, BadgeSpec['type']>> = {
  open: 'info',
  paid: 'positive',
  uncollectible: 'negative',
}

export const getInvoiceDisplayStatusBadgeType = (status: string): BadgeSpec['type'] =>
  lookUp(types, status) ?? 'neutral'
