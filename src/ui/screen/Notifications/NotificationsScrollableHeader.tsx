import { PagesHeader, type PagesHeaderProps } from '@/shell/headers/PagesHeader'
import { rootTabMessages } from '@/shell/tabs/rootTabMessages'
import { notificationsTabStore } from '@/shell/tabs/screenTabStores'
import { useIntl } from '@wisp/intl'

export function NotificationsScrollableHeader({ onBack }: PagesHeaderProps) {
  const label = useIntl().formatMessage(rootTabMessages.notifications)
  return <PagesHeader store={notificationsTabStore} onlyPage={{ key: 'all', label }} onBack={onBack} />
}
