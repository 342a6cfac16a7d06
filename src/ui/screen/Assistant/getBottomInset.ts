import { spacing } from '@/design-system/theme/spacing'
import type { AssistantChatMessage } from './AssistantProvider'

export const LIST_TOP_PADDING = spacing(2)
/** One line of text with its padding: 56 at the normal text size. */
const getIndicatorHeight = (fontScale: number) => spacing(4) + 24 * fontScale

type Layout = {
  messages: readonly AssistantChatMessage[]
  loading: boolean
  /** The height of each message that has been measured, by id. */
  heights: ReadonlyMap<string, number>
  containerHeight: number
  contentHeight: number
  fontScale: number
}

/**
 * The blank space below the last message that lets the user's last message scroll up to the top. Undefined until the
 * messages have been measured.
 */
export function getBottomInset({
  messages,
  loading,
  heights,
  containerHeight,
  contentHeight,
  fontScale,
}: Layout): number | undefined {
  const lastQuestion = messages.findLastIndex(({ sender }) => sender === 'user')
  if (lastQuestion === -1) return 0
  let tail = 0
  for (const { id } of messages.slice(lastQuestion)) {
    const height = heights.get(id)
    if (height === undefined) return undefined
    tail += height
  }
  const measured = [...heights.values()].reduce((sum, height) => sum + height, 0)
  const footer = loading
    ? getIndicatorHeight(fontScale)
    : Math.max(0, contentHeight - LIST_TOP_PADDING - measured)
  return Math.max(0, containerHeight - (tail + footer))
}
