/*
 * Shows a label over a value, with accessories beside them and a footer below. While loading, two
 * bars replace all of that, including the accessories and the footer. The row is a button only if
 * it has `onPress` and its state is 'default'; otherwise the same content goes into a plain view
 * that reports being busy or disabled. Text size changes the layout in two steps, taken from
 * `useRowStacking`.
 */
import type { ReactNode } from 'react'
import { type PressableProps, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { tabularFigures } from '../tokens2026/tabularFigures'
import { useRowDivider, useRowStacking } from './rowLayout'

/**
 * Shared with `DSNavigationRow`. In both rows, 'loading' and 'disabled' turn off pressing even
 * when `onPress` is given.
 */
export type DSRowState = 'default' | 'loading' | 'disabled'

export type DSListRowProps = {
  label: string
  value: string
  accessory?: ReactNode
  secondaryAccessory?: ReactNode
  /**
   * Rendered inside the body, so a disabled row dims it together with the texts.
   */
  footer?: ReactNode
  state?: DSRowState
  onPress?: PressableProps['onPress']
  showDivider?: boolean
  loadingAccessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A label over a larger value. */
export function DSListRow({
  label,
  value,
  accessory,
  secondaryAccessory,
  footer,
  state = 'default',
  onPress,
  showDivider = true,
  loadingAccessibilityLabel,
  style,
  testID = 'ds-list-row',
}: DSListRowProps) {
  const { text } = useSemanticColors()
  // At a font scale of 1.5, the accessories are stacked on each other but stay beside the texts,
  // since 1.5 is above 1.3 and below 1.8. From 1.8 on, they move below the texts and take the full
  // width.
  const { stackAccessories, stackRow } = useRowStacking()
  const divider = useRowDivider(showDivider)
  const isLoading = state === 'loading'
  const container = [styles.container, divider, style]

  const content = isLoading ? (
    <Placeholder />
  ) : (
    <View style={[styles.body, state === 'disabled' && styles.disabled]}>
      <View style={stackRow ? styles.column : styles.line}>
        <View style={stackRow ? styles.stretched : styles.grows}>
          <Text style={[TYPOGRAPHY.labelMediumEmphasized550, { color: text.secondary }]}>{label}</Text>
          <Text style={[TYPOGRAPHY.headingSubdued, tabularFigures, { color: text.primary }]}>{value}</Text>
        </View>
        {(accessory || secondaryAccessory) && (
          <View
            style={[stackAccessories ? styles.accessoryColumn : styles.line, stackRow && styles.stretched]}
          >
            {accessory}
            {secondaryAccessory}
          </View>
        )}
      </View>
      {footer}
    </View>
  )

  if (onPress && state === 'default') {
    return (
      <LumoPressable
        accessibilityRole="button"
        {...rowLabelProps(label, value)}
        testID={testID}
        onPress={onPress}
        style={container}
      >
        {content}
      </LumoPressable>
    )
  }
  // While loading, the label and value are not announced, just as they are not shown;
  // `loadingAccessibilityLabel` takes their place.
  return (
    <View
      {...(isLoading
        ? { role: 'group', accessibilityLabel: loadingAccessibilityLabel }
        : rowLabelProps(label, value))}
      aria-busy={isLoading}
      aria-disabled={state === 'disabled'}
      testID={testID}
      style={container}
    >
      {content}
    </View>
  )
}

/**
 * Hidden from screen readers, so that only the row around it speaks. Bars and gap grow with the
 * font scale, as the texts they stand for do: at 1.5 each is one and a half times its normal
 * height.
 */
function Placeholder() {
  const { background } = useSemanticColors()
  const { fontScale } = useRowStacking()
  const bar = { height: padding.spacing5 * fontScale, backgroundColor: background.fill }
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={{ gap: padding.spacing3 * fontScale }}
    >
      <View style={[styles.bar, bar]} />
      <View style={[styles.bar, styles.shortBar, bar]} />
    </View>
  )
}

/**
 * Has to stay above `styles`, which reads it as the module loads. The components can stand above
 * it because they read it only when they render.
 */
const { padding, borderRadius } = dsSizes

const styles = StyleSheet.create({
  container: { paddingVertical: padding.spacing5 },
  body: { gap: padding.spacing3 },
  disabled: { opacity: 0.4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing5 },
  column: { alignItems: 'flex-start', gap: padding.spacing4 },
  accessoryColumn: { alignItems: 'flex-start', gap: padding.spacing3 },
  grows: { flex: 1, minWidth: 0 },
  stretched: { alignSelf: 'stretch' },
  bar: { borderRadius: borderRadius.rounded },
  shortBar: { width: '56%' },
})
