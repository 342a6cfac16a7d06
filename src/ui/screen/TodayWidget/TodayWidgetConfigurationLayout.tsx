/*
 * Renders a bare stack that starts at its `index` route.
 */
import LumoStack from '@/navigation/LumoStack'

export function TodayWidgetConfigurationLayout() {
  return <LumoStack initialRouteName="index" />
}
