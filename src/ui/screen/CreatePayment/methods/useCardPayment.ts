/*
 * Lets the user choose a card in the payment sheet, and charges it later in a separate step.
 * Opening the sheet registers a handler that creates the payment intent, and confirm leads to that
 * handler and then turns the result into the next step for the screen. Refs carry what the handler
 * learns across to confirm, and also mark which opening is still wanted. A failure whose outcome
 * is unclear is looked up before it is reported, so that a payment that went through is not shown
 * as failed.
 */
import { randomUUID } from 'expo-crypto'
import { useEffect, useRef, useState } from 'react'
import { Image } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import showToast, { hideToast } from '@/design-system/toast/showToast'
import { isApprovalError } from '@/money-management/approvals/approvalErrors'
import { useApprovalModal } from '@/money-management/approvals/ApprovalModalContext'
import { AppLogger } from '@/observability/AppLogger'
import { useZorvak } from '@/platform/paymentSheet'
import type { IntentCreationResult, PaymentSheetError } from '@/platform/paymentSheet.types'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { SecureStorageKeys } from '@/storage/keyNames'
import { useStorageState } from '@/storage/useStorageState'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { getErrorMessage } from '@/transport/http/transportFailures'
import { getSheetErrorText } from '@/ui/money/getSheetErrorText'
import type { NextStep } from '@/ui/money/useBusyMark'
import { usePaymentSheetAppearance } from '@/ui/money/usePaymentSheetAppearance'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import useCreatePaymentIntentMutation from '@/ui/records/payment/queries/useCreatePaymentIntentMutation'
import { useBusy } from '@/utils/useBusy'
import { useIntl } from '@wisp/intl'
import { methodMessages as messages } from './methodMessages'
import { getPaymentEventFields, usePaymentOutcome } from './paymentOutcome'

const paymentType = 'card_payment'
const imageWidth = 32

/** After these refusals the card has certainly not been charged. */
const refusals = ['card_error', 'rate_limit_error']

/**
 * The image is absent until it has been measured, and stays absent if that fails.
 */
export type ChosenCard = { label: string; image?: { uri: string; width: number; height: number } }

/** What happened inside one confirmation, which the payment sheet does not tell. */
type Confirmation = {
  /**
   * Set once the intent exists. From then on a failed confirmation may still have charged the
   * card.
   */
  paymentIntentId?: string
  /**
   * Tells that the sheet's error stems from our own refusal in the handler, and not from the card.
   */
  hasCreationFailed?: boolean
  /**
   * Keeps the original error, which the approval modal needs and the sheet's error does not carry.
   */
  approval?: { error: unknown; message: string }
}

