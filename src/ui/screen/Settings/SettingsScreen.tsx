/*
 * Gives a page a themed background that fills the screen and a scroll view that clears the bottom
 * safe area. Callers can adjust both layers through props.
 */
import type { ReactNode } from 'react'
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

export type SettingsScreenProps = {
  children?: ReactNode
  /** A content style given here takes the place of the bottom inset. */
  scrollViewProps?: ScrollViewProps
  viewProps?: ViewProps
}

/** The page that settings and their like scroll in. */
export function SettingsScreen({ children, scrollViewProps, viewProps }: SettingsScreenProps) {
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  // viewProps is spread before style, and its own style is merged in last. A caller can thus
  // override the background without losing the fill.
  return (
    <View
      {...viewProps}
      style={[
        styles.fill,
        { backgroundColor: wispColor('color.background.surface', isDark) },
        viewProps?.style,
      ]}
    >
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }} {...scrollViewProps}>
        {children}
        <View style={styles.end} />
      </ScrollView>
    </View>
  )
}

/**
 * The end spacer is part of the scrolled content, so it remains even when a caller replaces the
 * content style.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, end: { height: spacing(4) } })
