import type { ReactNode } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoButton, { type LumoButtonProps } from '../LumoButton'

export type SheetFooterButton = {
  /** Must be unique within a sheet: it is the React key. */
  text: string
  action: () => void
  type?: LumoButtonProps['type']
  enabled?: boolean
  isLoading?: boolean
  icon?: IconComponent
  size?: LumoButtonProps['size']
}

type SheetFooterProps = {
  content?: ReactNode
  buttons: readonly SheetFooterButton[]
  hasBorder: boolean
  /** When set, the footer stays this far from the sheet's bottom edge, whatever the body's height. */
  pinnedAt?: number
  onLayout?: (event: LayoutChangeEvent) => void
}

export function SheetFooter({ content, buttons, hasBorder, pinnedAt, onLayout }: SheetFooterProps) {
  const { isDark } = useTheme()
  const frame = [
    styles.footer,
    { backgroundColor: wispColor('color.background.surface', isDark) },
    hasBorder && { borderTopWidth: 1, borderTopColor: wispColor('color.border', isDark) },
  ]
  if (content) {
    const pinned = pinnedAt !== undefined && [styles.pinned, { bottom: pinnedAt }]
    return (
      <View onLayout={onLayout} style={[frame, pinned]}>
        {content}
      </View>
    )
  }
  if (buttons.length === 0) return null
  return (
    <View style={[frame, styles.buttons]}>
      {buttons.map(({ text, action, size = 'medium', ...button }) => (
        <LumoButton
          key={text}
          {...button}
          size={size}
          label={text}
          onPress={() => action()}
          style={styles.button}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { flexShrink: 0 },
  pinned: { position: 'absolute', left: 0, right: 0 },
  buttons: { flexDirection: 'row', padding: spacing(2), gap: spacing(2) },
  button: { flex: 1 },
})
