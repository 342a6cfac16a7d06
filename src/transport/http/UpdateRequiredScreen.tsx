/*
 * Tells the user that an update is required and offers a single button, which opens the app's page
 * in the Play Store. The screen keeps no state and takes no props, so pressing the button changes
 * nothing on it. If the store cannot be opened, the error is only logged.
 */
import { useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { DownloadIcon } from '@/design-system/icons/icons'
import { brandPage } from '@/design-system/theme/brandPage'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { AppLogger } from '@/observability/AppLogger'
import { links } from '@/platform/links'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import { updateRequiredMessages as messages } from './updateRequiredMessages'

const storePage = 'https://play.google.com/store/apps/details?id=com.zorvak.android.tillbook'

function openStore(): void {
  // `onPress` ignores what its handler returns, so the rejection has to be caught here or it would
  // go unhandled. The button stays usable for another attempt.
  links.open(storePage).catch((error: unknown) => {
    AppLogger.error('[UpdateRequired] Failed to open store URL', error)
  })
}

/** The end of the road for a version that the backend no longer takes. */
export function UpdateRequiredScreen() {
  const { formatMessage } = useIntl()
  return (
    <OverrideThemeProvider theme="light">
      <SafeAreaView style={[brandPage, styles.screen]}>
        <View style={styles.middle}>
          <DownloadIcon width={48} height={48} fill="white" />
          <LumoText accessibilityRole="header" typography="heading.xlarge" style={styles.text}>
            {formatMessage(messages.title)}
          </LumoText>
          <LumoText typography="body.large" style={styles.text}>
            {formatMessage(messages.description)}
          </LumoText>
        </View>
        <LumoRoundedButton
          type="secondary"
          size="large"
          label={formatMessage(messages.openStore)}
          onPress={openStore}
        />
      </SafeAreaView>
    </OverrideThemeProvider>
  )
}

/**
 * The texts and the icon are white because they lie on `brandPage`, whatever the theme in force.
 */
const styles = StyleSheet.create({
  screen: { padding: 16 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { color: 'white', textAlign: 'center' },
})
