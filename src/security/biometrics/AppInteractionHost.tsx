import { randomUUID } from 'expo-crypto'
import { type ReactNode, useLayoutEffect, useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import LumoModal from '@/design-system/modal/LumoModal'
import { TopWindow } from '@/platform/topWindow'
import { useBiometricInteractionActions } from './BiometricInteractionContext'

type HostProps = { accessibilityLabel: string; children?: ReactNode }

type AppInteractionHostProps = HostProps & {
  visible: boolean
  /** Renders as a modal window above everything else. Not for iOS, which shows none over a native modal screen. */
  recovery: boolean
  /** A new key remounts the host. When omitted, the previous key is kept. */
  presentationKey?: string
}

/**
 * Covers the app and swallows all touches during a biometric interaction. The arbiter starts no prompt until this
 * overlay is visible, so that a touch cannot reach the screen beneath.
 */
export function AppInteractionHost({
  visible,
  recovery,
  presentationKey,
  ...props
}: AppInteractionHostProps) {
  const [lastKey, setLastKey] = useState('initial')
  if (presentationKey && presentationKey !== lastKey) setLastKey(presentationKey)
  if (!visible) return null
  const Host = recovery ? RecoveryModal : BlockingRoot
  const kind = recovery ? 'android-recovery-modal' : 'blocking-root'
  return <Host key={`${kind}:${presentationKey || lastKey}`} {...props} />
}

/** Registers the calling component as the host. Returns a callback to call once it is visible. */
function useHostIdentity(): () => void {
  const { attachHost, reportHostReady, detachHost } = useBiometricInteractionActions()
  const [identity] = useState(randomUUID)
  useLayoutEffect(() => {
    attachHost(identity)
    return () => detachHost(identity)
  }, [attachHost, detachHost, identity])
  return () => reportHostReady(identity)
}

const claim = () => true

function BlockingRoot({ accessibilityLabel, children }: HostProps) {
  const reportReady = useHostIdentity()
  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width > 0 && layout.height > 0) reportReady()
  }
  return (
    <TopWindow>
      <View
        style={styles.cover}
        collapsable={false}
        accessibilityViewIsModal
        accessibilityLabel={accessibilityLabel}
        onLayout={handleLayout}
      >
        {children ? (
          <View style={styles.fill}>{children}</View>
        ) : (
          // In the capture phase, so that nothing beneath begins a gesture.
          <View
            style={styles.fill}
            onStartShouldSetResponderCapture={claim}
            onMoveShouldSetResponderCapture={claim}
          />
        )}
      </View>
    </TopWindow>
  )
}

const ignore = () => undefined

function RecoveryModal({ accessibilityLabel, children }: HostProps) {
  const reportReady = useHostIdentity()
  return (
    <LumoModal
      accessibilityLabel={accessibilityLabel}
      visible
      staysOpen
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      showToastHost={false}
      onRequestClose={ignore}
      onShow={reportReady}
    >
      <View style={styles.fill} onStartShouldSetResponder={claim} />
      <View style={[styles.fill, styles.passing]}>{children}</View>
    </LumoModal>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 20_000 },
  fill: StyleSheet.absoluteFill,
  passing: { pointerEvents: 'box-none' },
})
