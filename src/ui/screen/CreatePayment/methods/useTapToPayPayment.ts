/*
 * Keeps the phone's card reader connected and takes a payment with it. `startTtpPayment` checks
 * that the reader is ready and runs `charge`, which first sets the chosen simulated card, if there
 * is one, and then calls the reader with the payment store's values. A result with an error goes
 * on to `fail`, which either stays on the screen or returns the step that leaves it. The reducer
 * follows along: each path of a started charge ends in one more dispatch, and the inline error is
 * derived from that state. Connecting runs apart from this, in an effect of its own.
 */
import { useEffect, useEffectEvent, useReducer, useState } from 'react'
import { Platform } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { deviceFacts } from '@/platform/deviceFacts'
import { captureMessage, withScope } from '@/platform/errorReporting'
import { keepAwakeDuring } from '@/platform/keepAwake'
import type { ReaderSdkError } from '@/platform/readerSdk.types'
import { SIMULATED_CARD_NUMBERS, useIsSimulatedReader } from '@/session/access/simulatedReader'
import type { NextStep } from '@/ui/money/useBusyMark'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import {
  classifyTtpChargeError,
  getTapToPayChargeViewState,
  initialTapToPayChargeState,
  tapToPayChargeReducer,
} from '@/ui/screen/TapToPay/reader/chargeState'
import type { ChargeResult, Reader } from '@/ui/screen/TapToPay/reader/Reader'
import { isTapToPayConnectionSupersededError } from '@/ui/screen/TapToPay/readerErrors'
import { getPaymentEventFields, usePaymentOutcome } from './paymentOutcome'

const paymentType = 'tap_to_pay'

export type SimulatedCardType = (typeof SIMULATED_CARD_NUMBERS)[number]['type']

/**
 * Without a type no card matches, so the result is undefined and callers take that as "no
 * simulated card".
 */
const findSimulatedCard = (type: SimulatedCardType | undefined) =>
  SIMULATED_CARD_NUMBERS.find((card) => card.type === type)

/**
 * What the logs get of a card: the last four digits in place of the whole number.
 */
const describeCard = ({ type, displayName, cardNumber }: (typeof SIMULATED_CARD_NUMBERS)[number]) => ({
  type,
  displayName,
  last4: cardNumber.slice(-4),
})

