import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { AcfReauthentication } from '../stepUp/AcfReauthentication'
import { Reauthentication } from './Reauthentication'
import { useReauthContext } from './ReauthContext'

/** Asks in the way that the backend wants to be convinced. */
export function ReauthenticationScreen() {
  const isStepUpOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  const { challenge } = useReauthContext()
  // The challenge ends before the screen does.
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
