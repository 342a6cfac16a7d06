/*
 * Lays out one page as a scroll area with a footer beneath it. The footer reports its height after
 * layout, and that height goes back into the scroll area as its bottom offset.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'
import { Surface, useSurfaceColor } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'

type FlowPageProps = { children: ReactNode; footer: ReactNode }

/** A step with scrolling content, and buttons that stay above the keyboard. The flow's layout draws its header. */
export function FlowPage({ children, footer }: FlowPageProps) {
  const backgroundColor = useSurfaceColor()
  // Starts at 0 and is corrected by the footer's first `onLayout`. It follows later changes too,
  // such as a button label that wraps to a second line.
  const [footerHeight, setFooterHeight] = useState(0)
  // With `handled`, a tap on a button in the content works while the keyboard is open, instead of
  // only closing it.
  return (
    <Surface fill>
      <KeyboardAwareScrollView
        {...scrollRegionProps}
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        bottomOffset={footerHeight}
        contentContainerStyle={styles.content}
      >
        {children}
      </KeyboardAwareScrollView>
      <StickyFormFooter
        onLayout={(event) => setFooterHeight(event.nativeEvent.layout.height)}
        style={[styles.footer, { backgroundColor }]}
      >
        {footer}
      </StickyFormFooter>
    </Surface>
  )
}

/**
 * `flexGrow` lets short content fill the page, while long content still scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: spacing(2), gap: spacing(3) },
  footer: { padding: spacing(2), gap: spacing(1.5) },
})
