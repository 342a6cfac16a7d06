import type { ReactElement } from 'react'
import type { SharedValue } from 'react-native-reanimated'

/** Pages side by side that a finger moves. It fills the room that it has. */
export type PagerProps = {
  /** The page that shows, counted from 0. */
  index: number
  /** The person moved on to another page; the owner passes it back as `index`. */
  onIndexChange: (index: number) => void
  /** Follows the finger, in pages: 1.5 is half-way between the second page and the third. */
  position: SharedValue<number>
  /** One element with a key for each page. */
  children: readonly ReactElement[]
}
