import { useSessionData, useSessionLoading } from '@/session/records/useSession'
import { createStore } from '@/storage/createStore'
import { useIsMounted } from '@/utils/useIsMounted'
import { notNullish } from '@/utils/withoutNulls'
import { withinPatience } from '../charges/useReadIntentOutcome'
import { useSettleCharge } from '../charges/useSettleCharge'
import { getPaymentNotes, isEqualPayment, type Payment, type PaymentNote } from './paymentNotes'

type Question = { earlier: PaymentNote; answer: (isAnother: boolean) => void }

/** Whether the user means another payment than the earlier one. `EarlierPaymentDialog` asks. */
export const earlierPaymentQuestion = createStore<Question | undefined>(undefined)

const ask = (earlier: PaymentNote) =>
  new Promise<boolean>((resolve) => {
    const answer = (isAnother: boolean) => {
      earlierPaymentQuestion.reset()
      resolve(isAnother)
    }
    earlierPaymentQuestion.set({ earlier, answer })
  })

export type PaymentNotes = ReturnType<typeof usePaymentNotes>

/**
 * Notes each payment before it is sent, until its end is known to the user. The app cannot know whether an equal payment
 * later on is the same one or the next customer's, so it asks.
 */
export function usePaymentNotes() {
  const accountToken = useSessionData().sessionInfo?.account.token ?? ''
  const notes = getPaymentNotes(accountToken, useSessionLoading().testMode)
  const settleCharge = useSettleCharge()
  const isMounted = useIsMounted()

  /** Resolves with the note, unless the charge turns out not to have been paid. */
  const settle = async (note: PaymentNote): Promise<PaymentNote | undefined> => {
    const { runId, paymentIntentId, hasSucceeded } = note
    if (!paymentIntentId || hasSucceeded) return note
    const outcome = await settleCharge(paymentIntentId)
    if (outcome === 'unknown') return note
    if (outcome === 'succeeded') {
      await notes.update(runId, { hasSucceeded: true })
      return { ...note, hasSucceeded: true }
    }
    await notes.remove(runId)
    return undefined
  }
  return {
    ...notes,
    /** Resolves to whether to send the payment, once the user has been asked about an equal one of an earlier run. */
    confirm: async (payment: Payment, run: string): Promise<boolean> => {
      const earlier = (await notes.read()).filter(({ runId }) => runId !== run)
      // Charges of other amounts are settled on the side: nobody waits for them.
      const settled = earlier.map((note) => ({ note, ending: settle(note) }))
      const equal = settled.filter(({ note }) => isEqualPayment(note, payment))
      const endings = await Promise.all(equal.map(({ note, ending }) => withinPatience(ending, note)))
      const unseen = endings.filter(notNullish)
      // Without its step there is nobody to ask, and nothing may be sent.
      if (!isMounted.current) return false
      const latest = unseen.at(-1)
      if (!latest) return true
      if (!(await ask(latest))) return false
      await notes.remove(latest.runId)
      if (latest.paymentIntentId && !latest.hasSucceeded) void settleCharge(latest.paymentIntentId)
      return true
    },
  }
}
