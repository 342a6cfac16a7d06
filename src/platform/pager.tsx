/*
 * Shows the pages in a native pager and keeps it in step with the parent's `index`. A new `index`
 * moves the native view through the effect, while a swipe reaches the parent through
 * `onPageSelected`.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import PagerView, { type PagerViewOnPageScrollEvent } from 'react-native-pager-view'
import Animated, { useEvent } from 'react-native-reanimated'
import type { PagerProps } from './pager.types'

const AnimatedPagerView = Animated.createAnimatedComponent(PagerView)

export function Pager({ index, onIndexChange, position, children }: PagerProps) {
  const pager = useRef<PagerView>(null)
  /** The page that the native view shows or is scrolling to. */
  const shown = useRef(index)

  useEffect(() => {
    // After a swipe the parent passes back the page already shown, which needs no further move.
    if (shown.current === index) return
    shown.current = index
    pager.current?.setPage(index)
  }, [index])

  const followFinger = useEvent<PagerViewOnPageScrollEvent>(
    (event) => {
      'worklet'
      // Runs on the UI thread, so `position` changes without a React render: page 1 with offset
      // 0.5 gives 1.5.
      position.set(event.position + event.offset)
    },
    ['onPageScroll'],
  )

  return (
    <AnimatedPagerView
      ref={pager}
      initialPage={index}
      onPageScroll={followFinger}
      onPageSelected={({ nativeEvent }) => {
        // Recorded before the parent is told, so the effect finds the two equal.
        shown.current = nativeEvent.position
        if (nativeEvent.position !== index) onIndexChange(nativeEvent.position)
      }}
      style={styles.fill}
    >
      {children.map((page) => (
        <View key={page.key} collapsable={false} style={styles.fill}>
          {page}
        </View>
      ))}
    </AnimatedPagerView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
