/** Renders nothing: only Android has the widget. */
export default function TodayWidgetConfigurationRoute() {
  return null
}
