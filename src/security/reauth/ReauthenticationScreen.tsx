import { useState } from 'react'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { AcfReauthentication } from '../stepUp/AcfReauthentication'
import { Reauthentication } from './Reauthentication'
import { useReauthContext } from './ReauthContext'

/** Shows the step-up page or the password form, depending on the backend's challenge. */
export function ReauthenticationScreen() {
  const isStepUpOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  const { challenge } = useReauthContext()
  // Kept in state: the challenge is cleared before the screen unmounts.
  const [kind] = useState(challenge?.kind)
  return kind === 'acf' && !isStepUpOff ? <AcfReauthentication /> : <Reauthentication />
}
