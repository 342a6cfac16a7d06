/*
 * Draws one recipient as a pressable row with an avatar and two lines of text. Missing data is
 * bridged by fallbacks, so a row can be drawn from an id alone. The avatar shows initials worked
 * out from the same name or e-mail as the title, or a spinner in their place.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import type { RecipientSummary } from '@/money-management'
import { decorativeProps } from '@/platform/accessibilityProps'
import LumoSpinner from '@/ui/kit/LumoSpinner'

type RecipientInfoProps = {
  recipient: RecipientSummary
  /**
   * Shows as a spinner in the avatar, so with `icon` set only `aria-busy` tells of it. It does not
   * block presses; that takes `isDisabled`.
   */
  isLoading?: boolean
  isDisabled?: boolean
  /** Replaces the avatar. */
  icon?: ReactNode
  onPress: () => void
}

export function RecipientInfo({
  recipient: { id, name, email },
  isLoading = false,
  isDisabled = false,
  icon,
  onPress,
}: RecipientInfoProps) {
  // Large text wraps: cut off, two addresses could look the same.
  const numberOfLines = useRowStacking().stackAccessories ? undefined : 1
  // The title is the name, else the e-mail, else the id. The second line is the e-mail only if the
  // name already took the title; otherwise a dash keeps the row at two lines.
  return (
    <LumoPressable
      accessibilityRole="button"
      aria-disabled={isDisabled}
      aria-busy={isLoading}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, isDisabled && styles.disabled]}
    >
      {icon ?? <RecipientAvatar name={name || email || '??'} isLoading={isLoading} />}
      <View style={styles.texts}>
        <LumoText typography="label.medium.emphasized" color="color.text" numberOfLines={numberOfLines}>
          {name || email || id}
        </LumoText>
        <LumoText typography="label.medium" color="color.text.subdued" numberOfLines={numberOfLines}>
          {(name && email) || '—'}
        </LumoText>
      </View>
    </LumoPressable>
  )
}

export function RecipientAvatar({ name, isLoading = false }: { name: string; isLoading?: boolean }) {
  // The box has a fixed size, so the initials stop growing at 1.4 times.
  const { isDark } = useTheme()
  return (
    <View style={[styles.avatar, { backgroundColor: wispColor('color.background.surface', isDark) }]}>
      {isLoading ? (
        <LumoSpinner size="small" />
      ) : (
        <LumoText
          {...decorativeProps}
          typography="label.medium.emphasized"
          color="color.text.subdued"
          maxFontSizeMultiplier={1.4}
        >
          {getInitials(name)}
        </LumoText>
      )}
    </View>
  )
}

/**
 * "North Field Works" gives "NW", and "Rheinofen" gives "RH". `Array.from` splits by code point,
 * so an emoji stored as a surrogate pair is not cut in half.
 */
function getInitials(name: string): string {
  const words = name
    .trim()
    .split(/\s+/)
    .map((word) => Array.from(word))
  const letters = words.length < 2 ? words[0]?.slice(0, 2) : [words[0]?.[0], words.at(-1)?.[0]]
  return (letters ?? []).join('').toUpperCase()
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), padding: spacing(1.5) },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, minWidth: 0, gap: spacing(0.25) },
  avatar: {
    width: spacing(6),
    height: spacing(6),
    borderRadius: spacing(0.75),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
