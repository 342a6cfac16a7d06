/** The native side knows these names too: `WidgetTasks.kt` and `TodayWidgetConfigurationActivity.kt`. */
export const UPDATE_TASK_NAME = 'TodayWidgetUpdate'
export const DELETE_TASK_NAME = 'TodayWidgetDelete'
export const CONFIGURATION_ROOT_NAME = 'TodayWidgetConfigurationScreen'

/** The preferences file in which the native side marks that the first widget was placed or the last one removed. */
export const MARKERS_FILE = 'TodayWidgetAnalytics'

export type UpdateTaskData = { widgetIds: number[]; isUserRefresh: boolean }
export type DeleteTaskData = { widgetIds: number[] }

export type WidgetModel = {
  widgetId: number
  accountToken: string | null
  displayData: {
    updateTime: string
    stats: { label: string; value: string }[]
    accountName: string | null
    accountIconUri: string | null
  } | null
} & (
  | { status: 'ConfigurationRequired' | 'Loading' | 'Updated' }
  | { status: 'Error'; error: 'General' | 'InsufficientPermission' }
)

/** A model with its translated texts, so that the native side only lays it out. */
export type WidgetFace = WidgetModel & {
  title: string
  /** Stands in place of the figures. */
  notice: string | null
  refreshLabel: string
  /** What a tap opens. Without one, a tap sets the widget up. */
  link: string | null
}

export type TodayWidget = {
  /** Call once both tasks are defined. */
  registerTasks: () => Promise<void>
  triggerUpdateAllWidgets: () => void
  triggerUpdateWidget: (widgetId: number) => void
  updateWidget: (face: WidgetFace) => void
  refreshWidgetProviderInfo: () => void
  /** True while the set-up that the launcher has started is in front of the app. */
  isSetUpInFront: () => boolean
  /** Both end the set-up: they answer the launcher if it started it, and otherwise open home. */
  onWidgetConfigured: (widgetId: number) => Promise<void>
  onWidgetConfigureCanceled: (widgetId: number) => void
}

/** Opens home, in the given business if there is one. */
export const getWidgetLink = (accountToken?: string) =>
  `zorvak://home?source=today_widget${accountToken ? `&account=${encodeURIComponent(accountToken)}` : ''}`
