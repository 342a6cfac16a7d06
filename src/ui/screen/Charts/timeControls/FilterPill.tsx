/*
 * Draws the rounded label with a chevron that `PillMenu` places inside its menu trigger. It
 * handles no presses and keeps no state: the menu passes `open`, which changes only the background
 * colour. A long label is cut to one line.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ChevronDownIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

/** A menu trigger that shows the current selection. */
export function FilterPill({ label, open }: { label: string; open: boolean }) {
  const { background, button, icons, stroke, text } = useSemanticColors()
  return (
    <View
      style={[
        styles.pill,
        {
          backgroundColor: open ? button.tertiary.background.pressed : background.surface,
          borderColor: stroke.default.primary,
        },
      ]}
    >
      <Text numberOfLines={1} style={[TYPOGRAPHY.bodyMediumEmphasized, { color: text.primary }]}>
        {label}
      </Text>
      <ChevronDownIcon width={12} fill={icons.primary} />
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * The height is a minimum, so larger text can grow the pill; the extra touch area comes from the
 * padding that `PillMenu` puts around it.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing2,
    minHeight: 36,
    paddingHorizontal: padding.spacing4,
    borderWidth: 1,
    borderRadius: borderRadius.rounded,
  },
})
