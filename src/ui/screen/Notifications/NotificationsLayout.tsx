import LumoStack from '@/navigation/LumoStack'

export function NotificationsLayout() {
  return <LumoStack initialRouteName="index" />
}
