import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ScrollableTabHeader } from '@/shell/headers/ScrollableTabHeader'
import { rootTabMessages } from '@/shell/tabs/rootTabMessages'
import { paymentsTabStore } from '@/shell/tabs/screenTabStores'
import { useIntl } from '@wisp/intl'

/** Names the pages of the screen below it; until that has said which there are, only the first. */
export function PaymentsScrollableHeader({ onBack }: { onBack?: (() => void) | undefined }) {
  const intl = useIntl()
  const { index, routes, pagerPosition } = paymentsTabStore.useTabState()
  const tabs = routes.map(({ key, title }) => ({ key, label: title }))
  const onlyTab = { key: 'payments', label: intl.formatMessage(rootTabMessages.payments) }
  return (
    <ScrollableTabHeader
      tabs={tabs.length > 0 ? tabs : [onlyTab]}
      activeTabIndex={index}
      onTabPress={paymentsTabStore.setIndex}
      account={useCurrentAccount()}
      animatedPosition={pagerPosition}
      onBack={onBack}
    />
  )
}
