/*
 * Shows the stored reader address, or a button to create one when there is none, and swaps either
 * for the address form while editing. The stored location drives what is drawn: an object gives
 * the address with its edit and clear buttons, null gives the create button, and undefined gives
 * neither. A save in the form comes back through onSave, which updates the shown location and
 * closes the form. Clearing goes through a confirm dialog first, then removes the stored location,
 * and only then empties the view.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { useSession } from '@/session/records/useSession'
import LumoButton from '@/ui/kit/LumoButton'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { useIntl } from '@wisp/intl'
import { getAddressLines } from '../getAddressLines'
import { clearStoredLocation } from '../reader/storedLocation'
import { settingsMessages as messages } from '../settingsMessages'
import { useStoredLocation } from '../useStoredLocation'
import { TapToPayAddressFormInner } from './TapToPayAddressFormInner'

/** The address at which this phone takes payments, with its form. */
export function ReaderAddressSection() {
  const intl = useIntl()
  const { sessionInfo, testMode } = useSession()
  const account = sessionInfo?.account
  const [location, setLocation] = useStoredLocation()
  // The form is mounted only while this is true, so each opening fills it again from the current
  // location, and cancelling drops what was typed.
  const [isEditing, setIsEditing] = useState(false)
  const [isClearing, setIsClearing] = useState(false)

  // Runs after the user confirms. It may reject, and the onConfirm handler below catches and logs
  // that.
  const clear = async () => {
    // Closes the dialog before the wait below, so it is not left open for a second confirmation
    // while the storage is being cleared.
    setIsClearing(false)
    // Not messages: internal wording, the same in every language.
    if (!account) return showToast('error', 'No account found')
    // Takes the same account token and mode that useSaveReaderAddress passes to storeLocation. If
    // this rejects, the next two steps are skipped and the address stays on screen.
    await clearStoredLocation(account.token, testMode)
    // Null, not undefined: null brings up the create button, while undefined would leave the
    // section without address or button.
    setLocation(null)
    showToast('success', 'Saved tap-to-pay location cleared')
  }

  return (
    <View style={styles.section}>
      <LumoText accessibilityRole="header" typography="heading.small" color="color.text">
        {intl.formatMessage(messages.locationTitle)}
      </LumoText>
      <LumoText typography="body.medium" color="color.text.subdued">
        {intl.formatMessage(messages.locationDescription)}
      </LumoText>
      {location !== undefined && isEditing && (
        <TapToPayAddressFormInner
          existingLocation={location}
          initialCountry={account?.address?.country}
          onCancel={() => setIsEditing(false)}
          onSave={(saved) => {
            // The form's hook has already written this location to the phone. Setting it here
            // makes the section show the new address once the form closes.
            setLocation(saved)
            // A failed save does not get here, so the form stays open with the typed text and the
            // user can try again.
            setIsEditing(false)
            showToast('success', intl.formatMessage(messages.saved))
          }}
          onError={() => showToast('error', intl.formatMessage(messages.saveFailed))}
        />
      )}
      {location && !isEditing && (
        <>
          <View style={styles.address}>
            <LumoText typography="label.medium.emphasized" color="color.text" style={styles.label}>
              {intl.formatMessage(messages.address)}
            </LumoText>
            <View style={styles.lines}>
              {getAddressLines(location.address).map((line) => (
                <LumoText key={line} typography="body.small" color="color.text.subdued">
                  {line}
                </LumoText>
              ))}
            </View>
          </View>
          <View style={styles.actions}>
            <LumoButton
              type="secondary"
              size="medium"
              label={intl.formatMessage(messages.edit)}
              onPress={() => setIsEditing(true)}
            />
            <LumoButton
              type="secondary"
              size="medium"
              label={intl.formatMessage(messages.clear)}
              onPress={() => setIsClearing(true)}
            />
          </View>
        </>
      )}
      {location === null && !isEditing && (
        <>
          <LumoText typography="body.medium" color="color.text">
            {intl.formatMessage(messages.noLocationAvailable)}
          </LumoText>
          <View style={styles.actions}>
            <LumoButton
              type="secondary"
              size="medium"
              label={intl.formatMessage(messages.createLocation)}
              onPress={() => setIsEditing(true)}
            />
          </View>
        </>
      )}
      <LumoConfirmDialog
        isVisible={isClearing}
        title={intl.formatMessage(messages.clearTitle)}
        message={intl.formatMessage(messages.clearMessage)}
        confirmText={intl.formatMessage(messages.clear)}
        confirmActionStyle="destructive"
        onConfirm={() =>
          void clear().catch((error: unknown) => AppLogger.error('Error clearing the reader address', error))
        }
        onDismiss={() => setIsClearing(false)}
      />
    </View>
  )
}

/**
 * The address lines shrink to wrap long text, and move below their label when the two do not fit
 * side by side.
 */
const styles = StyleSheet.create({
  section: { padding: spacing(2), gap: spacing(1.5) },
  address: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing(2) },
  label: { minWidth: 80 },
  lines: { flexShrink: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing(1) },
})
