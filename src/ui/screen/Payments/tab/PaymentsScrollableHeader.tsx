import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { paymentsTabStore } from '@/navigation/tabs/screenTabStores'
import { PagesHeader, type PagesHeaderProps } from '@/ui/headers/PagesHeader'
import { useIntl } from '@wisp/intl'

export function PaymentsScrollableHeader({ onBack }: PagesHeaderProps) {
  const label = useIntl().formatMessage(rootTabMessages.payments)
  return <PagesHeader store={paymentsTabStore} onlyPage={{ key: 'payments', label }} onBack={onBack} />
}
