import type { IconComponent } from '../icons/createIcon'

export type ContextualActionContext = { screen: string; object_id: string }

export type ContextualActionAnalytics = ContextualActionContext & { contextual_action: string }

/** Something to do with the object on the screen. */
export type ContextualAction = {
  label: string
  onPress: () => void
  /** For the overflow menu; chips and the primary button show none. */
  icon?: IconComponent
  isDestructive?: boolean
  /** Read by the classic action button only. */
  isPrimary?: boolean
  /** Without it the action is never reported. */
  analyticsAction?: ContextualActionAnalytics
}
