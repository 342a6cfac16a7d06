/*
 * Reduces the Tap to Pay status to one badge: not supported, enabled or disabled.
 */
import LumoBadge from '@/ui/kit/LumoBadge'
import { message, useIntl } from '@wisp/intl'
import { useTapToPayStatus } from './useTapToPayStatus'

const messages = {
  enabled: message({ id: 'tillbook_app.settings.tapToPay.statusEnabled', defaultMessage: 'Enabled' }),
  disabled: message({ id: 'tillbook_app.settings.tapToPay.statusDisabled', defaultMessage: 'Disabled' }),
  notSupported: message({
    id: 'tillbook_app.settings.tapToPay.statusNotSupported',
    defaultMessage: 'Not Supported',
  }),
}

/** Renders nothing while the status is unknown. */
export function TapToPayStatusBadge() {
  const intl = useIntl()
  const { isStatusLoading, isDeviceSupported, isEnabled } = useTapToPayStatus()
  // Has to come before the support check, which treats a missing value like false and would show
  // "Not Supported" during loading.
  if (isStatusLoading) return null
  if (!isDeviceSupported)
    return <LumoBadge type="neutral" label={intl.formatMessage(messages.notSupported)} />
  // "Disabled" stands for a supported device that is not enabled, whatever the reason, such as a
  // permission not yet granted.
  return isEnabled ? (
    <LumoBadge type="positive" label={intl.formatMessage(messages.enabled)} />
  ) : (
    <LumoBadge type="warning" label={intl.formatMessage(messages.disabled)} />
  )
}
