/*
 * Pins the refund banner in an absolutely positioned strip as wide as its parent. The tab bar
 * inset picks the edge: above zero it becomes `bottom`, otherwise the safe area's inset becomes
 * `top`.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { spacing } from '@/design-system/theme/spacing'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import RefundOperationBanner from './RefundOperationBanner'

/** Floats over every screen: just above the tab bar if that floats too, otherwise at the top. */
export function RefundOperationBannerHost() {
  const { top } = useSafeAreaInsets()
  const tabBarInset = useFloatingTabBarInset()
  return (
    <View
      testID="refund-operation-banner-host"
      style={[styles.host, tabBarInset > 0 ? { bottom: tabBarInset } : { top }]}
    >
      <View style={styles.banner}>
        <RefundOperationBanner />
      </View>
    </View>
  )
}

/**
 * With `box-none` on both views, touches on their empty space reach the screen beneath.
 */
const styles = StyleSheet.create({
  host: { position: 'absolute', left: 0, right: 0, zIndex: 1000, pointerEvents: 'box-none' },
  banner: { width: '100%', paddingTop: spacing(2), paddingHorizontal: spacing(2), pointerEvents: 'box-none' },
})
