/*
 * Draws one card as a pressable row of the classic look: art, name and last four digits, the
 * month's spending and a chevron. A status badge is added for a card that isn't active. When the
 * stacking hook says so, the badge moves from beside the text to below it and the name gets room
 * to wrap.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatLast4Cards } from '@/intl/displayFormatters'
import { formatServerValue } from '@/intl/formatServerValue'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import { ListItem, ListItemContent, ListItemText } from '@/ui/kit/composable/ListItem'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { statusBadgeType, statusMessages } from '../cardStatus'
import { getRowCardArtVariant } from '../preview/cardArt'
import { CardPreview } from '../preview/CardPreview'
import { type CardRow, formatSpentThisMonth, getCardName } from './cardRow'

/**
 * Both row looks take these props and add one of their own: `style` here, `showDivider` in
 * NewCardRow.
 */
export type CardRowProps = {
  card: CardRow
  /**
   * Used only to choose the card's art. It may be missing because an account can lack an address.
   */
  merchantCountry?: string | null | undefined
  onPress: () => void
}

export function CardListItem({
  card,
  merchantCountry,
  onPress,
  style,
}: CardRowProps & { style?: StyleProp<ViewStyle> }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { brand, type, status, last4 } = card
  const { stackAccessories } = useRowStacking()
  // Undefined when the card has no currency to format in, and then the line is left out. A month
  // without spending still gives a text, with an amount of zero.
  const spent = formatSpentThisMonth(intl, card)
  // This is `false` for an active card, which React draws as nothing, so both places below can use
  // it without another check. stackAccessories picks exactly one of them, so the badge can't
  // appear twice.
  const badge = status !== 'active' && (
    <Badge
      variant={lookUp(statusBadgeType, status)}
      style={stackAccessories ? styles.stackedBadge : styles.badge}
    >
      <BadgeText>{formatServerValue(intl, statusMessages, status)}</BadgeText>
    </Badge>
  )
  return (
    <ListItem onPress={onPress} style={[styles.row, style]}>
      <CardPreview
        brand={brand}
        type={type}
        status={status}
        variant={getRowCardArtVariant(card, merchantCountry)}
        style={styles.art}
      />
      <ListItemContent>
        <View style={[styles.name, stackAccessories && styles.wraps]}>
          <ListItemText numberOfLines={stackAccessories ? 3 : 1} style={styles.shrinks}>
            {getCardName(card)}
          </ListItemText>
          <ListItemText variant="tertiary" trailing style={tabularFigures}>
            {formatLast4Cards(last4)}
          </ListItemText>
        </View>
        {spent !== undefined && (
          <ListItemText variant="tertiary" numberOfLines={2} style={tabularFigures}>
            {spent}
          </ListItemText>
        )}
        {stackAccessories && badge}
      </ListItemContent>
      {!stackAccessories && badge}
      <View style={styles.chevron}>
        <ChevronRightIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
      </View>
    </ListItem>
  )
}

/**
 * Art, chevron and unstacked badge refuse to shrink, so a long name gives way first. The name
 * doesn't grow either, which keeps the digits right behind it instead of at the far edge. The
 * stacked badge aligns to the start so that it isn't stretched over the column's width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), backgroundColor: 'transparent' },
  art: { width: 50, height: 32, flexShrink: 0 },
  name: { flexDirection: 'row', alignItems: 'baseline', columnGap: spacing(1) },
  wraps: { flexWrap: 'wrap' },
  shrinks: { flexGrow: 0 },
  chevron: { flexShrink: 0 },
  badge: { flexShrink: 0, alignSelf: 'center' },
  stackedBadge: { alignSelf: 'flex-start', marginTop: spacing(0.5) },
})
