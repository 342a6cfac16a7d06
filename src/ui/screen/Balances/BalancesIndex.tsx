import { useNavigation } from 'expo-router'
import { useLayoutEffect, useState } from 'react'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useRefetchAccountSummarySectionQueries, useRefetchTotalBalanceQueries } from '@/money-management'
import { useReturn } from '@/navigation/useReturn'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { AccountsSection } from './AccountsSection'
import { RefreshContext } from './RefreshContext'
import { TotalBalance } from './TotalBalance'
import { useBalancesTitle, useCachedBalancesTitle, useKnownBalancesTitle } from './useBalancesTitle'

/** The balances tab: the total and each account's balance. */
export function BalancesIndex() {
  const refetchTotal = useRefetchTotalBalanceQueries()
  const refetchAccounts = useRefetchAccountSummarySectionQueries()
  const [refreshing, setRefreshing] = useState(false)
  const [count, setCount] = useState(0)
  useHeaderTitle()

  async function load() {
    setCount((before) => before + 1)
    await Promise.allSettled([refetchTotal(), refetchAccounts()])
  }
  const refresh = () => {
    setRefreshing(true)
    void load().then(() => setRefreshing(false))
  }
  // A refund or a payout may have changed the balances in the meantime.
  useReturn(() => void load())

  return (
    <WithMobileToken>
      {(token) => (
        <LumoScrollView contentContainerStyle={content} refreshing={refreshing} onRefresh={refresh}>
          <BalancesTitleOwner />
          <RefreshContext value={{ count, refresh }}>
            <TotalBalance mode="combined" />
            <AccountsSection token={token} />
          </RefreshContext>
        </LumoScrollView>
      )}
    </WithMobileToken>
  )
}

/** A separate component, so that the screen does not re-render on each response. */
function BalancesTitleOwner() {
  useBalancesTitle('BalancesIndex')
  return null
}

function useHeaderTitle() {
  const navigation = useNavigation()
  const isActivated = useIsAccountActivated()
  const known = useKnownBalancesTitle()
  const anyway = useCachedBalancesTitle()
  const title = known ?? (isActivated ? '' : anyway)
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
}

const { padding } = dsSizes
const content = { gap: padding.spacing8, paddingTop: padding.spacing5 }
