/*
 * Asks for a preview of the next invoice while the subscription is still going to renew. The id is
 * the switch: it is undefined when no renewal is due, and then no request goes out and no invoice
 * is returned.
 */
import { useCallback, useEffect } from 'react'
import { useStable } from '@/utils/useStable'
import useCreatePreviewInvoiceMutation from '@/ui/records/invoice/useCreatePreviewInvoiceMutation'
import type { Subscription } from './subscriptionItemTexts'

const finalStatuses = ['canceled', 'incomplete_expired']

export const hasEnded = ({ status }: Pick<Subscription, 'status'>): boolean =>
  finalStatuses.includes(status ?? '')

/** False when it ends before its next invoice is due. */
function renews(subscription: Subscription): boolean {
  const { cancelAt, cancelAtPeriodEnd, currentPeriodEnd } = subscription
  // No `cancelAt` counts as never. One equal to `currentPeriodEnd` is not later, so the
  // subscription does not renew.
  return !hasEnded(subscription) && !cancelAtPeriodEnd && (cancelAt ?? Infinity) > (currentPeriodEnd ?? 0)
}

/** What the subscription will charge next, if anything. Asks again when something changes that the amount depends on. */
export function useNextInvoice(subscription: Subscription | null | undefined) {
  const [createPreview, { data }] = useCreatePreviewInvoiceMutation()
  const id = subscription && renews(subscription) ? subscription.id : undefined
  const refetch = useCallback(async () => {
    if (id) await createPreview({ variables: { input: { subscription: id } } })
  }, [createPreview, id])
  const { status, cancelAt, cancelAtPeriodEnd, currentPeriodEnd, items, discounts } = subscription ?? {}
  // This literal is a new object on each render; as a direct dependency it would make the effect
  // run every time.
  const terms = useStable({ status, cancelAt, cancelAtPeriodEnd, currentPeriodEnd, items, discounts })
  useEffect(() => void refetch(), [refetch, terms])
  // An earlier preview may still be in `data` after the id has gone, so it is hidden.
  return { nextInvoice: id ? data?.v1InvoicesCreatePreview : undefined, refetch }
}
