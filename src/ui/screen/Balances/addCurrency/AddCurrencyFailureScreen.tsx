/*
 * Tells the user why adding a currency did not work, and offers one way on: restart, which goes
 * back to the list and loads the account again. The text depends on the shared flow state, which
 * tells a failed load, a submission without an answer and any other error apart.
 */
import { useAddCurrencyToFinancialAccountState } from '@/money-management'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { sectionMessages } from '@/ui/sections/sectionMessages'
import { useIntl } from '@wisp/intl'
import { RedirectToList, useAddCurrencyFlow } from './addCurrencyFlow'
import { addCurrencyMessages as messages } from './addCurrencyMessages'

export function AddCurrencyFailureScreen() {
  const intl = useIntl()
  const getErrorMessage = useGetErrorMessage()
  const { restart } = useAddCurrencyFlow()
  const state = useAddCurrencyToFinancialAccountState()
  useNavigationOptions({
    title: intl.formatMessage(messages.title),
    headerBackVisible: false,
    gestureEnabled: false,
  })
  const retry = { label: intl.formatMessage(sectionMessages.tryAgain), onPress: restart }

  if (state.type === 'initializing-error')
    return <FailureScreen title={intl.formatMessage(messages.loadFailed)} retry={retry} />
  // Without an error in the state, as when this route is opened directly, there is nothing to
  // report.
  if (state.type !== 'error') return <RedirectToList />
  // An unknown outcome must not be reported as a failure, since the currency may have been added.
  return isOutcomeUnknown(state.error) ? (
    <FailureScreen
      title={intl.formatMessage(messages.unknown)}
      message={intl.formatMessage(messages.unknownHint)}
      retry={retry}
    />
  ) : (
    <FailureScreen
      title={intl.formatMessage(messages.failed)}
      message={getErrorMessage(state.error)}
      retry={retry}
    />
  )
}
