/*
 * Shows one query's notifications on two swipeable pages, the complete list and the tasks alone.
 * Both pages share the loading state, the failure and the refetch, so refreshing either updates
 * both. The selected page comes from a shared store in the new look and from local state in the
 * classic one.
 */
import { useEffect, useState } from 'react'
import { Surface } from '@/design-system/classic/Surface'
import { notificationsTabStore } from '@/navigation/tabs/screenTabStores'
import { useNewUI } from '@/session/access/useNewUI'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { TabPositionBridge } from '@/ui/kit/TabPositionBridge'
import { useIntl } from '@wisp/intl'
import { NotificationList } from './centre/NotificationList'
import { useNotificationsQuery } from './centre/useNotificationsQuery'
import { centreMessages } from './notificationMessages'

const pages = ['all', 'needsAttention'] as const

/** The notification centre. In the 2026 look the header shows the page tabs; the classic look has only the swipe. */
export function Notifications() {
  const intl = useIntl()
  const newUI = useNewUI()
  const { notifications, loading, error, refetch } = useNotificationsQuery({ component: 'Notifications' })
  // Filtered from the same result, not fetched: one notice and one task give two rows on the first
  // page and one on the second.
  const tasks = notifications.filter(({ type }) => type === 'task')
  // Both hooks run in either look, since hooks cannot be conditional; `newUI` picks below which
  // index is read and written.
  const store = notificationsTabStore.useTabState()
  const [ownIndex, setOwnIndex] = useState(0)
  const routes = pages.map((key) => ({ key, title: intl.formatMessage(centreMessages[key]) }))

  // The header lives outside this component, so the store is how it learns the pages. Translated
  // titles are sent again when they change.
  useEffect(() => {
    if (newUI) notificationsTabStore.setRoutes(routes)
  }, [newUI, routes])

  return (
    <Surface fill>
      <SwipedTabs
        routes={routes}
        index={newUI ? store.index : ownIndex}
        onIndexChange={newUI ? notificationsTabStore.setIndex : setOwnIndex}
        renderScene={({ key }) => (
          <NotificationList
            notifications={key === 'needsAttention' ? tasks : notifications}
            loading={loading}
            hasFailed={Boolean(error)}
            refetch={refetch}
          />
        )}
        renderTabBar={(position) =>
          newUI && (
            <TabPositionBridge position={position} handlePosition={notificationsTabStore.setPagerPosition} />
          )
        }
      />
    </Surface>
  )
}
