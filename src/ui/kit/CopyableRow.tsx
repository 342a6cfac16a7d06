/*
 * Wraps row content in the least interactive host that suits its props. With a press action it is
 * a button, which also copies on long press if there is a value; with just a value it is a plain
 * pressable; with neither it is a static view.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import type { WispColorToken } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useCopyToClipboard } from './useCopyToClipboard'

export type CopyableRowProps = {
  onPress?: () => void
  /** A long press copies it. */
  copyValue?: string | null
  ios_pressedColor?: WispColorToken
  style?: StyleProp<ViewStyle>
  testID?: string
  children?: ReactNode
}

export const copyHint = message({
  id: 'tillbook_app.components.genericRow.copyHint',
  defaultMessage: 'Long press to copy',
})

/** A row wrapper with an optional press action and an optional value to copy on long press. */
export function CopyableRow({
  onPress,
  copyValue,
  ios_pressedColor,
  style,
  testID,
  children,
}: CopyableRowProps) {
  const intl = useIntl()
  const copy = useCopyToClipboard()
  // A null or empty value counts as nothing to copy, so the row gets neither the hint nor the long
  // press.
  const copying = copyValue
    ? { accessibilityHint: intl.formatMessage(copyHint), onLongPress: () => void copy(copyValue) }
    : undefined
  if (onPress) {
    return (
      <LumoPressable
        accessibilityRole="button"
        {...copying}
        ios_pressedColor={ios_pressedColor}
        testID={testID}
        onPress={() => onPress()}
        style={style}
      >
        {children}
      </LumoPressable>
    )
  }
  // Has no button role, since a tap does nothing here; the hint still announces the long press.
  if (copying) {
    return (
      <Pressable {...copying} testID={testID} style={style}>
        {children}
      </Pressable>
    )
  }
  return (
    <View testID={testID} style={style}>
      {children}
    </View>
  )
}