/** A card chosen in the payment sheet now, and charged later. The payment is created only when it is charged. */
export function useCardPayment(customerId: string | undefined) {
  const intl = useIntl()
  const getErrorText = useGetErrorMessage()
  const { track } = useAnalytics()
  const { nickname } = useCurrentAccount()
  const { initPaymentSheet, presentPaymentSheet, confirmPaymentSheetPayment } = useZorvak()
  const appearance = usePaymentSheetAppearance()
  const [[, sessionApiKey]] = useStorageState(SecureStorageKeys.sessionAPIKey)
  const [createPaymentIntent] = useCreatePaymentIntentMutation()
  const { showForError } = useApprovalModal()
  const outcome = usePaymentOutcome()
  const { isBusy: isLoading, run } = useBusy()
  const [chosen, setChosen] = useState<{ card: ChosenCard; customerId: string | undefined }>()
  /** The opening of the sheet that still counts. Without one, the sheet stays closed, or its card is dropped. */
  const opening = useRef<object>(undefined)
  // Unmounting withdraws the opening, so a sheet that is still loading is not presented and late
  // results set no state.
  useEffect(() => () => void (opening.current = undefined), [])
  // A ref, because the handler is passed on when the sheet opens but must write to the record of
  // the confirmation that is running when it is called.
  const confirmation = useRef<Confirmation>({})
  const idempotencyKey = useRef('')

  // The sheet was opened for one customer: for another, the card must be chosen again.
  const card = chosen?.customerId === customerId ? chosen?.card : undefined

  // The handler reports failure as a value and does not throw. The same text serves as both
  // messages, being already fit for the user.
  const refuse = (message: string): IntentCreationResult => ({
    error: { code: 'Failed', message, localizedMessage: message },
  })

  // Creates the intent with the amount, currency and description the store holds at this moment,
  // and answers with its client secret or a refusal.
  const createCardPaymentIntent = async (): Promise<IntentCreationResult> => {
    const failed = (error: unknown, report: string) => {
      const text = error ? getErrorText(error) : undefined
      const message = text || intl.formatMessage(messages.failedToCreatePaymentIntent)
      // A needed approval is remembered for handleFailure, which then opens the approval modal in
      // place of the failure screen.
      if (isApprovalError(error)) {
        confirmation.current.approval = { error, message }
        reportQueryError('Payment intent approval required', error)
      } else {
        reportQueryError(report, error, { operation: 'deferred_payment_intent_creation' })
      }
      return refuse(message)
    }
    try {
      const { data, error } = await createPaymentIntent({
        variables: {
          input: {
            customer: customerId,
            amount: createPaymentStore.getAmount() ?? 0,
            currency: createPaymentStore.getCurrency() ?? 'USD',
            description: createPaymentStore.getDescription() || undefined,
            payment_method_types: ['card'],
          },
          idempotencyKey: idempotencyKey.current,
        },
      })
      const { id, clientSecret } = data?.v1PaymentIntents ?? {}
      // Both values are required: without the secret the sheet cannot confirm, so an incomplete
      // answer counts as a failure even when no error came with it.
      if (id && clientSecret) {
        confirmation.current.paymentIntentId = id
        // Noted before the secret is handed over, and so before the card can be charged. A later
        // run can then look this payment up.
        outcome.noteIntent(id)
        return { clientSecret }
      }
      return failed(error, 'Failed to create payment intent')
    } catch (error) {
      return failed(error, 'Exception creating payment intent')
    }
  }

  const openSheet = async (mine: object): Promise<void> => {
    // One key for everything that this opening charges.
    idempotencyKey.current = randomUUID()
    const started = await initPaymentSheet({
      appearance,
      customerId,
      customerEphemeralKeySecret: customerId ? (sessionApiKey ?? undefined) : undefined,
      customFlow: true,
      merchantDisplayName: nickname || intl.formatMessage(messages.unnamedAccount),
      intentConfiguration: {
        mode: {
          amount: createPaymentStore.getAmount() ?? 0,
          currencyCode: createPaymentStore.getCurrency() ?? 'USD',
        },
        paymentMethodTypes: ['card'],
        confirmHandler: (_paymentMethod, _shouldSave, callback) => {
          void createCardPaymentIntent().then((result) => {
            confirmation.current.hasCreationFailed = 'error' in result
            callback(result)
          })
        },
      },
    })
    // The opening may have been withdrawn by drop or by unmounting while the sheet was loading. It
    // is then not presented, and a loading error is not shown either.
    if (opening.current !== mine) return
    if (started.error) {
      AppLogger.error('Error initializing payment sheet', started.error)
      const text = getSheetErrorText(started.error, intl)
      showToast('error', text || intl.formatMessage(messages.failedToCreatePaymentIntent))
      return
    }

    void track('create_payment.payment_sheet.opened', getPaymentEventFields())
    const { error, paymentOption } = await presentPaymentSheet()
    if (!error) {
      AppLogger.info(`Payment sheet completed: ${paymentOption?.label}`)
    } else if (error.code === 'Canceled') {
      void track('create_payment.payment_canceled', getPaymentEventFields(paymentType))
      AppLogger.info('Payment sheet cancelled')
    } else {
      AppLogger.error('Error presenting payment sheet', error)
    }
    // The returned card decides, not the error: if the sheet hands back an option, the code goes
    // on even after a cancellation. The opening is checked again because presenting takes as long
    // as the user does.
    if (!paymentOption || opening.current !== mine) return
    const { label, image } = paymentOption
    // Checks the opening at each call, since measuring the image ends later, when the card may
    // have been dropped. The customer is stored with the card so that a change of customer hides
    // it.
    const show = (measured?: ChosenCard['image']) => {
      if (opening.current === mine) setChosen({ card: { label, image: measured }, customerId })
    }
    // Shows the label at once, without waiting for the image. If measuring fails, this is what
    // remains.
    show()
    if (!image) return
    const uri = `data:image/png;base64,${image}`
    // The height follows from the fixed width, to keep the proportions: an image of 64 by 40
    // becomes 32 by 20.
    Image.getSize(
      uri,
      (width, height) => show({ uri, width: imageWidth, height: (imageWidth * height) / width }),
      () => undefined,
    )
  }

  const addCardWithZorvak = () =>
    run(async () => {
      // A new object equals only itself, so comparing it with the ref tells whether this opening
      // still counts.
      const mine = (opening.current = {})
      // The former card goes before the sheet opens, so closing the sheet without a choice leaves
      // none.
      setChosen(undefined)
      await openSheet(mine).catch((error: unknown) =>
        AppLogger.error('Error presenting payment sheet', error),
      )
    })

  // Sorts a failed confirmation into paid after all, approval needed, plainly failed, or unknown,
  // and returns the matching step.
  const handleFailure = async (error: PaymentSheetError): Promise<NextStep> => {
    const { approval, hasCreationFailed, paymentIntentId } = confirmation.current
    // Any other failure may only have lost the answer.
    const isUnclear = paymentIntentId && !hasCreationFailed && !refusals.includes(error.type ?? '')
    // Without an intent, or after a refusal, nothing can have been paid and no lookup is made. An
    // error without a type counts as unclear once an intent exists.
    const result = isUnclear ? await outcome.readOutcome(paymentIntentId) : 'not_paid'
    if (paymentIntentId && result === 'succeeded') return outcome.succeed(paymentType, paymentIntentId)

    if (approval) AppLogger.warn('Payment sheet approval required')
    else if (hasCreationFailed) AppLogger.warn('Payment sheet returned deferred creation outcome')
    else if (error.type === 'card_error') AppLogger.warn('Error confirming payment sheet', error)
    else AppLogger.error('Error confirming payment sheet', error)
    void track('create_payment.failure', {
      ...getPaymentEventFields(paymentType),
      error_message: approval?.message ?? error.message,
    })
    if (approval) {
      return () =>
        showForError(approval.error, {
          flow: 'createPayment',
          descriptionForSuccessfulRequest: messages.approvalRequiredDescription,
          onClose: hideToast,
        })
    }
    // The idempotency key is kept here, so another try with the same card repeats the creation
    // request under the same key.
    if (!isUnclear) return outcome.fail(paymentType, error.message)
    // The next charge begins only once this payment is settled, and needs a payment of its own if it was canceled.
    idempotencyKey.current = randomUUID()
    // Only an unknown result is remembered as unsettled, to be read again before the next charge.
    // Any other result left at this point is shown as an ordinary failure.
    return result === 'unknown'
      ? outcome.failUnsettled(paymentType, paymentIntentId)
      : outcome.fail(paymentType, error.message)
  }

  return {
    card,
    isLoading,
    addCardWithZorvak,
    /** Forgets the chosen card. */
    drop: () => {
      // Clearing the card alone would not do: a sheet still open could set a new one afterwards.
      opening.current = undefined
      setChosen(undefined)
    },
    confirm: async (): Promise<NextStep> => {
      // Must be emptied before each confirmation, or the intent or approval of an earlier try
      // would be taken for this one's.
      confirmation.current = {}
      // A rejected promise is turned into an error of the same shape, so it takes the path through
      // handleFailure and gets its outcome checked too.
      const { error } = await confirmPaymentSheetPayment().catch((thrown: unknown) => ({
        error: { code: 'Failed' as const, message: getErrorMessage(thrown) },
      }))
      // Canceling is no failure: there is no next step, and the chosen card stays for another try.
      if (error?.code === 'Canceled') return undefined
      if (error) return handleFailure(error)
      return outcome.succeed(paymentType, confirmation.current.paymentIntentId ?? '')
    },
  }
}
