import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { router } from '@/navigation/router'
import { useScreenAwake } from '@/platform/keepAwake'
import { useSession } from '@/session/records/useSession'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoButton from '@/ui/kit/LumoButton'
import { useReader } from '@/ui/screen/TapToPay/useReader'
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
  const { sessionInfo, testMode } = useSession()
  // The simulated reader needs no location permission; the real one will request it here.
  const reader = useReader('granted', sessionInfo?.account, testMode)
  const refund = useRefundAmount(params)
  const inPerson = useInPersonRefund(reader, params, refund.amount)
  const { isConnecting, isRefunding } = inPerson
  const isUnread = useRefundOperation().unreadCharges.includes(params.chargeId)
  useScreenAwake('refund')

  const { isConnected, isReconnecting, permanentError } = reader
  const status = isReconnecting
    ? messages.reconnectingReader
    : isConnecting
      ? messages.connectingReader
      : isRefunding
        ? messages.tapCardInstruction
        : undefined
  // Reader errors are shown only after the user has asked to connect.
  const problem = inPerson.error || (inPerson.isConnectionRequested && reader.errorMessage)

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
        </>
      }
      footer={
        permanentError ? (
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(messages.addAddress)}
            onPress={() => {
              reader.resetPermanentError?.()
              router.push('/(signedIn)/(merchant_root)/tapToPayAddress')
            }}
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
            enabled={!isConnecting && !isReconnecting}
            isLoading={isConnecting}
            onPress={() => (reader.canRetry ? reader.retryConnection?.() : void inPerson.connect())}
          />
        )
      }
    />
  )
}

const styles = StyleSheet.create({ centered: { textAlign: 'center' } })
