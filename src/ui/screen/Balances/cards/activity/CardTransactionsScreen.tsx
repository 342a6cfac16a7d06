/*
 * Shows the transactions of the card in the route, with a page size of 20, in either look.
 * WithMobileToken provides a token, checkPermissions narrows it to searching flows, and only then
 * does the list mount. FlowsListHeadless gets the variables for this card and passes its result to
 * CardTransactionsListUi, which renames the fields for ActivityRows and picks the row.
 */
import { checkPermissions } from '@wisp/data'
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { FlowsListHeadless, type FlowsListResult, getCardFlowsVariables } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useOpenFlowDetail } from '@/ui/screen/Activity/flows/flowDetailParams'
import { NewFlowListItem } from '@/ui/screen/Activity/flows/FlowListItem'
import { ActivityRows } from './ActivityRows'
import { transactionsMessages } from './cardActivityMessages'
import { CardTransactionItem } from './CardTransactionItem'

const PAGE_SIZE = 20

export function CardTransactionsScreenWrapper() {
  return <WithMobileToken>{(token) => <CardTransactionsScreen token={token} />}</WithMobileToken>
}

function CardTransactionsScreen({ token }: { token: CapabilityToken }) {
  const { cardId = '' } = useRouteParams('/cards/[cardId]/transactions')
  // Without this permission the screen stays empty and the list never mounts, so no search starts.
  const searchToken = checkPermissions(token, { Query_v2SearchFlows: true })
  if (!searchToken) return null
  return (
    <CardTransactionsList token={searchToken} limit={PAGE_SIZE} variables={getCardFlowsVariables(cardId)} />
  )
}

function CardTransactionsListUi(result: FlowsListResult) {
  const { flows, loading, error, refetch, refetching, fetchMore, fetchingMore, token } = result
  // Both looks use this hook, and the detail opens in the tab that the list is in: from
  // /balances/cards/ic_1/transactions to /balances/activity/flow_1, from /cards/ic_1/transactions
  // to /cards/activity/flow_1.
  const openFlow = useOpenFlowDetail()
  // One joined component serves both looks, because the look is read here and not fixed from
  // outside.
  const isClassic = !useNewUI()
  // An empty array of flows also suppresses the error, so the list shows its empty view then, not
  // the failed one.
  return (
    <ActivityRows
      list={{
        data: flows,
        loading,
        // The error may be that of the accounts, which says nothing about the transactions.
        error: flows ? undefined : error,
        refetch,
        refetching,
        fetchMore,
        fetchingMore,
      }}
      isClassic={isClassic}
      renderRow={(flow, isLast) =>
        isClassic ? (
          <CardTransactionItem flow={flow} onPress={openFlow} />
        ) : (
          <View style={styles.inset}>
            <NewFlowListItem flow={flow} token={token} onPress={openFlow} isLast={isLast} />
          </View>
        )
      }
      messages={transactionsMessages}
      testID="transactions-list"
    />
  )
}

const CardTransactionsList = attach(FlowsListHeadless, CardTransactionsListUi, {
  uuid: '00A7XJZ9',
  project: 'mobile_apps',
  component: 'CardTransactionsList',
  headlessComponent: 'FlowsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

/**
 * ActivityRows adds no padding in the 2026 look, so each row is inset here.
 */
const styles = StyleSheet.create({ inset: { paddingHorizontal: dsSizes.padding.spacing6 } })
