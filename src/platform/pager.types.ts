import type { ReactElement } from 'react'
import type { SharedValue } from 'react-native-reanimated'

/** Swipeable side-by-side pages. The pager fills the available space. */
export type PagerProps = {
  /** The zero-based index of the visible page. */
  index: number
  /** Called when the user moves to another page; the parent passes the value back as `index`. */
  onIndexChange: (index: number) => void
  /** The live scroll position, in pages: 1.5 is halfway between the second page and the third. */
  position: SharedValue<number>
  /** One element with a key for each page. */
  children: readonly ReactElement[]
}
