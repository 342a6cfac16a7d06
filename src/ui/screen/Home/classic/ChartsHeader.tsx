/*
 * Draws the heading above the charts, with a text button beside it that opens the charts settings.
 * It takes no props and navigates through the shared router.
 */
import { useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { messages } from '../homeMessages'

export function ChartsHeader() {
  const intl = useIntl()
  return (
    <View style={styles.row}>
      <LumoText role="heading" typography="body.large.emphasized" color="color.text" style={styles.title}>
        {intl.formatMessage(messages.reportsOverview)}
      </LumoText>
      <LumoPressableText
        typography="label.medium.emphasized"
        color="color.text.action.primary"
        colorPressed="color.text.action.primary.pressed"
        onPress={() => router.push('/(signedIn)/(merchant_root)/chartsSettings')}
      >
        {intl.formatMessage(messages.edit)}
      </LumoPressableText>
    </View>
  )
}

/**
 * Only the title may shrink. In React Native views don't shrink by default, so a long translation
 * wraps within the title instead of pushing the button off the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1),
    paddingHorizontal: spacing(2),
    paddingTop: spacing(3),
    paddingBottom: spacing(1),
  },
  title: { flexShrink: 1 },
})
