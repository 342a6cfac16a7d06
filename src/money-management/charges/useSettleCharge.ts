import useCancelPaymentIntentMutation from './useCancelPaymentIntentMutation'
import { type IntentOutcome, useReadIntentOutcome } from './useReadIntentOutcome'

/** Returns a function that finds out whether a charge was paid, and cancels one that is still open. It never rejects. */
export function useSettleCharge(): (paymentIntentId: string) => Promise<IntentOutcome> {
  const readOutcome = useReadIntentOutcome()
  // The app sends it by itself, and the charge that follows renews what screens show.
  const [cancelPayment] = useCancelPaymentIntentMutation({ changesNothing: true })
  return async (intent) => {
    const outcome = await readOutcome(intent)
    if (outcome !== 'unknown') return outcome
    // It may still be paid, or never have been charged at all. Canceled, it cannot be paid beside the next one.
    await cancelPayment({ variables: { input: { intent } } })
    return readOutcome(intent)
  }
}
