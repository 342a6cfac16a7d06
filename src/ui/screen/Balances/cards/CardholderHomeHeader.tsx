/*
 * Draws the scrollable tab header with a single tab, labelled with the title, for the current
 * account.
 */
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ScrollableTabHeader } from '@/ui/headers/ScrollableTabHeader'

/**
 * The one tab is already active, so a press changes nothing.
 */
const stay = () => undefined

export function CardholderHomeHeader({ title }: { title: string }) {
  return (
    <ScrollableTabHeader
      tabs={[{ key: 'home', label: title }]}
      activeTabIndex={0}
      onTabPress={stay}
      account={useCurrentAccount()}
    />
  )
}
