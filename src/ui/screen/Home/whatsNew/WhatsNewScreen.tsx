import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRouteParams } from '@/navigation/useRouteParams'
import { message, useIntl } from '@wisp/intl'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { dismissOrGoHome } from '@/navigation/dismissOrGoHome'
import LumoButton from '@/ui/kit/LumoButton'
import { SettingsScreen } from '@/ui/screen/Settings/SettingsScreen'
import { useDismissWhatsNew, useShowWhatsNewFromSettings, useVisibleWhatsNew } from './useWhatsNew'
import { WhatsNewContent } from './WhatsNewContent'

const continueButton = message({ id: 'tillbook_app.whatsNew.continueButton', defaultMessage: 'Continue' })

/** What the last items need to scroll clear of the button. */
const BUTTON_BAR = 72

export function WhatsNewScreen() {
  const intl = useIntl()
  const surfaceColor = useSurfaceColor()
  const { bottom } = useSafeAreaInsets()
  const { source } = useRouteParams('/whatsNew')
  const visible = useVisibleWhatsNew()
  const show = useShowWhatsNewFromSettings()
  const dismiss = useDismissWhatsNew()
  // Home has begun its showing before it opens the screen; everyone else only opens it.
  const begin = useEffectEvent(() => {
    if (source !== 'home') show()
  })
  const end = useEffectEvent(() => void dismiss())
  useEffect(() => {
    begin()
    return () => end()
  }, [])

  return (
    <>
      <SettingsScreen
        viewProps={{ testID: 'whats-new-screen' }}
        scrollViewProps={{ contentContainerStyle: { paddingBottom: BUTTON_BAR + bottom } }}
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
          onPress={dismissOrGoHome}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 20,
    paddingTop: spacing(1),
  },
})
