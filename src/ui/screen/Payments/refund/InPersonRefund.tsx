/*
 * Lets the user enter an amount, connect the phone's reader and refund the charge to a tapped
 * card. One footer button follows the reader's state: it opens the address screen after a
 * permanent error, refunds when connected, and otherwise connects or retries. A press on connect
 * goes through `useRequestedConnection`, which waits for the permission and for a reader before
 * calling `inPerson.connect`. While the refund runs, the form is held so that the user can't leave
 * it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { router } from '@/navigation/router'
import { useScreenAwake } from '@/platform/keepAwake'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoButton from '@/ui/kit/LumoButton'
import { LocationAccessDialog } from '@/ui/screen/TapToPay/LocationAccessDialog'
import type { Reader } from '@/ui/screen/TapToPay/reader/Reader'
import { getTapToPaySupportMessage } from '@/ui/screen/TapToPay/tapToPaySupportMessages'
import { useTapToPayReader } from '@/ui/screen/TapToPay/useTapToPayReader'
import { useTapToPayStatus } from '@/ui/screen/TapToPay/useTapToPayStatus'
import { useLatest } from '@/utils/useLatest'
import { useIntl } from '@wisp/intl'
import { RefundForm } from './RefundForm'
import { refundMessages as messages } from './refundMessages'
import { useRefundOperation } from './RefundOperationContext'
import type { RefundParams } from './refundParams'
import { useInPersonRefund } from './useInPersonRefund'
import { useRefundAmount } from './useRefundAmount'

/** Refunds to a card that the customer taps on this phone. */
export function InPersonRefund({ params }: { params: RefundParams }) {
  const intl = useIntl()
  const tapToPay = useTapToPayStatus()
  const { reader, permission } = useTapToPayReader(tapToPay)
  const refund = useRefundAmount(params)
  const inPerson = useInPersonRefund(reader, params, refund.amount)
  const { isRefunding } = inPerson
  // While the charge is listed as unread, the refund button is disabled and shows as loading, even
  // if the reader is connected and the amount is valid.
  const isUnread = useRefundOperation().unreadCharges.includes(params.chargeId)
  useScreenAwake('refund')
  const connection = useRequestedConnection(permission.request, reader, inPerson.connect)

  const { isConnected, isReconnecting, permanentError } = reader
  const isConnecting = inPerson.isConnecting || connection.isWaiting
  // Only an explicit `false` counts, so a support check without an answer yet neither shows the
  // unsupported message nor disables the button.
  const isUnsupported = tapToPay.isDeviceSupported === false
  // Reconnecting takes precedence over connecting, and connecting over refunding, so at most one
  // status line is shown.
  const status = isReconnecting
    ? messages.reconnectingReader
    : isConnecting
      ? messages.connectingReader
      : isRefunding
        ? messages.tapCardInstruction
        : undefined
  // Reader errors are shown only after the user has asked to connect.
  const isRequested = inPerson.isConnectionRequested || connection.isRequested
  // An unsupported device outranks the other errors, and an error from `useInPersonRefund`
  // outranks the reader's own.
  const problem = isUnsupported
    ? intl.formatMessage(getTapToPaySupportMessage(tapToPay.deviceSupportError?.code))
    : inPerson.error || (isRequested && reader.errorMessage)

  return (
    <RefundForm
      params={params}
      refund={refund}
      isHeld={isRefunding}
      problem={
        <>
          {status && (
            <LumoText
              accessibilityLiveRegion="polite"
              typography="body.medium"
              color="color.text"
              style={styles.centered}
            >
              {intl.formatMessage(status)}
            </LumoText>
          )}
          {problem ? <InlineErrorMessage text={problem} /> : null}
          <LocationAccessDialog {...permission.dialog} />
        </>
      }
      footer={
        permanentError ? (
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(messages.addAddress)}
            onPress={() => router.push('/(signedIn)/(merchant_root)/tapToPayAddress')}
          />
        ) : isConnected ? (
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(isRefunding ? messages.processing : messages.refundButton)}
            enabled={refund.isValid && !isRefunding && !isUnread}
            isLoading={isUnread}
            onPress={() => void inPerson.refund()}
          />
        ) : (
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(reader.canRetry ? messages.retryRefund : messages.connectReader)}
            enabled={!isUnsupported && !isConnecting && !isReconnecting}
            isLoading={isConnecting}
            onPress={() => {
              // Starts the reader's own retry, if it offers one, before the request below waits
              // for a reader to connect to.
              reader.retryConnection?.()
              void connection.request()
            }}
          />
        )
      }
    />
  )
}

/** Asks for the location permission, waits until a reader is found, and connects it. */
function useRequestedConnection(
  requestPermission: ReturnType<typeof useTapToPayReader>['permission']['request'],
  { connectToReader, errorMessage }: Pick<Reader, 'connectToReader' | 'errorMessage'>,
  connect: () => Promise<void>,
) {
  // True from the moment the permission is granted until the connection attempt settles, whether
  // it succeeds or fails.
  const [isRequested, setIsRequested] = useState(false)
  // `connect` may be a new function on each render. Reading the latest one here keeps it out of
  // the effect's dependencies, so a new function alone doesn't start a second connection.
  const latestConnect = useLatest(connect)
  const canConnect = connectToReader !== null

  useEffect(() => {
    // The request and the reader can come in either order: the effect connects right after the
    // grant if a reader is there, or later when `connectToReader` stops being null. Clearing the
    // flag afterwards matters for retries, since setting it to true again is what reruns the
    // effect.
    if (isRequested && canConnect) void latestConnect.current().finally(() => setIsRequested(false))
  }, [isRequested, canConnect, latestConnect])

  // A reader error ends the waiting but not the request: the error is shown and the button stops
  // loading, while a reader that turns up later is still connected.
  return {
    isRequested,
    isWaiting: isRequested && !errorMessage,
    // Any answer other than `granted` leaves the flag false, so no connection starts.
    request: async () => setIsRequested((await requestPermission()) === 'granted'),
  }
}

const styles = StyleSheet.create({ centered: { textAlign: 'center' } })
