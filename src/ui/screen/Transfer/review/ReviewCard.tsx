/*
 * Supplies the building blocks of the review: a tinted card, a subdued label, and a card that
 * combines them around an amount.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import type { EnteredAmount } from '@/money-management/transfer/state/TransferFlowContext'
import { useIntl } from '@wisp/intl'

export function ReviewCard({ children }: { children: ReactNode }) {
  const { isDark } = useTheme()
  // Depends on the theme, so it is worked out on each render and not in the static styles.
  const backgroundColor = wispColor('color.background.offset', isDark)
  return <View style={[styles.card, { backgroundColor }]}>{children}</View>
}

export const ReviewLabel = ({ text }: { text: string }) => (
  <LumoText typography="label.medium" color="color.text.subdued">
    {text}
  </LumoText>
)

/** The amount that the review is about. */
export function AmountCard({ label, amount: { value, currency } }: { label: string; amount: EnteredAmount }) {
  // The test is for a number, not for truthiness, so 0 is formatted as an amount and a missing
  // value becomes a dash. A long amount shrinks to stay on one line.
  const intl = useIntl()
  return (
    <ReviewCard>
      <ReviewLabel text={label} />
      <LumoText typography="display.medium" color="color.text" numberOfLines={1} adjustsFontSizeToFit>
        {typeof value === 'number' ? intl.formatCurrency(value, { currency: currency.toUpperCase() }) : '—'}
      </LumoText>
    </ReviewCard>
  )
}

const styles = StyleSheet.create({
  card: { padding: spacing(2), gap: spacing(1), borderRadius: spacing(0.75) },
})
