/*
 * Shows the current choice on a card, with an optional heading above and a note below. The same
 * content is placed in a pressable when `onPress` is given and in a plain view otherwise. The
 * chevron appears only when the card can be pressed, so a disabled card loses it but stays a
 * button to screen readers.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronDownIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { IconWell } from './select/IconWell'

export type SelectCardProps = {
  /**
   * Drawn outside the card, so a pressable card also puts it in its accessibility props.
   */
  label?: string
  /** The current choice. */
  title?: string
  subtitle?: string
  /** Drawn in place of the subtitle, which is still what screen readers read. */
  subtitleView?: ReactNode
  /** A note under the card. */
  callout?: string
  /**
   * Only picks the colour of the callout, which is subdued without it.
   */
  calloutType?: 'info' | 'attention' | 'critical'
  icon?: ReactNode
  /**
   * Has an effect only together with `onPress`.
   */
  disabled?: boolean
  /** Usually opens the sheet with the choices. */
  onPress?: () => void
  testID?: string
}

export function SelectCard({
  label,
  title,
  subtitle,
  subtitleView,
  callout,
  calloutType,
  icon,
  disabled = false,
  onPress,
  testID,
}: SelectCardProps) {
  const { isDark } = useTheme()
  const isLarge = useRowStacking().stackAccessories
  // Undefined lifts the limit, so that large text wraps onto more lines and is not cut off after
  // one.
  const numberOfLines = isLarge ? undefined : 1
  const card = [styles.card, { backgroundColor: wispColor('color.background.offset', isDark) }]
  // Without a title a dash stands in for it, in the subdued colour. `subtitleView` takes
  // precedence over `subtitle`, whose text is then not drawn.
  const content = (
    <>
      {icon && <IconWell>{icon}</IconWell>}
      <View style={styles.texts}>
        <LumoText
          typography="body.large.emphasized"
          color={title ? 'color.text' : 'color.text.subdued'}
          numberOfLines={numberOfLines}
        >
          {title ?? '—'}
        </LumoText>
        {subtitleView ??
          (subtitle ? (
            <LumoText typography="label.medium" color="color.text.subdued" numberOfLines={numberOfLines}>
              {subtitle}
            </LumoText>
          ) : null)}
      </View>
      {onPress && !disabled && (
        <View style={!isLarge && styles.chevron}>
          <ChevronDownIcon
            width={spacing(1.5)}
            height={spacing(1.5)}
            fill={wispColor('color.icon', isDark)}
          />
        </View>
      )}
    </>
  )
  // For the label "Account", title "Main" and subtitle "Open", the pressable card passes "Account"
  // and "Main Open" to `rowLabelProps`. A missing subtitle is filtered out before the join, so no
  // trailing space is left, and a missing title is passed as the dash that is drawn.
  return (
    <View testID={testID} style={styles.column}>
      {label ? (
        <LumoText typography="heading.small" color="color.text">
          {label}
        </LumoText>
      ) : null}
      <View style={styles.cardAndCallout}>
        {onPress ? (
          <LumoPressable
            accessibilityRole="button"
            {...(label && rowLabelProps(label, [title ?? '—', subtitle].filter(Boolean).join(' ')))}
            aria-disabled={disabled}
            disabled={disabled}
            clipAndroidRipple
            ios_pressedColor="color.background.form.pressed"
            onPress={() => onPress()}
            style={card}
          >
            {content}
          </LumoPressable>
        ) : (
          <View style={card}>{content}</View>
        )}
        {callout ? (
          <LumoText
            typography="label.small"
            color={calloutType ? `color.text.feedback.${calloutType}` : 'color.text.subdued'}
          >
            {callout}
          </LumoText>
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: spacing(2) },
  cardAndCallout: { gap: spacing(1) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    padding: spacing(1.5),
    borderRadius: spacing(0.75),
  },
  texts: { flex: 1, gap: spacing(0.25) },
  chevron: { paddingHorizontal: spacing(1.5) },
})
