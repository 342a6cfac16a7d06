/*
 * Draws a field that shows a chosen value and, when it can be pressed, asks the parent to open a
 * selection. The same row content goes into a Pressable if there is an `onPress`, or else into a
 * plain View. The size picks one of two style sets, `medium` or `small`, and the small one also
 * drops the header and the secondary value. The component keeps no state: value and `active` come
 * from the parent.
 */
import type { ReactElement } from 'react'
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { labelAndValueProps, rowLabelProps, selectedButtonProps } from '@/platform/accessibilityProps'
import { ChevronUpDownIcon } from '../icons/icons'
import { useRowStacking } from '../row/rowLayout'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { focusRing } from '../tokens2026/focusRing'
import { DSFieldHeader } from './DSFieldHeader'
import { fieldLabel } from './fieldLabel'

export type DSSelectFieldProps = {
  label?: string
  description?: string
  /** A small field shows no header and no secondary value. */
  size?: 'medium' | 'small'
  value?: string
  secondaryValue?: string
  placeholder?: string
  leadingIcon?: ReactElement
  /** Null removes the icon and its space. */
  trailingIcon?: ReactElement | null
  /**
   * Decides what the field is, not only what it does: without it, the row is no button and only
   * displays its value.
   */
  onPress?: PressableProps['onPress']
  disabled?: boolean
  active?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function DSSelectField({
  label,
  description,
  size = 'medium',
  value,
  secondaryValue,
  placeholder,
  leadingIcon,
  trailingIcon,
  onPress,
  disabled = false,
  active = false,
  style,
  testID = 'ds-select-field',
}: DSSelectFieldProps) {
  const { background, icons, stroke, text } = useSemanticColors()
  // `useRowStacking` is a hook, so it must stay on the left of `&&`, where it runs on each render
  // whatever the size. A small field keeps to one line even with large text.
  const isSmall = size === 'small'
  // Large text wraps: cut off, two accounts could look the same.
  const numberOfLines = useRowStacking().stackAccessories && !isSmall ? undefined : 1
  const shape = isSmall ? small : medium
  // Dropped here once, so that the secondary value is missing from both the visible text and the
  // accessible name of a small field.
  const secondary = isSmall ? undefined : secondaryValue
  const resting = isSmall ? background.cardFill : background.surface

  // Label "Currency", value "USD" and secondary value "US Dollar" give "Currency, USD, US Dollar".
  // A small field gives "Currency, USD": its label is not drawn, so the name is the only place
  // where it appears.
  const name = fieldLabel([label, value, secondary], placeholder)
  // Shared by the pressable and the static row, so both look alike and carry the same test id.
  // `accessible` makes the row a single element for screen readers, which is why it needs a name
  // composed from all its texts.
  const row = {
    accessible: true,
    'aria-disabled': disabled,
    testID: `${testID}-input`,
    style: [
      styles.row,
      shape.row,
      { backgroundColor: disabled ? background.fill : resting, borderColor: stroke.default.primary },
      active && !disabled && focusRing(stroke.default.focus),
    ],
  }
  // An undefined `trailingIcon` gives the default chevrons and an element replaces them. Only null
  // removes the slot, so the check must compare with null instead of testing for a falsy value.
  const content = (
    <>
      <View style={[styles.group, shape.group]}>
        {leadingIcon && <View style={shape.leading}>{leadingIcon}</View>}
        <View style={shape.texts}>
          <Text
            numberOfLines={numberOfLines}
            style={[TYPOGRAPHY.bodyMediumEmphasized, { color: disabled ? text.disabled : text.primary }]}
          >
            {value || placeholder}
            {/* Separates the two lines in the DOM's text content. */}
            {secondary ? ' ' : null}
          </Text>
          {secondary ? (
            <Text
              numberOfLines={numberOfLines}
              style={[TYPOGRAPHY.bodyMedium, { color: disabled ? text.disabled : text.secondary }]}
            >
              {secondary}
            </Text>
          ) : null}
        </View>
      </View>
      {trailingIcon !== null && (
        <View style={styles.trailing}>
          {trailingIcon ?? (
            <ChevronUpDownIcon width={shape.arrow} fill={disabled ? text.disabled : icons.primary} />
          )}
        </View>
      )}
    </>
  )

  // The spread of `row` comes first, so props set after it win over its own. In the pressable
  // branch `disabled` also has to be passed itself, since `aria-disabled` alone would not stop
  // presses.
  return (
    <View testID={testID} style={[styles.container, isSmall && styles.smallContainer, style]}>
      {!isSmall && <DSFieldHeader label={label} description={description} />}
      {onPress ? (
        <Pressable
          {...row}
          {...labelAndValueProps(name, label && !value ? placeholder : undefined)}
          {...selectedButtonProps(active || undefined)}
          accessibilityRole="button"
          disabled={disabled}
          onPress={onPress}
        >
          {content}
        </Pressable>
      ) : (
        <View {...row} {...rowLabelProps(name)} {...(Platform.OS !== 'web' && selectedButtonProps(active))}>
          {content}
        </View>
      )}
    </View>
  )
}

const { padding, borderRadius } = dsSizes
const centred = { alignItems: 'center', justifyContent: 'center' } as const

/**
 * `arrow` is a number for the icon's width, not a style, so it stays outside `StyleSheet.create`.
 * Both size sets need the same keys, because the component reads them through `shape` without
 * knowing which one it has.
 */
const medium = {
  arrow: 20,
  ...StyleSheet.create({
    row: {
      paddingHorizontal: padding.spacing5,
      paddingVertical: padding.spacing4,
      borderRadius: borderRadius.medium,
    },
    group: { flex: 1, gap: padding.spacing3 },
    leading: { ...centred, width: padding.spacing7, height: padding.spacing7 },
    texts: { flex: 1, minWidth: 0 },
  }),
}

/**
 * Here the texts may shrink but do not grow, so a small field is as wide as its content. In the
 * medium set they take all the free width, which pushes the trailing icon to the edge.
 */
const small = {
  arrow: padding.spacing4,
  ...StyleSheet.create({
    row: {
      paddingHorizontal: padding.spacing4,
      paddingVertical: padding.spacing3,
      borderRadius: padding.spacing4,
    },
    group: { gap: padding.spacing2 },
    leading: { ...centred, width: padding.spacing6, height: padding.spacing6 },
    texts: { flexShrink: 1, minWidth: 0 },
  }),
}

const styles = StyleSheet.create({
  container: { width: '100%', gap: padding.spacing2 },
  smallContainer: { width: 'auto', alignSelf: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing3, borderWidth: 1 },
  group: { flexDirection: 'row', alignItems: 'center' },
  trailing: centred,
})
