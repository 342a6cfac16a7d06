/*
 * Shows how Tap to Pay stands on this device, above the section for the reader's address.
 * ConnectionStatus reads the status hook, getDescription reduces it to one message or none, and
 * the enable button appears with the message about the missing permission. The outcome of a press
 * is not kept here, so the text and the badge change through the status hook.
 */
import { StyleSheet, View } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { systemSettings } from '@/platform/systemSettings'
import LumoButton from '@/ui/kit/LumoButton'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import { useIntl } from '@wisp/intl'
import { ReaderAddressSection } from './address/ReaderAddressSection'
import { requestLocationAccess } from './requestLocationAccess'
import { settingsMessages as messages } from './settingsMessages'
import { getTapToPaySupportMessage } from './tapToPaySupportMessages'
import { TapToPayStatusBadge } from './TapToPayStatusBadge'
import { useTapToPayStatus } from './useTapToPayStatus'

/** Between the focused field and the keyboard. */
const keyboardOffset = spacing(3)

export function TapToPaySettings() {
  const { bottom } = useSafeAreaInsets()
  return (
    <Surface fill>
      <KeyboardAwareScrollView
        {...scrollRegionProps}
        bottomOffset={keyboardOffset}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom + spacing(4) }}
      >
        <ConnectionStatus />
        <SettingsDivider />
        <ReaderAddressSection />
      </KeyboardAwareScrollView>
    </Surface>
  )
}

function ConnectionStatus() {
  const intl = useIntl()
  const status = useTapToPayStatus()
  // Compared by identity further down to decide on the button, so getDescription has to return the
  // descriptor itself and not a copy or a formatted string.
  const description = getDescription(status)
  const enable = async () => {
    // 'blocked' is the one outcome that needs a further step here. A rejection of either call
    // leaves enable and is logged by the button's handler.
    const access = await requestLocationAccess(status.requestLocationPermissions)
    if (access === 'blocked') await systemSettings.open()
  }
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <LumoText accessibilityRole="header" typography="heading.small" color="color.text">
          {intl.formatMessage(messages.connectionStatusTitle)}
        </LumoText>
        <TapToPayStatusBadge />
      </View>
      {description && (
        <LumoText typography="body.medium" color="color.text.subdued">
          {intl.formatMessage(description)}
        </LumoText>
      )}
      {description === messages.disabledLocationPermission && (
        <LumoButton
          type="primary"
          size="medium"
          label={intl.formatMessage(messages.enable)}
          onPress={() =>
            void enable().catch((error: unknown) => AppLogger.warn('Error enabling Tap to Pay', error))
          }
          style={styles.button}
        />
      )}
    </View>
  )
}

/**
 * The order of the checks is their priority. On an unsupported device with a denied permission the
 * support message wins, and with it the enable button stays away.
 */
function getDescription({
  tapToPayStatus,
  isDeviceSupported,
  deviceSupportError,
  isEnabled,
  locationPermissionStatus,
}: ReturnType<typeof useTapToPayStatus>) {
  if (tapToPayStatus === 'disabled_in_country') return messages.disabledMerchantCountry
  // Compared with false, not tested for being falsy, so that support which is not known yet falls
  // through instead of being reported as missing.
  if (isDeviceSupported === false) return getTapToPaySupportMessage(deviceSupportError?.code)
  if (isEnabled) return messages.connected
  // A status of null gives no message. 'undetermined' counts like 'denied', so someone who has not
  // been asked yet also gets the enable button.
  const isRefused = locationPermissionStatus !== null && locationPermissionStatus !== 'granted'
  // undefined also covers a granted permission while Tap to Pay is not enabled; the section then
  // shows its title and badge without a text.
  return isRefused ? messages.disabledLocationPermission : undefined
}

const styles = StyleSheet.create({
  section: { padding: spacing(2), gap: spacing(1.5) },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(1) },
  button: { alignSelf: 'flex-start' },
})
