/*
 * Shows the challenge page in a full-screen window and reports its outcome to the reauth flow.
 * Login, flow and challenge are captured at mount, and completion, cancelling and the death of the
 * page's process all go through finish, which does nothing unless that login and flow are still
 * current. E-mail links take the opposite path: a registered handler puts them into state, from
 * where they pass down to the web view.
 */
import { useIsFocused } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { isPlainRecord } from '@/transport/http/json'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { useReauthContext } from '../reauth/ReauthContext'
import { ReauthWindow } from '../reauth/ReauthWindow'
import { useFailOnLeaving } from '../reauth/useFailOnLeaving'
import { registerAcfEmailLinkHandler } from './acfEmailLinks'
import type { AcfCompletion } from './challengeBridge'
import { ChallengeFrame } from './ChallengeFrame'
import { SecureReauthWebView } from './SecureReauthWebView'
import { useAcfEvents } from './useAcfEvents'

/** The full-screen step-up for a rejected request. Completes only the flow that it was opened for, and only once. */
export function AcfReauthentication() {
  const { challenge, flowId: latestFlowId, isFlowCurrent, isLatestFlow, completeReauth } = useReauthContext()
  const captureLogin = useCaptureLogin()
  // Captured at mount: a newer flow gets its own screen.
  const [{ login, flowId, opened }] = useState(() => ({
    login: captureLogin(),
    flowId: latestFlowId,
    opened: challenge?.kind === 'acf' ? challenge : undefined,
  }))
  // Asks at the moment of the call rather than at render, so a handler from an old render still
  // notices a new login or flow.
  const isCurrent = () => login.isCurrent() && isFlowCurrent(flowId)
  // Checks isLatestFlow instead of isFlowCurrent because finish dismisses after completing the
  // flow. It is no longer current then, and the stricter check would keep the screen open.
  const dismiss = useRouterSafeDismiss(() => login.isCurrent() && isLatestFlow(flowId))
  useFailOnLeaving(flowId)

  const context = isPlainRecord(opened?.acfContext) ? opened.acfContext : {}
  const { trackAcf, elapsedMs, timeBucket } = useAcfEvents({
    action: typeof context['action'] === 'string' ? context['action'] : 'unknown',
    trigger: opened?.trigger ?? '401',
    visible: true,
    isCurrent,
  })

  const finish = (completion?: AcfCompletion, beforeEnd?: () => void) => {
    // Once the flow is completed it is no longer current, so later calls do nothing.
    if (!isCurrent()) return
    // Must come before completeReauth: tracking is tied to isCurrent, which is false afterwards.
    beforeEnd?.()
    completeReauth(completion !== undefined, completion, flowId)
    dismiss()
  }
  const cancel = () =>
    finish(undefined, () => trackAcf('acf.mobile.dismissed', { time_to_dismiss: elapsedMs() }))

  const [emailLinkUrl, setEmailLinkUrl] = useState<string | null>(null)
  const [isPageGone, setIsPageGone] = useState(false)
  // An effect event sees the latest isCurrent without being a dependency, so the handler isn't
  // registered again on each render, which would move it to the top of the handler stack.
  const takeLink = useEffectEvent((url: string) => {
    if (isCurrent()) setEmailLinkUrl(url)
  })
  // Losing focus or the page unregisters the handler, so a link goes to another open challenge or
  // is reported as unused.
  const takesLinks = useIsFocused() && !isPageGone
  useEffect(
    () => (takesLinks ? registerAcfEmailLinkHandler((url) => takeLink(url)) : undefined),
    [takesLinks],
  )

  return (
    <ReauthWindow edges={[]} onBack={cancel}>
      <ChallengeFrame onClose={cancel}>
        <SecureReauthWebView
          url={TillbookUrls.acfChallenge({ scaResource: opened?.scaResource })}
          cookieDomain={TillbookUrls.webViewCookieDomain}
          context={context}
          emailLinkUrl={emailLinkUrl}
          trackAcf={trackAcf}
          elapsedMs={elapsedMs}
          timeBucket={timeBucket}
          onComplete={(completion) => finish(completion)}
          onCancel={cancel}
          onDocumentInvalidated={() =>
            finish(undefined, () => {
              // Runs inside finish, so a screen whose flow is over leaves its state alone.
              setIsPageGone(true)
              setEmailLinkUrl(null)
            })
          }
          testID="acf-reauth-webview"
        />
      </ChallengeFrame>
    </ReauthWindow>
  )
}
