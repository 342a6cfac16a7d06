/*
 * Renders the shared pages header for a single page keyed `payments`, with its translated label
 * and the payments tab's store, and hands `onBack` through.
 */
import { PagesHeader, type PagesHeaderProps } from '@/shell/headers/PagesHeader'
import { rootTabMessages } from '@/shell/tabs/rootTabMessages'
import { paymentsTabStore } from '@/shell/tabs/screenTabStores'
import { useIntl } from '@wisp/intl'

export function PaymentsScrollableHeader({ onBack }: PagesHeaderProps) {
  const label = useIntl().formatMessage(rootTabMessages.payments)
  return <PagesHeader store={paymentsTabStore} onlyPage={{ key: 'payments', label }} onBack={onBack} />
}
