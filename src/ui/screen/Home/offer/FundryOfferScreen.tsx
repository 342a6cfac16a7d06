import { useEffect, useState } from 'react'
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { isTrustedWebViewUrl } from '@/transport/http/isTrustedWebViewUrl'
import { OfferPanel } from './OfferPanel'
import { OfferSheet } from './OfferSheet'

/** A financing offer: first a summary sheet, then the offer's web page. */
export function FundryOfferScreen() {
  const offer = useRouteParams('/fundryOffer')
  const [isPageOpen, setIsPageOpen] = useState(false)
  const flow = useFlow()
  // The page gets the session's cookies, and its URL comes from a deep link that anyone can craft.
  if (!offer.offerUrl || !isTrustedWebViewUrl(offer.offerUrl)) return <BackToHome />
  return isPageOpen ? (
    <OfferPanel url={offer.offerUrl} onClose={flow.close} />
  ) : (
    <OfferSheet offer={offer} onAccept={() => setIsPageOpen(true)} onClose={flow.close} />
  )
}

function BackToHome() {
  // Dismisses instead of redirecting, which would put a second home screen on the stack.
  const leave = useRouterSafeDismiss()
  useEffect(leave, [leave])
  return null
}
