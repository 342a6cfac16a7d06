/*
 * Provides the input step for the `v2v1.balance-transfer` flow, which has an amount and the
 * account cards but no internal note. The headless part supplies the props of the amount field,
 * and the UI passes them on and adds the validation. Loading and failure are handled by `attach`,
 * outside of the UI.
 */
import { useFormValidation, V2V1BalanceTransferInputHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import type { V2V1BalanceTransferInputResult } from '@/money-management/transfer/input/V2V1BalanceTransferInputHeadless'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { useIntl } from '@wisp/intl'
import { TransferAmountFieldUi } from './TransferAmountFieldUi'
import { SelectorCards } from './TransferInputSelectorsUi'
import { transferInputMessages as messages } from './transferInputMessages'
import { TransferStepLayout } from './TransferStepLayout'

type Props = V2V1BalanceTransferInputResult & { onNext: () => void }

/**
 * `onNext` is taken out for the button, and the rest goes to the amount field as it is. A new prop
 * that is not meant for that field must be taken out here too.
 */
function V2V1BalanceTransferInputStepUi({ onNext, ...amountField }: Props) {
  const intl = useIntl()
  // The amount is the one field that reports here, so its error alone disables the button.
  const { isFormInvalid, trackError } = useFormValidation()
  return (
    <TransferStepLayout
      title={intl.formatMessage(messages.title)}
      nextLabel={intl.formatMessage(messages.continue)}
      nextEnabled={!isFormInvalid}
      onNext={onNext}
    >
      {/* The amount comes from the step that this one replaces, so its error is not news to hold back. */}
      <TransferAmountFieldUi
        {...amountField}
        onValidate={trackError('amount')}
        forceValidationOnInitialValue
      />
      <SelectorCards />
    </TransferStepLayout>
  )
}

/** From an account into the payments balance. */
export const V2V1BalanceTransferInputStep = attach(
  V2V1BalanceTransferInputHeadless,
  V2V1BalanceTransferInputStepUi,
  {
    uuid: '00W77JK3',
    project: 'plinthar',
    component: 'V2V1BalanceTransferInputStep',
    headlessComponent: 'V2V1BalanceTransferInputHeadless',
    ErrorComponent: ContentErrorView,
    LoadingFallback: <LumoSpinner />,
  },
)
