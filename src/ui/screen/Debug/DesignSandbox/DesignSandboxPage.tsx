/*
 * Lays out a scrolling page of design samples, divided into groups that put component names above
 * the samples themselves. A page receives its groups as children, and both take their spacing from
 * one style sheet, which lets a full-width group cancel exactly the side padding that the page
 * adds.
 */
import type { ReactNode } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { DesignSandboxComponentLabel } from './DesignSandboxComponentLabel'

const { padding } = dsSizes

type DesignSandboxPageProps = {
  /** Called on a press outside the components. */
  onPress?: () => void
  children: ReactNode
}

export function DesignSandboxPage({ onPress, children }: DesignSandboxPageProps) {
  const { background } = useSemanticColors()
  // The Pressable surrounds the children, so a press that no child handles ends up in onPress.
  // Setting accessible to false keeps screen readers from merging the children into one element,
  // and tabIndex -1 keeps the wrapper out of the keyboard order.
  return (
    <ScrollView
      {...scrollRegionProps}
      contentInsetAdjustmentBehavior="automatic"
      style={{ backgroundColor: background.surface }}
      keyboardShouldPersistTaps="handled"
    >
      <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.page}>
        {children}
      </Pressable>
    </ScrollView>
  )
}

type DesignSandboxGroupProps = {
  /** The files whose components the group shows. */
  names: readonly string[]
  /** Extends the group to the page's edges, for components with their own horizontal padding. */
  isFullWidth?: boolean
  children: ReactNode
}

/**
 * The names double as React keys, so a group must not list the same name twice.
 */
export function DesignSandboxGroup({ names, isFullWidth = false, children }: DesignSandboxGroupProps) {
  return (
    <View style={styles.group}>
      <View>
        {names.map((name) => (
          <DesignSandboxComponentLabel key={name} name={name} />
        ))}
      </View>
      <View style={[styles.items, isFullWidth && styles.fullWidth]}>{children}</View>
    </View>
  )
}

/**
 * The negative margin in fullWidth has to match the side padding in page; both use spacing5, so
 * change them together.
 */
const styles = StyleSheet.create({
  page: { padding: padding.spacing5, paddingBottom: padding.spacing10, gap: padding.spacing7 },
  group: { gap: padding.spacing3 },
  items: { gap: padding.spacing3 },
  fullWidth: { marginHorizontal: -padding.spacing5 },
})
