/*
 * A full-page notice that sends the user to the store for their platform. `getStore` picks both
 * the page and the texts, so the button's label and its target match. Pressing the button leaves
 * the screen in place, and a failure to open the store is only logged. There is no way past the
 * screen unless `onClose` is given, which adds a second button.
 */
import { useIntl } from '@wisp/intl'
import { Platform, Pressable, ScrollView, StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { DownloadIcon } from '@/design-system/icons/icons'
import { brandPage } from '@/design-system/theme/brandPage'
import { OverrideThemeProvider } from '@/design-system/theme/OverrideThemeProvider'
import { AppLogger } from '@/observability/AppLogger'
import { appStoreId } from '@/platform/buildSettings'
import { links } from '@/platform/links'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import { updateRequiredMessages as messages } from './updateRequiredMessages'

/**
 * The keys are the values `getStore` returns. With an `appStoreId` of 123 the iOS address ends in
 * `app/id123`; without one that part is left out, so the text "undefined" never gets into the
 * address.
 */
const storePages = {
  android: 'https://play.google.com/store/apps/details?id=com.zorvak.android.tillbook',
  ios: `itms-apps://apps.apple.com/${appStoreId ? `app/id${appStoreId}` : ''}`,
}

// A browser counts as Android.
const getStore = () => (Platform.OS === 'ios' ? 'ios' : 'android')

/**
 * Returns without waiting for the store. The `catch` keeps a refusal from becoming an unhandled
 * rejection, and the user can press again.
 */
function openStore(): void {
  links.open(storePages[getStore()]).catch((error: unknown) => {
    AppLogger.error('[UpdateRequired] Failed to open store URL', error)
  })
}

type Props = {
  /** Only when the rest of the app still works. */
  onClose?: () => void
}

/** Replaces the app, or one flow, when the backend no longer supports its version. */
export function UpdateRequiredScreen({ onClose }: Props) {
  const { formatMessage } = useIntl()
  // Renamed because `openStore` is already the function that the button calls.
  const { description, openStore: openLabel } = messages[getStore()]
  // The text and icon are always white, so the theme is held to light and doesn't follow the
  // user's dark mode.
  return (
    <OverrideThemeProvider theme="light">
      <SafeAreaView style={[brandPage, styles.screen]}>
        <ScrollView contentContainerStyle={styles.middle}>
          <DownloadIcon width={48} height={48} fill="white" />
          <LumoText accessibilityRole="header" typography="heading.xlarge" style={styles.text}>
            {formatMessage(messages.title)}
          </LumoText>
          <LumoText typography="body.large" style={styles.text}>
            {formatMessage(description)}
          </LumoText>
        </ScrollView>
        <LumoRoundedButton
          type="secondary"
          size="large"
          label={formatMessage(openLabel)}
          onPress={openStore}
        />
        {onClose && (
          <Pressable accessibilityRole="button" onPress={onClose} style={styles.close}>
            <LumoText typography="label.large.emphasized" style={styles.text}>
              {formatMessage(messages.close)}
            </LumoText>
          </Pressable>
        )}
      </SafeAreaView>
    </OverrideThemeProvider>
  )
}

/**
 * `flexGrow` on the middle part pushes the buttons to the bottom and still lets long text scroll.
 */
const styles = StyleSheet.create({
  screen: { padding: 16 },
  middle: { flexGrow: 1, paddingBottom: 16, alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { color: 'white', textAlign: 'center' },
  close: { minHeight: 44, marginTop: 8, justifyContent: 'center' },
})
