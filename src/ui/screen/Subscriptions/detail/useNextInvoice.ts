import { useCallback, useEffect } from 'react'
import useCreatePreviewInvoiceMutation from '@/ui/records/invoice/useCreatePreviewInvoiceMutation'
import type { Subscription } from './subscriptionItemTexts'

const finalStatuses = ['canceled', 'incomplete_expired']

export const hasEnded = ({ status }: Pick<Subscription, 'status'>): boolean =>
  finalStatuses.includes(status ?? '')

/** False when it ends before its next invoice is due. */
function renews(subscription: Subscription): boolean {
  const { cancelAt, cancelAtPeriodEnd, currentPeriodEnd } = subscription
  return !hasEnded(subscription) && !cancelAtPeriodEnd && (cancelAt ?? Infinity) > (currentPeriodEnd ?? 0)
}

/** What the subscription will charge next, if anything. Asks again when its status or its end changes. */
export function useNextInvoice(subscription: Subscription | null | undefined) {
  const [createPreview, { data }] = useCreatePreviewInvoiceMutation()
  const id = subscription && renews(subscription) ? subscription.id : undefined
  const refetch = useCallback(async () => {
    if (id) await createPreview({ variables: { input: { subscription: id } } })
  }, [createPreview, id])
  useEffect(() => void refetch(), [refetch, subscription?.status, subscription?.cancelAt])
  return {
    nextInvoice: id ? data?.v1InvoicesCreatePreview : undefined,
    refetch,
    /** Does nothing: the preview is a mutation, so it would count as a change for all other screens. */
    renew: async () => {},
  }
}
