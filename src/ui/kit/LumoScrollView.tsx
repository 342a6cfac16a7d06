import { type ReactNode, type Ref, useMemo } from 'react'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { RefreshControl } from './RefreshControl'
import { padScrollContent } from './scroll/contentInsets'

export type LumoScrollViewProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: ViewStyle
  /** The height of anything that overlays the top of the content; the refresh indicator appears below it. */
  topInset?: number
  refreshing?: boolean
  onRefresh?: () => void
  scrollRef?: Ref<ScrollView>
}

export default function LumoScrollView({
  children,
  style,
  contentContainerStyle,
  topInset,
  refreshing = false,
  onRefresh,
  scrollRef,
}: LumoScrollViewProps) {
  const inset = useFloatingTabBarInset()
  // Memoized: a new style object would lay out the whole content again.
  const contentStyle = useMemo(
    () => padScrollContent(contentContainerStyle, inset, topInset),
    [contentContainerStyle, inset, topInset],
  )
  return (
    <ScrollView
      ref={scrollRef}
      {...scrollRegionProps}
      style={[styles.fill, style]}
      contentContainerStyle={contentStyle}
      keyboardDismissMode="on-drag"
      // Also applies to a sheet rendered in the content: by default, its first tap would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh && (
          <RefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={topInset} />
        )
      }
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
