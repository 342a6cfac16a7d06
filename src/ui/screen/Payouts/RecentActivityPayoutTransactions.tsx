/*
 * Lists the balance transactions of the payout whose id is in the route. Without an id it
 * redirects to recent activity, so the list is not rendered with an empty payoutId.
 */
import { StyleSheet, View } from 'react-native'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useRouteParams } from '@/navigation/useRouteParams'
import { PayoutDetailBalanceTransactionList } from './transactions/PayoutDetailBalanceTransactionList'

export function RecentActivityPayoutTransactions() {
  const { payoutId } = useRouteParams('*/payout/[payoutId]/transactions')
  if (!payoutId) return <RedirectTo path="/(signedIn)/(merchant_root)/recentActivity" />
  return (
    <View style={styles.fill}>
      <PayoutDetailBalanceTransactionList payoutId={payoutId} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
