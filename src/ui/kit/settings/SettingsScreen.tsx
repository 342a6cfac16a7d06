/*
 * Wraps its children in a filling Surface with a ScrollView inside, and adds a fixed space after
 * the last child on top of the bottom safe-area inset.
 */
import type { ReactNode } from 'react'
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { scrollRegionProps } from '@/platform/accessibilityProps'

export type SettingsScreenProps = {
  children?: ReactNode
  /** A `contentContainerStyle` given here replaces the bottom inset. */
  scrollViewProps?: ScrollViewProps
  /**
   * These go to the outer Surface, not to the scroll view.
   */
  viewProps?: ViewProps
}

/** The scrolling container for settings and similar screens. */
export function SettingsScreen({ children, scrollViewProps, viewProps }: SettingsScreenProps) {
  const { bottom } = useSafeAreaInsets()
  return (
    <Surface {...viewProps} fill style={viewProps?.style}>
      <ScrollView
        {...scrollRegionProps}
        contentContainerStyle={{ paddingBottom: bottom }}
        {...scrollViewProps}
      >
        {children}
        <View style={styles.end} />
      </ScrollView>
    </Surface>
  )
}

/**
 * A view rather than padding, so this space remains even when the caller's `contentContainerStyle`
 * replaces the inset.
 */
const styles = StyleSheet.create({ end: { height: spacing(4) } })
