/*
 * Sends the payment being created as an invoice and turns the outcome into the step that the
 * screen takes next. `send` reads the form's values from the payment store, `submit` hands them to
 * the mutation, and `handleOutcome` answers with a result screen, a toast or nothing. The
 * submission is looked up by the flow's id. What the user was shown travels with the request, so
 * that the outcome can be described without going back to the form.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import showToast, { hideToast } from '@/design-system/toast/showToast'
import { calculateDaysUntilDue } from '@/intl/calculateDaysUntilDue'
import { createRunSubmissions, type SubmissionOutcome } from '@/money-management/submission/Submission'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useSubmission } from '@/money-management/submission/useSubmission'
import { useFlow } from '@/navigation/useFlow'
import { AppLogger } from '@/observability/AppLogger'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import type { NextStep } from '@/ui/money/useBusyMark'
import { getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import { createPaymentStore, type PaymentCustomer } from '@/ui/records/payment/createPaymentStore'
import type { V1VariablesOf } from '@wisp/data/v1/v1Types'
import { useIntl, useIntlConfig } from '@wisp/intl'
import { getFlowElapsedTime } from '../useCloseCreatePaymentFlow'
import { methodMessages as messages } from './methodMessages'
import { getPaymentEventFields } from './paymentOutcome'
import useCreateInvoiceMutation, { type createInvoiceMutation } from './useCreateInvoiceMutation'
import type { CreateInvoiceMutation } from './useCreateInvoiceMutation.generated'

const paymentType = 'invoice_payment'

/** `shown` is what the screen says of the request. The form may show something else by the time it is repeated. */
type Variables = V1VariablesOf<typeof createInvoiceMutation> & {
  shown: { customer: PaymentCustomer; dueDate: Date; amount: number; currency: string }
}

/**
 * Created once for the module and not in the hook, so that a new render finds the same submission
 * again under its flow id.
 */
const getSubmission = createRunSubmissions<CreateInvoiceMutation, Variables>()

/** Creates an invoice for the amount and sends it to the customer. */
export function useInvoicePayment() {
  const intl = useIntl()
  const { timeZone } = useIntlConfig()
  const { track } = useAnalytics()
  const getErrorMessage = useGetErrorMessage()
  const moneyMoved = useMoneyMoved()
  const flow = useFlow()
  const [createInvoice] = useCreateInvoiceMutation()
  const customerId = createPaymentStore.useCustomer()?.id
  const amount = createPaymentStore.useAmount() ?? 0
  const currency = createPaymentStore.useCurrency() ?? 'USD'
  // These amounts follow the form as it is rendered, while the values that are really sent are
  // read again in `send` below, with the same fallbacks of 0 and USD.
  const { state, submit } = useSubmission({
    submission: getSubmission(createPaymentStore.useFlowId()),
    payment: { kind: 'invoice', amount, currency, partyId: customerId },
    // `shown` is not a variable of the mutation, so it is taken out before the call.
    send: async ({ shown: _shown, ...variables }: Variables) => {
      const result = await createInvoice({ variables })
      // It may exist: only a repetition with the same key tells.
      if (!result.error && !result.data.ajaxInvoicesCreateInvoicePayment) {
        throw new Error('No data returned from invoice creation')
      }
      // A result that carries an error is returned and not thrown, which leaves its judgement to
      // the submission.
      return result
    },
    approvalModal: { flow: 'createPayment' },
    onAttempt: () => void track('create_payment.submitted', getPaymentEventFields(paymentType)),
  })

  const handleOutcome = (outcome: SubmissionOutcome<CreateInvoiceMutation, Variables>): NextStep => {
    // This is `false` for an outcome that did not succeed and empty for one without an invoice, so
    // a single check covers both.
    const invoice = outcome.status === 'succeeded' && outcome.data.ajaxInvoicesCreateInvoicePayment
    if (invoice) {
      // From here on `currency` is the created invoice's and hides the form's, so the result
      // screen and the analytics report what was really invoiced.
      const { id, total, currency, customer } = invoice
      void track('create_payment.success', {
        ...getPaymentEventFields(paymentType),
        flow_elapsed_time: getFlowElapsedTime(),
        currency_code: currency,
        amount: total,
        payment_object_id: id,
      })
      moneyMoved()
      // A deleted customer comes back without a name or an email, hence the second name, taken
      // from the customer who was shown when the request was made.
      const params = {
        formattedAmount: intl.formatCurrency(total, { currency }),
        paymentType,
        customerName: getCustomerDisplayName(
          customer,
          getCustomerDisplayName(outcome.variables.shown.customer),
        ),
      }
      const pathname = '/(signedIn)/(merchant_root)/createPayment/paymentSuccessful'
      // The navigation is returned and not run, so the caller decides when the screen changes.
      return () => flow.showResult({ pathname, params })
    }
    // Also narrows the type: only outcomes with an `error` get past this line.
    if (outcome.status === 'succeeded') return undefined

    const { error, status } = outcome
    AppLogger.error('Error creating invoice', error)
    void track('create_payment.failure', {
      ...getPaymentEventFields(paymentType),
      error_message: error instanceof Error ? error.message : 'Unknown error',
    })
    // The invoice may exist after an unknown outcome, so this is announced just as a success is. A
    // refusal is not.
    if (status === 'unknown') moneyMoved()
    // The screen itself explains an unknown outcome, and the new sign-in an abandoned one.
    if (status !== 'refused') return undefined
    // `||` also replaces an empty message, which `??` would let through as a blank toast.
    const text = getErrorMessage(error) || intl.formatMessage(messages.unableToCreateInvoice)
    // The toast stays until it is pressed.
    return () => showToast('error', text, { autoHide: false, onPress: hideToast })
  }

  // Neither a repetition nor its success may show the form's values in between.
  const isUnderWay = state.status === 'submitting' || state.status === 'succeeded'
  return {
    /** The invoice that may have been sent. Until that is settled, nothing else can be. */
    unsettled: useLastGoodValue(isUnderWay, state.status === 'unknown' ? state.variables.shown : undefined),
    send: async (): Promise<NextStep> => {
      // Read through the store's getters and not from the values rendered above, which may be
      // older than the press that led here.
      const outcome = await submit(() => {
        const customer = createPaymentStore.getCustomer()
        if (!customer) return undefined
        const amount = createPaymentStore.getAmount() ?? 0
        const currency = createPaymentStore.getCurrency() ?? 'USD'
        const dueDate = createPaymentStore.getInvoiceDueDate(timeZone)
        // The days are never negative: a computed -3 is sent as 0, while 14 stays 14. An empty
        // description is left out.
        return {
          input: {
            customer: customer.id,
            amount,
            currency,
            days_until_due: Math.max(0, calculateDaysUntilDue(dueDate, timeZone)),
            description: createPaymentStore.getDescription() || undefined,
          },
          shown: { customer, dueDate, amount, currency },
        }
      })
      return outcome && handleOutcome(outcome)
    },
  }
}
