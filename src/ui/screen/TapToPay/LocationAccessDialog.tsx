/*
 * Shows a confirm dialog that sends the user to the system settings to allow location access. The
 * parent owns the visibility and passes it in; this component keeps no state and does not read the
 * permission again afterwards.
 */
import { AppLogger } from '@/observability/AppLogger'
import { systemSettings } from '@/platform/systemSettings'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { message, useIntl } from '@wisp/intl'

const messages = {
  title: message({
    id: 'tillbook_app.tap_to_pay_onboarding.location_alert.title',
    defaultMessage: 'Location access required',
  }),
  message: message({
    id: 'tillbook_app.tap_to_pay_onboarding.location_alert.message',
    defaultMessage:
      'To enable Tap to Pay, go to Settings and allow Zorvak to access your location while using the app.',
  }),
  settings: message({
    id: 'tillbook_app.tap_to_pay_onboarding.location_alert.settings',
    defaultMessage: 'Go to Settings',
  }),
  cancel: message({
    id: 'tillbook_app.tap_to_pay_onboarding.location_alert.cancel',
    defaultMessage: 'Cancel',
  }),
}

/**
 * onClose runs for cancel and for confirm, so it does not tell the parent which of the two was
 * chosen.
 */
type LocationAccessDialogProps = { isVisible: boolean; onClose: () => void }

/** For a permission that the system no longer asks for. */
export function LocationAccessDialog({ isVisible, onClose }: LocationAccessDialogProps) {
  const intl = useIntl()
  return (
    <LumoConfirmDialog
      isVisible={isVisible}
      title={intl.formatMessage(messages.title)}
      message={intl.formatMessage(messages.message)}
      confirmText={intl.formatMessage(messages.settings)}
      dismissText={intl.formatMessage(messages.cancel)}
      onDismiss={onClose}
      onConfirm={() => {
        // Asks the parent to close first, without waiting for the settings to open. A failure to
        // open them ends as a warning in the log and is not shown to the user.
        onClose()
        systemSettings
          .open()
          .catch((error: unknown) => AppLogger.warn('Error opening the system settings', error))
      }}
    />
  )
}
