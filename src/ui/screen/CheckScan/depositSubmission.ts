import { useSyncExternalStore } from 'react'
import { createRunSubmissions } from '@/money-management/submission/Submission'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import type { confirmPaymentIntentMutation } from '@/ui/records/payment/queries/useConfirmPaymentIntentMutation'
import type { createPaymentIntentMutation } from '@/ui/records/payment/queries/useCreatePaymentIntentMutation'
import type { V1VariablesOf } from '@wisp/data/v1/v1Types'
import type { attachInvoicePaymentMutation } from './useAttachInvoicePaymentMutation'

type InputOf<Document> = NonNullable<V1VariablesOf<Document> extends { input?: infer Input } ? Input : never>

/** One of the requests that pay a check in, each of which must take effect once. */
export type DepositRequest = { checkId: string; idempotencyKey?: string } & (
  | { kind: 'create'; input: InputOf<typeof createPaymentIntentMutation>; invoiceId?: string }
  | { kind: 'attach'; input: InputOf<typeof attachInvoicePaymentMutation> }
  | { kind: 'confirm'; input: InputOf<typeof confirmPaymentIntentMutation> }
)

const payWith = (checkId: string) => ({
  payment_method_data: { type: 'check_scan', check_scan: { token: checkId } },
})

const confirm = (checkId: string, intent: string): DepositRequest => ({
  kind: 'confirm',
  checkId,
  input: { intent, ...payWith(checkId) },
})

/** How the check is paid in: through its invoice's own payment, or else through a new one. */
export function getFirstRequest(checkId: string): DepositRequest {
  const { amount = 0, currency, description, selectedCustomer, invoiceContext } = checkScanStore.getState()
  const payment = {
    amount,
    currency,
    capture_method: 'automatic',
    payment_method_types: ['check_scan'],
    description: description || undefined,
  }
  if (!invoiceContext) {
    const input = { ...payment, customer: selectedCustomer?.id, confirm: true, ...payWith(checkId) }
    return { kind: 'create', checkId, input }
  }
  const { id: invoiceId, paymentIntentId, amountRemaining, customerId } = invoiceContext
  if (paymentIntentId && amount === amountRemaining) return confirm(checkId, paymentIntentId)
  return { kind: 'create', checkId, invoiceId, input: { ...payment, customer: customerId } }
}

/** What follows once a request has succeeded; undefined when the check is paid in. */
export function getNextRequest(done: DepositRequest, paymentIntentId: string): DepositRequest | undefined {
  const { checkId } = done
  if (done.kind === 'attach') return confirm(checkId, done.input.payment_intent)
  if (done.kind === 'confirm' || !done.invoiceId) return undefined
  return { kind: 'attach', checkId, input: { invoice: done.invoiceId, payment_intent: paymentIntentId } }
}

/** The submission of a run of the flow. It resolves with the id of what the request created or changed. */
export const getDepositSubmission = createRunSubmissions<string, DepositRequest>()

/** Whether the run's check may have been deposited, and only a repetition can tell. */
export function useIsDepositUnsettled(): boolean {
  const { subscribe, getState } = getDepositSubmission(checkScanStore.useFlowId())
  return useSyncExternalStore(subscribe, getState).status === 'unknown'
}
