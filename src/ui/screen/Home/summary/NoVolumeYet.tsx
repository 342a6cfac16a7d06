import { StyleSheet, Text, View } from 'react-native'
import { PaymentIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

/** Shown instead of the chart when neither day has a payment, which would draw only a flat line. */
export function NoVolumeYet({ text, minHeight }: { text: string; minHeight: number }) {
  const colors = useSemanticColors()
  return (
    <View style={[styles.area, { minHeight }]}>
      <PaymentIcon width={28} fill={colors.text.active} />
      <Text style={[TYPOGRAPHY.bodyMedium, styles.text, { color: colors.text.secondary }]}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', gap: dsSizes.padding.spacing3 },
  text: { textAlign: 'center' },
})
