/*
 * Connects the home-screen widget to the app. It defines the background tasks that update and
 * delete widgets, registers them with the platform, and asks for an update of all widgets whenever
 * the app becomes active.
 */
import { AppState } from 'react-native'
import { runMigration } from '@/carry-over/runMigration'
import { AppLogger } from '@/observability/AppLogger'
import { backgroundTasks } from '@/platform/backgroundTasks'
import { todayWidget } from '@/platform/todayWidget'
import {
  DELETE_TASK_NAME,
  type DeleteTaskData,
  UPDATE_TASK_NAME,
  type UpdateTaskData,
} from '@/platform/todayWidget.types'
import { deleteWidgets, updateWidgets } from './widgetTasks'

let isStarted = false

/** Defines the widget's background tasks. They also run while the app has no screen, so they use no provider. */
export function initTodayWidget(): void {
  // A repeated call ends here, so the tasks are defined once and a single `AppState` listener is
  // added.
  if (isStarted) return
  AppLogger.debug('initializing Today Widget')
  isStarted = true

  backgroundTasks.defineWithData(UPDATE_TASK_NAME, async (data: UpdateTaskData) => {
    AppLogger.debug(UPDATE_TASK_NAME, data)
    // Awaited first, so that the update reads storage only after the migration. If the migration
    // rejects, no widget is updated.
    await runMigration()
    await updateWidgets(data.widgetIds, data.isUserRefresh)
  })
  backgroundTasks.defineWithData(DELETE_TASK_NAME, async (data: DeleteTaskData) => {
    AppLogger.debug(DELETE_TASK_NAME, data)
    await deleteWidgets(data.widgetIds)
  })
  // A failed registration is only logged; the listener below is added either way.
  todayWidget
    .registerTasks()
    .catch((error: unknown) => AppLogger.error('[TodayWidget] registerTasks failed', error))

  AppState.addEventListener('change', (state) => {
    if (state !== 'active') return
    AppLogger.debug('updating all widgets')
    todayWidget.triggerUpdateAllWidgets()
  })
}
