/*
 * Lays out the classic search: the field above tabs that can be swiped. The tab in front and the
 * extra filter are local state, which the scenes change through the callbacks they get here.
 */
import { useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { trackTabChange } from '../events/searchEvents'
import { TillbookSearchInput } from '../field/TillbookSearchInput'
import { legacyPagedTabs, objectToTabKey } from '../pagedTabs'
import { makeRenderScene, useSearchRoutes } from './scenes'

export function ClassicSearch() {
  const analytics = useAnalytics()
  const { routes } = useSearchRoutes(false)
  const [index, setIndex] = useState(0)
  const [extraFilter, setExtraFilter] = useState<string>()

  const navigateToTab = (objectType: string) => {
    const tabKey = objectToTabKey(objectType, legacyPagedTabs)
    // The other tab is shared by several object types, so it also needs to know which one to
    // narrow to.
    if (tabKey === 'other') setExtraFilter(objectType)
    setIndex(routes.findIndex(({ key }) => key === tabKey))
  }

  return (
    <Surface fill>
      <TillbookSearchInput />
      <SwipedTabs
        routes={routes}
        index={index}
        onIndexChange={(next) => {
          // A report needs the old index, so it comes before the state changes, and is skipped
          // when the tab stays the same.
          if (next !== index) trackTabChange(routes, next, analytics)
          setIndex(next)
        }}
        renderScene={makeRenderScene({
          tabs: legacyPagedTabs,
          navigateToTab,
          extraFilter,
          onClearExtraFilter: () => setExtraFilter(undefined),
        })}
      />
    </Surface>
  )
}
