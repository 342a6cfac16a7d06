/*
 * Draws a card in the new look by mapping it onto the design system's item row. Unlike the classic
 * row it names the status of active cards too, and it leaves the divider to the parent, which
 * knows which card is last.
 */
import { StyleSheet } from 'react-native'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { formatServerValue } from '@/intl/formatServerValue'
import { useIntl } from '@wisp/intl'
import { statusMessages } from '../cardStatus'
import { getRowCardArtVariant } from '../preview/cardArt'
import { CardPreview } from '../preview/CardPreview'
import type { CardRowProps } from './CardListItem'
import { formatSpentThisMonth, getCardName } from './cardRow'

export function NewCardRow({
  card,
  merchantCountry,
  onPress,
  showDivider,
}: CardRowProps & { showDivider: boolean }) {
  const intl = useIntl()
  const { brand, type, status, last4 } = card
  // Name and digits form one text: a card nicknamed Deliveries that ends in 4242 reads
  // "Deliveries・4242". The second line is undefined when the card has no currency for its
  // spending.
  return (
    <DSItemRow
      primary={`${getCardName(card)}・${last4}`}
      secondary={formatSpentThisMonth(intl, card)}
      tertiary={formatServerValue(intl, statusMessages, status)}
      secondaryAccessory={
        <CardPreview
          brand={brand}
          type={type}
          status={status}
          variant={getRowCardArtVariant(card, merchantCountry)}
          style={styles.art}
        />
      }
      onPress={onPress}
      showDivider={showDivider}
      style={styles.inset}
    />
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  art: { width: padding.spacing9, height: padding.spacing8, flexShrink: 0 },
  inset: { paddingHorizontal: padding.spacing6 },
})
