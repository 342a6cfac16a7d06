/*
 * Builds two activity lists of money flows, a classic and a 2026 one, on the same headless
 * component and the same body. `attach` pairs `FlowsListHeadless` with a thin UI function that
 * fixes the variant and hands its `FlowsListResult` to `FlowsList`. That function maps the result
 * onto `ActivityList` and passes the result's token to the rows, which need it for profile
 * lookups.
 */
import { FlowsListHeadless, type FlowsListResult, type MappedFlow } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useNewUI } from '@/session/access/useNewUI'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ActivityList } from '../ActivityList'
import { useOpenFlowDetail } from './flowDetailParams'
import { ClassicFlowListItem, NewFlowListItem } from './FlowListItem'
import { flowListMessages, newFlowListMessages } from './flowMessages'

/**
 * Spread into `ActivityList` as props, so both entries must keep the same keys. The keys of this
 * object are also the permitted values of `variant`.
 */
const looks = {
  classic: {
    messages: flowListMessages,
    testIDs: {
      spinner: 'fa-activity-list-loading-spinner',
      list: 'fa-activity-list-screen',
      footer: 'fa-activity-list-footer-spinner',
    },
  },
  '2026': {
    messages: newFlowListMessages,
    testIDs: {
      spinner: 'new-fa-list-loading-spinner',
      list: 'new-fa-activity-list-screen',
      footer: 'new-fa-list-footer-spinner',
    },
  },
}

const keyExtractor = ({ id }: MappedFlow) => id

function FlowsList({ variant, result }: { variant: keyof typeof looks; result: FlowsListResult }) {
  const { flows, loading, error, refetch, refetching, fetchMore, fetchingMore, token } = result
  const openFlow = useOpenFlowDetail()
  // The hook stands first in the `||` so that it runs on every render; with the operands swapped,
  // the 2026 variant would skip it. When it returns true, a classic list shows the new rows as
  // well, but keeps its classic messages and test IDs.
  const Row = useNewUI() || variant === '2026' ? NewFlowListItem : ClassicFlowListItem
  return (
    <ActivityList
      {...looks[variant]}
      variant={variant}
      // The error may be that of the accounts, which says nothing about a search that found no flows.
      list={{
        data: flows,
        loading,
        error: flows ? undefined : error,
        refetch,
        refetching,
        fetchMore,
        fetchingMore,
      }}
      filters={result.filters}
      onFilterChange={result.onFilterChange}
      onClearFilters={result.onClearFilters}
      keyExtractor={keyExtractor}
      renderRow={(flow, isLast) => <Row flow={flow} token={token} onPress={openFlow} isLast={isLast} />}
    />
  )
}

const FinancialAccountsActivityListUi = (result: FlowsListResult) => (
  <FlowsList variant="classic" result={result} />
)
const NewFinancialAccountsActivityListUi = (result: FlowsListResult) => (
  <FlowsList variant="2026" result={result} />
)

const shared = {
  project: 'plinthar',
  headlessComponent: 'FlowsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

export const FinancialAccountsActivityList = attach(FlowsListHeadless, FinancialAccountsActivityListUi, {
  ...shared,
  uuid: '00YFSVO1',
  component: 'FinancialAccountsActivityList',
})

export const NewFinancialAccountsActivityList = attach(
  FlowsListHeadless,
  NewFinancialAccountsActivityListUi,
  {
    ...shared,
    uuid: '00A47U8P',
    component: 'NewFinancialAccountsActivityList',
  },
)
