/*
 * Lists the placed widgets as cards with buttons to add, refresh, set up and remove them. The
 * platform module owns the list: the handlers here only call it, and the state is read afresh as a
 * whole when the watcher calls back. `Face` draws the content of one widget and decides where a
 * tap on it leads.
 */
import { useEffect, useState } from 'react'
import type { WidgetFace } from '@/platform/todayWidget.types'
import {
  addWidget,
  readPlacedWidgets,
  refreshWidgets,
  removeWidget,
  setUpWidget,
  todayWidget,
  watchPlacedWidgets,
} from '@/platform/todayWidget.web'
import { launchApp, LauncherSection } from './launcherParts.web'

/**
 * The rules for buttons name two classes so that they outweigh `.launcher button` in the page's
 * own style, wherever the two style tags stand.
 */
const style = `
  .widget { margin-top: 12px; border-radius: 20px; border: 1px solid #8884; background: light-dark(#fff, #14171d) }
  .launcher .widget button { margin: 0; background: none; border-radius: 20px }
  .widget small { display: block; white-space: nowrap; font-size: 12px; color: light-dark(#667691, #a9b2c3) }
  .widget-row { display: flex; gap: 8px; justify-content: space-between; align-items: baseline }
  .widget-stats { display: flex; flex-wrap: wrap; gap: 4px 16px; margin-top: 8px }
  .widget-stats > * { flex: 1 0 auto; font-size: 20px; font-weight: 600 }
  .widget-actions { display: flex; border-top: 1px solid #8884; font-size: 14px }
  .launcher .widget-actions button { padding-inline: 0; text-align: center }`

/** The placed widgets, drawn from what the app last sent for each. */
export function Widgets() {
  // React calls the passed function once, for the first state. The effect below returns what
  // `watchPlacedWidgets` returns, which React runs as the cleanup on unmounting.
  const [widgets, setWidgets] = useState(readPlacedWidgets)
  useEffect(() => watchPlacedWidgets(() => setWidgets(readPlacedWidgets())), [])
  // Stands in for the system's update every half hour.
  useEffect(() => todayWidget.triggerUpdateAllWidgets(), [])
  // A widget may have no face yet. It then shows only its actions, with `Refresh` as the label of
  // the first, and is not marked as busy.
  return (
    <LauncherSection title="Widgets">
      <style>{style}</style>
      {widgets.map(({ widgetId, face }) => (
        <article
          key={widgetId}
          className="widget"
          aria-label={`Widget ${widgetId}`}
          aria-busy={face?.status === 'Loading'}
        >
          {face && <Face face={face} />}
          <div className="widget-actions">
            <button onClick={() => refreshWidgets([widgetId], true)}>
              {face?.refreshLabel ?? 'Refresh'}
            </button>
            <button onClick={() => void setUpWidget(widgetId)}>Set up</button>
            <button onClick={() => removeWidget(widgetId)}>Remove</button>
          </div>
        </article>
      ))}
      <button onClick={() => void addWidget()}>Add a widget</button>
    </LauncherSection>
  )
}

/**
 * With a link, a tap opens the app there: `/balances` becomes `/?link=%2Fbalances`. Without one it
 * leads to the set-up of this widget. When `displayData` is absent, the time and the stats stay
 * empty, but the title and the notice are still drawn. The labels serve as React keys, so they
 * must differ within one widget.
 */
function Face({ face: { widgetId, title, displayData, notice, link } }: { face: WidgetFace }) {
  return (
    <button onClick={() => (link ? launchApp(link) : void setUpWidget(widgetId))}>
      <span className="widget-row">
        <strong>{title}</strong> <small>{displayData?.updateTime}</small>
      </span>
      {notice}
      <span className="widget-stats">
        {displayData?.stats.map(({ label, value }) => (
          <span key={label}>
            <small>{label}</small> {value}
          </span>
        ))}
      </span>
    </button>
  )
}
