import type { ScreenTabStore } from '@/navigation/tabs/createScreenTabStore'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ScrollableTabHeader } from './ScrollableTabHeader'

export type PagesHeaderProps = { onBack?: (() => void) | undefined }

type StoreProps = PagesHeaderProps & {
  store: ScreenTabStore
  /** Shown until the screen has registered its pages. */
  onlyPage: { key: string; label: string }
}

/** A header with the page titles of the screen below it. */
export function PagesHeader({ store, onlyPage, onBack }: StoreProps) {
  const { index, routes, pagerPosition } = store.useTabState()
  const tabs = routes.map(({ key, title }) => ({ key, label: title }))
  return (
    <ScrollableTabHeader
      tabs={tabs.length > 0 ? tabs : [onlyPage]}
      activeTabIndex={index}
      onTabPress={store.setIndex}
      account={useCurrentAccount()}
      animatedPosition={pagerPosition}
      onBack={onBack}
    />
  )
}