/** Connects the phone's reader while `isWanted`, and charges the card that is held against it. */
export function useTapToPayPayment(reader: Reader, isWanted: boolean) {
  const { track } = useAnalytics()
  const outcome = usePaymentOutcome()
  const isSimulated = useIsSimulatedReader()
  const [chargeState, dispatch] = useReducer(tapToPayChargeReducer, initialTapToPayChargeState)
  const [selectedDebugCard, setSelectedDebugCard] = useState<SimulatedCardType>()
  useConnection(reader, isWanted)

  const { isConnected, isReconnecting, setSimulatedCard } = reader

  const chooseDebugCard = async (type: SimulatedCardType): Promise<void> => {
    const card = findSimulatedCard(type)
    if (!isSimulated || !setSimulatedCard || !card) return
    try {
      const { error } = await setSimulatedCard(card.cardNumber)
      if (error) {
        AppLogger.warn('Error setting simulated card', error)
        return
      }
      // Set only once the reader has accepted the card. After an error or an exception the
      // previous choice stays selected.
      setSelectedDebugCard(type)
      AppLogger.info('Set simulated card', describeCard(card))
    } catch (error) {
      AppLogger.warn('Exception setting simulated card', error)
    }
  }

  const fail = (
    error: ReaderSdkError,
    { chargeStage, paymentMethodTypes, unknownIntentId }: ChargeResult,
  ) => {
    const { code, message, nativeErrorCode } = error
    // A cancellation ends quietly only if no intent is left in doubt. With an `unknownIntentId` it
    // goes on to the unsettled branch below.
    if (code === 'CANCELED' && !unknownIntentId) {
      AppLogger.warn('TTP charge was cancelled', { errorCode: code, isConnected, isReconnecting })
      void track('create_payment.failure', { ...getPaymentEventFields(paymentType), api_error_code: code })
      dispatch({ type: 'CHARGE_CANCELED' })
      return undefined
    }

    const errorCategory = classifyTtpChargeError(error)
    // `nativeErrorCode` is added only when it is a string, since spreading `false` adds no key.
    const details = {
      errorCode: code,
      ...(typeof nativeErrorCode === 'string' && { nativeErrorCode }),
      errorCategory,
      isSimulatedReader: isSimulated,
      chargeStage,
      paymentMethodTypes,
      isConnected,
      isReconnecting,
      platform: Platform.OS,
      platformVersion: deviceFacts.osVersion,
      deviceModel: deviceFacts.model,
      deviceManufacturer: deviceFacts.manufacturer,
    }
    // Only an uncategorised error with neither of these codes, on a real reader, is reported as
    // unexpected. `TTP_CONFIRM_NOT_SUCCEEDED`, for example, stays a warning even when its category
    // is `unknown`.
    const isKnown = code === 'TTP_COLLECT_NO_PAYMENT_INTENT' || code === 'TTP_CONFIRM_NOT_SUCCEEDED'
    if (isKnown || errorCategory !== 'unknown' || isSimulated) AppLogger.warn('TTP charge error', details)
    else reportUnexpectedError(code, details)
    void track('create_payment.failure', {
      ...getPaymentEventFields(paymentType),
      error_message: message,
      api_error_code: code,
    })

    // Has to come before the categories. A transient error with an intent in doubt would otherwise
    // return no next step, as if nothing were left to settle.
    if (unknownIntentId) {
      dispatch({ type: 'CHARGE_TERMINAL_FAILED' })
      return outcome.failUnsettled(paymentType, unknownIntentId)
    }
    // For this category and for a phone call the user stays on the screen and can start again.
    // Only the dispatched state tells what happened.
    if (errorCategory === 'transient_sdk') {
      dispatch({ type: 'CHARGE_TRANSIENT_FAILED' })
      return undefined
    }
    if (errorCategory === 'phone_call_active') {
      dispatch({ type: 'CHARGE_PHONE_CALL_ACTIVE' })
      return undefined
    }
    dispatch({ type: 'CHARGE_TERMINAL_FAILED' })
    return outcome.fail(paymentType, message, code)
  }

  // Sets the chosen card again right before a charge. Undefined means that the charge may go
  // ahead, which includes a real reader and no chosen card; a failure is returned and not thrown.
  const prepareSimulatedCard = async (): Promise<ReaderSdkError | undefined> => {
    const card = findSimulatedCard(selectedDebugCard)
    if (!isSimulated || !setSimulatedCard || !card) return undefined
    const { error } = await setSimulatedCard(card.cardNumber)
    if (!error) {
      AppLogger.info('Set simulated card before TTP charge', describeCard(card))
      return undefined
    }
    AppLogger.warn('Error setting simulated card before charge', {
      errorCode: error.code,
      nativeErrorCode: error.nativeErrorCode,
      errorMessage: error.message,
    })
    return error
  }

  const charge = async (run: NonNullable<Reader['charge']>): Promise<NextStep> => {
    let result: ChargeResult
    try {
      // Inside the `try`, so an exception from setting the card ends as an unexpected failure and
      // the reader is never asked to charge.
      const cardError = await prepareSimulatedCard()
      if (cardError) {
        dispatch({ type: 'CHARGE_TERMINAL_FAILED' })
        return outcome.fail(paymentType, cardError.message)
      }
      // The values are read when the charge starts, not when the screen was last rendered. A
      // missing amount becomes 0, and an empty description is passed as undefined.
      result = await run(
        createPaymentStore.getAmount() ?? 0,
        createPaymentStore.getCurrency() ?? '',
        createPaymentStore.getCustomerId(),
        createPaymentStore.getDescription() || undefined,
        outcome.noteIntent,
      )
    } catch (thrown) {
      dispatch({ type: 'CHARGE_UNEXPECTED_FAILED' })
      AppLogger[isSimulated ? 'warn' : 'error']('Unexpected error charging with TTP', thrown)
      return outcome.fail(paymentType, thrown instanceof Error ? thrown.message : undefined)
    }
    // Outside the `try`: after a success, nothing may lead to the failure screen.
    if (result.error) return fail(result.error, result)
    if (result.paymentIntentId) {
      dispatch({ type: 'CHARGE_SUCCEEDED' })
      return outcome.succeed(paymentType, result.paymentIntentId)
    }
    AppLogger.error('TTP charge returned no error but also no paymentIntentId — treating as failure')
    // Neither an error nor an id came back, so there is no code to pass on and the event gets one
    // of its own.
    void track('create_payment.failure', {
      ...getPaymentEventFields(paymentType),
      api_error_code: 'TTP_NO_PAYMENT_INTENT',
    })
    dispatch({ type: 'CHARGE_UNEXPECTED_FAILED' })
    return outcome.fail(paymentType)
  }

  // `chooseDebugCard` is undefined with a real reader, so its presence tells the screen whether
  // test cards can be offered.
  return {
    chargeError: getTapToPayChargeViewState(chargeState).inlineError,
    resetCharge: () => dispatch({ type: 'CHARGE_RESET' }),
    selectedDebugCard,
    chooseDebugCard: isSimulated ? chooseDebugCard : undefined,
    startTtpPayment: async (): Promise<NextStep> => {
      // Both refusals come before `CHARGE_STARTED`, so they leave the charge state as it was.
      if (isReconnecting) {
        AppLogger.info('Charge blocked: reader is reconnecting')
        return undefined
      }
      // Held in a constant so that the function that was checked is also the one that runs in the
      // callback below.
      const run = reader.charge
      if (!run) {
        AppLogger.error('Error getting charge function')
        return undefined
      }
      dispatch({ type: 'CHARGE_STARTED' })
      return keepAwakeDuring('ttp-charge', () => charge(run))
    },
  }
}

