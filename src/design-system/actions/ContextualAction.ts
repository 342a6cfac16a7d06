import type { IconComponent } from '../icons/createIcon'

export type ContextualActionContext = { screen: string; object_id: string }

export type ContextualActionAnalytics = ContextualActionContext & { contextual_action: string }

/** An action on the object that the screen shows. */
export type ContextualAction = {
  label: string
  onPress: () => void
  /** For the overflow menu; chips and the primary button show none. */
  icon?: IconComponent
  isDestructive?: boolean
  /** Read by the classic action button only. */
  isPrimary?: boolean
  /** Without it, no analytics event is sent for the action. */
  analyticsAction?: ContextualActionAnalytics
}
