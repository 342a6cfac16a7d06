/*
 * Plays the phone's launcher in a browser: the placed widgets live in localStorage, and each write
 * to the list notifies the listeners. Adding a widget stores it, runs the set-up root over the
 * page and waits for the app's answer. Refreshes and removals reach the app as background tasks,
 * and `updateWidget` puts the face it is given back into the list.
 */
import { AppRegistry } from 'react-native'
import { startTaskWithData } from './backgroundTasks.web'
import { links } from './links'
import { SharedPreferences } from './sharedPreferences'
import {
  CONFIGURATION_ROOT_NAME,
  DELETE_TASK_NAME,
  getWidgetLink,
  MARKERS_FILE,
  type TodayWidget,
  UPDATE_TASK_NAME,
  type WidgetFace,
} from './todayWidget.types'

/** What the home screen holds: each placed widget, with what it was last told to show. */
export type PlacedWidget = { widgetId: number; face?: WidgetFace }

const storageKey = 'tillbook-widgets'
const listeners = new Set<() => void>()

export const readPlacedWidgets = () => JSON.parse(localStorage.getItem(storageKey) ?? '[]') as PlacedWidget[]

export function watchPlacedWidgets(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

function writePlacedWidgets(widgets: PlacedWidget[]): void {
  localStorage.setItem(storageKey, JSON.stringify(widgets))
  // Listeners get no data and have to read the list again, so the write comes first.
  listeners.forEach((listener) => listener())
}

const setMarker = (name: string) => SharedPreferences?.putBoolean(MARKERS_FILE, name, true, false, false)

export function refreshWidgets(widgetIds: number[], isUserRefresh = false): void {
  if (widgetIds.length > 0) void startTaskWithData(UPDATE_TASK_NAME, { widgetIds, isUserRefresh })
}

/** As a launcher does: a new widget stays only if its set-up is completed. */
export async function addWidget(): Promise<void> {
  const placed = readPlacedWidgets()
  // One above the highest id still placed: 3 and 5 give 6, and an empty list gives 1 because of
  // the leading 0.
  const widgetId = Math.max(0, ...placed.map((widget) => widget.widgetId)) + 1
  // Stored before the set-up starts, since `updateWidget` only changes widgets that are already in
  // the list.
  writePlacedWidgets([...placed, { widgetId }])
  // `placed` is the list from before the write, so empty means that this is the first widget.
  if (placed.length === 0) setMarker('pending_enabled')
  if (!(await setUpWidget(widgetId))) removeWidget(widgetId)
}

export function removeWidget(widgetId: number): void {
  const left = readPlacedWidgets().filter((widget) => widget.widgetId !== widgetId)
  writePlacedWidgets(left)
  if (left.length === 0) setMarker('pending_disabled')
  void startTaskWithData(DELETE_TASK_NAME, { widgetIds: [widgetId] })
}

/**
 * Set only while `setUpWidget` waits for an answer. It tells whether a set-up is in front, and
 * whether ending one answers the launcher or opens home.
 */
let answerLauncher: ((isConfigured: boolean) => void) | undefined

/** Runs the app's second root over the page. Resolves to whether the set-up was completed. */
export async function setUpWidget(widgetId: number): Promise<boolean> {
  const page = document.getElementById('root')
  const rootTag = document.body.appendChild(document.createElement('main'))
  rootTag.style.cssText = 'position:fixed;inset:0;display:flex'
  // Keeps focus and clicks away from the page beneath while the set-up covers it.
  page?.setAttribute('inert', '')
  // Unlike the phone's, the browser's `runApplication` returns the running root.
  const run = AppRegistry.runApplication as (name: string, parameters: object) => unknown
  const root = run(CONFIGURATION_ROOT_NAME, { rootTag, initialProps: { widgetId } }) as {
    unmount: () => void
  }
  // Hands `resolve` to `endConfiguration`, so this waits until the app completes or cancels the
  // set-up.
  const isConfigured = await new Promise<boolean>((resolve) => (answerLauncher = resolve))
  // Cleared before the root is unmounted, so that no set-up counts as in front any more and a late
  // second answer opens home.
  answerLauncher = undefined
  root.unmount()
  rootTag.remove()
  page?.removeAttribute('inert')
  return isConfigured
}

async function endConfiguration(isConfigured: boolean): Promise<void> {
  if (answerLauncher) answerLauncher(isConfigured)
  else await links.open(getWidgetLink())
}

export const todayWidget: TodayWidget = {
  registerTasks: async () => undefined,
  triggerUpdateAllWidgets: () => refreshWidgets(readPlacedWidgets().map(({ widgetId }) => widgetId)),
  triggerUpdateWidget: (widgetId) => refreshWidgets([widgetId]),
  // A face whose widget has been removed matches no id and is dropped.
  updateWidget: (face) =>
    writePlacedWidgets(
      readPlacedWidgets().map((widget) => (widget.widgetId === face.widgetId ? { ...widget, face } : widget)),
    ),
  refreshWidgetProviderInfo: () => undefined,
  isSetUpInFront: () => answerLauncher !== undefined,
  onWidgetConfigured: () => endConfiguration(true),
  onWidgetConfigureCanceled: () => void endConfiguration(false),
}
