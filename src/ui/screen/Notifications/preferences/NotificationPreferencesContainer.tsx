/*
 * Chooses between a single preferences page and swipeable pages, depending on how many accounts
 * the session has. A route's key is the account token, which its page then uses as the account id.
 */
import { useState } from 'react'
import { useSessionData } from '@/session/records/useSession'
import { settingsMessages } from '@/ui/headers/settingsMessages'
import type { TabRoute } from '@/ui/kit/ScrollingTabBar'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { useIntl } from '@wisp/intl'
import { MerchantNotificationTab } from './MerchantNotificationTab'

/** One page of preferences for each of the user's accounts, the current one first. */
export function NotificationPreferencesContainer() {
  const intl = useIntl()
  const { sessionInfo } = useSessionData()
  if (!sessionInfo) return null
  const { account, otherAccounts } = sessionInfo
  // The current account is removed from the others by token, so with A current and others A and B
  // the routes are A, B.
  const routes = [account, ...otherAccounts.filter(({ token }) => token !== account.token)].map(
    ({ token, nickname }) => ({
      key: token,
      title: nickname || intl.formatMessage(settingsMessages.unnamedAccount),
    }),
  )
  // The key remounts everything when the current account changes, which puts the index back to 0
  // and keeps a mounted page's account id constant.
  return routes.length > 1 ? (
    <AccountPages key={account.token} routes={routes} />
  ) : (
    <MerchantNotificationTab key={account.token} accountId={account.token} />
  )
}

function AccountPages({ routes }: { routes: TabRoute[] }) {
  const [index, setIndex] = useState(0)
  return (
    <SwipedTabs
      routes={routes}
      index={index}
      onIndexChange={setIndex}
      renderScene={({ key }) => <MerchantNotificationTab accountId={key} />}
    />
  )
}
