/*
 * Requests a preview invoice for the debounced lines and gives it out while it still matches them.
 * An effect stores the answer together with the lines it was asked for, and rendering compares the
 * two before using it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import useCreatePreviewInvoiceMutation from '@/ui/records/invoice/useCreatePreviewInvoiceMutation'
import type { CreatePreviewInvoiceMutation } from '@/ui/records/invoice/useCreatePreviewInvoiceMutation.generated'
import { getSubscriptionInput } from './getSubscriptionInput'
import { type SubscriptionLine, useDebouncedSubscriptionItems } from './useDebouncedSubscriptionItems'

type Invoice = NonNullable<CreatePreviewInvoiceMutation['v1InvoicesCreatePreview']>

type Answer = { lines: readonly SubscriptionLine[]; invoice?: Invoice; error?: unknown }

/** The first invoice of the subscription with these lines. `invoice` is undefined whenever it would be of others. */
export function useInvoicePreview(customerId: string, items: readonly SubscriptionLine[]) {
  const [createPreview] = useCreatePreviewInvoiceMutation()
  const { lines, isSettled } = useDebouncedSubscriptionItems(items)
  const [attempt, setAttempt] = useState(0)
  const [answer, setAnswer] = useState<Answer>()

  const load = useEffectEvent(async (wanted: typeof lines): Promise<Answer> => {
    const { customer, items: prices } = getSubscriptionInput(customerId, wanted)
    const variables = { input: { customer, subscription_details: { items: prices } } }
    const { data, error } = await createPreview({ variables })
    return { lines: wanted, invoice: data?.v1InvoicesCreatePreview ?? undefined, error }
  })
  useEffect(() => {
    if (lines.length === 0) return undefined
    // The cleanup clears this when the lines change, on a retry and on unmount, so a slow earlier
    // answer cannot replace a later one.
    let isWanted = true
    void load(lines).then((loaded) => {
      if (isWanted) setAnswer(loaded)
    })
    return () => {
      isWanted = false
    }
  }, [lines, attempt])

  // Comparing by identity is enough, since the settled list stays the same object until its
  // content changes.
  const current = isSettled && answer?.lines === lines ? answer : undefined
  const { amountDue } = current?.invoice ?? {}
  // An amount of 0 is valid, but a null or missing one leaves no invoice and sets `hasFailed`.
  const invoice =
    current?.invoice && !current.error && Number.isFinite(amountDue)
      ? { ...current.invoice, amountDue: Number(amountDue) }
      : undefined
  // Clearing the answer hides the old failure, and the new attempt number reruns the effect
  // although the lines are unchanged.
  const retry = () => {
    setAnswer(undefined)
    setAttempt(attempt + 1)
  }
  return { invoice, hasFailed: current !== undefined && !invoice, error: current?.error, retry }
}
