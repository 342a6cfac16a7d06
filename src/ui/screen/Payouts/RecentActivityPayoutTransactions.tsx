import { useLocalSearchParams } from 'expo-router'
import { StyleSheet, View } from 'react-native'
import { RedirectTo } from '@/navigation/RedirectTo'
import { PayoutDetailBalanceTransactionList } from './PayoutDetailBalanceTransactionList'

export function RecentActivityPayoutTransactions() {
  const { payoutId } = useLocalSearchParams<{ payoutId?: string }>()
  if (!payoutId) return <RedirectTo path="/(signedIn)/(merchant_root)/recentActivity" />
  return (
    <View style={styles.fill}>
      <PayoutDetailBalanceTransactionList payoutId={payoutId} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
