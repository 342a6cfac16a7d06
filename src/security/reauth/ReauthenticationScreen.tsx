import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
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
  if (kind === 'acf' && !isStepUpOff) {
    return (
      <SafeAreaView edges={['bottom']} style={styles.fill}>
        <AcfReauthentication />
      </SafeAreaView>
    )
  }
  return (
    <SafeAreaView style={styles.fill}>
      <Reauthentication />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
