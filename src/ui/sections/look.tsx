// Pages made of sections are written once for both looks. These are the pieces in which the looks differ.
import type { ReactNode } from 'react'
import { StyleSheet, Text, type TextProps, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispTypography } from '@/design-system/classic/wispTypography'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { LiveText } from '@/platform/liveRegion'
import { useNewUI } from '@/session/access/useNewUI'
import LumoButton from '@/ui/kit/LumoButton'
import { LargeAmount } from '@/ui/money/LargeAmount'
import { useIntl } from '@wisp/intl'

const { padding } = dsSizes

/** The page's side margins. */
export const useInset = () => (useNewUI() ? styles.inset2026 : styles.inset)

/**
 * Each kind names its typography in both looks: `classic` is a key of `wispTypography`, `new` one
 * of `TYPOGRAPHY`. `as const` keeps the names literal, so that they can index those tables. `body`
 * and `label` differ only in color.
 */
const textKinds = {
  heading: { classic: 'body.large.emphasized', new: 'headingHeading', isSubdued: false },
  strong: { classic: 'body.medium.emphasized', new: 'bodyMediumEmphasized', isSubdued: false },
  body: { classic: 'body.medium', new: 'bodyMedium', isSubdued: false },
  label: { classic: 'body.medium', new: 'bodyMedium', isSubdued: true },
  detail: { classic: 'body.small', new: 'bodySmall', isSubdued: true },
} as const

export function LookText({ kind, style, ...props }: TextProps & { kind: keyof typeof textKinds }) {
  const newUI = useNewUI()
  // Both looks' color sources are read on every render, whichever look is on, because hooks must
  // not be called conditionally.
  const { isDark } = useTheme()
  const { text } = useSemanticColors()
  // `new` is a reserved word and cannot name a variable, hence `name`.
  const { classic, new: name, isSubdued } = textKinds[kind]
  const look = newUI
    ? [TYPOGRAPHY[name], { color: isSubdued ? text.secondary : text.primary }]
    : [wispTypography[classic], { color: wispColor(isSubdued ? 'color.text.subdued' : 'color.text', isDark) }]
  // On a phone, an alert is not spoken for its role alone.
  const TextView = props.role === 'alert' ? LiveText : Text
  // `style` comes after `look`, so a caller's style wins. `HeadlineAmount` relies on this to
  // replace the typography of `body` with that of `figure`.
  return <TextView {...props} style={[look, style]} />
}

type LookButtonProps = {
  label: string
  onPress: () => void
  type?: 'primary' | 'secondary'
  size?: 'medium' | 'large'
  /**
   * This and `isLoading` get no default here: when left out, they are not passed on, and the
   * button of the current look decides.
   */
  enabled?: boolean
  isLoading?: boolean
}

/**
 * The defaults are set before the looks part, so a button without `type` and `size` is primary and
 * large in both.
 */
export function LookButton({ onPress, type = 'primary', size = 'large', ...props }: LookButtonProps) {
  return useNewUI() ? (
    <DSButton {...props} type={type} size={size} onPress={() => onPress()} />
  ) : (
    <LumoButton {...props} type={type} size={size} labelNumberOfLines={2} onPress={onPress} />
  )
}

export function SectionHeading({ title, rightSlot }: { title: string; rightSlot?: ReactNode }) {
  // The hook runs on every render before either return, so the early return does not change the
  // order of hooks.
  if (useNewUI()) return <DSSectionHeader title={title} rightSlot={rightSlot} />
  // The title may shrink and the row may wrap, so a long title and a wide `rightSlot` still fit a
  // narrow screen.
  return (
    <View style={[styles.inset, styles.heading]}>
      <LookText kind="heading" role="heading" style={styles.shrinks}>
        {title}
      </LookText>
      {rightSlot}
    </View>
  )
}

/** A page's large figure under its label. `children` stands in for the figure while there is no amount. */
export function HeadlineAmount(props: {
  label: string
  amount?: { value: number; currency: string } | null
  children?: ReactNode
}) {
  const { label, amount, children } = props
  const intl = useIntl()
  const newUI = useNewUI()
  const inset = useInset()
  // A missing amount makes `options` null or undefined, which selects `children` below. An amount
  // whose value is 0 is still an object, so it is shown as a figure.
  const options = amount && { currency: amount.currency }
  // The new look takes the figure in parts, the classic one as a single string. That string stays
  // on one line by shrinking, and follows the user's text size only up to 1.4 times: a setting of
  // 2 counts as 1.4.
  return (
    <View style={[inset, styles.headline]}>
      <LookText kind="label">{label}</LookText>
      {!options ? (
        children
      ) : newUI ? (
        <LargeAmount figure={intl.formatCurrencyToParts(amount.value, options)} />
      ) : (
        <LookText
          kind="body"
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1.4}
          style={styles.figure}
        >
          {intl.formatCurrency(amount.value, options)}
        </LookText>
      )}
    </View>
  )
}

/** For the scroll view of a page that consists of sections. */
export const pageContent = {
  gap: padding.spacing7,
  paddingTop: padding.spacing5,
  paddingBottom: padding.spacing7,
}

/**
 * `inset` and `inset2026` are the two results of `useInset`. `SectionHeading` can use `inset`
 * directly, as it gets to its own layout only in the classic look.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: spacing(2) },
  inset2026: { paddingHorizontal: padding.spacing6 },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing(1),
    paddingBottom: spacing(1),
  },
  shrinks: { flexShrink: 1 },
  headline: { gap: padding.spacing1 },
  figure: { ...wispTypography['display.small'], ...tabularFigures },
})
