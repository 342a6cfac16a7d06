/*
 * Loads one payment link and its checkout sessions and places them in a detail frame with the
 * link's actions. Activating runs at once, while deactivating waits for a confirm dialog; both go
 * through switchLink, which is given readAgain. Until there is a link, the frame gets a
 * placeholder that covers loading and failure.
 */
import { useState } from 'react'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import { PaymentLinkDetailUi } from './PaymentLinkDetailUi'
import { useCheckoutSessionsData } from './useCheckoutSessionsQuery'
import { usePaymentLinkActions } from './usePaymentLinkActions'
import usePaymentLinkQuery from './usePaymentLinkQuery'
import { useSwitchPaymentLink } from './useSwitchPaymentLink'

export function PaymentLinkDetailInner({ id }: { id: string }) {
  const intl = useIntl()
  const query = usePaymentLinkQuery({
    fetchPolicy: 'cache-and-network',
    variables: { input: { payment_link: id } },
    component: 'PaymentLinkDetail',
    notifyOnNetworkStatusChange: true,
  })
  const { data, loading, error } = query
  // Null and a missing response both become undefined, so the code below has a single "no link"
  // value.
  const link = data?.v1PaymentLinksPaymentLink ?? undefined
  const sessions = useCheckoutSessionsData(id)
  // Covers the link's query only; the frame is given the sessions as well.
  const readAgain = () => refetchAll([query])
  const switchLink = useSwitchPaymentLink(id, readAgain)
  const [isConfirming, setIsConfirming] = useState(false)
  useDetailHeader(intl.formatMessage(messages.navigationTitle))
  // Without a link, the screen shows the error itself.
  useToastOnError(loading, link ? error : undefined)

  const context = { screen: 'payment_link_detail', object_id: id }
  // Called even while the link is undefined, since hooks must run on each render. One part of the
  // result goes to the frame, the other into the content.
  const { actions, inContent } = usePaymentLinkActions({
    link,
    context,
    onActivate: () => void switchLink(true),
    onDeactivate: () => setIsConfirming(true),
  })
  // Passed on only while there is no link, so a failed reload keeps the details on screen and
  // shows a toast.
  const placeholder = (
    <DetailPlaceholder
      loading={loading}
      failureTitle={intl.formatMessage(messages.failedToLoad)}
      error={error}
      onRetry={readAgain}
    />
  )

  return (
    <>
      <DetailFrame
        loading={loading}
        queries={[query, sessions]}
        actions={actions}
        analyticsContext={context}
        placeholder={link ? undefined : placeholder}
      >
        {link && <PaymentLinkDetailUi link={link} sessions={sessions} actions={inContent} />}
      </DetailFrame>
      <LumoConfirmDialog
        isVisible={isConfirming}
        title={intl.formatMessage(messages.deactivateTitle)}
        message={intl.formatMessage(messages.deactivateMessage)}
        confirmText={intl.formatMessage(messages.deactivateConfirm)}
        confirmActionStyle="destructive"
        onConfirm={() => {
          // Closed before the request starts, so the dialog does not stay open for a second
          // confirmation while the switch is under way.
          setIsConfirming(false)
          void switchLink(false)
        }}
        onDismiss={() => setIsConfirming(false)}
      />
    </>
  )
}
