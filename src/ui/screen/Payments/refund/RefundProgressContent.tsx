import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { refundMessages } from './refundMessages'

export function RefundProgressContent() {
  const intl = useIntl()
  return (
    <SafeAreaView style={styles.area}>
      <LumoSpinner size="large" />
      <LumoText accessibilityLiveRegion="polite" typography="body.large" color="color.text.subdued">
        {intl.formatMessage(refundMessages.refundingButton)}
      </LumoText>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(2) },
})
