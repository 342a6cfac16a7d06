import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { runWhenActive } from '@/platform/useAppState'
import { createUserStorage } from '@/storage/createUserStorage'
import { inOrder } from '@/storage/inOrder'

/** A payment as a person would recognise it. */
const paymentSchema = z.object({
  kind: z.enum([
    'charge',
    'invoice',
    'subscription',
    'check',
    'payout',
    'transfer',
    'conversion',
    'outbound_payment',
  ]),
  /** In minor units. */
  amount: z.number(),
  currency: z.string(),
  /** The customer or the recipient, if known. */
  partyId: z.string().optional(),
})
export type Payment = z.infer<typeof paymentSchema>

const noteSchema = paymentSchema.extend({
  /** The run of the flow that sent it. */
  runId: z.string(),
  /** In milliseconds. */
  time: z.number(),
  /** Of a charge. With it, the app can find out what happened. */
  paymentIntentId: z.string().optional(),
  hasSucceeded: z.boolean().optional(),
})
/** A payment that is under way, or whose result nobody has seen. */
export type PaymentNote = z.infer<typeof noteSchema>

/** All three ask a customer for the money. */
const getFamily = ({ kind }: Payment) => (kind === 'invoice' || kind === 'subscription' ? 'charge' : kind)

/** Whether a person could take one for the other. Somebody unknown may be anybody. */
export const isEqualPayment = (one: Payment, other: Payment): boolean =>
  getFamily(one) === getFamily(other) &&
  one.amount === other.amount &&
  one.currency.toLowerCase() === other.currency.toLowerCase() &&
  (!one.partyId || !other.partyId || one.partyId === other.partyId)

function createNotes(key: string) {
  const storage = createUserStorage(key, z.array(noteSchema))
  const queue = inOrder()
  // A payment must not fail because of its note.
  const change = (edit: (notes: PaymentNote[]) => PaymentNote[]): Promise<void> =>
    queue(async () => {
      const notes = await storage.read([])
      const edited = edit(notes)
      // An answer that arrives after a sign-out must not create the entry anew.
      if (notes.length > 0 || edited.length > 0) await storage.update(edited)
    }).catch((error: unknown) => AppLogger.error('[PaymentNotes] Failed to store a note', error))
  const remove = (runId: string) => change((notes) => notes.filter((note) => note.runId !== runId))
  return {
    read: () => queue(() => storage.read([])),
    /** Takes the place of an earlier note of the same run. */
    add: (note: PaymentNote) =>
      change((notes) => [...notes.filter(({ runId }) => runId !== note.runId), note]),
    update: (runId: string, facts: Pick<PaymentNote, 'paymentIntentId' | 'hasSucceeded'>) =>
      change((notes) => notes.map((note) => (note.runId === runId ? { ...note, ...facts } : note))),
    remove,
    /** For a payment whose result is on screen. In the background nobody sees it, and the system may end the app. */
    removeOnceSeen: (runId: string) => runWhenActive(() => void remove(runId)),
  }
}

const notesByKey = new Map<string, ReturnType<typeof createNotes>>()

/** The notes of an account and mode. They outlast the flow and the app, until the user signs out. */
export function getPaymentNotes(accountToken: string, isTestMode: boolean) {
  const key = `payment_notes-${accountToken}-${isTestMode ? 'test' : 'live'}`
  const notes = notesByKey.get(key) ?? createNotes(key)
  notesByKey.set(key, notes)
  return notes
}
