import LumoStack from '@/navigation/LumoStack'

export function PaymentsLayout() {
  return <LumoStack initialRouteName="index" />
}
