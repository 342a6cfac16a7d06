/*
 * Shows a title and an optional subtitle taken from the route parameters, and uses the same title
 * for the navigation header.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useRouteParams } from '@/navigation/useRouteParams'

/** The destination of the demos that navigate. */
export function DesignSandboxDetailScreen() {
  // The default applies only when title is undefined; an empty string is kept as it is.
  const { title = 'Detail', subtitle } = useRouteParams('/settings/debug/designSandbox/detail')
  const navigation = useNavigation()
  const { background, text } = useSemanticColors()
  // A layout effect sets the header before the screen is painted, so no other title flashes first,
  // and it runs again when title changes.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
  const subdued = [TYPOGRAPHY.bodyMedium, { color: text.secondary }]
  return (
    <View style={[styles.screen, { backgroundColor: background.surface }]}>
      <Text style={[TYPOGRAPHY.displayMedium, { color: text.primary }]}>{title}</Text>
      {subtitle ? <Text style={subdued}>{subtitle}</Text> : null}
      <Text style={subdued}>You tapped a cell to get here. Swipe or use the back button to return.</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: dsSizes.padding.spacing6, gap: dsSizes.padding.spacing3 },
})
