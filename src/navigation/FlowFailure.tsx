/*
 * Draws a title, a text and a close button in place of a flow that crashed. The button passes
 * `close` to `leaveAnyway`; `close` goes back where it can, and otherwise picks a start screen
 * from the session.
 */
import { useNavigation } from 'expo-router'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { homeHref } from './homeHref'
import { leaveAnyway } from './leaveAnyway'
import { navigationMessages } from './navigationMessages'
import { router } from './router'

/** The fallback for a flow that crashed. Closing it leaves the rest of the app as it was. */
export function FlowFailure() {
  const intl = useIntl()
  const navigation = useNavigation()
  const phase = useOptionalAppPhase()
  // The phase may be absent, and not every phase carries a session. Both cases give null, which
  // `close` treats as signed out.
  const session = phase && 'session' in phase ? phase.session : null

  const close = () => {
    // With no history there is nothing to go back to, so this route is replaced: by the home that
    // suits the user, cardholder-only or not, or by the signed-out screens.
    if (navigation.canGoBack()) navigation.goBack()
    else router.replace(session ? homeHref(isCardholderOnlyUser(session.user)) : '/(signedOut)')
  }

  return (
    <Surface testID="flow-failure" style={styles.screen}>
      <LumoText accessibilityRole="header" typography="heading.medium" color="color.text.emphasized">
        {intl.formatMessage(navigationMessages.flowFailedTitle)}
      </LumoText>
      <LumoText typography="body.medium" color="color.text" style={styles.text}>
        {intl.formatMessage(navigationMessages.flowFailedText)}
      </LumoText>
      <LumoButton
        size="large"
        label={intl.formatMessage(navigationMessages.close)}
        onPress={() => leaveAnyway(close)}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing(3), gap: spacing(2) },
  text: { textAlign: 'center' },
})
