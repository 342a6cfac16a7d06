import { wispColor } from '@/design-system/classic/wispColor'
import { CancelCircleFilledIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useTransferFlowContext } from '@/money-management'
import { useFlow } from '@/navigation/useFlow'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { extractApiErrorDetails } from '@/transport/errors/apiErrors'
import { FailureScreen } from '@/ui/detail/FailureScreen'
import { useIntl } from '@wisp/intl'
import { transferFlowMessages as messages } from './transferFlowMessages'
import { LaterTransferStep } from './LaterTransferStep'

export const TransferFailureScreen = () => (
  <LaterTransferStep step="confirmation">
    <TransferFailure />
  </LaterTransferStep>
)

const size = spacing(10)

function TransferFailure() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { refusal } = useTransferFlowContext('failure')
  useNavigationOptions({ onClose: useFlow().close, headerBackVisible: false, gestureEnabled: false })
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
