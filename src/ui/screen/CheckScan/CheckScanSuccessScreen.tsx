/*
 * Shows a fixed confirmation once a check is deposited; its one button calls onClose, so the
 * caller decides where the user goes next.
 */
import { Surface } from '@/design-system/classic/Surface'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import { useIntl } from '@wisp/intl'
import { resultMessages as messages } from './checkScanMessages'

export function CheckScanSuccessScreen({ onClose }: { onClose: () => void }) {
  const intl = useIntl()
  return (
    <Surface fill>
      <SuccessScreen
        title={intl.formatMessage(messages.successTitle)}
        subtitle={intl.formatMessage(messages.successSubtitle)}
        actionText={intl.formatMessage(messages.done)}
        onActionPressed={onClose}
      />
    </Surface>
  )
}