/** Starts one attempt whenever a connection becomes possible, so also after "Try again". */
function useConnection({ connectToReader }: Reader, isWanted: boolean): void {
  const { track } = useAnalytics()
  // A boolean, so the effect below reacts to whether connecting is possible and not to a new
  // `connectToReader` function.
  const canConnect = isWanted && connectToReader !== null

  // As an effect event it uses the latest `connectToReader` and `track` without being a dependency
  // of the effect.
  const connect = useEffectEvent(async () => {
    if (!connectToReader) return
    const start = Date.now()
    const { error } = await connectToReader()
    // A superseded attempt counts as neither a success nor a failure, and nothing is tracked for
    // it.
    if (isTapToPayConnectionSupersededError(error)) return
    // The elapsed time is in seconds with fractions: 2500 ms become 2.5.
    const fields = {
      flow_id: createPaymentStore.getFlowId(),
      currency_code: createPaymentStore.getCurrency()?.toUpperCase() ?? '',
      connection_elapsed_time: (Date.now() - start) / 1000,
    }
    if (!error) {
      void track('create_payment.tap_to_pay.connection_success', fields)
      return
    }
    AppLogger.warn('Error connecting to reader', error)
    void track('create_payment.tap_to_pay.connection_failure', { ...fields, message: error.message })
  })
  // A change from false to true starts an attempt. The change back starts nothing, and it does not
  // stop an attempt that is under way.
  useEffect(() => {
    if (canConnect) void connect()
  }, [canConnect])
}

/**
 * The message is the same for each error and the code goes into a tag. A missing or empty code is
 * tagged `unknown`.
 */
function reportUnexpectedError(code: string | undefined, details: Record<string, unknown>): void {
  withScope((scope) => {
    scope.setLevel('error')
    scope.setTag('ttp_error_code', code || 'unknown')
    scope.setContext('error_data', details)
    captureMessage('Unexpected TTP charge error')
  })
}
