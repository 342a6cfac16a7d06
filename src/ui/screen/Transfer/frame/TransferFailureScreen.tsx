/*
 * Tells the user that a transfer was refused and offers to close the flow. The guard around it
 * sends anyone who arrives without a transfer back to the input, so the inner component, which
 * reads the flow's state, is mounted only when there is something to report.
 */
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelCircleFilledIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useTransferFlowContext } from '@/money-management'
import { useFlow } from '@/navigation/useFlow'
import { extractApiErrorDetails } from '@/transport/errors/apiErrors'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { useIntl } from '@wisp/intl'
import { LaterTransferStep } from './LaterTransferStep'
import { transferFlowMessages as messages } from './transferFlowMessages'

export const TransferFailureScreen = () => (
  <LaterTransferStep step="confirmation">
    <TransferFailure />
  </LaterTransferStep>
)

const size = spacing(10)

/**
 * Separate from the exported screen so that its hooks run only after the guard has let the step
 * through. During a redirect it isn't mounted at all.
 */
function TransferFailure() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { refusal } = useTransferFlowContext('failure')
  // Takes away the header's back button and the swipe gesture, neither of which should lead back
  // into a transfer that has already failed. Closing leaves the whole flow.
  useNavigationOptions({ onClose: useFlow().close, headerBackVisible: false, gestureEnabled: false })
  // The API's message is preferred. With `||`, an empty message gives way to the general
  // description just as a missing one does.
  return (
    <FailureScreen
      icon={
        <CancelCircleFilledIcon width={size} height={size} fill={wispColor('color.hue.red.500', isDark)} />
      }
      title={intl.formatMessage(messages.failureTitle)}
      message={extractApiErrorDetails(refusal)?.message || intl.formatMessage(messages.failureDescription)}
      closeLabel={intl.formatMessage(messages.failureClose)}
    />
  )
}
