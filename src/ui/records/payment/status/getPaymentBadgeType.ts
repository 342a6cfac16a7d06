/*
 * Turns a payment status into a badge type through a fixed table. Statuses that the table does not
 * list, such as pending or refunded, come out neutral.
 */
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { lookUp } from '@/utils/lookUp'

const types: Readonly<Record<string, BadgeSpec['type']>> = {
  succeeded: 'positive',
  failed: 'negative',
  blocked: 'negative',
  canceled: 'negative',
  rerouted: 'negative',
  early_fraud_warning: 'warning',
  disputed: 'warning',
  refund_needs_response: 'warning',
  refund_debit_requires_action: 'warning',
}

/** Uses the server's raw status, before aliases are applied. */
export const getPaymentBadgeType = (status: string | null | undefined): BadgeSpec['type'] =>
  lookUp(types, status) ?? 'neutral'
