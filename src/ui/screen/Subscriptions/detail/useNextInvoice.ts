import { useCallback, useEffect } from 'react'
import useCreatePreviewInvoiceMutation from '../useCreatePreviewInvoiceMutation'
import type { Subscription } from './subscriptionItemTexts'

const finalStatuses = ['canceled', 'incomplete_expired']

export const hasEnded = ({ status }: Pick<Subscription, 'status'>): boolean =>
  finalStatuses.includes(status ?? '')

/** What the subscription will charge next, if anything. Asks again when its status or its end changes. */
export function useNextInvoice(subscription: Subscription | null | undefined) {
  const [createPreview, { data }] = useCreatePreviewInvoiceMutation()
  const { id, status, cancelAt, cancelAtPeriodEnd } = subscription ?? {}
  const renews = Boolean(subscription && !hasEnded(subscription) && !cancelAtPeriodEnd)
  const refetch = useCallback(() => {
    if (id && renews) void createPreview({ variables: { input: { subscription: id } } })
  }, [createPreview, id, renews])
  useEffect(refetch, [refetch, status, cancelAt])
  return { nextInvoice: renews ? data?.v1InvoicesCreatePreview : undefined, refetch }
}
