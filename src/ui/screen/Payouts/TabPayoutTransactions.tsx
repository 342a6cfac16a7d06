import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useRouteParams } from '@/navigation/useRouteParams'
import { PayoutDetailBalanceTransactionList } from './PayoutDetailBalanceTransactionList'

export function TabPayoutTransactions() {
  const { payoutId } = useRouteParams('*/payout/[payoutId]/transactions')
  const { isDark } = useTheme()
  if (!payoutId) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return (
    <View style={[styles.fill, { backgroundColor: wispColor('color.background.surface', isDark) }]}>
      <PayoutDetailBalanceTransactionList payoutId={payoutId} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
