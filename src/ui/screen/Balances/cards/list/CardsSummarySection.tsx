/*
 * Shows a short list of cards as a section of a balances page, in two looks over the same headless
 * query. Both go through the same states: a spinner, a failure that can be retried, nothing at all
 * when there are no cards, or the rows with a way to the full list. That way carries the financial
 * account's id along, so the full list covers the same cards. The new look also shows a total
 * count and reports to the overview when it is ready.
 */
import { StyleSheet, View } from 'react-native'
import { DSCard } from '@/design-system/card/DSCard'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { spacing } from '@/design-system/theme/spacing'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { CardsSummaryHeadless, type CardsSummaryResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { RowGroup } from '@/ui/kit/RowGroup'
import { ViewAll } from '@/ui/kit/ViewAll'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { useReportBalancesOverviewSectionStatus } from '@/ui/records/balance/overviewReadiness'
import { SectionHeading } from '@/ui/sections/look'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { useIntl } from '@wisp/intl'
import { CardListItem } from './CardListItem'
import { cardListMessages as messages } from './cardListMessages'
import { NewCardRow } from './NewCardRow'

/** The section is also on the page of a financial account, whose cards it then lists. */
const useFinancialAccountId = () =>
  useRouteParams('/balances/financial-account/[financialAccountId]').financialAccountId

/**
 * The heading stays in place through loading and failure, so the page doesn't jump between those
 * states.
 */
function CardsSummarySectionUi({ cardsSummary: { isLoading, error, cards }, refetch }: CardsSummaryResult) {
  const intl = useIntl()
  const { country } = useCurrentAccount().address ?? {}
  const financialAccountId = useFinancialAccountId()
  const heading = <SectionHeading title={intl.formatMessage(balancesMessages.cardsSectionTitle)} />
  // Loading is checked before the error inside this branch, so if both are set the spinner shows
  // and not the old failure.
  if (isLoading || error)
    return (
      <View>
        {heading}
        {isLoading ? (
          <LumoSpinner style={styles.spinner} />
        ) : (
          <SectionFailure
            text={intl.formatMessage(messages.summaryErrorTitle)}
            onRetry={() => void refetch()}
          />
        )}
      </View>
    )
  // A missing list and an empty one are treated alike: the heading goes as well, leaving no trace
  // of the section.
  if (!cards?.length) return null
  return (
    <View testID="cards-summary-section">
      {heading}
      <RowGroup
        style={styles.group}
        footer={
          <LumoButton
            testID="cards-show-all-button"
            type="secondary"
            size="medium"
            label={intl.formatMessage(messages.showAll)}
            onPress={() => router.navigate({ pathname: '/balances/cards', params: { financialAccountId } })}
            style={styles.showAll}
          />
        }
      >
        {cards.map((card) => (
          <CardListItem
            key={card.id}
            card={card}
            merchantCountry={country}
            onPress={() =>
              router.navigate({ pathname: '/balances/cards/[cardId]', params: { cardId: card.id } })
            }
            style={styles.row}
          />
        ))}
      </RowGroup>
    </View>
  )
}

/**
 * The headless props don't carry the account's id in their type, so it is added here for a host
 * that passes one.
 */
type NewProps = CardsSummaryResult & { financialAccountId?: string | null }

function NewCardsSummarySectionUi({ cardsSummary, refetch, ...props }: NewProps) {
  const intl = useIntl()
  const { country } = useCurrentAccount().address ?? {}
  const routeAccountId = useFinancialAccountId()
  const { isLoading, error, cards, totalCount } = cardsSummary
  // Has to stay above the early returns: hooks must run in the same order on each render, and the
  // overview must hear 'ready' even when the section ends in a failure or draws nothing.
  useReportBalancesOverviewSectionStatus('cardsSummary', isLoading ? 'loading' : 'ready')
  // The same placeholder is the loading fallback of the attached component, so the view doesn't
  // change when one kind of waiting follows the other.
  if (isLoading) return <NewCardsSummarySectionLoadingPlaceholder />
  if (error) return <NewCardsSummarySectionErrorUi reset={() => void refetch()} />
  if (!cards?.length) return null

  const title = intl.formatMessage(balancesMessages.cardsSectionTitle)
  // A given id wins over the one in the route. Null counts as not given and falls back to the
  // route.
  const financialAccountId = props.financialAccountId ?? routeAccountId
  // The last row gets no divider: of three cards, those at index 0 and 1 have one and the card at
  // index 2 doesn't. The count in the header is the query's total, which can be higher than the
  // number of rows.
  return (
    <View testID="cards-summary-section">
      <DSSectionHeader
        title={title}
        count={totalCount}
        rightSlot={
          <ViewAll
            variant="2026"
            accessibilitySection={title}
            onPress={() => router.navigate({ pathname: '/cards', params: { financialAccountId } })}
          />
        }
      />
      <DSCard style={styles.card2026}>
        {cards.map((card, index) => (
          <NewCardRow
            key={card.id}
            card={card}
            merchantCountry={country}
            onPress={() => router.navigate({ pathname: '/cards/[cardId]', params: { cardId: card.id } })}
            showDivider={index < cards.length - 1}
          />
        ))}
      </DSCard>
    </View>
  )
}

/**
 * Needs no card data, only the translations, so it can be drawn before the query has given
 * anything.
 */
function NewCardsSummarySectionLoadingPlaceholder() {
  return (
    <View>
      <DSSectionHeader title={useIntl().formatMessage(balancesMessages.cardsSectionTitle)} />
      <LumoSpinner style={styles.spinner} />
    </View>
  )
}

/**
 * Asks for nothing but `reset`, which lets it serve two callers: attach uses it as the error
 * component, and the section itself uses it for a failed query, with a refetch as the reset.
 */
function NewCardsSummarySectionErrorUi({ reset }: Pick<ErrorViewProps, 'reset'>) {
  const intl = useIntl()
  return (
    <View>
      <DSSectionHeader title={intl.formatMessage(balancesMessages.cardsSectionTitle)} />
      <SectionFailure text={intl.formatMessage(balancesMessages.errorTitle)} onRetry={reset} />
    </View>
  )
}

/**
 * Holds only what the two looks agree on. Their error and loading views differ: the classic one
 * turns the error component off and falls back to a bare spinner, while the new one keeps its
 * header in both.
 */
const shared = { project: 'plinthar', headlessComponent: 'CardsSummaryHeadless' } as const

/** The first cards, for a page of balances. */
export const CardsSummarySection = attach(CardsSummaryHeadless, CardsSummarySectionUi, {
  ...shared,
  uuid: '00F8W33Z',
  component: 'CardsSummarySection',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

export const NewCardsSummarySection = attach(CardsSummaryHeadless, NewCardsSummarySectionUi, {
  ...shared,
  uuid: '007PNJL9',
  component: 'NewCardsSummarySection',
  ErrorComponent: NewCardsSummarySectionErrorUi,
  LoadingFallback: <NewCardsSummarySectionLoadingPlaceholder />,
})

const { padding } = dsSizes

const styles = StyleSheet.create({
  spinner: { alignSelf: 'center', paddingVertical: spacing(2) },
  group: { marginHorizontal: spacing(2) },
  row: { paddingHorizontal: spacing(1.5) },
  showAll: { padding: spacing(1.5) },
  card2026: { marginHorizontal: padding.spacing6 },
})
