/*
 * Renders a row with a caption and, beside it, a button that shows the chosen card or offers to
 * add one. The same `onPress` serves the first choice and a later change, and the parent owns the
 * card and the loading state.
 */
import { Image, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { methodMessages as messages } from './methodMessages'
import type { ChosenCard } from './useCardPayment'

type CardDetailsProps = {
  /**
   * Undefined until a card is chosen. The button then shows the "add card" text and no image.
   */
  card: ChosenCard | undefined
  /**
   * Puts a spinner in place of the button, so nothing can be pressed meanwhile, whatever
   * `disabled` says.
   */
  isLoading: boolean
  disabled: boolean
  onPress: () => void
}

/** The card to charge, or the way to choose one. */
export function CardDetails({ card, isLoading, disabled, onPress }: CardDetailsProps) {
  const intl = useIntl()
  // Used for both the visible text and the accessibility label, so the two cannot differ.
  const label = card?.label ?? intl.formatMessage(messages.addCard)
  return (
    <View style={styles.row}>
      <LumoText typography="body.small" color="color.text.subdued">
        {intl.formatMessage(messages.paymentMethod)}
      </LumoText>
      {isLoading ? (
        <LumoSpinner size="small" />
      ) : (
        <LumoPressable
          accessibilityRole="button"
          accessibilityLabel={label}
          disabled={disabled}
          hitSlop={12}
          onPress={() => onPress()}
          style={styles.card}
        >
          {card?.image && (
            <Image
              source={{ uri: card.image.uri }}
              resizeMode="contain"
              style={{ width: card.image.width, height: card.image.height }}
            />
          )}
          <LumoText typography="body.small.emphasized" color="color.text.action.primary" style={styles.label}>
            {label}
          </LumoText>
        </LumoPressable>
      )}
    </View>
  )
}

/**
 * `minHeight` limits how far the row shrinks when the spinner replaces the button.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1),
    minHeight: 24,
  },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing(1), flexShrink: 1 },
  label: { flexShrink: 1 },
})
