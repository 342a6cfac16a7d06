import { useNavigationState, useRoute } from 'expo-router/react-navigation'
import { type ReactElement, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { navigationMessages } from '@/navigation/navigationMessages'

/**
 * Gives each tab its own error boundary. On the web it also hides unselected tabs, which stay behind the selected one
 * and would otherwise take keyboard focus. Removing them from the layout would force a re-layout on each return.
 */
export function TabScene({ children }: { children: ReactElement }) {
  const { key } = useRoute()
  // Selected, not focused: behind a half-height sheet the tab loses focus but is still visible.
  const isSelected = useNavigationState(({ routes, index }) => routes[index]?.key === key)
  const [attempt, setAttempt] = useState(0)
  return (
    <View style={[styles.fill, Platform.OS === 'web' && !isSelected && hidden]}>
      <AppErrorBoundary
        key={attempt}
        uuid="3TQ8VB00"
        fallback={<TabFailure onRetry={() => setAttempt(attempt + 1)} />}
      >
        {children}
      </AppErrorBoundary>
    </View>
  )
}

function TabFailure({ onRetry }: { onRetry: () => void }) {
  const intl = useIntl()
  return (
    <MessageScreen
      type="error"
      title={intl.formatMessage(navigationMessages.flowFailedTitle)}
      onActionPressed={onRetry}
    />
  )
}

const hidden = { visibility: 'hidden' } as object
const styles = StyleSheet.create({ fill: { flex: 1 } })
