/*
 * Builds the colour settings for the embedded KYC form from the app's own design tokens. The table
 * pairs each variable name with a token, and the function below resolves the tokens for the light
 * or dark theme. KycCollectionUi calls it on its first render and keeps the result. The table's
 * type check rejects a token name that the design system lacks, while the variable names are plain
 * strings that it accepts unchecked.
 */
import { rgbaToHex } from '@/design-system/classic/colorValues'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'

/** The form's colours, by the names that its page knows. */
const tokens = {
  colorPrimary: 'color.background.action.primary',
  colorBackground: 'color.background.surface',
  colorText: 'color.text',
  colorDanger: 'color.text.feedback.critical',
  buttonPrimaryColorBackground: 'color.background.action.primary',
  buttonPrimaryColorBorder: 'color.border.action.primary',
  buttonPrimaryColorText: 'color.text.onAction.primary',
  buttonSecondaryColorBackground: 'color.background.action.secondary',
  buttonSecondaryColorBorder: 'color.border.action.secondary',
  buttonSecondaryColorText: 'color.text.onAction.secondary',
  buttonDangerColorBackground: 'color.background.action.destructive',
  buttonDangerColorBorder: 'color.border.action.destructive',
  buttonDangerColorText: 'color.text.onAction.destructive',
  colorSecondaryText: 'color.text.subdued',
  actionPrimaryColorText: 'color.text.action.primary',
  actionPrimaryTextDecorationColor: 'color.text.action.primary',
  actionSecondaryColorText: 'color.text.action.secondary',
  actionSecondaryTextDecorationColor: 'color.text.action.secondary',
  badgeNeutralColorBackground: 'color.background.feedback.neutral.subdued',
  badgeNeutralColorText: 'color.text.onFeedback.neutral.subdued',
  badgeNeutralColorBorder: 'color.border.feedback.neutral.subdued',
  badgeSuccessColorBackground: 'color.background.feedback.success.subdued',
  badgeSuccessColorText: 'color.text.onFeedback.success.subdued',
  badgeSuccessColorBorder: 'color.border.feedback.success.subdued',
  badgeWarningColorBackground: 'color.background.feedback.attention.subdued',
  badgeWarningColorText: 'color.text.onFeedback.attention.subdued',
  badgeWarningColorBorder: 'color.border.feedback.attention.subdued',
  badgeDangerColorBackground: 'color.background.feedback.critical.subdued',
  badgeDangerColorText: 'color.text.onFeedback.critical.subdued',
  badgeDangerColorBorder: 'color.border.feedback.critical.subdued',
  offsetBackgroundColor: 'color.background.offset',
  formBackgroundColor: 'color.background.form',
  colorBorder: 'color.border',
  formHighlightColorBorder: 'color.border.form.focused',
  formAccentColor: 'color.background.form.accent',
  formPlaceholderTextColor: 'color.text.form.placeholder',
  overlayBackdropColor: 'color.background.backdrop',
} as const satisfies Record<string, WispColorToken>

/**
 * Turns each pair of the table into a name and a hex colour: for colorText, wispColor looks up
 * color.text in the chosen theme and rgbaToHex converts what it returns. Two names may share a
 * token, as colorPrimary and buttonPrimaryColorBackground do, and then get the same colour. Each
 * call makes a new object, so a caller that needs a stable one must hold on to it.
 */
export const getKycAppearance = (isDark: boolean) => ({
  variables: Object.fromEntries(
    Object.entries(tokens).map(([name, token]) => [name, rgbaToHex(wispColor(token, isDark))]),
  ),
})
