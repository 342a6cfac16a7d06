/*
 * Presents a web page challenge in a sheet, or on iOS optionally as an overlay in the current
 * window, and passes its outcome to the caller. The `context` goes down to the web view, and a
 * completion comes back through `onComplete`. Email links arrive through a registered handler, are
 * kept in state and reach the web view as a prop. Closing the frame, a cancel from the web view
 * and an invalidated document all end in `onCancel`; the caller must then turn `visible` off,
 * since nothing here does.
 */
import { useEffect, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useIntl } from '@wisp/intl'
import LumoModal from '@/design-system/modal/LumoModal'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { registerAcfEmailLinkHandler } from './acfEmailLinks'
import { acfMessages } from './acfMessages'
import type { AcfChallengeContext, AcfCompletion } from './challengeBridge'
import { ChallengeFrame } from './ChallengeFrame'
import { SecureReauthWebView } from './SecureReauthWebView'
import { useAcfEvents } from './useAcfEvents'

/**
 * "full-window-overlay" is for a challenge inside another modal. On iOS it covers that modal's content instead of being
 * a second window above it, which would keep the first one from closing.
 */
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
  presentationMode = 'modal',
  onComplete,
  onCancel,
}: AcfChallengeModalProps) {
  const intl = useIntl()
  const { trackAcf, elapsedMs, timeBucket } = useAcfEvents({ action: context.action ?? '', trigger, visible })
  const [emailLinkUrl, setEmailLinkUrl] = useState<string | null>(null)
  const [isPageGone, setIsPageGone] = useState(false)

  const takesLinks = visible && !isPageGone
  // What the registration returns serves as the effect's cleanup, so it runs once the challenge is
  // hidden, its page is gone or the component unmounts.
  useEffect(() => (takesLinks ? registerAcfEmailLinkHandler(setEmailLinkUrl) : undefined), [takesLinks])

  // For closing through the frame or the modal. A cancel from the web view goes straight to
  // `onCancel`, without this event.
  const dismiss = () => {
    trackAcf('acf.mobile.dismissed', { time_to_dismiss: elapsedMs() })
    onCancel()
  }

  // Has to come after the hooks, which React requires to run in the same order on every render.
  if (!visible) return null
  const content = (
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
          // Nothing sets this back to false, so links are taken again only after a remount.
          setIsPageGone(true)
          setEmailLinkUrl(null)
          onCancel()
        }}
        testID="acf-challenge-modal-webview"
      />
    </ChallengeFrame>
  )
  // On other platforms `full-window-overlay` has no effect and the modal below is used.
  if (Platform.OS === 'ios' && presentationMode === 'full-window-overlay') {
    return <View style={StyleSheet.absoluteFill}>{content}</View>
  }
  return (
    <LumoModal
      accessibilityLabel={intl.formatMessage(acfMessages.pageTitle)}
      visible
      staysOpen
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={dismiss}
    >
      {content}
    </LumoModal>
  )
}
