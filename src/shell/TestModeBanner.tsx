/*
 * Draws a coloured strip that names the sandbox or the test mode, and nothing in live mode. The
 * strip has two forms: one lies over the app and is as tall as the top inset, the other takes part
 * in a modal's layout and stands before its content. `addTestModeBanner` places the second form in
 * iOS modals and hands back the children of other screens unchanged.
 */
import type { NativeStackNavigationOptions } from 'expo-router'
import type { ReactElement } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useEnvironments } from '@/session/environments/EnvironmentProvider'
import { message, useIntl } from '@wisp/intl'

const testModeMessage = message({
  id: 'tillbook_app.environment_banner.test_mode',
  defaultMessage: 'Test Mode',
})

/** A strip behind the status bar that shows on every screen that no real money is involved. */
export function TestModeBanner({ isInModal = false }) {
  const { kind, name } = useEnvironments().currentEnvironment
  const { top } = useSafeAreaInsets()
  const { isDark } = useTheme()
  const intl = useIntl()
  // The return comes after the hooks, so that a switch between live and another environment keeps
  // their order.
  if (kind === 'live') return null

  // A sandbox named `Demo` gives a neutral strip with `Sandbox · Demo`. What is neither live nor
  // sandbox gets the attention tone and the translated text.
  const tone = kind === 'sandbox' ? 'neutral' : 'attention'
  const text = kind === 'sandbox' ? `Sandbox · ${name}` : intl.formatMessage(testModeMessage)
  const backgroundColor = wispColor(`color.background.feedback.${tone}.emphasized`, isDark)
  return (
    <View
      style={[
        styles.strip,
        isInModal ? styles.inModal : [styles.behindStatusBar, { height: top }],
        { backgroundColor },
      ]}
    >
      <LumoText typography="label.small.emphasized" color={`color.text.onFeedback.${tone}.emphasized`}>
        {text}
      </LumoText>
    </View>
  )
}

type ModalScreen = { options: NativeStackNavigationOptions; children: ReactElement }

/** For a stack's `screenLayout`. An iPhone shows modal screens above the app's own banner, and below the status bar. */
export const addTestModeBanner = ({ options, children }: ModalScreen) =>
  Platform.OS === 'ios' && options.presentation === 'modal' ? (
    <>
      <TestModeBanner isInModal />
      {children}
    </>
  ) : (
    children
  )

/**
 * `pointerEvents: 'none'` lets touches through to whatever lies under the strip, which its
 * `zIndex` of 1000 would otherwise cover.
 */
const styles = StyleSheet.create({
  strip: { alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  behindStatusBar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1000 },
  inModal: { paddingVertical: spacing(0.5) },
})
