/*
 * Shows an error text and a retry button in one row under a thin line, and leaves the retry itself
 * to the caller.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoButton from '@/ui/kit/LumoButton'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'

/**
 * This component adds no guard against a second press, so a caller whose work must not run twice
 * has to see to that.
 */
type Props = { text: string; onRetry: () => void }

/** What went wrong, beside the button that does it again. */
export function FailureLine({ text, onRetry }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  return (
    <View style={[styles.line, { borderTopColor: wispColor('color.border', isDark) }]}>
      <LumoText role="alert" typography="body.small" color="color.text.feedback.critical" style={styles.text}>
        {text}
      </LumoText>
      <LumoButton type="secondary" size="small" label={intl.formatMessage(tryAgain)} onPress={onRetry} />
    </View>
  )
}

/**
 * The text takes the width the button leaves free, so a long message wraps instead of pushing the
 * button out.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
    borderTopWidth: 1,
  },
  text: { flex: 1 },
})
