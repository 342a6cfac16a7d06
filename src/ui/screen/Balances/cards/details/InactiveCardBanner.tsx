/*
 * Draws a bordered notice, an icon beside two lines of text, which says that the card is no longer
 * active and that payments will be declined. It takes no props and does not look at the card's
 * status, so the caller decides when to mount it. The colours are chosen here for each look, while
 * the text and the inset come from the shared look helpers.
 */
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningIcon } from '@/design-system/icons/icons'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useNewUI } from '@/session/access/useNewUI'
import { LookText, useInset } from '@/ui/sections/look'
import { useIntl } from '@wisp/intl'
import { cardDetailsMessages as messages } from './cardDetailsMessages'

export function InactiveCardBanner() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { background, icons, stroke } = useSemanticColors()
  // The classic palette has to be told about dark mode for each colour; the semantic colours are
  // read from their hook as they are.
  const colors = useNewUI()
    ? { border: stroke.default.primary, tile: background.fill, icon: icons.primary }
    : {
        border: wispColor('color.border', isDark),
        tile: wispColor('color.background.offset', isDark),
        icon: wispColor('color.icon', isDark),
      }
  return (
    <View style={useInset()}>
      <View testID="inactive-card-banner" style={[styles.banner, { borderColor: colors.border }]}>
        <View style={[styles.tile, { backgroundColor: colors.tile }]}>
          <WarningIcon width={20} height={20} fill={colors.icon} />
        </View>
        <View style={styles.texts}>
          <LookText kind="strong">{intl.formatMessage(messages.inactiveTitle)}</LookText>
          <LookText kind="detail">{intl.formatMessage(messages.inactiveSubtitle)}</LookText>
        </View>
      </View>
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * The texts take the width that the tile leaves, so a long translation wraps inside the border.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    padding: padding.spacing4,
    borderWidth: 1,
    borderRadius: borderRadius.small,
  },
  tile: { padding: padding.spacing4, borderRadius: borderRadius.xsmall },
  texts: { flex: 1, gap: padding.spacing1 },
})
