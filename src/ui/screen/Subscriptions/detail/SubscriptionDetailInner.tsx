/*
 * Loads one subscription, a few of its invoices and a preview of the next one, and shows them as
 * cards with a cancel action. The subscription leads: its query alone decides between placeholder
 * and cards, and its data feeds the preview hook, the header and the rows. The cancel action opens
 * a sheet, whose callback reads the subscription and the invoices again.
 */
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import { CancelCircleIcon } from '@/design-system/icons/icons'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { CustomerDetailItem } from '@/ui/records/customer/CustomerDetailItem'
import { openCustomer } from '@/ui/records/customer/openCustomer'
import useInvoicesQuery from '@/ui/records/invoice/useInvoicesQuery'
import { useIntl } from '@wisp/intl'
import { getSubscriptionRows } from './getSubscriptionRows'
import { subscriptionDetailMessages as messages } from './subscriptionDetailMessages'
import { getSubscriptionTitle } from './subscriptionItemTexts'
import { CouponsSection, InvoicesSection, PricesSection } from './subscriptionSections'
import { useCancelSubscriptionSheet } from './useCancelSubscriptionSheet'
import { hasEnded, useNextInvoice } from './useNextInvoice'
import useSubscriptionDetailQuery from './useSubscriptionDetailQuery'

const invoicesInSection = 3

/**
 * Cached data shows at once while the server is still asked. `notifyOnNetworkStatusChange` makes
 * `loading` true during a refetch too, so a retry shows as loading.
 */
const options = {
  fetchPolicy: 'cache-and-network',
  notifyOnNetworkStatusChange: true,
  component: 'SubscriptionDetail',
} as const

export function SubscriptionDetailInner({ id }: { id: string }) {
  const intl = useIntl()
  const rights = useCurrentAccount().full_permission_set
  const query = useSubscriptionDetailQuery({
    ...options,
    variables: { input: { subscription_exposed_id: id } },
  })
  const invoices = useInvoicesQuery({
    ...options,
    variables: { input: { subscription: id, limit: invoicesInSection } },
  })
  const { loading, error } = query
  const subscription = query.data?.v1SubscriptionsSubscriptionExposedId
  // Hooks cannot be called conditionally, so this one also runs while `subscription` is still
  // undefined.
  const preview = useNextInvoice(subscription)
  const queries = [query, invoices, preview]
  // Without the preview: a canceled subscription has no next invoice, and the server would refuse to preview one.
  const cancelSheet = useCancelSubscriptionSheet(id, () => refetchAll([query, invoices]))

  const context = { screen: 'subscription_detail', object_id: id }
  const openInWeb = useOpenInWebTillbookAction(context)
  // Pressing only opens the sheet; nothing is cancelled until the user confirms there.
  const cancel = {
    label: intl.formatMessage(messages.cancelSubscription),
    icon: CancelCircleIcon,
    isDestructive: true,
    analyticsAction: contextualActionAnalytics(context, 'CancelSubscription'),
    onPress: cancelSheet.open,
  }
  // Needs a loaded subscription that has not ended, and the write permission. A missing permission
  // set counts as no permission, which leaves only the web action.
  const canCancel = subscription && !hasEnded(subscription) && rights?.includes('subscription_write')

  // The id stands in while loading and also when the items give an empty title, hence `||` rather
  // than `??`.
  useDetailHeader((subscription && getSubscriptionTitle(subscription.items, intl)) || id)
  // Without a subscription, the screen shows the error itself.
  useToastOnError(loading, subscription ? error : undefined)

  // Passed to the frame only while there is no subscription. If a later refresh fails, the cards
  // stay and the toast above reports the error. Retrying repeats all three queries, the preview
  // included.
  const placeholder = (
    <DetailPlaceholder
      loading={loading}
      failureTitle={intl.formatMessage(messages.failedToLoad)}
      error={error}
      onRetry={() => refetchAll(queries)}
    />
  )
  return (
    <>
      <DetailFrame
        loading={loading}
        queries={queries}
        actions={canCancel ? [cancel, openInWeb] : [openInWeb]}
        analyticsContext={context}
        placeholder={subscription ? undefined : placeholder}
      >
        {subscription && (
          <>
            <CardDetails rows={getSubscriptionRows(intl, subscription, preview.nextInvoice)} />
            <CustomerDetailItem customer={subscription.customer} onPress={openCustomer} />
            <PricesSection subscription={subscription} />
            <CouponsSection subscription={subscription} />
            <InvoicesSection subscriptionId={id} query={invoices} />
            <MetadataSection metadata={subscription.metadata} />
          </>
        )}
      </DetailFrame>
      {cancelSheet.sheet}
    </>
  )
}
