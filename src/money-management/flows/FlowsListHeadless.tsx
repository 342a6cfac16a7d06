/*
 * Combines the account list, the user's filters and the flow search into one result for a render
 * function. The accounts come first, because the search is skipped until it is known which of them
 * to exclude. Each page of flows is then mapped to rows, and the card authorizations found in the
 * same records are used to look up expense associations. Rows that come out blank are reported
 * from an effect, apart from what the caller receives.
 */
import { type ReactNode, useEffect, useMemo } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLatest } from '@/utils/useLatest'
import { isFirstLoad } from '../core/isFirstLoad'
import { useMetrics, useReports } from '../core/scopedObservability'
import { type ExpenseAssociationState, useExpenseAssociations } from '../expenses/useExpenseAssociations'
import { mapFlow, type MappedFlow } from './FlowListRow'
import { type FlowsAccountsOptions, useFlowsAccounts } from './useFlowsAccounts'
import { useFlowsFilters } from './useFlowsFilters'
import { useFlowTypes } from './useFlowTypes'
import { useQueryV2Paginated } from './useQueryV2Paginated'
import useSearchFlowsQuery, { type FlowRecord } from './useSearchFlowsQuery'
import type { SearchFlowsQueryVariables } from './useSearchFlowsQuery.generated'

type FlowsListOptions = Omit<FlowsAccountsOptions, 'token'> & {
  /** Narrowed to Query_v2SearchFlows. */
  token: CapabilityToken
  /** The page size. */
  limit: number
  /** A filter that the user sets replaces the variable of the same name. */
  variables?: Omit<SearchFlowsQueryVariables, 'v2Context'> | null
  hasBizNetFaToFaTransfer?: boolean
  preferAccountHolderName?: boolean
  expenseAssociations?: { enabled: boolean; token: MaybeToken }
  /** Called when a response holds at least one flow. */
  onItemsLoad?: () => void
}

export type FlowsListResult = ReturnType<typeof useFlowsList>

export type FlowsListHeadlessProps = FlowsListOptions & { children: (result: FlowsListResult) => ReactNode }

/** The money flows of the financial accounts as rows, with their filters and pagination. */
export function FlowsListHeadless({ children, ...options }: FlowsListHeadlessProps) {
  return children(useFlowsList(options))
}

const component = 'FlowsListHeadless'

/**
 * Created once, so the error keeps its identity from render to render.
 */
const accountsUnknown = new Error(
  'The flows of one account cannot be searched without the list of all accounts',
)

function useFlowsList(options: FlowsListOptions) {
  const { token, limit, variables, hasBizNetFaToFaTransfer, preferAccountHolderName, onItemsLoad } = options
  const mappers = useFlowTypes({
    hasBizNetFaToFaTransfer,
    preferAccountHolderName,
    bacsInboundTransfersEnabled: variables?.bacsInboundTransfersEnabled,
  })
  const accounts = useFlowsAccounts(options)
  const filters = useFlowsFilters(accounts.availableCurrencies)
  // The search can only exclude accounts. It would show the flows of an unlisted one as this one's.
  const cannotSearch = Boolean(options.financialAccountId) && !accounts.isComplete && !accounts.isWaiting

  // The order of the spreads decides who wins. The caller's variables can replace `cryptoEnabled`
  // and `limit`: with a `limit` of 20 and `variables.limit` of 50, 50 is sent. The user's filters
  // replace the caller's variables, and the excluded accounts come last so that neither can
  // override them.
  const searchOptions: Parameters<typeof useSearchFlowsQuery>[0] =
    accounts.isWaiting || cannotSearch
      ? { skip: true, component }
      : {
          token,
          variables: {
            cryptoEnabled: false,
            limit,
            ...variables,
            ...filters.variables,
            excludeFinancialAccountIds: accounts.excludeFinancialAccountIds,
          },
          errorPolicy: 'all',
          notifyOnNetworkStatusChange: true,
          component,
          onCompleted: ({ v2SearchFlows }) => {
            if (v2SearchFlows?.data.length) onItemsLoad?.()
          },
        }
  const search = useQueryV2Paginated({
    hook: useSearchFlowsQuery,
    key: 'v2SearchFlows',
    options: searchOptions,
    // The next request repeats the first one's variables and changes only `page`. A null
    // `next_page` becomes undefined, and `hasMorePredicate` is then false.
    paginator: (first, _last, data) => ({ ...first, page: data?.v2SearchFlows?.next_page ?? undefined }),
    hasMorePredicate: (data) => Boolean(data?.v2SearchFlows?.next_page),
  })
  const page = search.data?.v2SearchFlows
  // Stays undefined until there is a response, which keeps "not loaded" apart from an empty list.
  const records = page?.data
  // Memoized: new rows would report the blank ones again.
  const flows = useMemo(() => records?.map((flow) => mapFlow(flow, mappers)), [records, mappers])
  useReportBlankRows(flows)
  const expenses = useFlowExpenses(records, options.expenseAssociations)

  const error: Error | undefined =
    search.error ?? accounts.error ?? (cannotSearch ? accountsUnknown : undefined)
  return {
    loading: isFirstLoad(search) || accounts.isWaiting,
    error,
    flows,
    financialAccounts: accounts.financialAccounts,
    availableCurrencies: accounts.availableCurrencies,
    filters: filters.filters,
    onFilterChange: filters.handleFilterChange,
    onClearFilters: filters.handleClearFilters,
    previousPage: page?.previous_page,
    nextPage: page?.next_page,
    fetchMore: search.fetchMore,
    // The expenses are revalidated even when the search is skipped. In that case `renewInput` is
    // not called either, since the skip is tested first.
    refetch: async () => {
      expenses.revalidate()
      // New variables request the list by themselves.
      if (!searchOptions.skip && !filters.renewInput()) await search.refetch()
    },
    refetching: search.refetching,
    fetchingMore: search.fetchingMore,
    token,
    /** By flow id, for the rows that have a card authorization. */
    expenseAssociations: expenses.byFlowId,
  }
}

