/*
 * Shows the address form in a keyboard-aware scroll view, with the save button in a footer outside
 * it. The form hides its own actions, so the two are joined here: the form reports its validity
 * up, which enables the button, and the button calls save() down through the ref. Success comes
 * back through onSave, which shows a toast and dismisses the screen; failure comes back through
 * onError, which shows a toast and leaves the screen open.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import showToast from '@/design-system/toast/showToast'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { useSession } from '@/session/records/useSession'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import LumoButton from '@/ui/kit/LumoButton'
import { message, useIntl } from '@wisp/intl'
import { TapToPayAddressFormInner, type TapToPayAddressFormHandle } from './address/TapToPayAddressFormInner'
import { useStoredLocation } from './useStoredLocation'

const messages = {
  save: message({ id: 'tillbook_app.tapToPayAddress.saveButton', defaultMessage: 'Save' }),
  saved: message({
    id: 'tillbook_app.tapToPayAddress.saveSuccess',
    defaultMessage: 'Address saved successfully',
  }),
  failed: message({
    id: 'tillbook_app.tapToPayAddress.saveError',
    defaultMessage: 'Failed to save address. Try again or contact support if the problem persists.',
  }),
}

/** Between the focused field and the keyboard: room for the save button. */
const keyboardOffset = 142

/** The address at which this phone takes payments, when the business's own is missing or incomplete. */
export function TapToPayAddressScreen() {
  const intl = useIntl()
  const { sessionInfo } = useSession()
  const [location] = useStoredLocation()
  // Starts as false, so the button stays disabled until the form reports that its input is valid.
  const [isValid, setIsValid] = useState(false)
  // A save can finish after the user has left this screen. Dismissing must then leave whatever
  // screen is on top alone, which a plain step back would not.
  const dismiss = useRouterSafeDismiss()
  const form = useRef<TapToPayAddressFormHandle>(null)
  // Holds the form back until the location is settled, so that it mounts with its existingLocation
  // instead of starting without one. The check sits below the hooks because they have to run on
  // every render.
  if (location === undefined) return <Surface fill />
  return (
    <Surface fill>
      <KeyboardAwareScrollView
        {...scrollRegionProps}
        bottomOffset={keyboardOffset}
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <TapToPayAddressFormInner
          ref={form}
          existingLocation={location}
          initialCountry={sessionInfo?.account.address?.country}
          hideActions
          onValidityChange={setIsValid}
          onSave={() => {
            showToast('success', intl.formatMessage(messages.saved))
            dismiss()
          }}
          onError={() => showToast('error', intl.formatMessage(messages.failed))}
        />
      </KeyboardAwareScrollView>
      <StickyFormFooter style={styles.footer}>
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.save)}
          enabled={isValid}
          onPress={() => void form.current?.save()}
        />
      </StickyFormFooter>
    </Surface>
  )
}

const styles = StyleSheet.create({ content: { padding: spacing(2) }, footer: { padding: spacing(2) } })
