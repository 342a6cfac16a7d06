import { useEffect, useInsertionEffect, useState } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'

/** How long to hold before scrubbing starts. A shorter touch is left to the page for scrolling. */
const HOLD_MS = 150

type Scrub = { onMove: (x: number) => void; onEnd: () => void }

/** Calls the latest render's callbacks, so that data arriving mid-gesture is used from the next move on. */
function createScrub(first: Scrub) {
  let latest = first
  return {
    setLatest: (scrub: Scrub) => {
      latest = scrub
    },
    move: (x: number) => latest.onMove(x),
    end: () => latest.onEnd(),
  }
}

/** Hold, then drag. `onEnd` is called for every touch, even one too short to start scrubbing. */
export function useScrubGesture(scrub: Scrub) {
  const [{ setLatest, move, end }] = useState(() => createScrub(scrub))
  useInsertionEffect(() => setLatest(scrub))
  // Ends the scrub if the chart unmounts mid-gesture.
  useEffect(() => end, [end])
  return Gesture.Pan()
    .withTestId('line-chart-scrub')
    .activateAfterLongPress(HOLD_MS)
    .onStart(({ x }) => scheduleOnRN(move, x))
    .onUpdate(({ x }) => scheduleOnRN(move, x))
    .onFinalize(() => scheduleOnRN(end))
}
