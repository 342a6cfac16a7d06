import { useRef, useState } from 'react'
import { Dimensions, type ScrollView, type View } from 'react-native'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { useLatest } from '@/utils/useLatest'

/** A view measured sooner after a scroll may still report its old place. */
const settlingMs = 100

type Measured = Pick<View, 'measureInWindow'>

const positionOf = (view: Measured) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  )

/**
 * Scrolls a view to the top of its page if it is out of sight or under the tab bar. `startRef` belongs on the first view
 * of the content.
 */
export function useRevealInScroll() {
  // The types of React Native leave out that a scroll view can be measured as well.
  const scrollRef = useRef<ScrollView & Measured>(null)
  const startRef = useRef<View>(null)
  const inset = useLatest(useFloatingTabBarInset())
  const [reveal] = useState(() => async (view: View) => {
    const page = scrollRef.current
    if (!page || !startRef.current) return
    const [shown, start, target] = await Promise.all([
      positionOf(page),
      positionOf(startRef.current),
      positionOf(view),
    ])
    const lowest = Dimensions.get('window').height - inset.current
    if (target.top >= shown.top && target.bottom <= lowest) return
    page.scrollTo({ y: target.top - start.top, animated: false })
    await new Promise((resolve) => setTimeout(resolve, settlingMs))
  })
  return { scrollRef, startRef, reveal }
}
