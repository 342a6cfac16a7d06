/*
 * Shows a card's latest transactions as a section of its page, with one version for each look.
 * FlowsListHeadless loads them, and useSection turns the result into the title, texts, loading
 * state and retry of the frame. The UI functions add the rows and the link to the full list. In
 * both, fetchMore merely tells that there is more: pressing the link navigates and fetches nothing
 * here.
 */
import { useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { FlowsListHeadless, type FlowsListResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { router } from '@/navigation/router'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { type FlowDetailParams, useOpenFlowDetail } from '@/ui/screen/Activity/flows/flowDetailParams'
import { NewFlowListItem } from '@/ui/screen/Activity/flows/FlowListItem'
import { transactionsMessages as messages } from './cardActivityMessages'
import { CardTransactionItem } from './CardTransactionItem'
import { ClassicActivitySection, NewActivitySection } from './sectionParts'

type UiProps = FlowsListResult & { cardId: string }

function useSection({ flows, loading, refetch }: FlowsListResult) {
  const intl = useIntl()
  // An empty array is truthy, so a card without transactions is no failure and gets the empty
  // text. The retry appears only when there are no flows at all and no load is under way.
  return {
    title: intl.formatMessage(messages.sectionTitle),
    emptyText: intl.formatMessage(messages.sectionEmpty),
    isLoading: loading,
    // Transactions that are there stay when something else, such as the list of accounts, has failed.
    failure:
      flows || loading
        ? null
        : { text: intl.formatMessage(messages.sectionFailed), onRetry: () => void refetch() },
  }
}

/** Opens in the balances tab, as everything in the classic look does. */
const openFlow = ({ flowId, ...params }: FlowDetailParams) =>
  router.push({ pathname: '/balances/activity/[activityId]', params: { activityId: flowId, ...params } })

function CardFlowsSummaryUi({ cardId, ...result }: UiProps) {
  // When fetchMore is missing, `&&` passes the missing value on as onViewAll, and the section has
  // no link.
  const { flows, fetchMore } = result
  return (
    <ClassicActivitySection
      {...useSection(result)}
      onViewAll={
        fetchMore &&
        (() => router.navigate({ pathname: '/balances/cards/[cardId]/transactions', params: { cardId } }))
      }
    >
      {flows?.length
        ? flows.map((flow) => (
            <View key={flow.id}>
              <CardTransactionItem flow={flow} onPress={openFlow} />
              <HorizontalDivider />
            </View>
          ))
        : null}
    </ClassicActivitySection>
  )
}

function NewCardFlowsSummaryUi({ cardId, ...result }: UiProps) {
  // The token comes back with the result, and the 2026 rows need it; classic rows do without.
  const { flows, fetchMore, token } = result
  // The route is left to this hook, while classic rows have a fixed one. A 2026 page opened under
  // /balances still opens its flows there, for example at /balances/activity/flow_1.
  const openDetail = useOpenFlowDetail()
  // An empty list gives null instead of an empty inset box, so the frame receives no children.
  // With three flows, index 2 is the last and is told so.
  return (
    <NewActivitySection
      {...useSection(result)}
      onViewAll={
        fetchMore && (() => router.navigate({ pathname: '/cards/[cardId]/transactions', params: { cardId } }))
      }
    >
      {flows?.length ? (
        <View style={styles.inset}>
          {flows.map((flow, index) => (
            <NewFlowListItem
              key={flow.id}
              flow={flow}
              token={token}
              onPress={openDetail}
              isLast={index === flows.length - 1}
            />
          ))}
        </View>
      ) : null}
    </NewActivitySection>
  )
}

/**
 * These settings are the same for both looks; the uuid and the component name are set for each one
 * below.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'FlowsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

/** A card's latest transactions, for its page. */
export const CardFlowsSummary = attach(FlowsListHeadless, CardFlowsSummaryUi, {
  ...shared,
  uuid: '00Q9TAGU',
  component: 'CardFlowsSummary',
})

export const NewCardFlowsSummary = attach(FlowsListHeadless, NewCardFlowsSummaryUi, {
  ...shared,
  uuid: '001XYU5S',
  component: 'NewCardFlowsSummary',
})

/**
 * One inset around the whole block of rows; in the disputes section each row sets this padding
 * itself.
 */
const styles = StyleSheet.create({ inset: { paddingHorizontal: dsSizes.padding.spacing6 } })
