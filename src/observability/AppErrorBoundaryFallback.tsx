/*
 * Draws a static, centred message that asks the user to reopen the app, with no button, since
 * AppErrorBoundary offers no way back.
 */
import { StyleSheet, Text, View } from 'react-native'

/** Uses neither the theme nor intl: either provider may be what failed. */
export function AppErrorBoundaryFallback() {
  return (
    <View style={styles.screen} testID="error-boundary-fallback">
      <Text style={styles.title} accessibilityRole="header">
        Something went wrong
      </Text>
      <Text style={styles.subtitle}>
        Please close and reopen the app. If the issue persists, contact support.
      </Text>
    </View>
  )
}

/**
 * The fixed white background goes with the fixed dark text, so the message stays readable whatever
 * colour lies behind it.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 24,
    backgroundColor: '#ffffff',
  },
  title: { fontSize: 22, fontWeight: '600', textAlign: 'center', color: '#1a1b25' },
  subtitle: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: '#596171' },
})
