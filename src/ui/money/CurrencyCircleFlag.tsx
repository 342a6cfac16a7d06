import { StyleSheet, View } from 'react-native'
import { SvgXml } from 'react-native-svg'
import { findFlag } from '@/design-system/country/CountryFlag'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { CurrencyIcon } from './CurrencyIcon'
import { isCoin } from './getCurrencyIcon'

/** A currency's flag cropped to a circle, or a coin. Renders nothing for a currency that has neither. */
export function CurrencyCircleFlag({ currency, size = 36 }: { currency: string; size?: number }) {
  const { text, background } = useSemanticColors()
  const circle = { width: size, height: size, borderRadius: size / 2 }
  if (isCoin(currency)) {
    return (
      <View aria-hidden style={[styles.circle, circle, { backgroundColor: background.fill }]}>
        <CurrencyIcon currency={currency} width={size * 0.6} height={size * 0.6} />
      </View>
    )
  }
  const flag = findFlag(currency.slice(0, 2).toUpperCase())
  if (!flag) return null
  return (
    <View aria-hidden style={[styles.circle, circle]}>
      <SvgXml xml={flag} width={size} height={size} preserveAspectRatio="xMidYMid slice" />
      <View style={[styles.edge, circle, { borderColor: text.primary }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  // Keeps a white flag visible on a white page.
  edge: { position: 'absolute', borderWidth: StyleSheet.hairlineWidth, opacity: 0.15 },
})
