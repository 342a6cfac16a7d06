import { useState } from 'react'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { CentredPage } from '@/ui/kit/CentredPage'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { centreMessages as messages } from '../notificationMessages'
import { NotificationItem } from './NotificationItem'
import type { MessageCenterNotification } from './useNotificationsQuery'

type NotificationListProps = {
  notifications: readonly MessageCenterNotification[]
  loading: boolean
  hasFailed: boolean
  refetch: () => Promise<unknown>
}

const Separator = () => <HorizontalDivider style={styles.separator} />

/** One page of the notification centre. */
export function NotificationList({ notifications, loading, hasFailed, refetch }: NotificationListProps) {
  const intl = useIntl()
  const [refreshing, setRefreshing] = useState(false)
  const refresh = () => {
    // Handles both outcomes, so a rejected refetch also ends the refresh indicator and leaves no
    // unhandled rejection.
    const stop = () => setRefreshing(false)
    setRefreshing(true)
    refetch().then(stop, stop)
  }

  // Rows win over both flags: a reload that is running or has failed leaves the present
  // notifications on screen.
  if (notifications.length > 0) {
    return (
      <LumoFlatList
        data={notifications}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <NotificationItem item={item} />}
        ItemSeparatorComponent={Separator}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    )
  }
  // Tested before the failure, so a retry shows progress even if the old failure flag is still
  // set.
  if (loading) return <LoadingScreen />
  if (hasFailed) {
    return (
      <MessageScreen type="error" title={intl.formatMessage(messages.failed)} onActionPressed={refresh} />
    )
  }
  return (
    <CentredPage>
      <LumoText typography="heading.small" color="color.text.subdued" style={styles.empty}>
        {intl.formatMessage(messages.empty)}
      </LumoText>
    </CentredPage>
  )
}

const styles = StyleSheet.create({
  separator: { marginHorizontal: spacing(2) },
  empty: { padding: spacing(2), textAlign: 'center' },
})
