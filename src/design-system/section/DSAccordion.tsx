/*
 * Renders a titled section whose header button folds and unfolds its children. The open state
 * comes from the parent when `expanded` is passed and from local state otherwise; a press reports
 * the wanted state in both cases. The children are mounted only while the section is open, so
 * their own state is lost on closing, and the outer view animates to its new size through a layout
 * transition.
 */
import { type ReactNode, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import Animated, { Easing, LinearTransition } from 'react-native-reanimated'
import { useIntl } from '@wisp/intl'
import { ChevronDownIcon, ChevronUpIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSAccordionProps = {
  title: string
  count?: number
  children?: ReactNode
  /** When set, the accordion is controlled by the parent. */
  expanded?: boolean
  /**
   * Read only on the first render, as the initial value of the local state; later changes have no
   * effect.
   */
  defaultExpanded?: boolean
  /**
   * Gets the state the press asks for; a controlling parent must pass it back as `expanded` before
   * anything changes on screen.
   */
  onExpandedChange?: (expanded: boolean) => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

const unfold = LinearTransition.duration(250).easing(Easing.out(Easing.cubic))

export function DSAccordion({
  title,
  count,
  children,
  expanded,
  defaultExpanded = false,
  onExpandedChange,
  style,
  testID = 'ds-accordion',
}: DSAccordionProps) {
  const intl = useIntl()
  const { background, icons, text } = useSemanticColors()
  const [isExpandedByItself, setExpandedByItself] = useState(defaultExpanded)
  // `??` keeps an explicit `false` in control; only a missing value falls back to the local state.
  const isExpanded = expanded ?? isExpandedByItself
  // Compared with `undefined` so that a count of 0 still shows as "(0)".
  const countText = count === undefined ? undefined : `(${intl.formatNumber(count)})`
  const Chevron = isExpanded ? ChevronUpIcon : ChevronDownIcon

  return (
    <Animated.View
      layout={unfold}
      testID={testID}
      style={[
        styles.container,
        { backgroundColor: background.surface },
        isExpanded && styles.expanded,
        style,
      ]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={countText ? `${title} ${countText}` : title}
        aria-expanded={isExpanded}
        testID={`${testID}-header`}
        onPress={() => {
          // The local state stays untouched while the parent is in control.
          if (expanded === undefined) setExpandedByItself(!isExpanded)
          onExpandedChange?.(!isExpanded)
        }}
        style={styles.header}
      >
        <View style={styles.titleGroup}>
          <Text style={[TYPOGRAPHY.headingSemiBold, styles.shrinks, { color: text.primary }]}>{title}</Text>
          {countText && (
            <Text numberOfLines={1} style={[TYPOGRAPHY.headingSubdued, { color: text.secondary }]}>
              {countText}
            </Text>
          )}
        </View>
        <Chevron width={16} fill={icons.primary} />
      </Pressable>
      {isExpanded && <View testID={`${testID}-contents`}>{children}</View>}
    </Animated.View>
  )
}

const { padding } = dsSizes

/**
 * `overflow: 'hidden'` on the container clips the contents while the size is still animating.
 */
const styles = StyleSheet.create({
  container: { overflow: 'hidden' },
  expanded: { paddingBottom: padding.spacing6 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: padding.spacing5,
    paddingHorizontal: padding.spacing6,
    paddingVertical: padding.spacing5,
    outlineOffset: -2,
  },
  titleGroup: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: padding.spacing2 },
  shrinks: { flexShrink: 1 },
})
