/*
 * Collects pill widths that arrive one by one from layout events and releases them only as a
 * complete set. The stored set carries a key built from the font scale and the items, so after a
 * change the old widths count as unknown within the same render. The caller has to remount its
 * measuring views under the returned key to get fresh reports.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { useFontScale } from '@/platform/accessibility'

type Measurement = {
  key: string
  pinnedWidths: readonly (number | null)[]
  moreWidth: number | null
}

type PinnedItem = { id: string; label: string }

const nothingKnown = (key: string, count: number): Measurement => ({
  key,
  pinnedWidths: Array.from({ length: count }, () => null),
  moreWidth: null,
})

/** Stores each pill's measured natural width, until the labels or the font scale change. */
export function usePillWidths(pinnedItems: readonly PinnedItem[]) {
  const fontScale = useFontScale()
  const key = JSON.stringify({ fontScale, items: pinnedItems.map(({ id, label }) => [id, label]) })
  const [stored, setStored] = useState(() => nothingKnown(key, pinnedItems.length))
  const latestKey = useRef(key)
  // Set after commit, so callbacks left over from an earlier render can tell that they are
  // outdated.
  useLayoutEffect(() => {
    latestKey.current = key
  })

  const report = (change: (known: Measurement) => Measurement) => {
    if (latestKey.current !== key) return
    // The first report under a new key starts from an empty set, so old and new widths never mix.
    setStored((current) => change(current.key === key ? current : nothingKnown(key, pinnedItems.length)))
  }

  const { pinnedWidths, moreWidth } = stored.key === key ? stored : nothingKnown(key, pinnedItems.length)
  // With no pinned items `every` is true, and the last pill's width alone completes the set.
  const isComplete = moreWidth !== null && pinnedWidths.every((width) => width !== null)
  return {
    key,
    widths: isComplete ? { pinnedWidths, moreWidth } : undefined,
    reportPinnedWidth: (index: number, { nativeEvent }: LayoutChangeEvent) =>
      report((known) => {
        // Returning the same object for an unchanged width avoids a needless state change.
        const { width } = nativeEvent.layout
        return known.pinnedWidths[index] === width
          ? known
          : { ...known, pinnedWidths: known.pinnedWidths.map((old, at) => (at === index ? width : old)) }
      }),
    reportMoreWidth: ({ nativeEvent }: LayoutChangeEvent) =>
      report((known) => {
        const { width } = nativeEvent.layout
        return known.moreWidth === width ? known : { ...known, moreWidth: width }
      }),
  }
}
