/*
 * Draws the header of the customers tab with a single page, whose label comes from the root tab
 * messages, and passes `onBack` through.
 */
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { customersTabStore } from '@/navigation/tabs/screenTabStores'
import { PagesHeader, type PagesHeaderProps } from '@/ui/headers/PagesHeader'
import { useIntl } from '@wisp/intl'

export function CustomersScrollableHeader({ onBack }: PagesHeaderProps) {
  const label = useIntl().formatMessage(rootTabMessages.customers)
  return <PagesHeader store={customersTabStore} onlyPage={{ key: 'customers', label }} onBack={onBack} />
}
