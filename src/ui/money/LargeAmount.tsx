import { Text } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { splitCents } from './splitCents'

type Props = {
  /** As the reader writes it. */
  text: string
  /** Null for what is no money. */
  currency: string | null | undefined
  testID?: string
}

/** The one large figure of a screen. */
export function LargeAmount({ text, currency, testID }: Props) {
  const colors = useSemanticColors()
  const { whole, cents, rest } = currency ? splitCents(text, currency) : { whole: text, cents: '', rest: '' }
  return (
    <Text
      testID={testID}
      aria-label={text}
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
