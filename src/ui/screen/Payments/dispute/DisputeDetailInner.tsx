import { StyleSheet } from 'react-native'
import { DetailActionBar2026 } from '@/design-system/actions/DetailActionBar2026'
import { Surface } from '@/design-system/classic/Surface'
import { pathToDetail } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useNewUI } from '@/session/access/useNewUI'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { ActionButton } from '@/ui/detail/ActionButton'
import { ActionButtonSpacer } from '@/ui/detail/ActionButtonSpacer'
import { CardDetails } from '@/ui/detail/CardDetails'
import { useTrackContextualActionsViewed } from '@/ui/detail/ContextualActionsViewed'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { useRefetching } from '@/ui/detail/useRefetching'
import { GenericRow } from '@/ui/kit/GenericRow'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { MessageScreen } from '@/ui/kit/MessageScreen'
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
  /** Until the dispute is there. */
  known?: Money
}

export function DisputeDetailInner({ id, known }: DisputeDetailInnerProps) {
  const intl = useIntl()
  const { data, loading, error, refetch } = useDisputeDetailQuery({
    variables: { input: { dispute: id } },
    component: 'DisputeDetail',
    notifyOnNetworkStatusChange: true,
  })
  const [refreshing, refresh] = useRefetching(loading, () => void refetch().catch(() => {}))
  const dispute = data?.v1DisputesDispute
  const money = dispute ?? known
  const amount = money && intl.formatCurrency(money.amount, { currency: money.currency })
  useDetailHeader(amount ? intl.formatMessage(messages.title, { amount }) : id)
  useToastOnError(loading, error)
  const getErrorMessage = useGetErrorMessage()

  const isSettled = !loading && !refreshing
  const context = { screen: 'dispute_detail', object_id: id }
  const actions = useDisputeActions(id, context)
  useTrackContextualActionsViewed(isSettled && Boolean(dispute), context, actions)

  if (!isSettled) return <LoadingScreen />
  if (!dispute)
    return <MessageScreen type="error" title={error && getErrorMessage(error)} onActionPressed={refresh} />
  return <DisputeContent dispute={dispute} actions={actions} context={context} onRefresh={refresh} />
}

type DisputeContentProps = {
  dispute: NonNullable<DisputeDetailQuery['v1DisputesDispute']>
  actions: ReturnType<typeof useDisputeActions>
  context: { screen: string; object_id: string }
  onRefresh: () => void
}

function DisputeContent({ dispute, actions, context, onRefresh }: DisputeContentProps) {
  const intl = useIntl()
  const newUI = useNewUI()
  return (
    <Surface fill>
      <LumoScrollView onRefresh={onRefresh}>
        {newUI && <DetailActionBar2026 actions={actions} analyticsContext={context} />}
        <CardDetails rows={getDisputeRows(intl, dispute)} />
        {dispute.charge && <DisputedPayment charge={dispute.charge} />}
        <MetadataSection metadata={dispute.metadata as Record<string, unknown> | null} />
        <HorizontalDivider />
        <ActionButtonSpacer />
      </LumoScrollView>
      <ActionButton actions={actions} />
    </Surface>
  )
}

type Charge = NonNullable<DisputeContentProps['dispute']['charge']>

function DisputedPayment({ charge }: { charge: Charge }) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const { id, amount, currency, description } = charge
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.disputedPayment)} />
      <GenericRow
        title={intl.formatCurrency(amount, { currency })}
        subtitle1={description}
        copyValue={id}
        borderBottomStyle={styles.withoutBorder}
        onPress={() =>
          router.push({
            pathname: pathToDetail(owner, 'payment'),
            params: { paymentId: id, amount, currency },
          })
        }
      />
    </>
  )
}

const styles = StyleSheet.create({ withoutBorder: {} })
