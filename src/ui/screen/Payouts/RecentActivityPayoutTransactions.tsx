import { type Href, Redirect, useLocalSearchParams } from 'expo-router'
import { StyleSheet, View } from 'react-native'
import { PayoutDetailBalanceTransactionList } from './PayoutDetailBalanceTransactionList'

export function RecentActivityPayoutTransactions() {
  const { payoutId } = useLocalSearchParams<{ payoutId?: string }>()
  if (!payoutId) return <Redirect href={'/(signedIn)/(merchant_root)/recentActivity' as Href} />
  return (
    <View style={styles.fill}>
      <PayoutDetailBalanceTransactionList payoutId={payoutId} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
