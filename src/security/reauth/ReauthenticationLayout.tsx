/*
 * Hosts the reauthentication screen in a stack without a header, and tells the reauthentication
 * context which route of which navigator shows the flow.
 */
import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useLayoutEffect, useState } from 'react'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useReauthContext } from './ReauthContext'

export function ReauthenticationLayout() {
  const { flowId: latestFlowId, bindAcfRoute } = useReauthContext()
  // Kept from the first render, so this route is never bound to a flow that starts later.
  const [flowId] = useState(latestFlowId)
  const { isDark } = useTheme()
  const navigation = useNavigation()
  const { key } = useRoute()

  // A layout effect, so the route is bound before the screen is painted. Without a navigation
  // state yet, binding is skipped.
  useLayoutEffect(() => {
    const stack = navigation.getState()
    if (stack) bindAcfRoute(flowId, stack.key, key)
  }, [navigation, key, flowId, bindAcfRoute])

  return (
    <LumoRootStackWrapper>
      <LumoStack
        initialRouteName="index"
        screenOptions={{
          headerShown: false,
          contentStyle: { height: '100%', backgroundColor: wispColor('color.hue.gray.25', isDark) },
        }}
      >
        <LumoStack.Screen name="index" />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
