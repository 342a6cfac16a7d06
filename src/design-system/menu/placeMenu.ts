/*
 * Computes where a menu goes: across the window between two side margins, below its trigger or
 * else above it.
 */
import { spacing } from '../theme/spacing'

const margin = spacing(2)
const gap = spacing(2)

export type MenuPlacement = 'down' | 'up'
export type MenuFrame = { y: number; left: number; width: number; maxHeight: number }

type Surroundings = {
  trigger: { y: number; height: number }
  window: { width: number; height: number }
  insets: { top: number; bottom: number }
  anchorOffset: number
}

export function placeMenu(
  height: number,
  { trigger, window, insets, anchorOffset }: Surroundings,
): { frame: MenuFrame; placement: MenuPlacement } {
  const below = trigger.y + trigger.height - anchorOffset + gap
  const lowest = window.height - insets.bottom - margin
  // With `below` at 700 and `lowest` at 760, a height of 60 still opens downwards, but 61 opens
  // upwards.
  const placement = below + height > lowest ? 'up' : 'down'
  // Keeps a tall menu under the top inset; `maxHeight` then limits it.
  const y = Math.max(placement === 'up' ? trigger.y - height - gap : below, insets.top + margin)
  return { placement, frame: { y, left: margin, width: window.width - 2 * margin, maxHeight: lowest - y } }
}
