import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useIntl } from '@wisp/intl'
import { rootTabMessages } from '../tabs/rootTabMessages'
import { customersTabStore } from '../tabs/screenTabStores'
import { ScrollableTabHeader } from './ScrollableTabHeader'

export function CustomersScrollableHeader({ onBack }: { onBack?: (() => void) | undefined }) {
  const intl = useIntl()
  const { index, routes } = customersTabStore.useTabState()
  const tabs = routes.map(({ key, title }) => ({ key, label: title }))
  const onlyTab = { key: 'customers', label: intl.formatMessage(rootTabMessages.customers) }
  return (
    <ScrollableTabHeader
      tabs={tabs.length > 0 ? tabs : [onlyTab]}
      activeTabIndex={index}
      onTabPress={customersTabStore.setIndex}
      account={useCurrentAccount()}
      onBack={onBack}
    />
  )
}
