/*
 * Wraps a flow in its providers, from the gesture root inwards. The children sit inside the error
 * boundary and the toast host beside it, so the host stays mounted when the flow crashes.
 */
import { NavigationRouteContext } from 'expo-router/react-navigation'
import { type ReactNode, use } from 'react'
import { type LayoutChangeEvent, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import LumoAndroidToastHost from '@/design-system/toast/LumoAndroidToastHost'
import { FlowRouteContext } from '@/navigation/useFlow'
import { FlowBoundary } from './FlowBoundary'
import LumoGlobalToastHost from './LumoGlobalToastHost'

type LumoRootStackWrapperProps = {
  children?: ReactNode
  onLayout?: (event: LayoutChangeEvent) => void
  /**
   * Only chooses which component supplies the toast host; one of the two is mounted either way.
   */
  showGlobalToastHost?: boolean
}

/** Gives a flow over the tabs its `useFlow()`, gesture root, safe area provider, toast host and error boundary. */
export default function LumoRootStackWrapper({
  children,
  onLayout,
  showGlobalToastHost = false,
}: LumoRootStackWrapperProps) {
  // `use` reads the key of the route around this wrapper, not that of a navigator among the
  // children. Outside a route the key is `undefined`.
  return (
    <GestureHandlerRootView style={styles.fill} onLayout={onLayout}>
      <SafeAreaProvider style={styles.fill}>
        <FlowRouteContext value={use(NavigationRouteContext)?.key}>
          <FlowBoundary>{children}</FlowBoundary>
        </FlowRouteContext>
        {showGlobalToastHost ? <LumoGlobalToastHost /> : <LumoAndroidToastHost />}
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
