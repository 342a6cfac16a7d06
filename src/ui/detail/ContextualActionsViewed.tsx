/*
 * Sends one analytics event listing the offered actions, the first time the effect runs enabled
 * for a given screen and object. The memory of what was sent lives in a ref, so it lasts as long
 * as the component stays mounted.
 */
import { useEffect, useRef } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'

/** Tracks which actions the screen offered, once per object. */
export function useTrackContextualActionsViewed(
  enabled: boolean,
  { screen, object_id }: ContextualActionContext,
  actions: readonly ContextualAction[],
): void {
  const { track } = useAnalytics()
  const reported = useRef<Set<string>>(undefined)

  useEffect(() => {
    if (!enabled) return
    const keys = (reported.current ??= new Set())
    // Serialized as an array so that the two parts cannot run together: ["a b","c"] and ["a","b
    // c"] stay different keys.
    const key = JSON.stringify([screen, object_id])
    if (keys.has(key)) return
    // Recorded before sending, so a later run caused by a new `actions` array returns above.
    keys.add(key)
    void track('contextual_actions.viewed', {
      screen,
      object_id,
      actions: actions.flatMap(({ analyticsAction }) => analyticsAction?.contextual_action ?? []),
    })
  }, [enabled, screen, object_id, actions, track])
}

export type ContextualActionsViewedProps = {
  condition: boolean
  context: ContextualActionContext
  actions: readonly ContextualAction[]
}

/** The hook as a component, for screens that compute their actions inside their JSX. */
export function ContextualActionsViewed({ condition, context, actions }: ContextualActionsViewedProps) {
  useTrackContextualActionsViewed(condition, context, actions)
  return null
}
