/*
 * Provides the recent activity stack, which starts at `index`.
 */
import LumoStack from '@/navigation/LumoStack'

export function RecentActivityLayout() {
  return <LumoStack initialRouteName="index" />
}
