/*
 * Nests a flow's content in the providers it needs. The toast host sits beside the error boundary
 * rather than inside it, so it stays mounted when the content crashes and the fallback is drawn.
 */
import type { ReactNode } from 'react'
import { type LayoutChangeEvent, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import LumoAndroidToastHost from '@/design-system/toast/LumoAndroidToastHost'
import { FlowBoundary } from './FlowBoundary'
import LumoGlobalToastHost from './LumoGlobalToastHost'

type LumoRootStackWrapperProps = {
  children?: ReactNode
  onLayout?: (event: LayoutChangeEvent) => void
  /**
   * Chooses between the two toast hosts; exactly one is mounted, the Android one by default.
   */
  showGlobalToastHost?: boolean
}

/** Gives a flow over the tabs its own gesture root, safe area provider, toast host and error boundary. */
export default function LumoRootStackWrapper({
  children,
  onLayout,
  showGlobalToastHost = false,
}: LumoRootStackWrapperProps) {
  return (
    <GestureHandlerRootView style={styles.fill} onLayout={onLayout}>
      <SafeAreaProvider style={styles.fill}>
        <FlowBoundary>{children}</FlowBoundary>
        {showGlobalToastHost ? <LumoGlobalToastHost /> : <LumoAndroidToastHost />}
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
