import { Fragment, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type SharedValue, useSharedValue } from 'react-native-reanimated'
import { Pager } from '@/platform/pager'
import { LoadingScreen } from './LoadingScreen'
import { ScrollingTabBar, type TabRoute } from './ScrollingTabBar'

export type SwipedTabsProps<Route extends TabRoute> = {
  routes: readonly Route[]
  index: number
  /** Called after a swipe or a press on a tab. */
  onIndexChange: (index: number) => void
  /** A page is rendered when it is first shown and stays mounted afterwards. */
  renderScene: (route: Route, isFocused: boolean) => ReactNode
  /** Replaces the default tab bar. `position` is in pages and tracks the swipe. */
  renderTabBar?: (position: SharedValue<number>) => ReactNode
}

/** Pages side by side, changed by a swipe or by their tabs. */
export function SwipedTabs<Route extends TabRoute>({
  routes,
  index,
  onIndexChange,
  renderScene,
  renderTabBar,
}: SwipedTabsProps<Route>) {
  const position = useSharedValue(index)
  const [visited, setVisited] = useState<readonly string[]>([])
  const current = routes[index]?.key
  if (current !== undefined && !visited.includes(current)) setVisited([...visited, current])

  return (
    <View style={styles.fill}>
      {renderTabBar ? (
        renderTabBar(position)
      ) : (
        <ScrollingTabBar routes={routes} index={index} position={position} onPress={onIndexChange} />
      )}
      <Pager index={index} onIndexChange={onIndexChange} position={position}>
        {routes.map((route, at) => (
          <Fragment key={route.key}>
            {visited.includes(route.key) ? renderScene(route, at === index) : <LoadingScreen />}
          </Fragment>
        ))}
      </Pager>
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
