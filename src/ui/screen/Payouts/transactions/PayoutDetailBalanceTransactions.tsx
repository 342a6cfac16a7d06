/*
 * Shows the first transactions of a payout as a section of its detail screen, under a title that
 * leads to the full list. The headless result goes whole to the header and the content, which each
 * pick what to show from its status. The section also reports that status to the screen's shared
 * readiness, and its error view, from sectionOptions, reports in its place when rendering fails.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import {
  type PayoutBalanceTransactionsResult,
  PayoutDetailBalanceTransactionsHeadless,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { getFocusedSegments } from '@/navigation/getFocusedSegments'
import { pathToPayoutTransactions } from '@/navigation/paths'
import { getRouteOwner } from '@/navigation/routeOwner'
import { router } from '@/navigation/router'
import { EmptyState } from '@/ui/kit/EmptyState'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { useIntl } from '@wisp/intl'
import { payoutDetailMessages as messages } from '../detail/payoutDetailMessages'
import { sectionOptions, useReportSection } from '../detail/payoutDetailSections'
import { PayoutDetailBalanceTransactionRow } from './PayoutDetailBalanceTransactionRow'

type Props = PayoutBalanceTransactionsResult & { payoutId: string }

function PayoutDetailBalanceTransactionsUi(props: Props) {
  // Anything but 'loading' counts as ready, so a section with only a reason to show does not hold
  // up the screen.
  useReportSection('balanceTransactions', props.status)
  return (
    <View>
      <TransactionsHeader {...props} />
      <TransactionsContent {...props} />
    </View>
  )
}

function TransactionsHeader({ status, payoutId }: Props) {
  const title = useIntl().formatMessage(messages.transactions)
  // Without a successful result the title is plain text, as there is no list to open.
  if (status !== 'success') return <SectionTitle title={title} style={styles.title} />
  // The path is built on the press: under a modal the route has no owner.
  const openAll = () =>
    router.push({
      pathname: pathToPayoutTransactions(getRouteOwner(getFocusedSegments()) ?? 'home'),
      params: { payoutId },
    })
  return (
    <SectionTitle testID="payout-transactions-header" title={title} style={styles.title} onPress={openAll} />
  )
}

function TransactionsContent({ status, reason, balanceTransactions }: Props) {
  if (status === 'loading') return <LumoSpinner testID="loading-spinner" style={styles.spinner} />
  // Checked after loading and before the rows, so a reason replaces them.
  if (reason) return <EmptyState testID="transactions-list-empty" text={reason} />
  // Uses the same row as the full list, so links and chevrons behave alike in both.
  return balanceTransactions?.map((row) => (
    <PayoutDetailBalanceTransactionRow key={row.id} balanceTransaction={row} />
  ))
}

/** The first few transactions of a payout. Its title opens them all. */
export const PayoutDetailBalanceTransactions = attach(
  PayoutDetailBalanceTransactionsHeadless,
  PayoutDetailBalanceTransactionsUi,
  {
    ...sectionOptions('balanceTransactions', messages.transactionsError),
    uuid: '008ZJ5WT',
    component: 'PayoutDetailBalanceTransactions',
    headlessComponent: 'PayoutDetailBalanceTransactionsHeadless',
  },
)

const styles = StyleSheet.create({
  title: { paddingVertical: spacing(1.5) },
  spinner: { alignSelf: 'center', marginVertical: spacing(4) },
})
