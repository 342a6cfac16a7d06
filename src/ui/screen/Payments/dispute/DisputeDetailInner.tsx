/*
 * Shows one dispute with its rows, the payment it concerns and its metadata. One query feeds the
 * whole screen: its loading and error state drive the error toast and the placeholder, and its
 * data fills the sections. Until that data arrives, an amount passed in by the caller can already
 * fill the header. The same context object goes to the actions and the frame, so both report under
 * the same screen name and dispute id.
 */
import { StyleSheet } from 'react-native'
import { openDetail } from '@/navigation/openDetail'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { DetailPlaceholder } from '@/ui/detail/DetailPlaceholder'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { GenericRow } from '@/ui/kit/GenericRow'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { useIntl } from '@wisp/intl'
import { disputeMessages as messages } from './disputeMessages'
import { getDisputeRows } from './getDisputeRows'
import { useDisputeActions } from './useDisputeActions'
import useDisputeDetailQuery from './useDisputeDetailQuery'
import type { DisputeDetailQuery } from './useDisputeDetailQuery.generated'

type Money = { amount: number; currency: string }
type DisputeDetailInnerProps = {
  id: string
  /** Shown until the dispute has loaded. */
  known?: Money
}

export function DisputeDetailInner({ id, known }: DisputeDetailInnerProps) {
  const intl = useIntl()
  const query = useDisputeDetailQuery({
    variables: { input: { dispute: id } },
    component: 'DisputeDetail',
    notifyOnNetworkStatusChange: true,
  })
  const { data, loading, error } = query
  const dispute = data?.v1DisputesDispute
  // The loaded dispute replaces the passed amount as soon as it is there.
  const money = dispute ?? known
  const amount = money && intl.formatCurrency(money.amount, { currency: money.currency })
  // The id serves as the title when no amount is known. An amount of 0 still gives the normal
  // title, since the test is on the formatted text, not on the number.
  useDetailHeader(amount ? intl.formatMessage(messages.title, { amount }) : id)
  useToastOnError(loading, error)

  const context = { screen: 'dispute_detail', object_id: id }
  const actions = useDisputeActions(context)
  // Serves both waiting and failure. Its retry reruns the same query that the frame receives.
  const placeholder = (
    <DetailPlaceholder
      loading={loading}
      failureTitle={intl.formatMessage(messages.failedToLoad)}
      error={error}
      onRetry={() => refetchAll([query])}
    />
  )

  return (
    <DetailFrame
      loading={loading}
      queries={[query]}
      actions={actions}
      analyticsContext={context}
      placeholder={dispute && !loading ? undefined : placeholder}
    >
      {dispute && <CardDetails rows={getDisputeRows(intl, dispute)} />}
      {dispute?.charge && <DisputedPayment charge={dispute.charge} />}
      <MetadataSection metadata={dispute?.metadata} />
      <HorizontalDivider />
    </DetailFrame>
  )
}

/**
 * The query result can be null at two levels, the dispute and its charge, so both are stripped to
 * get the type of a charge that exists.
 */
type Charge = NonNullable<NonNullable<DisputeDetailQuery['v1DisputesDispute']>['charge']>

/**
 * Rendered only when the dispute has a charge. Pressing the row opens that payment and sends the
 * amount and currency along with the id.
 */
function DisputedPayment({ charge }: { charge: Charge }) {
  const intl = useIntl()
  const { id, amount, currency, description } = charge
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.disputedPayment)} />
      <GenericRow
        title={intl.formatCurrency(amount, { currency })}
        subtitle1={description}
        copyValue={id}
        borderBottomStyle={styles.withoutBorder}
        onPress={() => openDetail('payment', { paymentId: id, amount, currency })}
      />
    </>
  )
}

const styles = StyleSheet.create({ withoutBorder: {} })
