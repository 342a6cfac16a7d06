/*
 * Renders the left part of a root tab header: a heading, preceded by a back button if there is a
 * handler for it. Without `onBack` the heading is returned bare, so the parent lays it out
 * directly.
 */
import { StyleSheet, Text, View } from 'react-native'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { useTheme } from '@/design-system/theme/useTheme'
import { TEXT, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { RootTabBackButton2026 } from './RootTabBackButton2026'
import { ROOT_TAB_HEADER_CONTENT_HEIGHT } from './rootTabHeaderSizes'

type RootTabHeaderLeft2026Props = {
  title: string
  onBack?: (() => void) | undefined
  /**
   * Lets the row with the back button take all free width. A bare heading ignores it.
   */
  fillAvailableSpace?: boolean
}

export function RootTabHeaderLeft2026({
  title,
  onBack,
  fillAvailableSpace = false,
}: RootTabHeaderLeft2026Props) {
  const { theme } = useTheme()
  // Kept to one line with limited font scaling, so a long title is cut off instead of making the
  // header taller.
  const heading = (
    <Text
      accessibilityRole="header"
      numberOfLines={1}
      maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
      style={[TYPOGRAPHY.headingSemiBold, styles.title, { color: TEXT[theme].primary }]}
    >
      {title}
    </Text>
  )
  if (!onBack) return heading
  return (
    <View style={[styles.row, fillAvailableSpace && styles.fill]}>
      <View testID="root-tab-header-back-slot" style={styles.backSlot}>
        <RootTabBackButton2026 onPress={onBack} />
      </View>
      {heading}
    </View>
  )
}

const { padding } = dsSizes

/**
 * In a parent padded by `spacing5` the row starts right at the parent's edge, and the slot's own
 * padding then sets the button in by `spacing3`. A parent with less padding would push the row
 * beyond its edge.
 */
const styles = StyleSheet.create({
  // The negative margin pulls the back button into the parent header's padding.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: padding.spacing3,
    marginLeft: -padding.spacing5,
  },
  fill: { flex: 1 },
  backSlot: {
    width: 2 * padding.spacing6,
    height: ROOT_TAB_HEADER_CONTENT_HEIGHT,
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingLeft: padding.spacing3,
  },
  title: { flexShrink: 1 },
})
