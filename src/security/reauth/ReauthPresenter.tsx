import { useEffect } from 'react'
import { getModalClosingTime } from '@/navigation/modalClosingTime'
import { router } from '@/navigation/router'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useReauthContext } from './ReauthContext'

/** Navigates to the reauthentication screen when a flow starts. Renders nothing. */
export function ReauthPresenter() {
  const { flowId, challenge, ...reauth } = useReauthContext()
  const { registerPresenter, claimPresentation, isFlowCurrent, completeReauth } = reauth
  const { beginAcfPresentation, beginClassicPresentation } = reauth
  const isStepUpOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  const { hasLoaded, hasError } = useFeatureFlagV2()
  const areFlagsSettled = hasLoaded || hasError

  useEffect(() => registerPresenter(), [registerPresenter])

  useEffect(() => {
    const isStepUp = challenge?.kind === 'acf'
    if (flowId === 0 || (isStepUp && !areFlagsSettled) || !claimPresentation(flowId)) return
    if (isStepUp && isStepUpOff) return completeReauth(false)
    if (isStepUp) beginAcfPresentation(flowId)
    else beginClassicPresentation(flowId)
    // On the next tick: after a switch of account, the stack mounts together with this component and is not ready yet.
    setTimeout(() => {
      if (isFlowCurrent(flowId)) router.navigate('/(signedIn)/reauthentication')
    }, getModalClosingTime())
  }, [
    flowId,
    challenge,
    areFlagsSettled,
    isStepUpOff,
    claimPresentation,
    isFlowCurrent,
    completeReauth,
    beginAcfPresentation,
    beginClassicPresentation,
  ])

  return null
}
