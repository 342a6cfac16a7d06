/*
 * Works out a payment record's status by testing its amounts in a fixed order, where the first
 * match wins. Missing stages count as zero.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { PaymentRecord } from '../queries/paymentTypes'
import type { PaymentStatus } from './paymentStatusMessages'

/** A payment record has no status field, only an amount per stage. The furthest stage determines the status. */
export function getPaymentRecordStatus(record: PaymentRecord): PaymentStatus {
  const requested = record.amountRequested?.value ?? 0
  const amount = record.amount ? record.amount.value : requested
  const refunded = record.amountRefunded?.value ?? 0
  const canceled = record.amountCanceled?.value ?? 0
  const failed = record.amountFailed?.value ?? 0
  const guaranteed = record.amountGuaranteed?.value ?? 0
  const authorized = record.amountAuthorized?.value ?? 0
  if ((record.amountDisputed?.value ?? 0) > 0) return 'lost'
  // Compared with the guaranteed amount, not the requested one: 200 back out of 500 is partial,
  // 500 is full.
  if (refunded > 0) return refunded >= guaranteed ? 'refunded' : 'partially_refunded'
  // A partial cancellation, say 300 of 1000, falls through to the later rules. The check above
  // zero keeps an empty record from matching as 0 >= 0.
  if (canceled > 0 && canceled >= amount) return 'canceled'
  if (failed > 0 && failed >= amount) return 'failed'
  if (guaranteed > 0 && amount > guaranteed) return 'partially_captured'
  if (authorized > 0 && guaranteed === 0) return 'pending'
  if (amount > 0 && guaranteed === 0) return 'uncaptured'
  if (guaranteed > 0) return 'succeeded'
  AppLogger.warn('Unable to compute status for PaymentRecord with id ', record.id)
  return 'succeeded'
}