/**
 * An authorization id can sit in two places: on the flow itself, or inside a received debit whose
 * sub-type is `card_spend`. Other flows give undefined and get no expense lookup.
 */
function authorizationIdOf({ type, cardora_authorization, received_debit: debit }: FlowRecord) {
  if (type === 'cardora_authorization') return cardora_authorization
  const isCardSpend = type === 'received_debit' && debit?.type === 'card_spend'
  return isCardSpend ? debit.card_spend?.authorization?.cardora_authorization_v1 : undefined
}

/**
 * One shared empty map, so that consumers see the same object while there are no states.
 */
const noAssociations: ReadonlyMap<string, ExpenseAssociationState | undefined> = new Map()

function useFlowExpenses(records: FlowRecord[] | undefined, option: FlowsListOptions['expenseAssociations']) {
  const authorizations = useMemo(
    () =>
      (records ?? []).flatMap((flow) => {
        const authorizationId = authorizationIdOf(flow)
        return authorizationId ? [{ flowId: flow.id, authorizationId }] : []
      }),
    [records],
  )
  // A null token is passed when the option is missing or not enabled, since the hook itself has to
  // be called on every render.
  const { expenseAssociations: states, revalidate } = useExpenseAssociations({
    token: option?.enabled ? option.token : null,
    authorizationIds: authorizations.map(({ authorizationId }) => authorizationId),
  })
  // States arrive by authorization and are handed out by flow, so two flows with the same
  // authorization both get its state. A flow whose state is not there keeps its key with the value
  // undefined.
  const byFlowId = useMemo(
    (): typeof noAssociations =>
      states
        ? new Map(authorizations.map(({ flowId, authorizationId }) => [flowId, states[authorizationId]]))
        : noAssociations,
    [authorizations, states],
  )
  return { byFlowId, revalidate }
}

/**
 * `every` is true for an empty object, so a flow without `fields` counts as blank, as does a row
 * with nothing but null and undefined. A 0 or an empty string is enough to make a row not blank.
 */
const isBlank = ({ fields = {} }: { fields?: object }) =>
  Object.values(fields).every((value) => value === null || value === undefined)

/** A blank row is money that moved and is not shown: the server has a kind of flow that no mapper knows. */
function useReportBlankRows(flows: MappedFlow[] | undefined): void {
  // Held in a ref-like value, so that a new reporter does not run the effect again and repeat the
  // report.
  const sinks = useLatest({ reports: useReports(), metrics: useMetrics() })
  useEffect(() => {
    const blank = flows?.filter(isBlank) ?? []
    if (blank.length === 0) return
    const { reports, metrics } = sinks.current
    const types = blank.map(({ flow }) => flow.type)
    reports.warning('FlowsListHeadless mapped table with blank rows', {
      extras: { blank_row_count: blank.length, flow_ids: blank.map(({ id }) => id), flow_types: types },
    })
    // Counts rows and not distinct types: two blank flows of one type give one warning but two
    // increments.
    for (const type of types)
      metrics.increment('money_management.search_flows.blank_row', { flow_type: type })
  }, [flows, sinks])
}
