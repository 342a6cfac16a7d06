import { useEffect, useState } from 'react'
import { dismissOrGoHome } from '@/navigation/dismissOrGoHome'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { isTrustedWebViewUrl } from '@/transport/http/isTrustedWebViewUrl'
import { OfferPanel } from './OfferPanel'
import { OfferSheet } from './OfferSheet'

/** An offer of financing: first a word on it, then its page. */
export function FundryOfferScreen() {
  const offer = useRouteParams('/fundryOffer')
  const [isPageOpen, setIsPageOpen] = useState(false)
  // The page gets the session's cookies, and the address comes from a link that anyone can write.
  if (!offer.offerUrl || !isTrustedWebViewUrl(offer.offerUrl)) return <BackToHome />
  return isPageOpen ? (
    <OfferPanel url={offer.offerUrl} onClose={dismissOrGoHome} />
  ) : (
    <OfferSheet offer={offer} onAccept={() => setIsPageOpen(true)} onClose={dismissOrGoHome} />
  )
}

function BackToHome() {
  // Replacing this screen would put a second home over the one beneath.
  const leave = useRouterSafeDismiss()
  useEffect(leave, [leave])
  return null
}
