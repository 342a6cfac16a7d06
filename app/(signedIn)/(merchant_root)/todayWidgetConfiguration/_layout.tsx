/** Renders nothing: Android configures the widget in a separate window. */
export default function TodayWidgetConfigurationRoute() {
  return null
}
