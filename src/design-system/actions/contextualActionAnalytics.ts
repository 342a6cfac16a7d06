/*
 * Builds and sends the analytics events of contextual actions, and makes the ids of their list
 * items. An action carries its event data in `analyticsAction`; on a press, `from_overflow` is
 * added to it, the event is sent and the action runs. Where the data is missing, no event is sent.
 */
import type { ContextualAction, ContextualActionAnalytics, ContextualActionContext } from './ContextualAction'

/**
 * The result is ignored, so a tracker may return a promise.
 */
type Track = (eventName: string, metadata: Record<string, unknown>) => unknown

export function contextualActionAnalytics(
  context: ContextualActionContext,
  contextual_action: string,
): ContextualActionAnalytics {
  return { contextual_action, ...context }
}

export function getContextualActionClickMetadata(action: ContextualAction, from_overflow: boolean) {
  return action.analyticsAction ? { ...action.analyticsAction, from_overflow } : null
}

export function getContextualActionContext({
  analyticsAction,
}: ContextualAction): ContextualActionContext | undefined {
  // Picks the fields by name to leave out `contextual_action`, which belongs to one action and not
  // to the context.
  return analyticsAction && { screen: analyticsAction.screen, object_id: analyticsAction.object_id }
}

export function trackContextualActionOverflow(
  context: ContextualActionContext | undefined,
  track: Track,
): void {
  if (context) track('contextual_actions.overflow_clicked', context)
}

/** Runs the action synchronously, without waiting for the analytics event. */
export function trackAndExecuteContextualAction(
  action: ContextualAction,
  from_overflow: boolean,
  track: Track,
): void {
  const metadata = getContextualActionClickMetadata(action, from_overflow)
  // Sent first, so the click comes before any event that the action itself sends.
  if (metadata) track('contextual_actions.action_clicked', metadata)
  action.onPress()
}

/** Unique within a screen's list of actions, including untracked ones. */
export function contextualActionId(prefix: string, { analyticsAction }: ContextualAction, index: number) {
  // The index keeps ids apart when names repeat or are missing, as in "detail-action-untracked-2".
  return `${prefix}-${analyticsAction?.contextual_action ?? 'untracked'}-${index}`
}
