import { useEffect, useRef, useState } from 'react'
import type { LayoutChangeEvent, ScrollView } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import type { AssistantChatMessage } from './AssistantProvider'
import { getBottomInset } from './getBottomInset'

const delayMs = 100

/** Scrolls each new question to the top of the list, with its reply below. */
export function useMessageListScroll(messages: readonly AssistantChatMessage[], loading: boolean) {
  const list = useRef<ScrollView>(null)
  const [heights, setHeights] = useState<ReadonlyMap<string, number>>(new Map())
  const [containerHeight, recalculateContentInset] = useState(0)
  const [contentHeight, handleContentSizeChange] = useState(0)

  const [bottom, setBottom] = useState(0)
  const fontScale = useFontScale()
  const layout = { messages, loading, heights, containerHeight, contentHeight, fontScale }
  const wanted = getBottomInset(layout)
  if (containerHeight > 0 && wanted !== undefined && wanted !== bottom) setBottom(wanted)

  const scrolledInset = useRef(0)
  const count = messages.length
  useEffect(() => {
    if (count === 0 || contentHeight === 0 || bottom === scrolledInset.current) return
    scrolledInset.current = bottom
    // Not cancelled by the next change: each scrolls to the end as it was then.
    setTimeout(() => list.current?.scrollTo({ y: contentHeight + bottom, animated: true }), delayMs)
  }, [bottom, count, contentHeight])

  return {
    list,
    contentInset: { top: 0, bottom },
    /** Takes the height of the area that holds the list. */
    recalculateContentInset,
    handleMessageLayout:
      (id: string) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        setHeights((current) => new Map(current).set(id, nativeEvent.layout.height)),
    /** Takes the height of the content, without the inset. */
    handleContentSizeChange,
  }
}
