/*
 * Lays out the header of a detail page: the title with an optional back button at the left and an
 * optional accessory at the right. The safe area inset is padding, so the surface color also fills
 * the area behind the status bar.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { RootTabHeaderLeft2026 } from './RootTabHeaderLeft2026'
import { ROOT_TAB_HEADER_HEIGHT } from './rootTabHeaderSizes'

type RootTabDetailHeader2026Props = {
  title: string
  onBack?: (() => void) | undefined
  /**
   * Null or undefined leaves out the slot together with its margin.
   */
  rightAccessory?: ReactNode
}

export function RootTabDetailHeader2026({ title, onBack, rightAccessory }: RootTabDetailHeader2026Props) {
  const { top } = useSafeAreaInsets()
  const { background } = useSemanticColors()
  return (
    <View style={{ paddingTop: top, backgroundColor: background.surface }}>
      <View style={styles.content}>
        <View style={styles.left}>
          <RootTabHeaderLeft2026 title={title} onBack={onBack} fillAvailableSpace />
        </View>
        {rightAccessory != null && <View style={styles.right}>{rightAccessory}</View>}
      </View>
    </View>
  )
}

const { padding } = dsSizes

/**
 * `flex: 1` with `minWidth: 0` lets a long title shrink below its natural width, while the
 * accessory keeps its full size.
 */
const styles = StyleSheet.create({
  content: {
    height: ROOT_TAB_HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: padding.spacing5,
  },
  left: { flex: 1, minWidth: 0, flexDirection: 'row' },
  right: { flexShrink: 0, marginLeft: padding.spacing3 },
})
