/*
 * A plain page with a title, an explanation and a close button, which `FlowBoundary` renders in
 * place of children that threw. It takes no props and uses nothing from the crashed children: the
 * texts come from the navigation messages and the action from `useFlow`.
 */
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useFlow } from '@/navigation/useFlow'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'

/** The fallback for a flow that crashed. Closing it leaves the rest of the app as it was. */
export function FlowFailure() {
  const intl = useIntl()
  // `LumoRootStackWrapper` places the boundary inside `FlowRouteContext`, so this fallback still
  // has the flow's route above it. Keep that nesting, or the context is out of its reach.
  const flow = useFlow()
  return (
    <Surface testID="flow-failure" style={styles.screen}>
      <LumoText
        accessibilityRole="header"
        typography="heading.medium"
        color="color.text.emphasized"
        style={styles.text}
      >
        {intl.formatMessage(navigationMessages.flowFailedTitle)}
      </LumoText>
      <LumoText typography="body.medium" color="color.text" style={styles.text}>
        {intl.formatMessage(navigationMessages.flowFailedText)}
      </LumoText>
      <LumoButton size="large" label={intl.formatMessage(navigationMessages.close)} onPress={flow.close} />
    </Surface>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing(3), gap: spacing(2) },
  text: { textAlign: 'center' },
})
