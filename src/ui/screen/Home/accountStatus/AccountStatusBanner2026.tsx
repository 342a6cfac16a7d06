/*
 * Draws the account status as one row with a fixed title, coloured by the type of the banner. With
 * a button the whole row is a link; without one it is plain text. The dismiss control sits beside
 * the row, not inside it, so that assistive technology can reach each of them. The description is
 * not drawn, but it is part of the row's accessible name.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CancelCircleFilledIcon, ExternalLinkIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { lookUp } from '@/utils/lookUp'
import { message, useIntl } from '@wisp/intl'
import { useAccountStatusBanner } from './useAccountStatusBanner'

const messages = {
  title: message({
    id: 'tillbook_app.accountStatusBannerCompact.title',
    defaultMessage: 'Account action required',
  }),
  dismiss: message({
    id: 'tillbook_app.accountStatusBannerCompact.dismiss',
    defaultMessage: 'Dismiss banner',
  }),
}

/**
 * Holds only the types whose colour group has another name in the theme; other types are looked up
 * under their own name.
 */
const tones: Readonly<Record<string, string>> = { caution: 'warning' }

/** A one-line summary of the account status; the linked page has the details. */
export function AccountStatusBanner2026() {
  const intl = useIntl()
  const { feedback } = useSemanticColors()
  const { banner, onDismiss, onCtaPress } = useAccountStatusBanner()
  if (!banner) return null

  const { type, description, button, dismissible } = banner
  // `caution` becomes `warning` and takes that group. A type without an entry in `tones` is tried
  // as it is, and one that the theme lacks as well gets the default colours.
  const colors = lookUp(feedback, lookUp(tones, type) ?? type) ?? feedback.default
  const title = intl.formatMessage(messages.title)
  const detail = description.trim()
  // "Verify your details" gives "Account action required. Verify your details". A blank
  // description, or one equal to the title, gives the title alone, so that a screen reader does
  // not say it twice.
  const name = detail && detail !== title ? `${title}. ${detail}` : title
  // Both variants of the row spread these props, so the test id, label and layout stay the same
  // with or without a link.
  const row = {
    testID: 'account-status-banner-2026-row',
    accessibilityLabel: name,
    style: [styles.row, dismissible && styles.besideDismiss],
  }
  const text = (
    <Text style={[TYPOGRAPHY.labelMediumEmphasized, styles.text, { color: colors.tertiary }]}>{title}</Text>
  )

  return (
    <View testID="account-status-banner-2026" style={[styles.container, { backgroundColor: colors.primary }]}>
      {dismissible && (
        <LumoPressable
          testID="account-status-banner-2026-dismiss"
          accessibilityRole="button"
          accessibilityLabel={intl.formatMessage(messages.dismiss)}
          hitSlop={8}
          onPress={onDismiss}
          style={styles.dismiss}
        >
          <CancelCircleFilledIcon width={16} fill={colors.tertiary} />
        </LumoPressable>
      )}
      {button ? (
        <LumoPressable {...row} accessibilityRole="link" accessibilityHint={button.text} onPress={onCtaPress}>
          {text}
          <ExternalLinkIcon width={16} fill={colors.tertiary} />
        </LumoPressable>
      ) : (
        <View {...row} accessible accessibilityRole="text">
          {text}
        </View>
      )}
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * With a dismiss control the text starts at 6 (margin) + 44 (width) + 6 (padding) = 56. The
 * specific `paddingLeft` overrides the horizontal padding of `row` on that side, so changing one
 * of the three numbers moves the text.
 */
const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    minHeight: 54,
    borderRadius: borderRadius.small,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: padding.spacing6,
    paddingVertical: padding.spacing4,
  },
  // Centres the close icon in its touch target at the row's margin, and puts the text 56 from the edge.
  dismiss: { width: 44, marginLeft: 6, alignItems: 'center', justifyContent: 'center' },
  besideDismiss: { paddingLeft: 6 },
  text: { flex: 1 },
})
