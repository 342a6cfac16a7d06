import { dsSizes } from '../tokens2026/dsSizes'

const { padding } = dsSizes

export const TRACK_HEIGHT = padding.spacing8 + padding.spacing7
export const THUMB_SIZE = padding.spacing9
export const THUMB_MARGIN = (TRACK_HEIGHT - THUMB_SIZE) / 2

const commitShare = 0.7
const flickSpeed = 800
const flickShare = 0.3

/** The thumb's maximum x position. */
export function endOfTravel(trackWidth: number): number {
  'worklet'
  return trackWidth - THUMB_SIZE - THUMB_MARGIN
}

export function thumbUnderFinger(translation: number, trackWidth: number): number {
  'worklet'
  return Math.max(THUMB_MARGIN, Math.min(endOfTravel(trackWidth), THUMB_MARGIN + translation))
}

/** A swipe confirms when it goes far enough, or is a fast flick over a minimum distance. */
export function isConfirmed(thumbX: number, speed: number, trackWidth: number): boolean {
  'worklet'
  const end = endOfTravel(trackWidth)
  if (end <= 0) return false
  const isFlick = speed > flickSpeed && thumbX - THUMB_MARGIN >= flickShare * end
  return thumbX >= commitShare * end || isFlick
}
