import { type ReactNode, type Ref, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardStickyView,
} from 'react-native-keyboard-controller'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { useDoubleTapGuard } from './useDoubleTapGuard'
import { useSafeAreaKeyboardAwareBottomPadding } from './useSafeAreaKeyboardAwareBottomPadding'

export type FlowPageProps = {
  children?: ReactNode
  scrollRef?: Ref<KeyboardAwareScrollViewRef>
  /** Stays above the scrolling content. */
  header?: ReactNode
  footer?: ReactNode
  /** The footer moves up with the keyboard instead of being covered by it. */
  keyboardStickyFooter?: boolean
  containerStyle?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  footerStyle?: StyleProp<ViewStyle>
}

/**
 * The body of a flow's step. Keeps the focused field visible above the keyboard. The flow's layout sets the title and the
 * buttons of the header; a step that sets its own uses `ContentScrollView`.
 */
export function FlowPage({
  children,
  scrollRef,
  header,
  footer,
  keyboardStickyFooter = false,
  containerStyle,
  contentContainerStyle,
  footerStyle,
}: FlowPageProps) {
  const surfaceColor = useSurfaceColor()
  const paddingBottom = Math.max(useSafeAreaKeyboardAwareBottomPadding(), spacing(2))
  const [footerHeight, setFooterHeight] = useState(0)

  return (
    <View style={[styles.fill, containerStyle]}>
      {header}
      <KeyboardAwareScrollView
        ref={scrollRef}
        {...scrollRegionProps}
        contentContainerStyle={[styles.content, contentContainerStyle]}
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        bottomOffset={keyboardStickyFooter ? footerHeight : spacing(2)}
      >
        {children}
      </KeyboardAwareScrollView>
      {footer && (
        <Footer
          isSticky={keyboardStickyFooter}
          onLayout={(event) => setFooterHeight(event.nativeEvent.layout.height)}
          style={[{ backgroundColor: surfaceColor }, styles.footer, { paddingBottom }, footerStyle]}
        >
          {footer}
        </Footer>
      )}
    </View>
  )
}

function Footer({ isSticky, ...props }: ViewProps & { isSticky: boolean }) {
  const Frame = isSticky ? KeyboardStickyView : View
  return <Frame {...props} {...useDoubleTapGuard()} />
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  footer: { padding: spacing(2), gap: spacing(1.5) },
})
