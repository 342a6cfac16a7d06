import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatLast4Cards } from '@/intl/displayFormatters'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import {
  ListItem,
  ListItemAdditionalContent,
  ListItemContent,
  ListItemContentContainer,
  ListItemText,
} from '@/ui/kit/composable/ListItem'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { statusBadgeType } from '../cardStatus'
import { getRowCardArtVariant } from '../preview/cardArt'
import { CardPreview } from '../preview/CardPreview'
import { type CardRow, formatCardStatus, formatSpentThisMonth, getCardName } from './cardRow'

export type CardRowProps = {
  card: CardRow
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
  const spent = formatSpentThisMonth(intl, card)
  return (
    <ListItem onPress={onPress} style={[styles.row, style]}>
      <ListItemContentContainer style={styles.container}>
        <View style={styles.card}>
          <CardPreview
            brand={brand}
            type={type}
            status={status}
            variant={getRowCardArtVariant(card, merchantCountry)}
            style={styles.art}
          />
          <ListItemContent>
            <View style={styles.name}>
              <ListItemText style={styles.shrinks}>{getCardName(card)}</ListItemText>
              <ListItemText variant="tertiary" trailing style={tabularFigures}>
                {formatLast4Cards(last4)}
              </ListItemText>
            </View>
            {spent !== undefined && (
              <ListItemText variant="tertiary" numberOfLines={2} style={tabularFigures}>
                {spent}
              </ListItemText>
            )}
          </ListItemContent>
        </View>
        <ListItemAdditionalContent>
          {status !== 'active' && (
            <Badge variant={lookUp(statusBadgeType, status)}>
              <BadgeText>{formatCardStatus(intl, status)}</BadgeText>
            </Badge>
          )}
          <ChevronRightIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
        </ListItemAdditionalContent>
      </ListItemContentContainer>
    </ListItem>
  )
}

const styles = StyleSheet.create({
  row: { backgroundColor: 'transparent' },
  container: { gap: spacing(1) },
  card: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1, gap: spacing(1.5) },
  art: { width: 50, height: 32, flexShrink: 0 },
  name: { flexDirection: 'row', alignItems: 'baseline', gap: spacing(1) },
  shrinks: { flexGrow: 0 },
})
