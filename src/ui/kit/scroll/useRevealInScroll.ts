import { useRef, useState } from 'react'
import { Dimensions, type ScrollView, type View } from 'react-native'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { useLatest } from '@/utils/useLatest'

/** A view measured sooner after a scroll may still report its old place. */
const settlingMs = 100

const positionOf = (view: View) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  )

/**
 * Scrolls a view to the top of its page if the tab bar or the screen's end covers it. `startRef` belongs on the first
 * view of the content.
 */
export function useRevealInScroll() {
  const scrollRef = useRef<ScrollView>(null)
  const startRef = useRef<View>(null)
  const inset = useLatest(useFloatingTabBarInset())
  const [reveal] = useState(() => async (view: View) => {
    if (!startRef.current) return
    const [start, target] = await Promise.all([positionOf(startRef.current), positionOf(view)])
    if (target.bottom <= Dimensions.get('window').height - inset.current) return
    scrollRef.current?.scrollTo({ y: target.top - start.top, animated: false })
    await new Promise((resolve) => setTimeout(resolve, settlingMs))
  })
  return { scrollRef, startRef, reveal }
}
