/*
 * Runs the payment sheet that collects a card and creates the setup intent for it. The sheet is
 * initialized first, without an intent; when the user confirms, its handler calls `createIntent`
 * and passes the client secret or an error back through the callback. `runSheet` turns the way the
 * sheet ends into an `AddCardOutcome`. The flag in `attempt` links the two halves, so that
 * `logSheetError` can tell a failed intent from an error of the sheet.
 */
import { randomUUID } from 'expo-crypto'
import { useNavigation } from 'expo-router'
import { useState } from 'react'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { useZorvak } from '@/platform/paymentSheet'
import type { IntentCreationResult, PaymentSheetError } from '@/platform/paymentSheet.types'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { extractApiErrorDetails } from '@/transport/errors/apiErrors'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { getSheetErrorText } from '@/ui/money/getSheetErrorText'
import { usePaymentSheetAppearance } from '@/ui/money/usePaymentSheetAppearance'
import { useIntl } from '@wisp/intl'
import { customerMessages as messages } from './customerMessages'
import useCreateSetupIntentMutation from './useCreateSetupIntentMutation'

export type AddCardOutcome = { outcome: 'success' | 'cancelled' } | { outcome: 'error'; message: string }

const reportFields = { operation: 'deferred_setup_intent_creation' }

/** Saves a card for later charges, through the payment sheet. `addCardOnFile` shows its own error and never rejects. */
export function useAddCardOnFile(customerId: string) {
  const intl = useIntl()
  const navigation = useNavigation()
  const { nickname } = useCurrentAccount()
  const { initPaymentSheet, presentPaymentSheet } = useZorvak()
  const appearance = usePaymentSheetAppearance()
  const [createSetupIntent] = useCreateSetupIntentMutation()
  const [isAddingCard, setIsAddingCard] = useState(false)

  // `||` instead of `??` makes an empty message fall back to the general text too.
  const orFallback = (text: string | undefined) => text || intl.formatMessage(messages.failedToAddCard)
  const fail = (text?: string): AddCardOutcome => {
    showToast('error', orFallback(text))
    return { outcome: 'error', message: orFallback(text) }
  }

  // Resolves on failure as well, with an error object in place of a secret. A rejection would skip
  // the callback in `confirmHandler` and leave the sheet without an answer.
  const createIntent = (idempotencyKey: string): Promise<IntentCreationResult> => {
    const input = { customer: customerId, payment_method_types: ['card'], usage: 'off_session' }
    const refuse = (text?: string): IntentCreationResult => ({
      error: { code: 'Failed', message: orFallback(text), localizedMessage: orFallback(text) },
    })
    return createSetupIntent({ variables: { input, idempotencyKey } }).then(
      ({ data, error }) => {
        // Only a secret counts as success. A response without one is reported and refused, whether
        // or not it carries an `error`.
        const clientSecret = data?.v1SetupIntents?.clientSecret
        if (clientSecret) return { clientSecret }
        reportQueryError('Failed to create setup intent', error, reportFields)
        return refuse(extractApiErrorDetails(error)?.message)
      },
      (thrown: unknown) => {
        reportQueryError('Exception creating setup intent', thrown, reportFields)
        return refuse(thrown instanceof Error ? thrown.message : undefined)
      },
    )
  }

  const runSheet = async (): Promise<AddCardOutcome> => {
    // One key for the whole sheet: a second card after a declined one confirms the same intent.
    const idempotencyKey = randomUUID()
    // Made afresh for each run, written by the confirm handler and read once the sheet has closed.
    const attempt = { hasIntentFailed: false }
    const started = await initPaymentSheet({
      appearance,
      customFlow: false,
      primaryButtonLabel: intl.formatMessage(messages.addCardOnFile),
      merchantDisplayName: nickname || intl.formatMessage(messages.unnamedAccount),
      intentConfiguration: {
        mode: { setupFutureUsage: 'OffSession' },
        paymentMethodTypes: ['card'],
        confirmHandler: (_paymentMethod, _shouldSave, callback) => {
          // Cleared before the request, so that the failure of an earlier confirmation does not
          // count while this one is still pending.
          attempt.hasIntentFailed = false
          void createIntent(idempotencyKey).then((result) => {
            // Has to be set before the callback, which lets the sheet go on and perhaps end with
            // the error that is classified by this flag.
            attempt.hasIntentFailed = 'error' in result
            callback(result)
          })
        },
      },
    })
    if (started.error) {
      AppLogger.error('Error initializing payment sheet for setup', started.error)
      return fail(getSheetErrorText(started.error, intl))
    }
    // The sheet names no customer: over another one's page, the card would seem to be theirs.
    if (!navigation.isFocused()) return { outcome: 'cancelled' }

    const { error } = await presentPaymentSheet()
    if (!error) return { outcome: 'success' }
    // Tested before logging, because closing the sheet is the user's choice: it brings neither a
    // toast nor a log entry.
    if (error.code === 'Canceled') return { outcome: 'cancelled' }
    logSheetError(error, attempt.hasIntentFailed)
    return fail(error.message)
  }

  // `runSheet` is async, so whatever it throws arrives in `catch` as a rejection and becomes an
  // error outcome. `finally` then clears the flag after success, cancellation and failure alike.
  const addCardOnFile = (): Promise<AddCardOutcome> => {
    setIsAddingCard(true)
    return runSheet()
      .catch((thrown: unknown) => {
        AppLogger.error('Error in payment sheet for setup', thrown)
        return fail()
      })
      .finally(() => setIsAddingCard(false))
  }
  return { addCardOnFile, isAddingCard }
}

function logSheetError(error: PaymentSheetError, hasIntentFailed: boolean): void {
  // A failed intent has been reported already, and a declined card is no fault of the app.
  if (hasIntentFailed) AppLogger.warn('Payment sheet returned deferred setup outcome')
  else if (error.type === 'card_error') AppLogger.warn('Error in payment sheet for setup', error)
  else AppLogger.error('Error in payment sheet for setup', error)
}
