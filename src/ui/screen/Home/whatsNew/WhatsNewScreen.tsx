/*
 * Shows the current What's New presentation, with a Continue button fixed over the bottom of the
 * scrolling items. Opened by home, the screen finds a presentation already started; otherwise it
 * starts one once there are items. Unmounting ends it however the user leaves, so the button only
 * needs to close the flow.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useFlow } from '@/navigation/useFlow'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useFontScale } from '@/platform/accessibility'
import { ModalHeader } from '@/ui/flow/ModalHeader'
import LumoButton from '@/ui/kit/LumoButton'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import { message, useIntl } from '@wisp/intl'
import {
  useDismissWhatsNew,
  useHasWhatsNewItems,
  useShowWhatsNewFromSettings,
  useVisibleWhatsNew,
} from './useWhatsNew'
import { WhatsNewContent } from './WhatsNewContent'

const continueButton = message({ id: 'tillbook_app.whatsNew.continueButton', defaultMessage: 'Continue' })

/** Bottom padding that lets the last items scroll clear of the button. */
const BUTTON_BAR = 72

export function WhatsNewScreen() {
  const intl = useIntl()
  const surfaceColor = useSurfaceColor()
  const { bottom } = useSafeAreaInsets()
  const { source } = useRouteParams('/whatsNew')
  // Larger text makes the button taller, so the list's padding grows with it but never shrinks: a
  // scale of 1.5 and an inset of 34 give 72 × 1.5 + 34 = 142, and a scale of 0.8 counts as 1.
  const fontScale = useFontScale()
  const visible = useVisibleWhatsNew()
  const show = useShowWhatsNewFromSettings()
  const dismiss = useDismissWhatsNew()
  const hasItems = useHasWhatsNewItems()
  const flow = useFlow()
  // Stores the result of `show`, so a start that returned false can be tried again.
  const hasPresented = useRef(false)
  // Home presents before it opens the screen. A link may open it before the content has loaded.
  const begin = useEffectEvent(() => {
    if (source !== 'home' && !hasPresented.current) hasPresented.current = show()
  })
  const end = useEffectEvent(() => {
    // Strict Mode re-runs effects on the same refs in development, so the flag is reset to let the
    // second run begin again.
    hasPresented.current = false
    void dismiss()
  })
  useEffect(() => {
    if (hasItems) begin()
  }, [hasItems])
  // The empty list limits the cleanup to unmounting, while the effect event still sees the latest
  // `dismiss`.
  useEffect(() => () => end(), [])

  return (
    <View style={styles.screen}>
      <ModalHeader title={intl.formatMessage(navigationMessages.whatsNewTitle)} />
      <SettingsScreen
        viewProps={{ testID: 'whats-new-screen' }}
        scrollViewProps={{
          contentContainerStyle: { paddingBottom: BUTTON_BAR * Math.max(1, fontScale) + bottom },
        }}
      >
        <WhatsNewContent items={visible?.items} />
      </SettingsScreen>
      <View
        style={[
          styles.bar,
          {
            backgroundColor: surfaceColor,
            paddingBottom: bottom || spacing(2),
          },
        ]}
      >
        <LumoButton
          size="large"
          type="primary"
          label={intl.formatMessage(continueButton)}
          testID="whats-new-continue-button"
          onPress={flow.close}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 20,
    paddingTop: spacing(1),
  },
})
