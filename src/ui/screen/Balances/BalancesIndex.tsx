import { useState } from 'react'
import { useRefetchAccountSummarySectionQueries, useRefetchTotalBalanceQueries } from '@/money-management'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { AccountsSection } from './AccountsSection'
import { TotalBalance } from './TotalBalance'

/** Where the business's money is. */
export function BalancesIndex() {
  const refetchTotal = useRefetchTotalBalanceQueries()
  const refetchAccounts = useRefetchAccountSummarySectionQueries()
  const [refreshing, setRefreshing] = useState(false)

  async function refresh() {
    setRefreshing(true)
    await Promise.allSettled([refetchTotal(), refetchAccounts()])
    setRefreshing(false)
  }

  return (
    <WithMobileToken>
      {(token) => (
        <LumoScrollView
          contentContainerStyle={content}
          refreshing={refreshing}
          onRefresh={() => void refresh()}
        >
          <TotalBalance mode="combined" />
          <AccountsSection token={token} />
        </LumoScrollView>
      )}
    </WithMobileToken>
  )
}

const { padding } = dsSizes
const content = { gap: padding.spacing8, paddingTop: padding.spacing5 }
