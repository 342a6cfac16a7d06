import { useEffect, useInsertionEffect, useState } from 'react'
import { Gesture } from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'

/** A shorter touch belongs to the page, which may be scrolled with it. */
const HOLD_MS = 150

type Scrub = { onMove: (x: number) => void; onEnd: () => void }

/** Calls the functions of the latest drawing, so that new data in the midst of a touch counts from its next move. */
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

/** Hold, then drag. The end is told for every touch, also for one that was too short. */
export function useScrubGesture(scrub: Scrub) {
  const [{ setLatest, move, end }] = useState(() => createScrub(scrub))
  useInsertionEffect(() => setLatest(scrub))
  // A chart that goes away under the finger.
  useEffect(() => end, [end])
  return Gesture.Pan()
    .withTestId('line-chart-scrub')
    .activateAfterLongPress(HOLD_MS)
    .onStart(({ x }) => scheduleOnRN(move, x))
    .onUpdate(({ x }) => scheduleOnRN(move, x))
    .onFinalize(() => scheduleOnRN(end))
}
