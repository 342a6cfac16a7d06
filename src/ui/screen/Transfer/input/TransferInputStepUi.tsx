/*
 * Lays out the standard transfer step: the amount, the account cards and, if the flow has one, the
 * internal note. Both fields report their errors by name to one form validation. The button needs
 * a form without errors and a flow that is ready.
 */
import { useFormValidation } from '@/money-management'
import type { TransferInputResult } from '@/money-management/transfer/input/TransferInputHeadless'
import { useIntl } from '@wisp/intl'
import { TransferAmountField } from './TransferAmountField'
import { SelectorCards } from './TransferInputSelectorsUi'
import { transferInputMessages as messages } from './transferInputMessages'
import { TransferInternalNoteField } from './TransferInternalNoteField'
import { TransferStepLayout } from './TransferStepLayout'

/**
 * An amount that is still empty when the step opens is no mistake yet, so this code is passed as
 * one to skip in the first validation.
 */
const notShownAtFirst = ['amount_required']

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
      {/* The amount can come from another step, which this one replaces. */}
      <TransferAmountField
        onValidate={trackError('amount')}
        forceValidationOnInitialValue
        skipInitialValidation={notShownAtFirst}
      />
      <SelectorCards />
      {fields.internalNote && (
        <TransferInternalNoteField {...fields.internalNote} onValidate={trackError('internalNote')} />
      )}
    </TransferStepLayout>
  )
}
