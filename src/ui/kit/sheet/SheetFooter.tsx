/*
 * Draws the bottom strip of a sheet: custom content if there is some, otherwise a row of equally
 * wide buttons, or nothing without either. Pinning and the layout callback apply to custom content
 * alone, which matches the panel: it reserves room just for a pinned footer with content.
 */
import type { ReactNode } from 'react'
import { type LayoutChangeEvent, StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoButton, { type LumoButtonProps } from '../LumoButton'

export type SheetFooterButton = {
  /** Must be unique within a sheet: it is the React key. */
  text: string
  /**
   * Called without the press event.
   */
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
    hasBorder && { borderTopWidth: 1, borderTopColor: wispColor('color.border', isDark) },
  ]
  // Tests for truthiness, as the panel does when it decides on pinning. The two must agree, or the
  // panel would reserve room for a footer that is not there.
  if (content) {
    // Compared with undefined because 0 is a valid distance.
    const pinned = pinnedAt !== undefined && [styles.pinned, { bottom: pinnedAt }]
    return (
      <Surface onLayout={onLayout} style={[frame, pinned]}>
        {content}
      </Surface>
    )
  }
  if (buttons.length === 0) return null
  // The rest of each button's fields, such as `type`, `enabled` and `icon`, pass to LumoButton
  // unchanged; `size` alone gets a default here.
  return (
    <Surface style={[frame, styles.buttons]}>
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
    </Surface>
  )
}

const styles = StyleSheet.create({
  footer: { flexShrink: 0 },
  pinned: { position: 'absolute', left: 0, right: 0 },
  buttons: { flexDirection: 'row', padding: spacing(2), gap: spacing(2) },
  button: { flex: 1 },
})
