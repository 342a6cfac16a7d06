/*
 * Supplies the parts of a list row: an outer item that handles touches, a container that lays out
 * its content, and texts, side content and a divider. The item picks its element by the handlers
 * it is given, so a row without any is a plain view. The parts share no context; the caller nests
 * them. The container turns from a row into a column when the row layout hook asks for stacking.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

type BoxProps = { style?: StyleProp<ViewStyle>; children?: ReactNode }

export type ListItemProps = BoxProps & {
  onPress?: () => void
  onLongPress?: () => void
  testID?: string
}

/** A row container whose content and side insets come from the caller. */
export function ListItem({ onPress, onLongPress, style, testID, children }: ListItemProps) {
  const surfaceColor = useSurfaceColor()
  // The caller's `style` comes last and can replace the surface colour.
  const row = [styles.item, { backgroundColor: surfaceColor }, style]
  // Drops the event, so the caller's function runs without arguments; stays undefined if there is
  // no handler, which the check further down relies on.
  const longPress = onLongPress && (() => onLongPress())
  // Checked first, since this branch also carries the long press; a row with both handlers ends up
  // here.
  if (onPress) {
    return (
      <LumoPressable
        accessibilityRole="button"
        ios_pressedColor="color.neutral.25"
        testID={testID}
        onPress={() => onPress()}
        onLongPress={longPress}
        style={row}
      >
        {children}
      </LumoPressable>
    )
  }
  // A tap does nothing on such a row, so it gets neither the button role nor a pressed colour.
  if (longPress) {
    return (
      <Pressable testID={testID} onLongPress={longPress} style={row}>
        {children}
      </Pressable>
    )
  }
  return (
    <View testID={testID} style={row}>
      {children}
    </View>
  )
}

export function ListItemContentContainer({ style, children }: BoxProps) {
  // The stacked style follows the caller's, so a `flexDirection` or `gap` set there cannot undo
  // the stacking.
  const { stackAccessories } = useRowStacking()
  return <View style={[styles.container, style, stackAccessories && styles.stacked]}>{children}</View>
}

/** The column of texts, which fills the remaining width. */
export function ListItemContent({ style, children }: BoxProps) {
  return <View style={[styles.content, style]}>{children}</View>
}

/** Content before or after the texts, such as a logo or an amount with its badge. */
export function ListItemAdditionalContent({ style, children }: BoxProps) {
  return <View style={[styles.additional, style]}>{children}</View>
}

export function ListItemDivider({ style }: Pick<BoxProps, 'style'>) {
  // The hairline height in the styles is the thinnest line the device can draw.
  const { isDark } = useTheme()
  return <View style={[styles.divider, { backgroundColor: wispColor('color.border', isDark) }, style]} />
}

type ListItemTextProps = {
  variant?: 'primary' | 'secondary' | 'tertiary'
  numberOfLines?: number
  /** Does not shrink; for an amount at the end of the row. */
  trailing?: boolean
  style?: StyleProp<TextStyle>
  children?: ReactNode
}

/**
 * The keys are plain strings and the values may be undefined, so that a variant missing from the
 * table is typed as such and leads to `otherText`.
 */
const texts: Record<string, { typography: WispTypographyToken; color: WispColorToken } | undefined> = {
  primary: { typography: 'body.medium.emphasized', color: 'color.text' },
  secondary: { typography: 'label.medium', color: 'color.text' },
  tertiary: { typography: 'body.small', color: 'color.neutral.500' },
}
const otherText = { typography: 'label.large.emphasized', color: 'color.text' } as const

export function ListItemText({
  variant = 'primary',
  numberOfLines = 1,
  trailing = false,
  style,
  children,
}: ListItemTextProps) {
  // A trailing text keeps its width while a flexible one gives way: next to a long title, an
  // amount stays whole and the title is cut to `numberOfLines`.
  return (
    <LumoText
      {...(texts[variant] ?? otherText)}
      numberOfLines={numberOfLines}
      style={[trailing ? styles.trailing : styles.flexible, style]}
    >
      {children}
    </LumoText>
  )
}

const styles = StyleSheet.create({
  item: { paddingVertical: spacing(1.5) },
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1.5),
  },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: spacing(0.5) },
  content: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
  additional: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    flexShrink: 0,
    gap: spacing(1),
  },
  divider: { height: StyleSheet.hairlineWidth },
  trailing: { flexShrink: 0 },
  flexible: { flexGrow: 1, flexShrink: 1 },
})
