/*
 * Takes one card payment through the reader in three steps: create, collect and confirm. A failed
 * step ends the charge with the error and the name of the stage, and from collecting on the
 * payment is cancelled first. After a confirm that did not succeed, a failed cancel leaves it open
 * whether money was taken, so readOutcome is asked before the result is given.
 */
import { AppLogger } from '@/observability/AppLogger'
import type {
  NewPaymentIntent,
  ReaderSdk,
  ReaderSdkError,
  SdkPaymentIntent,
} from '@/platform/readerSdk.types'
import { getErrorMessage } from '@/transport/http/transportFailures'
import type { ChargeResult } from './Reader'
import type { IntentOutcome } from '@/money-management/charges/useReadIntentOutcome'

type ChargeSdk = Pick<
  ReaderSdk,
  'createPaymentIntent' | 'collectPaymentMethod' | 'confirmPaymentIntent' | 'cancelPaymentIntent'
>

/**
 * "CAD" and "cad" both add interac_present; other currencies take card_present alone.
 */
export const getPaymentMethodTypes = (currency: string) =>
  currency.toLowerCase() === 'cad' ? ['card_present', 'interac_present'] : ['card_present']

/** Creates a payment, waits for the customer's card and takes the money. Leaves no open payment after a failure. */
export async function runCharge(
  sdk: ChargeSdk,
  payment: Omit<NewPaymentIntent, 'paymentMethodTypes' | 'captureMethod'>,
  readOutcome: (paymentIntentId: string) => Promise<IntentOutcome>,
  onCreated?: (paymentIntentId: string) => void,
): Promise<ChargeResult> {
  const paymentMethodTypes = getPaymentMethodTypes(payment.currency)
  const created = await sdk.createPaymentIntent({
    ...payment,
    paymentMethodTypes,
    captureMethod: 'automatic',
  })
  // A result without a payment counts as a failure even when it has no error, since the later
  // steps need the payment.
  if (created.error || !created.paymentIntent) {
    const error = created.error ?? { code: 'UNEXPECTED_SDK_ERROR', message: 'No payment intent was created' }
    return { error, chargeStage: 'create_payment_intent', paymentMethodTypes }
  }

  /** Returns whether the payment can no longer be made. */
  const cancel = async (paymentIntent: SdkPaymentIntent, failure: string): Promise<boolean> => {
    // A rejected call is turned into an error result, so a failed cancel is logged and answered
    // with false and does not hide the failure that led to it.
    const { error } = await sdk.cancelPaymentIntent({ paymentIntent }).catch((thrown: unknown) => ({
      error: { code: 'UNEXPECTED_SDK_ERROR', message: getErrorMessage(thrown) },
    }))
    if (error) AppLogger.error(failure, error)
    return !error
  }

  const { id } = created.paymentIntent
  // Called before waiting for the card, so the caller knows the id even if the charge never gets
  // further.
  onCreated?.(id)
  const collected = await sdk.collectPaymentMethod({ paymentIntent: created.paymentIntent })
  if (collected.error) {
    // The answer of cancel is not needed here: nothing was confirmed yet, so no money can have
    // been taken.
    await cancel(created.paymentIntent, 'Error cancelling payment intent after collect failure')
    return { error: collected.error, chargeStage: 'collect_payment_method' }
  }
  if (!collected.paymentIntent) {
    AppLogger.error('collectPaymentMethod returned no paymentIntent and no error — aborting charge', {
      paymentIntentId: id,
    })
    await cancel(created.paymentIntent, 'Error cancelling payment intent after zero-value collect result')
    return {
      error: { code: 'TTP_COLLECT_NO_PAYMENT_INTENT', message: 'collectPaymentMethod returned no result' },
      chargeStage: 'collect_payment_method',
    }
  }

  const { paymentIntent } = collected
  // A rejection must not leave the function, because the payment may have gone through all the
  // same. As an error result it takes the same path through fail below.
  const confirmed = await sdk.confirmPaymentIntent({ paymentIntent }).catch((thrown: unknown) => ({
    error: { code: 'UNEXPECTED_SDK_ERROR', message: getErrorMessage(thrown) },
    paymentIntent: undefined,
  }))
  // Checked before the error, so a succeeded payment is a success even with an error beside it.
  if (confirmed.paymentIntent?.status === 'succeeded') return { paymentIntentId: confirmed.paymentIntent.id }

  // The response may have been lost after the money was taken. Only a cancelled payment is certainly not made.
  const fail = async (error: ReaderSdkError, cancelFailure: string): Promise<ChargeResult> => {
    const isCancelled = await cancel(paymentIntent, cancelFailure)
    // Reads the outcome just when the cancel failed. A confirm error followed by a refused cancel
    // and the outcome "succeeded" therefore returns the payment's id and no error.
    const outcome = isCancelled ? 'not_paid' : await readOutcome(id)
    if (outcome === 'succeeded') return { paymentIntentId: id }
    const failure: ChargeResult = { error, chargeStage: 'confirm_payment_intent' }
    // The id is added so that the caller can tell an undecided payment from one that was not made.
    return outcome === 'unknown' ? { ...failure, unknownIntentId: id } : failure
  }
  if (confirmed.error) {
    return fail(confirmed.error, 'Error cancelling payment intent after confirm failure')
  }
  AppLogger.error('confirmPaymentIntent returned no error but PI status is not succeeded — aborting charge', {
    paymentIntentId: id,
    returnedStatus: confirmed.paymentIntent?.status ?? 'none',
  })
  return fail(
    { code: 'TTP_CONFIRM_NOT_SUCCEEDED', message: 'confirmPaymentIntent returned no confirmed result' },
    'Error cancelling payment intent after unexpected confirm result',
  )
}
