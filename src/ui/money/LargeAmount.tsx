/*
 * Draws a figure on a single line that shrinks to fit, with the cents of an amount in a secondary
 * colour. Text figures skip the split and keep one colour.
 */
import { Text } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import type { NumberParts } from '@wisp/intl'
import { splitCents } from './splitCents'

type Props = {
  /** Money from `intl.formatCurrencyToParts`, or the text of any other figure. */
  figure: NumberParts | string
  testID?: string
}

/** The one large figure of a screen. */
export function LargeAmount({ figure, testID }: Props) {
  const colors = useSemanticColors()
  // A text such as '12%' becomes `whole` alone. The three parts are joined again for the
  // accessibility label, so that the figure is read as one.
  const { whole, cents, rest } =
    typeof figure === 'string' ? { whole: figure, cents: '', rest: '' } : splitCents(figure)
  return (
    <Text
      testID={testID}
      aria-label={whole + cents + rest}
      numberOfLines={1}
      adjustsFontSizeToFit
      maxFontSizeMultiplier={1.4}
      style={[TYPOGRAPHY.displayLarge, tabularFigures, { color: colors.text.primary }]}
    >
      {whole}
      {cents !== '' && <Text style={{ color: colors.text.secondary }}>{cents}</Text>}
      {rest}
    </Text>
  )
}
