import { StyleSheet, View } from 'react-native'
import { WarningCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { message, useIntl } from '@wisp/intl'
import { FailureScreen } from './FailureScreen'
import { LumoNotice } from './LumoNotice'

// For a submission in the state "unknown". Beside it offer only "Try again", for the same request, and Close.

const texts = {
  title: message({
    id: 'tillbook_app.components.outcomeUnknown.title',
    defaultMessage: 'This money may have moved',
  }),
  explanation: message({
    id: 'tillbook_app.components.outcomeUnknown.explanation',
    defaultMessage:
      'Trying again is safe: it will not move twice. If you close instead, check your balances and activity before you start again.',
  }),
}

/** Stands above the review, whose button then reads "Try again". */
export function OutcomeUnknownNotice() {
  const intl = useIntl()
  return (
    <View accessibilityLiveRegion="assertive" style={styles.notice}>
      <LumoNotice
        type="caution"
        icon={WarningCircleIcon}
        heading={intl.formatMessage(texts.title)}
        messageText={intl.formatMessage(texts.explanation)}
      />
    </View>
  )
}

/** Replaces the form. */
export function OutcomeUnknownScreen({ onRetry }: { onRetry: () => void }) {
  const intl = useIntl()
  return (
    <FailureScreen
      title={intl.formatMessage(texts.title)}
      message={intl.formatMessage(texts.explanation)}
      retry={{ label: intl.formatMessage(tryAgain), onPress: onRetry }}
    />
  )
}

const styles = StyleSheet.create({
  // The notice has a margin of its own, and the review a gap between its parts.
  notice: { marginBottom: -spacing(2) },
})
