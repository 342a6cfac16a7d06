/*
 * Connects the generic pages header to the notification tab store, the same store the pager writes
 * its index and position to, and supplies a translated "all" page as `onlyPage`.
 */
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { notificationsTabStore } from '@/navigation/tabs/screenTabStores'
import { PagesHeader, type PagesHeaderProps } from '@/ui/headers/PagesHeader'
import { useIntl } from '@wisp/intl'

export function NotificationsScrollableHeader({ onBack }: PagesHeaderProps) {
  const label = useIntl().formatMessage(rootTabMessages.notifications)
  return <PagesHeader store={notificationsTabStore} onlyPage={{ key: 'all', label }} onBack={onBack} />
}
