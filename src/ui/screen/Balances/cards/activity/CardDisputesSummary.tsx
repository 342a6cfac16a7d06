/*
 * Shows a card's latest disputes as a section of its page, with one version for each look.
 * CardDisputesHeadless loads them, and useSection turns the result into the props that both
 * section frames take, including the retry and the link to the full list. The versions differ in
 * the route of that list, in their rows and in what an empty list does.
 */
import { useIntl } from '@wisp/intl'
import { StyleSheet, View } from 'react-native'
import { DSCard } from '@/design-system/card/DSCard'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { CardDisputesHeadless, type CardDisputesResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { router } from '@/navigation/router'
import { useOpenDetail } from '@/navigation/openDetail'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { disputesMessages as messages } from './cardActivityMessages'
import { CardDisputeItem, NewCardDisputeItem } from './CardDisputeItem'
import { ClassicActivitySection, NewActivitySection } from './sectionParts'

type UiProps = CardDisputesResult & { cardId: string }

/**
 * The caller passes openAll because each look keeps the full list under a path of its own.
 */
function useSection({ isLoading, error, hasMore, refetch }: CardDisputesResult, openAll: () => void) {
  const intl = useIntl()
  // Cardholders see this section on their own card's page, but the list belongs to the business.
  const canOpenAll = useOpenDetail() !== null
  // Retrying calls this section's own refetch, so the transactions on the same page are left
  // alone. The link needs both a further page and a place to open it: with hasMore false the
  // section already shows everything.
  return {
    title: intl.formatMessage(messages.sectionTitle),
    emptyText: intl.formatMessage(messages.sectionEmpty),
    isLoading,
    failure: error && { text: intl.formatMessage(messages.sectionFailed), onRetry: () => void refetch() },
    onViewAll: hasMore && canOpenAll ? openAll : undefined,
  }
}

function CardDisputesSummaryUi({ cardId, ...result }: UiProps) {
  const section = useSection(result, () =>
    router.navigate({ pathname: '/balances/cards/[cardId]/disputes', params: { cardId } }),
  )
  // An empty list is passed as null, because an empty array would be truthy as children. Each
  // dispute brings its own divider, the last one included.
  return (
    <ClassicActivitySection {...section}>
      {result.disputes?.length
        ? result.disputes.map((dispute) => (
            <View key={dispute.id}>
              <CardDisputeItem dispute={dispute} />
              <HorizontalDivider />
            </View>
          ))
        : null}
    </ClassicActivitySection>
  )
}

/** Without disputes there is no section. */
function NewCardDisputesSummaryUi({ cardId, ...result }: UiProps) {
  const section = useSection(result, () =>
    router.navigate({ pathname: '/cards/[cardId]/disputes', params: { cardId } }),
  )
  const { disputes } = result
  // Only a loaded, empty list hides the section. While disputes is undefined the comparison is
  // false, so the frame stays to show loading or a failure. This return has to come after
  // useSection, since hooks must run on every render.
  if (disputes?.length === 0) return null
  return (
    <NewActivitySection {...section}>
      <DSCard style={styles.card}>
        {disputes?.map((dispute, index) => (
          <NewCardDisputeItem key={dispute.id} dispute={dispute} isLast={index === disputes.length - 1} />
        ))}
      </DSCard>
    </NewActivitySection>
  )
}

/**
 * ErrorComponent is off, and the UI shows a failed load itself through `failure`, inside the
 * section and with a retry.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'CardDisputesHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

/** The latest disputes about a card's transactions, for its page. */
export const CardDisputesSummary = attach(CardDisputesHeadless, CardDisputesSummaryUi, {
  ...shared,
  uuid: '00376RBU',
  component: 'CardDisputesSummary',
})

/**
 * Takes the same props as the classic version, so a page can choose between the two by look alone.
 */
export const NewCardDisputesSummary = attach(CardDisputesHeadless, NewCardDisputesSummaryUi, {
  ...shared,
  uuid: '004C1S6W',
  component: 'NewCardDisputesSummary',
})

const styles = StyleSheet.create({ card: { marginHorizontal: dsSizes.padding.spacing6 } })
