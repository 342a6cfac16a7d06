/*
 * Shows a tab's content once the account is activated, and until then a message whose button leads
 * to the activation screen. The check is a hook, so the content takes the message's place as soon
 * as its result changes, without any navigation from here. The activation screen is reached by its
 * route path alone.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { ClipboardCheckIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { router } from '@/navigation/router'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import LumoButton from '@/ui/kit/LumoButton'
import { message, useIntl } from '@wisp/intl'

/**
 * Declared here, under ids of their own, so that this file needs nothing from the activation
 * screen's modules.
 */
const messages = {
  finishSetup: message({
    id: 'tillbook_app.activationWrapper.finishSetup',
    defaultMessage: 'Finish your account setup',
  }),
  additionalDetails: message({
    id: 'tillbook_app.activationWrapper.additionalDetails',
    defaultMessage: 'You need to provide some additional details before you can start accepting payments.',
  }),
  continue: message({ id: 'tillbook_app.activationWrapper.continue', defaultMessage: 'Continue' }),
}

/** Wraps a tab's content. Every start loads this file, so it must not import the activation screen. */
export function ActivationWrapper({ children }: { children?: ReactNode }) {
  // Until activation the children are not mounted, so their effects don't run. If the result turns
  // false again they unmount and lose their state.
  return useIsAccountActivated() ? children : <ActivationMessage />
}

/**
 * A component of its own, so these hooks run only while the message is shown.
 */
function ActivationMessage() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { track } = useAnalytics()
  // The tab bar floats over the content, so its inset is added to the bottom padding. Without it
  // the button could end up behind the bar when scrolled to the end.
  const tabBarInset = useFloatingTabBarInset()
  const openActivation = () => {
    void track('account_activation.continue_activating_pressed')
    router.push('/activation')
  }
  return (
    <Surface fill>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: tabBarInset + spacing(3) }]}>
        <Surface color="color.background.offset" style={styles.tile}>
          <ClipboardCheckIcon fill={wispColor('color.text.action.primary', isDark)} />
        </Surface>
        <LumoText accessibilityRole="header" typography="body.large.emphasized" color="color.text">
          {intl.formatMessage(messages.finishSetup)}
        </LumoText>
        <LumoText typography="body.medium" color="color.text">
          {intl.formatMessage(messages.additionalDetails)}
        </LumoText>
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.continue)}
          onPress={openActivation}
          style={styles.button}
        />
      </ScrollView>
    </Surface>
  )
}

/**
 * `padding` covers all four sides, but the inline `paddingBottom` is more specific and wins at the
 * bottom. `flexGrow` lets short content be centred in the full height, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing(0.5), padding: spacing(3) },
  tile: { alignSelf: 'flex-start', marginBottom: spacing(1.5), padding: spacing(1.5), borderRadius: 12 },
  button: { marginTop: spacing(2.5) },
})
