import { useNavigationState, useRoute } from 'expo-router/react-navigation'
import { type ReactElement, useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { AppErrorBoundary } from '@/observability/AppErrorBoundary'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { navigationMessages } from '@/navigation/navigationMessages'

/**
 * A tab that crashes leaves the others as they are. And a browser, which keeps the tabs that are not selected behind the
 * one that is, must not lead the keyboard there; taking them off the page would lay them out anew at each return.
 */
export function TabScene({ children }: { children: ReactElement }) {
  const { key } = useRoute()
  // Not whether it has the focus: behind a sheet that covers half the screen the tab is still to be seen.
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
