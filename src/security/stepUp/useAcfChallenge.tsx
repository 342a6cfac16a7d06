import { useEffect, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import showToast from '@/design-system/toast/showToast'
import { waitForModalToClose } from '@/navigation/modalClosingTime'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useIntl } from '@wisp/intl'
import { AcfChallengeModal, type AcfPresentationMode } from './AcfChallengeModal'
import { acfMessages } from './acfMessages'
import type { AcfChallengeContext, AcfCompletion } from './challengeBridge'

type PendingAcfChallenge = {
  id: number
  context: AcfChallengeContext
  resolve: (completion: AcfCompletion | null) => void
}

/** Holds one challenge at a time. Callbacks from an earlier challenge are ignored. */
function createChallengeDesk(show: (challenge: PendingAcfChallenge | null) => void) {
  let lastId = 0
  let pending: PendingAcfChallenge | null = null
  /** What follows a challenge may open a modal, and so may the next challenge: iOS drops it while this one closes. */
  let closing = Promise.resolve()

  const settle = (id: number | undefined, completion: AcfCompletion | null) => {
    if (!pending || pending.id !== id) return
    const { resolve } = pending
    pending = null
    show(null)
    closing = waitForModalToClose()
    void closing.then(() => resolve(completion))
  }
  return {
    settle,
    closeAll: () => settle(pending?.id, null),
    open: (context: AcfChallengeContext) => {
      settle(pending?.id, null)
      return new Promise<AcfCompletion | null>((resolve) => {
        lastId += 1
        const next = { id: lastId, context, resolve }
        pending = next
        void closing.then(() => pending === next && show(next))
      })
    },
  }
}

type AcfChallengeOptions = {
  /** Identifies the caller in analytics. */
  trigger: string
  presentationMode?: AcfPresentationMode
}

/**
 * For a screen whose request the backend rejects until the user passes a challenge. `triggerAcfChallenge` resolves with
 * the secret for the retry, or with null, once its window has closed. The screen must always render `modal` next to its
 * own content, or inside the modal that it shows.
 */
export function useAcfChallenge({ trigger, presentationMode = 'modal' }: AcfChallengeOptions) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const isOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  const [pending, setPending] = useState<PendingAcfChallenge | null>(null)
  const [desk] = useState(() => createChallengeDesk(setPending))
  useEffect(() => desk.closeAll, [desk])

  const refuse = (reason: 'no_context' | 'webview_disabled') => {
    track('acf.mobile.programmatic.no_completion', { trigger, reason }).catch(() => undefined)
    return Promise.resolve(null)
  }
  const triggerAcfChallenge = (
    context: AcfChallengeContext | null | undefined,
  ): Promise<AcfCompletion | null> => {
    if (!context) return refuse('no_context')
    if (!isOff) return desk.open(context)
    showToast('error', intl.formatMessage(acfMessages.authMethodUnsupported))
    return refuse('webview_disabled')
  }

  const modal = (
    <AcfChallengeModal
      key={pending?.id ?? 'idle'}
      visible={pending !== null}
      context={pending?.context ?? { action: '' }}
      trigger={trigger}
      presentationMode={presentationMode}
      onComplete={(completion) => desk.settle(pending?.id, completion)}
      onCancel={() => desk.settle(pending?.id, null)}
    />
  )
  return { triggerAcfChallenge, modal }
}
