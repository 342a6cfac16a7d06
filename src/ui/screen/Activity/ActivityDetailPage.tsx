/*
 * Shows one activity entry from its route params, without loading the entry itself. `detailKind`
 * chooses the view: a transaction is shown with the name of its balance, a flow with its fee and
 * its two ends. The one query made here is for the balance's account, and the page does not wait
 * for it, because the name has a fallback.
 */
import { checkPermissions } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { useFinancialAccountLabel, useRetrieveFinancialAccountDisplayNameQuery } from '@/money-management'
import { useDetailHeader } from '@/navigation/useDetailHeader'
import { useRouteParams } from '@/navigation/useRouteParams'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { activityMessages } from './activityMessages'
import { ActivityDetailWithAvailability } from './flows/ActivityDetailUi'
import { DASH } from './flows/FlowRowView'
import { VLFAActivityDetailUi } from './transactions/VLFAActivityDetailUi'

export function ActivityDetailPageWrapper() {
  return <WithMobileToken>{(token) => <ActivityDetailPage token={token} />}</WithMobileToken>
}

/** A flow or a transaction, shown from the route's params as its row passed them. */
export function ActivityDetailPage({ token }: { token: CapabilityToken }) {
  const intl = useIntl()
  const params = useRouteParams('*/activity/[activityId]')
  const isTransaction = params.detailKind === 'transaction'
  // A hook has to run on every render, so a flow passes `{}`: without an id the query is skipped,
  // and the resulting label is not used.
  const balanceName = useBalanceName(token, isTransaction ? params : {})
  // `||` rather than `??`, so an empty param becomes a dash as well as a missing one.
  const simplifiedType = params.simplifiedType || DASH
  const { amountValue, amountCurrency, created, status } = params
  const shared = { amountValue, amountCurrency, simplifiedType, created, status }
  // Takes the param itself instead of `simplifiedType`: without a type the header shows the
  // general title, not a dash.
  useDetailHeader(params.simplifiedType || intl.formatMessage(activityMessages.detailTitle))
  return (
    <Surface fill>
      <LumoScrollView contentContainerStyle={styles.content}>
        {isTransaction ? (
          <VLFAActivityDetailUi
            {...shared}
            balanceName={balanceName}
            description={params.description}
            counterparty={params.counterparty}
            postedAt={params.postedAt}
            voidAt={params.voidAt}
          />
        ) : (
          <ActivityDetailWithAvailability
            {...shared}
            token={token}
            flowId={params.activityId ?? ''}
            flowType={params.flowType}
            feeValue={params.feeValue}
            feeCurrency={params.feeCurrency}
            from={params.from || DASH}
            to={params.to || DASH}
            fromCurrency={params.fromCurrency}
            toCurrency={params.toCurrency}
          />
        )}
      </LumoScrollView>
    </Surface>
  )
}

/** Until the account has loaded, and if it cannot, the label follows from its type alone. */
function useBalanceName(
  token: CapabilityToken,
  {
    financialAccountId: id,
    financialAccountType,
  }: { financialAccountId?: string; financialAccountType?: string },
): string {
  // Narrows the token to the one query below. Without that permission the query is skipped, just
  // as it is without an id, so the page still opens.
  const accountToken = checkPermissions(token, { Query_v2RetrieveFinancialAccount: true })
  const { data } = useRetrieveFinancialAccountDisplayNameQuery(
    id && accountToken
      ? { token: accountToken, variables: { id }, component: 'ActivityDetailPage' }
      : { skip: true },
  )
  // Undefined while the query is loading, skipped or failed. Each field read from it below is then
  // undefined too, and the route's `financialAccountType` is all the label has to go on. Once
  // loaded, the account's own type takes precedence over the route's.
  const account = data?.v2RetrieveFinancialAccount
  return useFinancialAccountLabel({
    displayName: account?.display_name,
    accountType: account?.type ?? financialAccountType,
    fundsHoldingStructure: account?.storage?.funds_holding_structure,
    fundsUsageType: account?.storage?.funds_usage_type,
  })
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing(2), paddingTop: spacing(3), paddingBottom: spacing(2) },
})
