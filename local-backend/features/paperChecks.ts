/*
 * Takes in photographed paper checks, simulates their verification and lets a payment claim one.
 * Checks are kept per ledger, and a check moves from processing to its outcome by being read, not
 * by time passing. The outcome is fixed at creation, where a business may have one prepared for
 * its next check. Depositing looks up the same stored check, ties it to a payment and returns a
 * payment method made from it.
 */
import type { OpenapiUsPaperChecksUsPaperCheck } from '@contracts/v1.generated'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { requireRight } from '../auth/rights'
import type { PaymentMethod } from '../ledger/customers'
import type { Payment } from '../ledger/entries'
import { type Ledger, newId, stateOf } from '../ledger/ledger'
import type { Business } from '../seed/business'
import { isUploadedFile } from './files'

export type CheckOutcome = 'verified' | 'halted' | 'failed' | 'processing'

type PaperCheck = {
  id: string
  amount: number
  currency: string
  outcome: CheckOutcome
  reads: number
  paymentId: string | null
}

/**
 * The count goes up before the record is built, so the first two reads say "processing" and the
 * third shows the outcome. The reply to the creation counts as no read.
 */
const readsUntilFinal = 3
/**
 * In cents, and inclusive: exactly 25,000.00 is accepted.
 */
const transactionLimit = 25_000_00

const checksOf = (ledger: Ledger) => stateOf(ledger, 'paperChecks', () => new Map<string, PaperCheck>())

/**
 * Weak keys let an unused outcome go together with its business object.
 */
const nextOutcomes = new WeakMap<Business, CheckOutcome>()

/** How the business's next check ends, in place of "verified". "processing": never. */
export const setNextCheckOutcome = (business: Business, outcome: CheckOutcome) =>
  void nextOutcomes.set(business, outcome)

export const paperChecks: Feature = {
  rest: [
    post('/v1/us_paper_checks', (input, caller) => {
      requireRight(caller, 'payment_intent_write')
      const { business, ledger } = caller
      const { amount, currency } = input
      if (currency !== 'usd') throw invalidParameter('A check drawn on a US bank is in dollars.')
      if (!Number.isInteger(amount) || amount < 50) {
        throw refusal('amount_too_small', 'The amount is too small: the smallest is 0.50.')
      }
      if (amount > transactionLimit) {
        throw refusal('charge_exceeds_transaction_limit', 'A check may be worth at most $25,000.00.')
      }
      if (![input.front_image, input.back_image].every(isUploadedFile)) throw missing('file')
      // Taken and deleted after all the checks above, so a refused request doesn't use up the
      // prepared outcome. The check after this one is "verified" again unless another outcome is
      // set.
      const outcome = nextOutcomes.get(business) ?? 'verified'
      nextOutcomes.delete(business)
      const check: PaperCheck = { id: newId('uspc'), amount, currency, outcome, reads: 0, paymentId: null }
      checksOf(ledger).set(check.id, check)
      return checkRecord(check)
    }),
    get('/v1/us_paper_checks/:id', ({ id }, { ledger }) => {
      const check = checksOf(ledger).get(id)
      if (!check) throw missing('paper check')
      check.reads++
      return checkRecord(check)
    }),
  ],
}

const checkRecord = ({ id, amount, currency, outcome, reads }: PaperCheck) =>
  ({
    __typename: 'OpenapiUsPaperChecksUsPaperCheck',
    id,
    object: 'us_paper_checks.us_paper_check',
    status: reads < readsUntilFinal ? 'processing' : outcome,
    amount,
    currency,
  }) satisfies OpenapiUsPaperChecksUsPaperCheck

/** A check pays once. One that is still being verified may be deposited too. */
export function depositCheck(ledger: Ledger, id: string | undefined, payment: Payment): PaymentMethod {
  // An absent id is looked up as an empty string and ends in the same error as an unknown one.
  const check = checksOf(ledger).get(id ?? '')
  if (!check) throw missing('paper check')
  // The same payment may deposit its check again, which lets a repeated attempt through; a
  // different payment is refused.
  if (check.paymentId && check.paymentId !== payment.id) {
    throw refusal('check_already_deposited', 'This check was deposited already.')
  }
  if (check.amount !== payment.amount) {
    throw refusal('amount_invalid', 'The amount must be that of the check.')
  }
  // Set after the amount check, so a payment with the wrong amount doesn't claim the check.
  check.paymentId = payment.id
  return {
    id: newId('pm'),
    brand: 'check',
    last4: check.id.slice(-4),
    expMonth: 12,
    expYear: 9999,
    funding: 'debit',
    country: 'US',
    fingerprint: `fp_${check.id}`,
    wallet: null,
  }
}
