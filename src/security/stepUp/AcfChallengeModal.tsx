import { useEffect, useState } from 'react'
import { useIntl } from '@wisp/intl'
import LumoModal from '@/design-system/modal/LumoModal'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { registerAcfEmailLinkHandler } from './acfEmailLinks'
import { acfMessages } from './acfMessages'
import type { AcfChallengeContext, AcfCompletion } from './challengeBridge'
import { ChallengeFrame } from './ChallengeFrame'
import { SecureReauthWebView } from './SecureReauthWebView'
import { useAcfEvents } from './useAcfEvents'

/** How the modal is presented. Both modes currently render the same sheet. */
export type AcfPresentationMode = 'modal' | 'full-window-overlay'

type AcfChallengeModalProps = {
  visible: boolean
  context: AcfChallengeContext
  trigger: string
  presentationMode?: AcfPresentationMode
  onComplete: (completion: AcfCompletion) => void
  onCancel: () => void
}

/** Shows one challenge over the calling screen. Use a new `key` for each challenge. */
export function AcfChallengeModal({
  visible,
  context,
  trigger,
  onComplete,
  onCancel,
}: AcfChallengeModalProps) {
  const intl = useIntl()
  const { trackAcf, elapsedMs, timeBucket } = useAcfEvents({ action: context.action ?? '', trigger, visible })
  const [emailLinkUrl, setEmailLinkUrl] = useState<string | null>(null)
  const [isPageGone, setIsPageGone] = useState(false)

  const takesLinks = visible && !isPageGone
  useEffect(() => (takesLinks ? registerAcfEmailLinkHandler(setEmailLinkUrl) : undefined), [takesLinks])

  const dismiss = () => {
    trackAcf('acf.mobile.dismissed', { time_to_dismiss: elapsedMs() })
    onCancel()
  }

  if (!visible) return null
  return (
    <LumoModal
      accessibilityLabel={intl.formatMessage(acfMessages.pageTitle)}
      visible
      staysOpen
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={dismiss}
    >
      <ChallengeFrame onClose={dismiss} testID="acf-challenge-content">
        <SecureReauthWebView
          url={TillbookUrls.acfChallenge()}
          cookieDomain={TillbookUrls.webViewCookieDomain}
          context={context}
          emailLinkUrl={emailLinkUrl}
          trackAcf={trackAcf}
          elapsedMs={elapsedMs}
          timeBucket={timeBucket}
          onComplete={onComplete}
          onCancel={onCancel}
          onDocumentInvalidated={() => {
            setIsPageGone(true)
            setEmailLinkUrl(null)
            onCancel()
          }}
          testID="acf-challenge-modal-webview"
        />
      </ChallengeFrame>
    </LumoModal>
  )
}
