/*
 * Names a payout method in two ways: as one string for places that take plain text, and as a view
 * whose name can shrink while the digits stay. Both build on getParts, so they use the same name
 * and digits.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { formatBrandName, formatLast4, formatLast4Cards } from '@/intl/displayFormatters'
import type { OutboundDestination } from '@/money-management'
import { type IntlObject, useIntl } from '@wisp/intl'
import { payoutDetailsMessages as messages } from './payoutDetailsMessages'

/**
 * A bank name goes first, then the card, then the bare id. A card with last4 "4242" and no brand
 * gets the general word, and reads "Card (•• 4242)" once put together.
 */
function getParts({ formatMessage }: IntlObject, { id, bankAccount, card }: OutboundDestination) {
  const cardName = card && (card.brandName ? formatBrandName(card.brandName) : formatMessage(messages.card))
  const cardDigits = card?.last4 && formatLast4Cards(card.last4)
  return {
    name: bankAccount?.bankName || cardName || id,
    last4: cardDigits || (bankAccount?.last4 && formatLast4(bankAccount.last4)),
  }
}

/** "Union Trust (•••• 3321)" */
export function describePayoutMethod(intl: IntlObject, payoutMethod: OutboundDestination): string {
  const { name, last4 } = getParts(intl, payoutMethod)
  // Without digits the parentheses go too, so "()" is never shown.
  return last4 ? `${name} (${last4})` : name
}

/** In one line, of which only the name may be cut off. Large text wraps. */
export function PayoutMethodSubtitle({ payoutMethod }: { payoutMethod: OutboundDestination }) {
  const { name, last4 } = getParts(useIntl(), payoutMethod)
  const isLarge = useRowStacking().stackAccessories
  return (
    <View style={[styles.line, isLarge && styles.wrapping]}>
      <LumoText
        typography="label.medium"
        color="color.text.subdued"
        numberOfLines={isLarge ? undefined : 1}
        style={styles.name}
      >
        {name}
      </LumoText>
      {last4 ? (
        <LumoText typography="label.medium" color="color.text.subdued">
          {`(${last4})`}
        </LumoText>
      ) : null}
    </View>
  )
}

/**
 * Only the name shrinks; the digits keep React Native's default of not shrinking.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: spacing(0.5) },
  wrapping: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
})
