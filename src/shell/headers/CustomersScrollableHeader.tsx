/*
 * Gives the customers screen the shared pages header, with the translated title as its only page
 * and the customers tab store behind it.
 */
import { useIntl } from '@wisp/intl'
import { rootTabMessages } from '../tabs/rootTabMessages'
import { customersTabStore } from '../tabs/screenTabStores'
import { PagesHeader, type PagesHeaderProps } from './PagesHeader'

export function CustomersScrollableHeader({ onBack }: PagesHeaderProps) {
  const label = useIntl().formatMessage(rootTabMessages.customers)
  return <PagesHeader store={customersTabStore} onlyPage={{ key: 'customers', label }} onBack={onBack} />
}
