import LumoStack from '@/navigation/LumoStack'

export function MirrelLayout() {
  return <LumoStack initialRouteName="index" />
}
