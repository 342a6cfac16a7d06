import { useFormValidation } from '@/money-management'
import type { TransferInputResult } from '@/money-management/transfer/input/TransferInputHeadless'
import { useIntl } from '@wisp/intl'
import { TransferAmountField } from './TransferAmountField'
import { SelectorCards } from './TransferInputSelectorsUi'
import { transferInputMessages as messages } from './transferInputMessages'
import { TransferInternalNoteField } from './TransferInternalNoteField'
import { TransferStepLayout } from './TransferStepLayout'

export function TransferInputStepUi({ fields, isFlowReady, onNext }: TransferInputResult) {
  const intl = useIntl()
  const { isFormInvalid, trackError } = useFormValidation()
  return (
    <TransferStepLayout
      title={intl.formatMessage(messages.title)}
      nextLabel={intl.formatMessage(messages.continue)}
      nextEnabled={!isFormInvalid && isFlowReady}
      onNext={onNext}
    >
      <TransferAmountField onValidate={trackError('amount')} />
      <SelectorCards />
      {fields.internalNote && (
        <TransferInternalNoteField {...fields.internalNote} onValidate={trackError('internalNote')} />
      )}
    </TransferStepLayout>
  )
}
