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
  showGlobalToastHost?: boolean
}

/** A flow over the tabs has gestures, safe areas and toasts of its own, and when it crashes, it crashes alone. */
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
