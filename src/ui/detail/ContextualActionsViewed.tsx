import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { useTrackContextualActionsViewed } from './useTrackContextualActionsViewed'

export type ContextualActionsViewedProps = {
  condition: boolean
  context: ContextualActionContext
  actions: readonly ContextualAction[]
}

/** For screens that know their actions only while they draw. */
export function ContextualActionsViewed({ condition, context, actions }: ContextualActionsViewedProps) {
  useTrackContextualActionsViewed(condition, context, actions)
  return null
}
