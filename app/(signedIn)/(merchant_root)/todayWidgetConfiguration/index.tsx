/** Android configures its widget in a window of its own. */
export default function TodayWidgetConfigurationRoute() {
  return null
}
