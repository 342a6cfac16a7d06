/*
 * Draws two lines of finished text for a metric, or two skeleton bars in their place while it
 * loads.
 */
import { type ColorValue, StyleSheet, Text, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'

/**
 * Texts and colours come from the caller, so formatting, the sign for a missing value and the
 * theme are all decided there.
 */
type Props = {
  current: string
  previous: string
  loading: boolean
  primaryColor: ColorValue
  secondaryColor: ColorValue
}

/** The current value above the previous one. */
export function MetricValue({ current, previous, loading, primaryColor, secondaryColor }: Props) {
  // Loading takes precedence over the texts, so a caller that wants to keep older figures on
  // screen must pass false.
  if (loading) {
    return (
      <View style={styles.placeholders}>
        <LumoSkeleton width={96} height={24} radius={8} variant="offset" shimmer />
        <LumoSkeleton width={72} height={16} radius={8} variant="offset" shimmer />
      </View>
    )
  }
  // Each text keeps to one line and shrinks to fit, so a long count does not wrap and push the
  // card taller than its neighbour.
  return (
    <View>
      <Text
        accessibilityLabel={current}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[TYPOGRAPHY.headingSemiBold, tabularFigures, { color: primaryColor }]}
      >
        {current}
      </Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[TYPOGRAPHY.bodyMedium, tabularFigures, { color: secondaryColor }]}
      >
        {previous}
      </Text>
    </View>
  )
}

// The placeholders are as tall as the two lines of text that replace them.
const styles = StyleSheet.create({
  placeholders: { gap: dsSizes.padding.spacing2, paddingBottom: dsSizes.padding.spacing1 },
})
